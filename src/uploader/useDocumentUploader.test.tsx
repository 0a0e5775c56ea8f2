/*
 * Drives the uploader hook together with the draft that survives the camera, on the outbox, with
 * pickers, location and network replaced. The first tests follow an upload: adding during
 * preparation, failures, retrying and retaking pages. The others let the app end while the camera
 * is open: one uploader adds photos and opens a camera that never returns, recoverPhotos runs, and
 * a second uploader must find what the first one held. The queue is offline unless a test switches
 * it on, so uploads stop at waiting for the network.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { File } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import { getCurrentPositionAsync } from 'expo-location';
import { setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { recoverPhotos } from '@/core/form/recoveredPhotos';
import type { DocumentType } from '@/media/documentTypes';
import { captureFromCamera } from '@/media/pick';
import { deleteFiles, pickedFile, pickedImage } from '@/media/pictures.testing';
import { entries } from '@/outbox/entries.testing';
import type { QueueItem } from '@/outbox/items';
import { offlineQueue } from '@/outbox/offlineQueue';
import { signedIn } from '@/outbox/signedIn';
import { closeDialog, useCurrentDialog } from '@/platform/ui/dialogs';
import { useDocumentUploader } from './useDocumentUploader';
import { useUploadDraft } from './useUploadDraft';

jest.mock('expo-image-picker');
// Permission is granted and each position lies in Gary, but the position itself has no answer by
// default, so a test decides when, or whether, a place is found.
jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  getCurrentPositionAsync: jest.fn(),
  reverseGeocodeAsync: async () => [{ city: 'Gary' }],
}));

const network = fakeNetwork();
const queryClient = createQueryClient();

beforeEach(async () => {
  offlineQueue.setOnline(false);
  await setToken('token-1');
  signedIn.set({ account: '1', company: null });
});

afterEach(async () => {
  act(() => offlineQueue.removeAll());
  await deleteFiles();
});

const target = { loadUlid: 'CL1' };

/**
 * One hook for all three, so that a single result shows the state, the camera wrapper and the open
 * dialog of the same render.
 */
function useUploader(lockedType: DocumentType | null) {
  const uploader = useDocumentUploader('photo', target, lockedType);
  return { ...uploader, withCamera: useUploadDraft(uploader, { ...target, lockedType }), dialog: useCurrentDialog() };
}

/**
 * Each call mounts a separate uploader with empty state. The recovery tests use the second one as
 * the app started anew.
 */
const openUploader = (lockedType: DocumentType | null = null) =>
  renderHook(() => useUploader(lockedType), {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  }).result;

test('what is added while an upload is prepared stays, and joins it when it is uploaded too', async () => {
  const screen = openUploader();
  const [first, second] = [await pickedImage('1.jpg', '10x10'), await pickedImage('2.jpg', '20x20')];
  act(() => screen.current.addImages([first]));
  // Both calls come from the same render, where the phase is not yet "preparing" for either. The
  // total of 1 further down shows that the second call did nothing.
  act(() => {
    void screen.current.upload();
    void screen.current.upload();
  });
  expect(screen.current.phase).toBe('preparing');
  act(() => screen.current.addImages([second]));
  await waitFor(() => expect(screen.current.phase).toBe('sending'));
  // The upload took only what its render held, so the page added later is left in the draft.
  expect(screen.current.draft).toEqual([second]);
  expect(screen.current.batch).toMatchObject({ total: 1, waitingForNetwork: true });

  await act(() => screen.current.upload());
  expect(screen.current.fileCount).toBe(0);
  // The first item is still in the outbox, as there is no connection, so the second upload joins
  // its batch instead of starting a new count.
  expect(screen.current.batch.total).toBe(2);
  expect(offlineQueue.getItems()).toHaveLength(2);
});

test('a failed preparation says so, queues nothing and keeps everything', async () => {
  const screen = openUploader();
  const images = [await pickedImage('1.jpg', '10x10'), await pickedImage('2.jpg', '20x20')];
  // Damaged after it was picked, so that it fails in the preparation and the message can name it.
  await pickedFile('2.jpg', 'damaged');
  act(() => screen.current.addImages(images));
  await act(() => screen.current.upload());
  expect(screen.current.dialog?.message).toBe("2.jpg can't be used. Remove it to upload the others, or try again.");
  expect(screen.current).toMatchObject({ phase: 'idle', draft: images });
  expect(offlineQueue.getItems()).toEqual([]);
  act(() => screen.current.dialog && closeDialog(screen.current.dialog, null));
});

test('a full phone is called so, and no photo gets the blame', async () => {
  const screen = openUploader();
  const image = await pickedImage('1.jpg', '10x10');
  // Fails a single move with the system's message for a full disk; later moves work again.
  jest.spyOn(File.prototype, 'move').mockRejectedValueOnce(new Error('write failed: ENOSPC (No space left on device)'));
  act(() => screen.current.addImages([image]));
  await act(() => screen.current.upload());
  expect(screen.current).toMatchObject({ dialog: { title: 'Your phone is full' }, draft: [image] });
});

test('“Retry failed uploads” sends nothing that was refused', async () => {
  const refused = 'POST /api/v1/driver/loads/CL1/status';
  network.answer(refused, { status: 403, body: { message: 'Not now.' } });
  // The two entries end differently: the status is refused with 403, while the load meets no
  // connection and stays to be tried again.
  network.answer('POST /api/v1/personal/loads', 'offline');
  for (const kind of ['status', 'personal_load'] as const) entries[kind](offlineQueue);
  const screen = openUploader();
  act(() => offlineQueue.setOnline(true));
  await waitFor(() => expect(offlineQueue.getItems()).toMatchObject([{ state: 'refused' }, { attempts: 1 }]));
  const before = network.sentTo(refused).length;
  act(() => screen.current.retryFailed());
  // The second attempt of the other entry proves that the retry has run; only then does an
  // unchanged count for the refused one mean anything.
  await waitFor(() => expect(offlineQueue.getItems()).toMatchObject([{ state: 'refused' }, { attempts: 2 }]));
  expect(network.sentTo(refused)).toHaveLength(before);
});

test('a page taken anew takes its place, or the last one if the old page has gone', async () => {
  const screen = openUploader();
  const [a, b, c, d] = ['a', 'b', 'c', 'd'].map((uri) => ({ uri }));
  // Narrows the types, as destructuring an array may give undefined.
  if (!a || !b || !c || !d) throw new Error('Four pages are needed.');
  act(() => screen.current.addImages([a, b]));
  act(() => screen.current.retakePage(a, [c]));
  expect(screen.current.draft).toEqual([c, b]);
  // Page a has already been replaced by c, so d goes to the end, while replacePage for the same
  // missing page adds nothing: the result is c, b, d.
  act(() => screen.current.retakePage(a, [d]));
  act(() => screen.current.replacePage(a, { uri: 'turned' }));
  expect(screen.current.draft).toEqual([c, b, d]);
});

test('what had been added is back, with its place, after the camera has ended the app', async () => {
  const before = openUploader();
  const image = await pickedImage('1.jpg', '10x10', 'Toledo');
  act(() => before.current.addImages([image]));
  act(() => before.current.setDocType('bol'));
  // A camera that never returns stands for the app being ended behind it. The promise never
  // settles, so it must not be awaited.
  void before.current.withCamera(() => new Promise(() => {}));
  recoverPhotos();

  const after = openUploader();
  // The kind "scan" shows that the type has come back too: a new uploader starts with photo, under
  // which this page would be an "image".
  await waitFor(() => expect(after.current.entries).toMatchObject([{ kind: 'scan', pages: [{ uri: image.uri }] }]));
  expect((await after.current.draft[0]?.capture?.ready)?.city).toBe('Toledo');
});

test.each([
  ['before its place is found', false, {}],
  ['after its place is found behind the next camera', true, { lat: 41.5, lng: -87.25, city: 'Gary' }],
])('a photo keeps what was known of it when the app ends %s', async (_, isFound, place) => {
  const uri = await pickedFile('1.jpg', '10x10');
  const taken = { canceled: false, assets: [{ uri, width: 10, height: 10 }] };
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.mocked(ImagePicker.launchCameraAsync).mockResolvedValue(taken as never);
  // Keeps the resolver of the position, so that the place can be found after the next camera has
  // been opened.
  let find = (_: never) => {};
  jest.mocked(getCurrentPositionAsync).mockReturnValue(new Promise((resolve) => (find = resolve)));
  const before = openUploader();
  const { assets } = await captureFromCamera();
  act(() => before.current.addImages(assets));
  void before.current.withCamera(() => new Promise(() => {}));
  // Here the place arrives when the draft has already been put aside for the camera, so it has to
  // be added to what was kept. Waiting for ready makes sure it is known before the recovery.
  if (isFound) {
    find({ coords: { latitude: 41.5, longitude: -87.25 }, timestamp: Date.now() } as never);
    await assets[0]?.capture?.ready;
  }
  recoverPhotos();

  const after = openUploader();
  await waitFor(() => expect(after.current.fileCount).toBe(1));
  // Not awaited: the item is in the queue at once, with what is known of the photo, while its file
  // is still being prepared.
  act(() => void after.current.upload());
  const [{ capturedAt, captureSource, lat, lng, city } = {}] = offlineQueue.getItems() as QueueItem<'document'>[];
  expect({ capturedAt, captureSource, lat, lng, city }).toEqual({
    capturedAt: expect.any(String),
    captureSource: 'camera',
    ...place,
  });
  // Lets the preparation finish before afterEach deletes the files it works on.
  await waitFor(() => expect(after.current.phase).toBe('sending'));
});

test('the pages of a bill of lading come back to the bill of lading, never to the proof of delivery', async () => {
  const before = openUploader('bol');
  const image = await pickedImage('1.jpg', '10x10');
  act(() => before.current.addImages([image]));
  void before.current.withCamera(() => new Promise(() => {}));
  recoverPhotos();

  // Both are open for the same load, and the wrong one is mounted first, so only the locked type
  // can tell whose pages these are.
  const [pod, bol] = [openUploader('pod'), openUploader('bol')];
  await waitFor(() => expect(bol.current.draft).toMatchObject([{ uri: image.uri }]));
  expect(pod.current.draft).toEqual([]);
});
