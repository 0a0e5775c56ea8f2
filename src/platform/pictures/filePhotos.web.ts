import { storeInCache } from '../files/cacheFile.web';
import { EXIF_BYTES, readExif } from './exif';
import { imageSize } from './images.web';
import type { RawPhoto } from './photo';

export async function photoFromFile(file: File): Promise<RawPhoto> {
  const uri = await storeInCache(file);
  // A picture that the browser can't read must not take the others down with it; working on it will fail.
  const size = await imageSize(uri).catch(() => ({ width: 0, height: 0 }));
  return {
    uri,
    ...size,
    fileName: file.name || null,
    mimeType: file.type || null,
    fileSize: file.size,
    exif: readExif(new Uint8Array(await file.slice(0, EXIF_BYTES).arrayBuffer())),
  };
}

/** One after another: each picture is decoded for its size. */
export async function photosFromFiles(files: File[]): Promise<RawPhoto[]> {
  const photos: RawPhoto[] = [];
  for (const file of files) photos.push(await photoFromFile(file));
  return photos;
}
