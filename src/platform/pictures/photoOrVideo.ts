import { launchImageLibraryAsync } from 'expo-image-picker';
import { fromOtherApp } from '../device/otherApp';
import { wholeFile } from '../files/wholeFile';
import type { PickedMedia } from './pickedMedia';

/** One item of the library. Null when the user chose nothing. */
export async function pickPhotoOrVideo(): Promise<PickedMedia | null> {
  const { assets } = await fromOtherApp(() =>
    launchImageLibraryAsync({ mediaTypes: ['images', 'videos'], quality: 0.8 }),
  );
  const asset = assets?.[0];
  if (!asset) return null;
  // The picker gives 0 or -1 for what it could not measure.
  const known = (measure: number | null | undefined) => (measure && measure > 0 ? measure : null);
  const type = asset.type === 'video' ? 'video' : 'image';
  return {
    type,
    uri: type === 'image' ? wholeFile(asset.uri) : asset.uri,
    width: known(asset.width),
    height: known(asset.height),
    durationMs: known(asset.duration),
  };
}
