import type { ImagePickerAsset } from 'expo-image-picker';
import { readStart } from '../files/files';
import { EXIF_BYTES, readExif } from './exif';
import type { RawPhoto } from './photo';

export async function photoFromAsset(asset: ImagePickerAsset): Promise<RawPhoto> {
  return {
    uri: asset.uri,
    width: asset.width,
    height: asset.height,
    fileName: asset.fileName ?? null,
    mimeType: asset.mimeType ?? null,
    fileSize: asset.fileSize ?? null,
    exif: asset.exif ? { ...(await readOwnExif(asset.uri)), ...asset.exif } : null,
  };
}

/**
 * The picker leaves out the time zone of a picture; without it an old photo from another state would get the clock
 * of the place where the phone is now.
 */
async function readOwnExif(uri: string): Promise<Record<string, unknown> | null> {
  try {
    return readExif(await readStart(uri, EXIF_BYTES));
  } catch {
    return null;
  }
}
