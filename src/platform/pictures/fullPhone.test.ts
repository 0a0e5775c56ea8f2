/*
 * Simulates a phone whose storage is full and checks that picture processing, PDF printing and the
 * library picker all reject instead of handing on an empty file.
 */
import { File } from 'expo-file-system';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { cacheFolder, writeBytes } from '../files/files';
import { processImage } from './images';
import { htmlToPdf } from './pdf';
import { pickPhotoOrVideo } from './photoOrVideo';

jest.mock('expo-image-picker');

test('no picture and no PDF that a full phone has cut off counts as made', async () => {
  const taken = `${cacheFolder}bol.jpg`;
  // Written before the spy below takes over File.prototype.write, so the source has content and
  // only the results come out empty.
  await writeBytes(taken, new TextEncoder().encode('30x40'));
  const cutOff = new File(`${cacheFolder}chosen.jpg`);
  cutOff.create();
  const chosen = { uri: cutOff.uri, type: 'image', width: 30, height: 40 } as const;
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [chosen] });
  // Leaves an empty file and raises no error, so the failure shows only when the finished file is
  // looked at.
  jest.spyOn(File.prototype, 'write').mockImplementation(function (this: File) {
    if (!this.exists) this.create();
  });
  await expect(processImage(taken, { quality: 0.8 })).rejects.toThrow('No space left');
  await expect(htmlToPdf('<p>BOL</p>')).rejects.toThrow('No space left');
  await expect(pickPhotoOrVideo()).rejects.toThrow('No space left');
});
