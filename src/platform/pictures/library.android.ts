import { launchImageLibraryAsync } from 'expo-image-picker';
import { PermissionsAndroid } from 'react-native';
import { fromOtherApp } from '../device/otherApp';
import type { RawPhoto } from './photo';
import { photoFromAsset } from './pickedPhotos';

/** The system's own picker hands over what the user chose there, so there is nothing to refuse. */
export async function askLibraryAccess(): Promise<boolean> {
  return true;
}

/** Null when the user chose nothing. */
export const pickImages = (options: { multiple: boolean; limit?: number }): Promise<RawPhoto[] | null> =>
  fromOtherApp(() => openLibrary(options));

async function openLibrary(options: { multiple: boolean; limit?: number }): Promise<RawPhoto[] | null> {
  const result = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    quality: 1,
    exif: true,
    allowsMultipleSelection: options.multiple,
    selectionLimit: options.limit ?? 0,
    orderedSelection: true,
    // The newer picker removes the place from every picture, whatever the app may read.
    legacy: await mayReadPhotoPlaces(),
  });
  return result.assets && Promise.all(result.assets.map(photoFromAsset));
}

async function mayReadPhotoPlaces(): Promise<boolean> {
  try {
    const answer = await PermissionsAndroid.request('android.permission.ACCESS_MEDIA_LOCATION');
    return answer === PermissionsAndroid.RESULTS.GRANTED;
  } catch {
    return false;
  }
}
