import { type PickedDocument, pickDocuments as pickFromPhone } from '@/platform/files/documents';
import { askCameraAccess, takePhoto } from '@/platform/pictures/camera';
import { askLibraryAccess, pickImages } from '@/platform/pictures/library';
import type { RawPhoto } from '@/platform/pictures/photo';
import { scanPages } from '@/platform/pictures/scanner';
import { captureFromExif, captureNow } from './captureContext';
import { type CaptureContext, captureOf, type PickedFile, type PickedImage, type PickResult } from './picked';

const REFUSED: PickResult = { granted: false, assets: [] };
const CANCELLED: PickResult = { granted: true, assets: [] };

const imageOf = ({ uri, width, height, fileName }: RawPhoto, context: Promise<CaptureContext>): PickedImage => ({
  uri,
  width,
  height,
  ...(fileName && { fileName }),
  capture: captureOf(context),
});

/** A picture with the place and time that it carries itself. */
export const imageFromFile = (photo: RawPhoto): PickedImage => imageOf(photo, captureFromExif(photo.exif));

export async function pickFromLibrary(): Promise<PickResult> {
  if (!(await askLibraryAccess())) return REFUSED;
  const photos = (await pickImages({ multiple: true })) ?? [];
  return { granted: true, assets: photos.map(imageFromFile) };
}

export async function captureFromCamera(): Promise<PickResult> {
  if (!(await askCameraAccess())) return REFUSED;
  const photo = await takePhoto();
  if (!photo) return CANCELLED;
  return { granted: true, assets: [imageOf(photo, captureNow())] };
}

/** Scans a paper, or photographs it where the phone has no scanner. */
export async function scanDocument(maxPages?: number): Promise<PickResult> {
  const scan = await scanPages(maxPages);
  if (scan.status !== 'scanned') return scan.status === 'unavailable' ? captureFromCamera() : CANCELLED;
  const capture = captureOf(captureNow());
  const assets = scan.uris.map((uri, index) => ({ uri, fileName: `scan-${index + 1}.jpg`, capture }));
  return { granted: true, assets };
}

const fileOf = ({ uri, name, mimeType, size }: PickedDocument): PickedFile => ({
  uri,
  name,
  mimeType: mimeType ?? 'application/octet-stream',
  ...(size !== null && { size }),
});

const TYPES = ['application/pdf', 'image/*'];

/** PDFs and images, in the picker's order. */
export async function pickDocuments(): Promise<PickedFile[]> {
  return ((await pickFromPhone({ multiple: true, types: TYPES })) ?? []).map(fileOf);
}

export async function pickDocument(): Promise<PickedFile | null> {
  const chosen = await pickFromPhone({ multiple: false, types: TYPES });
  return chosen?.[0] ? fileOf(chosen[0]) : null;
}
