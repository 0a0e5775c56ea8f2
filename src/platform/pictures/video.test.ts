/*
 * Checks how a picked video is moved to its own folder, and what happens when the user picks
 * nothing or something that is no video.
 */
import { launchImageLibraryAsync } from 'expo-image-picker';
import { cacheFolder, fileExists, writeBytes } from '../files/files';
import { pickVideo } from './video';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
const picker = launchImageLibraryAsync as jest.Mock;

test('a video is kept once, under its upload name, with its true size', async () => {
  const uri = `${cacheFolder}picked.mp4`;
  await writeBytes(uri, new Uint8Array(7));
  // The picker claims a size of 0 although 7 bytes were written, so the expected 7 can only come
  // from measuring the file.
  picker.mockResolvedValueOnce({ assets: [{ type: 'video', uri, duration: 300_400, fileSize: 0 }] });
  expect(await pickVideo()).toEqual({ uri: expect.stringMatching(/\/video\.mp4$/), durationMs: 300_400, fileSize: 7 });
  // The picker's file is gone because it was moved, so no second copy takes up space.
  expect(await fileExists(uri)).toBe(false);
});

test('leaving the picker gives nothing, and another kind of file is refused', async () => {
  picker.mockResolvedValueOnce({ canceled: true, assets: null });
  expect(await pickVideo()).toBeNull();
  picker.mockResolvedValueOnce({ assets: [{ type: null, uri: 'content://notes/1' }] });
  await expect(pickVideo()).rejects.toThrow('no video');
});
