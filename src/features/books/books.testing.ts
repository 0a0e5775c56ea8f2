import { act, fireEvent, screen } from '@testing-library/react-native';
import { File as StoredFile, type UploadOptions, type UploadTask } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import type { FakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import { forgetSent } from '@/outbox/sent';
import { kv } from '@/platform/storage/kv';

const owner = { data: { ...driver.data, user_type: 'owner_operator', memberships: [] } };

/** Starts the app at an address and waits for a text. What is entered there stays in the outbox. */
export async function openAs(network: FakeNetwork, who: 'driver' | 'owner', address: string, text: string) {
  kv.set('tarvelo.onboarding_seen', '1');
  const app = await startSignedIn(network, { address, me: who === 'owner' ? owner : driver });
  await screen.findAllByText(text);
  act(() => offlineQueue.setOnline(false));
  return app;
}

export const press = (text: string | RegExp) => fireEvent.press(screen.getByText(text));
export const pressLabel = (label: string) => fireEvent.press(screen.getByLabelText(label));
export const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
export const typedIn = (label: string): string => screen.getByLabelText(label).props.value;

export const queued = () => offlineQueue.getItems();

/** Lets time pass, with whatever waits for it. */
export const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

let photos = 0;

/** Takes a photo with the button of this test id and gives its address; the test file mocks `expo-image-picker`. */
export async function snap(testID: string, { isDamaged = false } = {}) {
  photos += 1;
  const uri = await pickedFile(`photo-${photos}.jpg`, isDamaged ? 'no picture' : '800x600');
  const allowed = { granted: true } as never;
  jest.mocked(ImagePicker.getCameraPermissionsAsync).mockResolvedValue(allowed);
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue(allowed);
  jest
    .mocked(ImagePicker.launchCameraAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri, width: 800, height: 600 }] });
  fireEvent.press(screen.getByTestId(testID));
  await wait(10);
  return uri;
}

// The phone's upload tasks go through the same fake network as every other request.
beforeEach(() => {
  jest
    .spyOn(StoredFile.prototype, 'createUploadTask')
    .mockImplementation((address: string, { headers = {} }: UploadOptions = {}) => {
      const uploadAsync = async () => {
        const answer = await globalThis.fetch(address, { method: 'POST', headers });
        return { status: answer.status, body: await answer.text(), headers: {} };
      };
      return { uploadAsync, cancel: () => {} } as Partial<UploadTask> as UploadTask;
    });
});

afterEach(async () => {
  act(() => {
    offlineQueue.removeAll();
    forgetSent();
  });
  await deleteFiles();
});
