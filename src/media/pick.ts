import { whileSignedIn } from '@/core/api/signIn';
import { pickDocuments as openDocuments, type PickedDocument } from '@/platform/files/documents';
import { askCameraAccess, takePhoto } from '@/platform/pictures/camera';
import { askLibraryAccess, pickImages } from '@/platform/pictures/library';
import type { RawPhoto } from '@/platform/pictures/photo';
import { pickPhotoOrVideo as openPhotosAndVideos } from '@/platform/pictures/photoOrVideo';
import { scanPages } from '@/platform/pictures/scanner';
import { pickVideo as openVideos } from '@/platform/pictures/video';
import { captureFromExif, captureNow } from './captureContext';
import type { PickedFile, PickedImage, PickResult } from './picked';

// Each wait ends with the sign-in: what somebody chooses or takes after that reaches nobody else.

const REFUSED: PickResult = { granted: false, assets: [] };
const CANCELLED: PickResult = { granted: true, assets: [] };

/** A picture whose place and time don't matter. */
const plainImage = ({ uri, width, height, fileName }: RawPhoto): PickedImage => ({
  uri,
  width,
  height,
  ...(fileName && { fileName }),
});

/** A picture with the place and time that it carries itself. */
export const imageFromFile = (photo: RawPhoto): PickedImage => ({
  ...plainImage(photo),
  capture: captureFromExif(photo.exif),
});

const imageTakenNow = (photo: RawPhoto): PickedImage => ({ ...plainImage(photo), capture: captureNow() });

type Choice = { multiple: boolean; limit?: number };

async function fromLibrary(choice: Choice, asImage: (photo: RawPhoto) => PickedImage): Promise<PickResult> {
  if (!(await whileSignedIn(askLibraryAccess()))) return REFUSED;
  const photos = (await whileSignedIn(pickImages(choice))) ?? [];
  return { granted: true, assets: photos.map(asImage) };
}

async function fromCamera(asImage: (photo: RawPhoto) => PickedImage): Promise<PickResult> {
  if (!(await whileSignedIn(askCameraAccess()))) return REFUSED;
  const photo = await whileSignedIn(takePhoto());
  return photo ? { granted: true, assets: [asImage(photo)] } : CANCELLED;
}

export const pickFromLibrary = () => fromLibrary({ multiple: true }, imageFromFile);
export const captureFromCamera = () => fromCamera(imageTakenNow);

export const pickPlainImages = (choice: Choice) => fromLibrary(choice, plainImage);
export const takePlainImage = () => fromCamera(plainImage);

/** Scans a paper, or photographs it where the phone has no scanner. */
export async function scanDocument(maxPages?: number): Promise<PickResult> {
  const scan = await whileSignedIn(scanPages(maxPages));
  if (scan.status !== 'scanned') return scan.status === 'unavailable' ? captureFromCamera() : CANCELLED;
  const capture = captureNow();
  const assets = scan.uris.map((uri, index) => ({ uri, fileName: `scan-${index + 1}.jpg`, capture }));
  return { granted: true, assets };
}

/** "refused" when the user keeps the app out of the library, and null when they choose nothing. */
export const pickPhotoOrVideo = async () =>
  (await whileSignedIn(askLibraryAccess())) ? whileSignedIn(openPhotosAndVideos()) : 'refused';

export const pickVideo = async () => ((await whileSignedIn(askLibraryAccess())) ? whileSignedIn(openVideos()) : null);

const PICTURE = /\.(jpe?g|png|webp|hei[cf]|gif)$/i;

/** Some drives name no type, and only PDFs and images can be chosen. */
const typeByName = (name: string) => (PICTURE.test(name) ? 'image/jpeg' : 'application/pdf');

const fileOf = ({ uri, name, mimeType, size }: PickedDocument): PickedFile => ({
  uri,
  name,
  mimeType: mimeType && mimeType !== 'application/octet-stream' ? mimeType : typeByName(name),
  ...(size !== null && { size }),
});

const TYPES = ['application/pdf', 'image/*'];

/** PDFs and images, in the picker's order. */
export async function pickDocuments(): Promise<PickedFile[]> {
  return ((await whileSignedIn(openDocuments({ multiple: true, types: TYPES }))) ?? []).map(fileOf);
}

export async function pickDocument(): Promise<PickedFile | null> {
  const chosen = await whileSignedIn(openDocuments({ multiple: false, types: TYPES }));
  return chosen?.[0] ? fileOf(chosen[0]) : null;
}
