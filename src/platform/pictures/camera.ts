import { CameraType, getPendingResultAsync, launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { fromOtherApp } from '../device/otherApp';
import type { RawPhoto } from './photo';
import { photoFromAsset } from './pickedPhotos';

export async function askCameraAccess(): Promise<boolean> {
  try {
    return (await fromOtherApp(requestCameraPermissionsAsync)).granted;
  } catch {
    return false;
  }
}

/** Null when the user came back without a picture; rejects when the phone has no camera app. */
export async function takePhoto(options: { quality?: number; front?: boolean } = {}): Promise<RawPhoto | null> {
  const result = await fromOtherApp(() =>
    launchCameraAsync({
      mediaTypes: ['images'],
      quality: options.quality ?? 1,
      exif: true,
      cameraType: options.front ? CameraType.front : CameraType.back,
    }),
  );
  const asset = result.assets?.[0];
  return asset ? photoFromAsset(asset) : null;
}

/** Pictures that were taken or chosen while the system had ended the app; asked for once at start. */
export async function pendingPhotos(): Promise<RawPhoto[]> {
  try {
    const result = await getPendingResultAsync();
    return result && 'assets' in result ? await Promise.all((result.assets ?? []).map(photoFromAsset)) : [];
  } catch {
    return [];
  }
}
