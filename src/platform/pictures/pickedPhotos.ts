import type { ImagePickerAsset } from 'expo-image-picker';
import { fileSize, readStart } from '../files/files';
import { EXIF_BYTES, readExif } from './exif';
import { imageSize } from './images';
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

/** A picture that the camera wrote and that no picker has read. */
export async function photoFromCamera(uri: string): Promise<RawPhoto> {
  return {
    uri,
    ...(await imageSize(uri)),
    fileName: uri.slice(uri.lastIndexOf('/') + 1),
    mimeType: 'image/jpeg',
    fileSize: await fileSize(uri),
    exif: await readOwnExif(uri),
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
