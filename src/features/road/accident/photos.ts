import { registerFilesInUse } from '@/core/session/accountData';
import { t } from '@/i18n/i18n';
import type { PickedImage } from '@/media/picked';
import { prepareImageForUpload } from '@/media/prepare';
import { takeCopy } from '@/media/usePreparedFiles';
import { deleteFile, fileExists } from '@/platform/files/files';
import { showDialog } from '@/platform/ui/dialogs';
import { accidentDraft } from './draft';
import type { AccidentPhotoKind } from './records';

/** What has yet to be made ready for the report: a sign-out leaves it alone. */
const coming = new Set<PickedImage>();
registerFilesInUse('accident photos', () => [...coming].map(({ uri }) => uri));

/** Adds images to the report one after another: a small phone has no memory for several at once. */
export async function addPhotos(kind: AccidentPhotoKind, images: PickedImage[]): Promise<void> {
  if (images.length === 0) return;
  const report = accidentDraft.begin();
  for (const image of images) coming.add(image);
  for (const image of images) {
    try {
      const file = await takeCopy(image, prepareImageForUpload);
      const { begun, photos } = accidentDraft.get();
      if (begun === report) accidentDraft.change({ photos: [...photos, { ...file, kind }] });
      // The report is gone, and with it the reason for the photo.
      else await deleteFile(file.uri);
    } catch {
      showDialog({ title: t('upload.notSentTitle'), message: image.fileName ?? '' });
    } finally {
      coming.delete(image);
    }
  }
}

/** A report that names a photo which the phone no longer has would be refused for ever. */
export async function forgetLostPhotos(): Promise<void> {
  for (const { uri } of accidentDraft.get().photos) {
    if (!(await fileExists(uri))) removePhoto(uri);
  }
}

export function removePhoto(uri: string): void {
  const { photos } = accidentDraft.get();
  const left = photos.filter((photo) => photo.uri !== uri);
  // The report may have gone meanwhile; its photos are the outbox's then.
  if (left.length === photos.length) return;
  accidentDraft.change({ photos: left });
  void deleteFile(uri);
}
