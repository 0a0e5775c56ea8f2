/*
 * Checks that work begun under one token doesn't end in a request after another token has taken
 * its place. Each row of `WAITS` names a mocked phone call, the answer it gives late and the app
 * function that waits for it. `sentWith` holds that answer back, runs a change in between and
 * returns the authorization headers of what was sent. It runs twice for each row: once with no
 * change, to show that the request does go out, and once with a change of token.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import { TurboModuleRegistry } from 'react-native';
import { apiFetch } from '@/core/api/client';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { placeAt, positionHere } from '@/core/position';
import { fromFiles } from '@/features/loads/ratecon/files';
import { cacheFolder } from '@/platform/files/files';
import { captureFromCamera, pickDocuments, pickFromLibrary, pickPhotoOrVideo, pickVideo, scanDocument } from './pick';
import { deleteFiles, pickedFile } from './pictures.testing';
import { prepareImageForUpload } from './prepare';

jest.mock('expo-document-picker');
jest.mock('expo-image-picker');
jest.mock('expo-location', () => ({
  Accuracy: {},
  // Not granted yet, so that there is a reason to ask for leave, which the first row waits for.
  getForegroundPermissionsAsync: async () => ({ granted: false }),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  getCurrentPositionAsync: jest.fn(async () => ({ coords: {} })),
  reverseGeocodeAsync: jest.fn(async () => []),
}));

const network = fakeNetwork();
const scanner = { scanDocument: jest.fn() };
const granted = { granted: true };
const uri = `${cacheFolder}1.jpg`;
const photos = { canceled: false, assets: [{ uri, type: 'image' }] };
const here = () => positionHere({ accuracy: 'high', timeoutMs: 10_000 });
/**
 * The spy still calls the real `move`, except for the one call that `sentWith` replaces: then no
 * file is moved and only the promise counts.
 */
const move = jest.spyOn(File.prototype, 'move');

beforeEach(async () => {
  network.answer('POST /sent', {});
  await pickedFile('1.jpg', '40x30');
  const assets = [{ uri: await pickedFile('ratecon.pdf', '%PDF'), name: 'ratecon.pdf', mimeType: 'application/pdf' }];
  // The answers by default, for rows that wait at a later step: a file must be chosen before it
  // can be copied, and the camera needs its leave before it opens.
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets } as never);
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue(granted as never);
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue(scanner as never);
});
afterEach(clearAuthStorage);
afterEach(deleteFiles);

/** What the phone is waited for, its answer, and who waits. */
const WAITS: [string, asked: unknown, answer: unknown, wait: () => Promise<unknown>][] = [
  ['the leave to read the position', Location.requestForegroundPermissionsAsync, granted, here],
  ['the position', Location.getCurrentPositionAsync, { coords: {} }, here],
  ['its address', Location.reverseGeocodeAsync, [], () => placeAt({ lat: 41.5, lng: -87 })],
  ['the library', ImagePicker.launchImageLibraryAsync, photos, pickFromLibrary],
  ['a photo for a chat', ImagePicker.launchImageLibraryAsync, photos, pickPhotoOrVideo],
  ['a video', ImagePicker.launchImageLibraryAsync, { assets: null }, pickVideo],
  ['the leave to use the camera', ImagePicker.requestCameraPermissionsAsync, { granted: false }, captureFromCamera],
  ['the camera', ImagePicker.launchCameraAsync, photos, captureFromCamera],
  ['the scanner', scanner.scanDocument, { status: 'success', scannedImages: ['1.jpg'] }, () => scanDocument()],
  ['the document picker', getDocumentAsync, { assets: null }, pickDocuments],
  ['a picture that is made ready', move, undefined, () => prepareImageForUpload({ uri })],
  ['a rate confirmation that is copied', move, undefined, fromFiles],
];

test.each(WAITS)(
  'whoever signs in during the wait for %s sends nothing of the one before',
  async (_, asked, answer, wait) => {
    const sentWith = async (change: () => void) => {
      await setToken('first');
      let give = () => {};
      const late = new Promise((resolve) => {
        give = () => resolve(answer);
      });
      // Resolves when the app calls the phone, so that the change can't come before the wait has
      // begun. Only the next call is held back.
      const isAsked = new Promise<void>((resolve) => {
        (asked as jest.Mock).mockImplementationOnce(() => {
          resolve();
          return late;
        });
      });
      void wait().then(() => apiFetch('/sent', { method: 'POST' }));
      await isAsked;
      change();
      give();
      // A request that is never sent gives no event to wait for, so both runs get the same short
      // time to reach the network.
      await new Promise((resolve) => setTimeout(resolve, 50));
      // Emptying the shared list keeps the first run's request out of the second run's result.
      return network.requests.splice(0).map(({ headers }) => headers.authorization);
    };
    expect(await sentWith(() => {})).toEqual(['Bearer first']);
    const changeHands = () => {
      clearAuthStorage();
      setToken('second');
    };
    expect(await sentWith(changeHands)).toEqual([]);
  },
);
