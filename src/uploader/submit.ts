import { registerFilesInUse } from '@/core/session/accountData';
import { type DocumentType, type PhotoStage, shouldConvertToPdf } from '@/media/documentTypes';
import { imagesToPdf } from '@/media/imagesToPdf';
import type { Capture, PickedFile, PickedImage } from '@/media/picked';
import { type PreparedFile, persistForUpload, prepareFileForUpload, prepareImageForUpload } from '@/media/prepare';
import { offlineQueue } from '@/outbox/offlineQueue';
import { signedIn } from '@/outbox/signedIn';
import { deleteFile } from '@/platform/files/files';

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

type Document = { file: PreparedFile; capture?: Capture | undefined };

/** What is being prepared, and from what: the outbox doesn't own these files yet, and a sign-out must spare them. */
const underWay = new Set<{ documents: Document[]; originals: { uri: string }[] }>();
registerFilesInUse('documents being prepared', () =>
  [...underWay]
    .flatMap(({ documents, originals }) => [...documents.map(({ file }) => file), ...originals])
    .map(({ uri }) => uri),
);

/**
 * Puts pages and files into the outbox and gives the ids of its items. Everything is prepared before anything is
 * queued, so after a failure nothing is on its way and all of it can be submitted again.
 */
export async function submit(images: PickedImage[], files: PickedFile[], target: UploadTarget): Promise<string[]> {
  // Until all is ready the driver may have changed the company, or left the phone to somebody else.
  const owner = signedIn.get();
  const documents: Document[] = [];
  const work = { documents, originals: [...images, ...files] };
  underWay.add(work);
  try {
    await prepareAll(documents, images, files, target.docType);
    const captures = await Promise.all(documents.map(({ capture }) => capture?.ready));
    const { photoStage = 'transit', loadNumber = null, ...rest } = target;
    const shared = { ...rest, ...owner, loadNumber, ...(target.docType === 'photo' && { photoStage }) };
    return documents.map(({ file }, index) => {
      const { uri: fileUri, name: fileName, mimeType } = file;
      return offlineQueue.enqueueDocument({ ...shared, ...captures[index], fileUri, fileName, mimeType }).id;
    });
  } finally {
    underWay.delete(work);
  }
}

/** One after another: several camera pictures at once are more than a small phone's memory holds. */
async function prepareAll(
  documents: Document[],
  images: PickedImage[],
  files: PickedFile[],
  docType: DocumentType,
): Promise<void> {
  const [first] = images;
  try {
    if (first && shouldConvertToPdf(docType)) {
      const file = await prepareScan(images, `${docType}-${Date.now()}`);
      documents.push({ file, capture: first.capture });
    } else {
      for (const image of images) {
        documents.push({ file: await prepareImageForUpload(image), capture: image.capture });
      }
    }
    for (const file of files) documents.push({ file: await prepareFileForUpload(file) });
  } catch (error) {
    await Promise.all(documents.map(({ file }) => deleteFile(file.uri)));
    throw error;
  }
}

async function prepareScan(pages: PickedImage[], baseName: string): Promise<PreparedFile> {
  const { uri, name, mimeType } = await imagesToPdf(pages, baseName);
  return { ...(await persistForUpload(uri, name)), mimeType };
}
