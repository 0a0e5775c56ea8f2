import { File } from 'expo-file-system';
import type { ImagePickerAsset } from 'expo-image-picker';
import { EXIF_BYTES, readExif } from './exif';
import type { RawPhoto } from './photo';

export function photoFromAsset(asset: ImagePickerAsset): RawPhoto {
  return {
    uri: asset.uri,
    width: asset.width,
    height: asset.height,
    fileName: asset.fileName ?? null,
    mimeType: asset.mimeType ?? null,
    fileSize: asset.fileSize ?? null,
    exif: asset.exif ? { ...readOwnExif(asset.uri), ...asset.exif } : null,
  };
}

/**
 * The picker leaves out the time zone of a picture; without it an old photo from another state would get the clock
 * of the place where the phone is now.
 */
function readOwnExif(uri: string): Record<string, unknown> | null {
  try {
    const handle = new File(uri).open();
    try {
      return readExif(handle.readBytes(Math.min(handle.size ?? EXIF_BYTES, EXIF_BYTES)));
    } finally {
      handle.close();
    }
  } catch {
    return null;
  }
}
