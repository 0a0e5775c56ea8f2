import { launchImageLibraryAsync } from 'expo-image-picker';
import { fromOtherApp } from '../device/otherApp';
import { fileSize, moveFile } from '../files/files';
import { newVideoAddress, type PickedVideo } from './pickedVideo';

/** One video of the library. Null when the user chose nothing; rejects when the file is no readable video. */
export async function pickVideo(): Promise<PickedVideo | null> {
  const { assets } = await fromOtherApp(() => launchImageLibraryAsync({ mediaTypes: ['videos'], quality: 1 }));
  const asset = assets?.[0];
  if (!asset) return null;
  // Of any other kind of file the picker makes no copy.
  if (asset.type !== 'video') throw new Error('The file is no video.');
  const uri = newVideoAddress();
  await moveFile(asset.uri, uri);
  // The picker only hands on the size that the other app claims, which may be none.
  return { uri, durationMs: asset.duration || null, fileSize: await fileSize(uri) };
}
