import { type DocumentType, type PhotoStage, shouldConvertToPdf } from '@/media/documentTypes';
import type { Capture, PickedFile, PickedImage } from '@/media/picked';
import { type UnpreparedFile, unprepared } from '@/outbox/items';
import { offlineQueue } from '@/outbox/offlineQueue';

/** Where documents go. */
export type UploadTarget = {
  /** The load, or the leg of a trip. */
  loadUlid: string;
  loadNumber?: string | null;
  docType: DocumentType;
  /** For photos only; "transit" when left out. */
  photoStage?: PhotoStage;
  title?: string;
  stopSequence?: number;
};

/**
 * Puts pages and files into the outbox and gives the ids of its items: the pages of a paper become one, photos and files
 * are one each. All of them are on disk at once, and sent when all are ready; after a failure none is on its way, and all
 * of it can be submitted again.
 */
export async function submit(images: PickedImage[], files: PickedFile[], target: UploadTarget): Promise<string[]> {
  const { photoStage = 'transit', ...document } = target;
  const isPaper = images.length > 0 && shouldConvertToPdf(target.docType);
  const pictures = isPaper ? [images] : images.map((image) => [image]);
  const enqueue = (from: UnpreparedFile[], { uri, name, mimeType }: PickedFile, capture?: Capture) =>
    offlineQueue.enqueueDocument(
      {
        ...document,
        ...(target.docType === 'photo' && { photoStage }),
        // Until the file is ready its picture shows as it was taken.
        fileUri: uri,
        fileName: name,
        mimeType,
        ...unprepared(from),
        ...capture?.known,
      },
      capture?.ready,
    );
  const items = [
    ...pictures.flatMap((pages) => {
      const [first] = pages;
      const shown = first && { uri: first.uri, name: first.fileName ?? '', mimeType: 'image/jpeg' };
      return shown ? [enqueue(pages, shown, first.capture)] : [];
    }),
    ...files.map((file) => enqueue([{ uri: file.uri, fileName: file.name, mimeType: file.mimeType }], file)),
  ];
  await offlineQueue.ready(...items);
  return items.map(({ id }) => id);
}
