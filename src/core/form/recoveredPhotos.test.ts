import * as ImagePicker from 'expo-image-picker';
import { clearAccountData } from '@/core/session/accountData';
import { askForPhotos, recoverPhotos, takeRecovered } from './recoveredPhotos';
import { holdsUnsavedWork } from './unsavedWork';

jest.mock('expo-image-picker');

const photo = { uri: 'file:///cache/1.jpg', width: 10, height: 10 } as ImagePicker.ImagePickerAsset;
const never = new Promise<void>(() => {});

beforeEach(() => {
  jest.mocked(ImagePicker.getPendingResultAsync).mockResolvedValue({ canceled: false, assets: [photo] });
});

test('a picture taken while the system had ended the app reaches the form that asked, with its draft, once', async () => {
  void askForPhotos({ form: 'accident', draft: { notes: 'Rain' } }, () => never);
  recoverPhotos();
  // Starting anew would lose it.
  expect(holdsUnsavedWork()).toBe(true);
  expect(await takeRecovered('expense')).toBeNull();
  const photos = [expect.objectContaining({ uri: photo.uri })];
  expect(await takeRecovered('accident')).toEqual({ draft: { notes: 'Rain' }, photos });
  expect(await takeRecovered('accident')).toBeNull();
  expect(holdsUnsavedWork()).toBe(false);
});

test('a form that got its answer has nothing to come, and nobody gets the pictures of another account', async () => {
  const asking = { form: 'accident', draft: null };
  await askForPhotos(asking, async () => {});
  recoverPhotos();
  expect(await takeRecovered('accident')).toBeNull();

  void askForPhotos(asking, () => never);
  recoverPhotos();
  await clearAccountData('sign-out');
  expect(await takeRecovered('accident')).toBeNull();
});
