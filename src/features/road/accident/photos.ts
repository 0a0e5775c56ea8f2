import { t } from '@/i18n/i18n';
import type { PickedImage } from '@/media/picked';
import { makeImage } from '@/media/prepare';
import { deleteFile, fileExists } from '@/platform/files/files';
import { withTimeLimit } from '@/platform/timeLimit';
import { showDialog } from '@/platform/ui/dialogs';
import { accidentDraft } from './draft';
import type { AccidentDraft, AccidentPhotoKind } from './records';

/** The report names them at once, so that neither a sign-out nor the end of the app loses them. */
export async function addPhotos(kind: AccidentPhotoKind, images: PickedImage[]): Promise<void> {
  if (images.length === 0) return;
  const added = images.map(({ uri, width, height, fileName }) => ({ uri, width, height, fileName, kind }));
  accidentDraft.change({ unprepared: [...accidentDraft.get().unprepared, ...added] });
  await preparePhotos();
}

/** Goes on with the photos of a report that is opened again. */
export async function resumePhotos(): Promise<void> {
  // A report that names a photo which the phone no longer has would be refused for ever.
  for (const { uri } of accidentDraft.get().photos) {
    if (!(await fileExists(uri))) removePhoto(uri);
  }
  await preparePhotos();
}

/** Some photos are never finished, and would keep their report on the phone for ever. */
const PHOTO_MS = 120_000;
/** When a paused app goes on, it hears that the time is up before it hears of a photo that is ready. */
const AFTER_PAUSE_MS = 10_000;

let isPreparing = false;

/** One after another: a small phone has no memory for several at once. */
async function preparePhotos(): Promise<void> {
  if (isPreparing) return;
  isPreparing = true;
  const next = () => accidentDraft.get().unprepared[0];
  for (let image = next(); image; image = next()) await preparePhoto(image);
  isPreparing = false;
}

async function preparePhoto(image: AccidentDraft['unprepared'][number]): Promise<void> {
  const others = () => accidentDraft.get().unprepared.filter(({ uri }) => uri !== image.uri);
  // The report may have gone meanwhile, or wait until its driver has the phone again.
  const isWanted = () => accidentDraft.get().unprepared.some(({ uri }) => uri === image.uri);
  try {
    // A sign-out clears the phone's cache, and with it a picture that is half made.
    const making = makeImage(image).catch(() => makeImage(image));
    const file = (await withTimeLimit(making, PHOTO_MS)) ?? (await withTimeLimit(making, AFTER_PAUSE_MS));
    if (!file) throw new Error('The photo could not be made ready.');
    if (!isWanted()) return await deleteFile(file.uri);
    const photos = [...accidentDraft.get().photos, { ...file, kind: image.kind }];
    accidentDraft.change({ photos, unprepared: others() });
    await deleteFile(image.uri);
  } catch {
    if (!isWanted()) return;
    accidentDraft.change({ unprepared: others() });
    showDialog({ title: t('upload.notSentTitle'), message: image.fileName ?? '' });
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
