/*
 * Helpers for tests that need real files: they write picked files into the cache folder, read them
 * back and clear up afterwards.
 */
import { uploadsFolder } from '@/core/session/localUserData';
import { cacheFolder, deleteFile, listFolder, readBytes, writeBytes } from '@/platform/files/files';
import { captureOf, type PickedImage } from './picked';

/** Files as the pickers leave them in the cache folder. A picture's content is its size, as in "4000x3000". */
export async function pickedFile(name: string, content: string): Promise<string> {
  await writeBytes(cacheFolder + name, new TextEncoder().encode(content));
  return cacheFolder + name;
}

export async function pickedImage(name: string, size: string, city = 'Gary'): Promise<PickedImage> {
  const capture = captureOf({ city, captureSource: 'camera' });
  // "4000x3000" gives a width of 4000 and a height of 3000.
  const [width = 0, height = 0] = size.split('x').map(Number);
  return { uri: await pickedFile(name, size), fileName: name, width, height, capture };
}

export const contentOf = async (uri: string) => new TextDecoder().decode(await readBytes(uri));

export async function deleteFiles(): Promise<void> {
  // The uploads folder goes as a whole, while the cache folder stays and loses its entries.
  await deleteFile(uploadsFolder);
  for (const name of await listFolder(cacheFolder)) await deleteFile(cacheFolder + name);
}
