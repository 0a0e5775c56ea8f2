import { t } from '@/i18n/i18n';
import type { PickedImage } from '@/media/picked';
import { prepareImageForUpload } from '@/media/prepare';
import { showDialog } from '@/platform/dialogs';
import { deleteFile } from '@/platform/files';
import { accidentDraft } from './draft';
import type { AccidentPhotoKind } from './records';

/** Adds images to the report one after another: a small phone has no memory for several at once. */
export async function addPhotos(kind: AccidentPhotoKind, images: PickedImage[]): Promise<void> {
  if (images.length === 0) return;
  const report = accidentDraft.begin();
  for (const image of images) {
    try {
      const file = await prepareImageForUpload(image);
      const { begun, photos } = accidentDraft.get();
      if (begun === report) accidentDraft.change({ photos: [...photos, { ...file, kind }] });
      // The report is gone, and with it the reason for the photo.
      else await deleteFile(file.uri);
    } catch {
      showDialog({ title: t('upload.notSentTitle'), message: image.fileName ?? '' });
    }
  }
}

export function removePhoto(uri: string): void {
  accidentDraft.change({ photos: accidentDraft.get().photos.filter((photo) => photo.uri !== uri) });
  void deleteFile(uri);
}
