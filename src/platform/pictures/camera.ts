import { getPendingResultAsync, launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { fromOtherApp } from '../device/otherApp';
import { cacheFolder, listFolder } from '../files/files';
import { phoneFile } from '../files/phoneFile';
import { isWhole } from '../files/wholeFile';
import type { RawPhoto } from './photo';
import { photoFromAsset, photoFromCamera } from './pickedPhotos';

export async function askCameraAccess(): Promise<boolean> {
  try {
    return (await fromOtherApp(requestCameraPermissionsAsync)).granted;
  } catch {
    return false;
  }
}

/** Null when the user came back without a picture; rejects when the phone has no camera app. */
export async function takePhoto(): Promise<RawPhoto | null> {
  const result = await fromOtherApp(() => launchCameraAsync({ mediaTypes: ['images'], quality: 1, exif: true }));
  const asset = result.assets?.[0];
  return asset ? photoFromAsset(asset) : null;
}

/** Pictures that were taken or chosen while the system had ended the app, which had asked for them at `askedAt`. */
export async function pendingPhotos(askedAt: number): Promise<RawPhoto[]> {
  try {
    const result = await getPendingResultAsync();
    if (result && 'assets' in result) return await Promise.all((result.assets ?? []).map(photoFromAsset));
    return await photosLeftBehind(askedAt);
  } catch {
    return [];
  }
}

/** Where the camera writes its picture, and where the picker puts its copies. */
const PICTURES = `${cacheFolder}ImagePicker/`;

/**
 * Android hands the camera's answer to an app that has only begun to start, and there it is lost. The picture is still
 * in its place: the newest whole one. Any older than the question was handed over earlier.
 */
async function photosLeftBehind(askedAt: number): Promise<RawPhoto[]> {
  const times = (await listFolder(PICTURES)).map((name) => {
    const uri = PICTURES + name;
    return { uri, time: phoneFile(uri).modificationTime ?? 0 };
  });
  const newest = times
    .filter(({ uri, time }) => time >= askedAt && isWhole(uri))
    .sort((one, other) => other.time - one.time)[0];
  return newest ? [await photoFromCamera(newest.uri)] : [];
}
