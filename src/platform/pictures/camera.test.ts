/*
 * Checks which file pendingPhotos picks from the camera's folder when several lie there, going by
 * their times and by whether they are whole.
 */
import { File } from 'expo-file-system';
import { cacheFolder, writeBytes } from '../files/files';
import { pendingPhotos } from './camera';

jest.mock('expo-image-picker');

test('a picture whose camera ended the app is found where the camera left it: the newest whole one', async () => {
  const write = async (name: string, content: string) => {
    const uri = `${cacheFolder}ImagePicker/${name}.jpeg`;
    await writeBytes(uri, new TextEncoder().encode(content));
    return new File(uri).modificationTime ?? 0;
  };
  // One past the older file's time, so that file falls before the question and is left out.
  const askedAt = (await write('of an earlier question', '10x10')) + 1;
  expect(await pendingPhotos(askedAt)).toEqual([]);

  await write('taken', '30x40');
  await write('taken again', '50x60');
  // The newest file is empty, hence not whole, and the one before it wins.
  await write('given up', '');
  expect(await pendingPhotos(askedAt)).toMatchObject([{ fileName: 'taken again.jpeg', width: 50, height: 60 }]);
});
