/*
 * Checks that a draft and its photos survive the app being ended behind the camera. A test asks
 * with a camera that doesn't answer, then calls `recoverPhotos` as the next start would, which
 * reads the stored texts again. `takeRecovered` waits for that recovery, so some tests take for
 * "another form" just to let it finish.
 */
import { renderHook } from '@testing-library/react-native';
import * as ImagePicker from 'expo-image-picker';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { holdsUnsavedWork } from '@/core/api/heldWork';
import { clearAccountData } from '@/core/session/accountData';
import { handWorkTo } from '@/core/session/ownWork';
import { cacheFolder, writeBytes } from '@/platform/files/files';
import { kv } from '@/platform/storage/kv';
import { askForPhotos, recoverPhotos, takeRecovered } from './recoveredPhotos';
import { useCameraDraft } from './useCameraDraft';

jest.mock('expo-image-picker');

const photo = { uri: 'file:///cache/1.jpg', width: 10, height: 10 } as ImagePicker.ImagePickerAsset;
const never = new Promise<void>(() => {});

beforeEach(() => {
  jest.mocked(ImagePicker.getPendingResultAsync).mockResolvedValue({ canceled: false, assets: [photo] });
});

test('a picture taken while the system had ended the app reaches the form that asked, with its draft, once', async () => {
  // A damaged row must not end the start.
  kv.set('tarvelo.recovered_drafts', '[null]');
  // The question is stored before the camera opens, so it is already there although this call
  // isn't awaited.
  void askForPhotos({ form: 'accident', draft: { notes: 'Rain' } }, () => never);
  recoverPhotos();
  // Starting anew would lose the picture, until that is on disk too.
  expect(holdsUnsavedWork()).toBe(true);
  // A form that didn't ask gets null and leaves the entry for the one that did.
  expect(await takeRecovered('expense')).toBeNull();
  const photos = [expect.objectContaining({ uri: photo.uri })];
  expect(await takeRecovered('accident')).toEqual({ draft: { notes: 'Rain' }, photos });
  expect(await takeRecovered('accident')).toBeNull();
  expect(holdsUnsavedWork()).toBe(false);
});

test('a picture that Android does not hand over is taken from where the camera left it', async () => {
  jest.mocked(ImagePicker.getPendingResultAsync).mockResolvedValue(null);
  // The files of a test go by a clock of their own, which begins at 0.
  jest.spyOn(Date, 'now').mockReturnValueOnce(0);
  void askForPhotos({ form: 'accident', draft: null }, () => never);
  // The text of the file gives the picture's size here: "30x40" comes back as width 30 and height
  // 40.
  await writeBytes(`${cacheFolder}ImagePicker/taken.jpeg`, new TextEncoder().encode('30x40'));
  recoverPhotos();
  expect(await takeRecovered('accident')).toMatchObject({ photos: [{ width: 30, height: 40 }] });
});

test('a form that got its answer has nothing to come, and nobody gets the pictures of another account', async () => {
  const asking = { form: 'accident', draft: null };
  // An answer clears the stored question, so the next start finds none.
  await askForPhotos(asking, async () => {});
  recoverPhotos();
  expect(await takeRecovered('accident')).toBeNull();

  handWorkTo('first');
  void askForPhotos(asking, () => never);
  recoverPhotos();
  // The photo has to be in the first account's list before the hand-over reads the list anew.
  await takeRecovered('another form');
  handWorkTo('second');
  expect(await takeRecovered('accident')).toBeNull();
  handWorkTo('first');
  expect(await takeRecovered('accident')).toMatchObject({ photos: [{ uri: photo.uri }] });
});

test('a camera that is open while its user signs out has no form to come back to', async () => {
  await setToken('first');
  void askForPhotos({ form: 'accident', draft: null }, () => never);
  // The end of the sign-in ends the wait in `askForPhotos`, which then forgets the question,
  // though the camera never answers.
  await clearAuthStorage();
  recoverPhotos();
  expect(await takeRecovered('accident')).toBeNull();
});

test('drafts wait on disk, through further starts and a refused token, until their own form takes them', async () => {
  for (const form of ['bol', 'expense']) {
    // Each pass is a start of its own; the second must add its entry to the list, not replace it.
    void askForPhotos({ form, draft: `typed into ${form}` }, () => never);
    recoverPhotos();
    await takeRecovered('another form');
  }
  await clearAccountData('sign-out');
  // Joins every stored text, so both drafts and the photo must be on disk, with the earlier form
  // first.
  expect(kv.keys().map(kv.get).join()).toMatch(/typed into bol.*1\.jpg.*typed into expense/);

  jest.mocked(ImagePicker.getPendingResultAsync).mockResolvedValue(null);
  recoverPhotos();
  expect(await takeRecovered('bol')).toMatchObject({ draft: 'typed into bol', photos: [{ uri: photo.uri }] });
  // This start reads the list from disk again, which shows that taking an entry removed it there
  // too.
  recoverPhotos();
  expect(await takeRecovered('bol')).toBeNull();
  expect(await takeRecovered('expense')).toMatchObject({ draft: 'typed into expense' });
});

test('a phone without any room neither ends the start nor keeps a photo from its form', async () => {
  const asking = { form: 'accident', draft: { notes: 'Rain' } };
  void askForPhotos(asking, () => never);
  const full = () => {
    throw new Error('The disk is full.');
  };
  // Storing fails only from here on: the question is already on disk, but the recovered list can
  // live in memory only.
  jest.spyOn(kv, 'set').mockImplementation(full);
  jest.spyOn(kv, 'remove').mockImplementation(full);
  recoverPhotos();
  expect(await takeRecovered('accident')).toMatchObject({ draft: asking.draft, photos: [{ uri: photo.uri }] });
  // The camera's answer must come through even though the question can be neither stored nor
  // cleared.
  expect(await askForPhotos(asking, async () => 'a photo')).toBe('a photo');
  // Not even its texts can be read.
  jest.spyOn(kv, 'get').mockImplementation(full);
  expect(recoverPhotos).not.toThrow();
  jest.restoreAllMocks();
});

test('what a form gets while the camera is open survives that camera too', async () => {
  const form = renderHook((pages: string[]) => useCameraDraft('scan', pages, () => {}), { initialProps: [] });
  void form.result.current(() => never);
  // The camera was opened with no pages. The draft that arrives now has to replace the stored
  // empty one, since the next start finds only what was stored.
  form.rerender(['recovered page']);
  await takeRecovered('another form');
  form.unmount();
  recoverPhotos();
  expect(await takeRecovered('scan')).toMatchObject({ draft: ['recovered page'] });
});
