/*
 * Lets the user choose one picture or video in the browser, stores it in the cache and describes
 * it; the file's MIME type decides which path it takes.
 */
import { storeInCache } from '../files/cacheFile.web';
import { chooseFiles } from '../files/fileInput.web';
import { photoFromFile } from './filePhotos.web';
import type { PickedMedia } from './pickedMedia';
import { durationOf } from './video.web';

export async function pickPhotoOrVideo(): Promise<PickedMedia | null> {
  const file = (await chooseFiles({ accept: 'image/*,video/*' }))?.[0];
  if (!file) return null;
  if (file.type.startsWith('video/')) {
    const uri = await storeInCache(file);
    return { type: 'video', uri, width: null, height: null, durationMs: await durationOf(file) };
  }
  const { uri, width, height } = await photoFromFile(file);
  // A picture that could not be decoded arrives as 0 by 0, which becomes null for unknown.
  return { type: 'image', uri, width: width || null, height: height || null, durationMs: null };
}
