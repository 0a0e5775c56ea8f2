/*
 * Drives the real uploader with three picked images, and compares an upload pressed right after
 * the preview closes with one pressed after a deletion in the list.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as ImagePicker from 'expo-image-picker';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { offlineQueue } from '@/outbox/offlineQueue';

jest.mock('expo-image-picker');

const network = fakeNetwork();

afterEach(async () => {
  // The queue is emptied before the pictures that its items may point to are deleted.
  act(() => offlineQueue.removeAll());
  await deleteFiles();
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('"Upload" waits a moment where a page’s preview has closed under the thumb, and nowhere else', async () => {
  const uris = await Promise.all(['1.jpg', '2.jpg', '3.jpg'].map((name) => pickedFile(name, '10x10')));
  const assets = uris.map((uri, index) => ({ uri, fileName: `${index + 1}.jpg`, width: 10, height: 10 }));
  // Has to be ready before the start, as `autoLibrary=1` opens the library at once.
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValueOnce({ canceled: false, assets });
  await startSignedIn(network, { address: '/upload?loadUlid=A&defaultType=photo&lockType=1&autoLibrary=1' });
  await screen.findByText('Added files (3)');
  const isPreparing = () => screen.getByTestId('upload-submit').props.accessibilityState?.busy;

  press('Preview 1.jpg');
  press('Remove');
  press('Upload 2 files');
  expect(isPreparing()).toBe(false);

  // Lets the moment after the preview pass, so that the second press is judged on the list's
  // deletion alone.
  act(() => jest.advanceTimersByTime(500));
  press('Delete 2.jpg');
  press('Upload 1 file');
  expect(isPreparing()).toBe(true);
  // Preparing must end before the clean-up removes the pictures.
  await waitFor(() => expect(isPreparing()).toBe(false));
});
