import { processImage } from '@/platform/pictures/images';

const MAX_LONG_SIDE = 2000;
const JPEG_QUALITY = 0.8;

export type ImageSource = {
  uri: string;
  width?: number | undefined;
  height?: number | undefined;
  fileName?: string | null | undefined;
};

/** Tells which of several images it was. */
export class ImageError extends Error {
  override name = 'ImageError';
  constructor(
    readonly fileName: string | null,
    cause: unknown,
  ) {
    super('The image could not be compressed.', { cause });
  }
}

/** The one recipe for every image that the app sends: a JPEG of a size that stays readable and uploads quickly. */
export async function compressImage({ uri, width, height, fileName }: ImageSource) {
  const size = width && height ? { maxSide: MAX_LONG_SIDE } : { width: MAX_LONG_SIDE };
  try {
    const compressed = await processImage(uri, { ...size, quality: JPEG_QUALITY });
    return { uri: compressed.uri, name: `${baseName(fileName)}.jpg`, mimeType: 'image/jpeg' as const };
  } catch (cause) {
    throw new ImageError(fileName ?? null, cause);
  }
}

const baseName = (fileName: string | null | undefined) => (fileName ?? '').replace(/\.[^.]+$/, '').trim() || 'photo';
