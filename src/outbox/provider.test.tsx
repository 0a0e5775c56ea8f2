/*
 * Runs the outbox inside the real session and provider, with a fake network, and checks what the
 * driver sees of it: dialogs, the badge, and lists that are read again. An entry goes from the
 * queue to the network once the session knows the driver, and the answer decides whether it
 * leaves, waits or is refused. The queue is shared by the tests and emptied after each, while the
 * query client and the token are new every time. Tests that need a known driver call startReady()
 * before they enter anything.
 */
import { type QueryClient, QueryClientProvider, type QueryKey } from '@tanstack/react-query';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { File, type UploadTask } from 'expo-file-system';
import type { ReactNode } from 'react';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { clearAccountData } from '@/core/session/accountData';
import { clearLocalUserData } from '@/core/session/localUserData';
import { SessionProvider } from '@/core/session/SessionProvider';
import { meAnswer } from '@/core/session/session.testing';
import { openSession } from '@/core/session/start';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { DialogHost } from '@/kit/sheets/DialogHost';
import { fileExists, writeBytes } from '@/platform/files/files';
import { kv } from '@/platform/storage/kv';
import { entries } from './entries.testing';
import type { ItemKind, QueueItem } from './items';
import { filesOf } from './kinds';
import { OfflineQueueProvider } from './OfflineQueueProvider';
import { offlineQueue } from './offlineQueue';
import { signedIn } from './signedIn';
import { useOfflineQueue, usePendingCount } from './useOfflineQueue';

const network = fakeNetwork();
const goTo = fakeForeground();
let queryClient: QueryClient;
let signIns = 0;

beforeEach(async () => {
  queryClient = createQueryClient();
  network.answer('GET /api/v1/me', { body: meAnswer().body });
  // A token of its own makes each test a new sign-in, apart from the one before.
  signIns += 1;
  await setToken(`token-${signIns}`);
});

afterEach(async () => {
  act(() => offlineQueue.removeAll());
  queryClient.clear();
  await clearAuthStorage();
});

/**
 * Also wraps hooks by themselves, which need the query client but not the session.
 */
const Cache = ({ children }: { children?: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

const startApp = () =>
  render(
    <Cache>
      <SessionProvider core={openSession(queryClient)}>
        <OfflineQueueProvider>
          <DialogHost />
        </OfflineQueueProvider>
      </SessionProvider>
    </Cache>,
  );

async function startReady() {
  startApp();
  // The account is known only after the answer to /me. An entry made from here on carries it.
  await waitFor(() => expect(signedIn.get()).not.toBeNull());
}

/**
 * Undefined when the test has put no such list into the cache, so a test has to set one first.
 */
const isStale = (root: QueryKey[0]) => queryClient.getQueryState([root, 'list'])?.isInvalidated;

// The last column is the dialog's whole text, or null where nothing may be told. The blank message
// in the third row gives way to general words, and that entry stays in the outbox.
test.each<[ItemKind, string, QueryKey[0], { status: number; body?: object }, string | null]>([
  ['personal_load', 'POST /api/v1/personal/loads', 'personal', { status: 201 }, null],
  [
    'status',
    'POST /api/v1/driver/loads/CL1/status',
    'loads',
    { status: 422, body: { message: 'You have arrived already.' } },
    'Arrived at stop 1 · L-1\n\nYou have arrived already.',
  ],
  [
    'stop_checklist',
    'PATCH /api/v1/driver/loads/CL1/stops/1',
    'loads',
    { status: 422, body: { message: ' ' } },
    ['Stop 1 checklist', 'Something went wrong', 'It stays under “Pending actions” until you retry or remove it.'].join(
      '\n\n',
    ),
  ],
])('%s: once the driver is known it is sent, its records are read again, and a refusal is told', async (...row) => {
  const [kind, route, root, answer, message] = row;
  network.answer(route, answer);
  queryClient.setQueryData([root, 'list'], []);
  offlineQueue.hydrate();
  entries[kind](offlineQueue);
  // The entry is in the queue, but nobody is signed in yet, so no request may have gone out.
  expect(network.requests).toEqual([]);

  startApp();
  await waitFor(() => expect(isStale(root)).toBe(true));
  expect(network.sentTo(route)).toHaveLength(1);
  // The dialog and the queue have to agree: only a text that ends this way goes with an entry that
  // is still there. Without a message this is undefined, and the queue must be empty.
  const isKept = message?.endsWith('remove it.');
  expect(offlineQueue.getItems()).toEqual(isKept ? [expect.objectContaining({ state: 'refused' })] : []);
  if (message === null) {
    expect(screen.toJSON()).toBeNull();
    return;
  }
  await screen.findByText('Action couldn’t be applied');
  expect(screen.getByText(message)).toBeTruthy();
  fireEvent.press(screen.getByText('OK'));
  expect(screen.queryByText(message)).toBeNull();
});

test.each(['status', 'document'] as const)(
  '%s: an empty yes is a yes, and an empty no is one when it still comes a minute later',
  async (kind) => {
    // Both fakes read this at each request, so the later change to 200 reaches them too.
    let status = 404;
    network.answer('POST /api/v1/driver/loads/CL1/status', () => ({ status }));
    // Documents go through an upload task, which the fake network doesn't answer.
    const upload: Partial<UploadTask> = { uploadAsync: async () => ({ status, body: '', headers: {} }) };
    jest.spyOn(File.prototype, 'createUploadTask').mockReturnValue(upload as UploadTask);
    await startReady();
    // Keeps the entry waiting until its files are written. What sends it is retryAll below.
    offlineQueue.setOnline(false);
    for (const uri of filesOf(entries[kind](offlineQueue) as QueueItem)) await writeBytes(uri, new Uint8Array([1]));
    // Faked only now, when the start is over, so that the second round can lie a minute after the
    // first.
    jest.useFakeTimers();
    for (const [passed, state] of [
      [0, 'pending'],
      [60_000, 'refused'],
    ] as const) {
      jest.setSystemTime(Date.now() + passed);
      // In the second round this shows that the first 404 was told to nobody.
      expect(screen.toJSON()).toBeNull();
      act(() => offlineQueue.retryAll());
      // The count is 1 in both rounds: the second answer turns the entry from pending to refused
      // without adding an attempt.
      await waitFor(() => expect(offlineQueue.getItems()).toMatchObject([{ attempts: 1, state }]));
    }
    jest.useRealTimers();
    // What a later step replaces isn't said to stay.
    expect(screen.queryByText(/It stays under/) === null).toBe(kind === 'status');
    fireEvent.press(screen.getByText('OK'));
    status = 200;
    act(() => offlineQueue.retryAll());
    await waitFor(() => expect(offlineQueue.getItems()).toEqual([]));
  },
);

test('a refused delivery, which no later step replaces, is said to stay', async () => {
  network.answer('POST /api/v1/driver/loads/CL1/status', { status: 403, body: { message: 'Not now.' } });
  await startReady();
  act(() => void offlineQueue.enqueueStatus({ loadUlid: 'CL1', action: 'delivered' }));
  await screen.findByText(/Not now\.\s+It stays under/);
  fireEvent.press(screen.getByText('OK'));
});

test('nobody is told that a refused entry stays when a later one has taken its place', async () => {
  const late = lateAnswer();
  // The first request hangs until late.give, the second is answered at once. So 772 is entered
  // while 771 is still on its way.
  network.answer('PATCH /api/v1/driver/loads/CL1/stops/1', late.answer, { body: {} });
  await startReady();
  const enter = (seal_number: string) =>
    offlineQueue.enqueueStopChecklist({ loadUlid: 'CL1', stopSequence: 1, payload: { seal_number } });
  act(() => void ['771', '772'].map(enter));
  await act(async () => late.give({ status: 422, body: { message: 'Too short.' } }));
  // The whole text is compared, so a sentence about staying would fail here.
  await screen.findByText('Stop 1 checklist\n\nToo short.');
  // The refused 771 is gone, and 772 has been sent and accepted.
  await waitFor(() => expect(offlineQueue.getItems()).toEqual([]));
  fireEvent.press(screen.getByText('OK'));
});

test('removing an entry by hand reads its records again, and a mere attempt draws no badge again', async () => {
  network.answer('POST /api/v1/driver/loads/CL1/status', 'offline');
  await startReady();
  const draw = jest.fn();
  // Drawn apart from the list of entries below, so that the count holds the badge's own draws
  // only.
  const { result: badge } = renderHook(
    () => {
      draw();
      return usePendingCount();
    },
    { wrapper: Cache },
  );
  const { result } = renderHook(useOfflineQueue, { wrapper: Cache });
  queryClient.setQueryData(['loads', 'list'], []);
  act(() => void entries.status(offlineQueue));
  await waitFor(() => expect(result.current.items[0]).toMatchObject({ attempts: 1, state: 'pending' }));
  expect(badge.current).toBe(1);
  const drawn = draw.mock.calls.length;
  act(() => result.current.retryAll());
  await waitFor(() => expect(result.current.items[0]?.attempts).toBe(2));
  // The attempts went from 1 to 2, but the number of waiting entries is still 1, which gives the
  // badge nothing new to draw.
  expect(draw).toHaveBeenCalledTimes(drawn);

  act(() => result.current.remove(result.current.items[0]?.id ?? ''));
  expect([badge.current, isStale('loads')]).toEqual([0, true]);
});

test('whoever opens the app again while an old request still fails needn’t press Retry', async () => {
  const late = lateAnswer();
  network.answer('POST /api/v1/driver/loads/CL1/status', late.answer, { status: 201 });
  await startReady();
  act(() => void entries.status(offlineQueue));
  await waitFor(() => expect(network.sentTo('POST /api/v1/driver/loads/CL1/status')).toHaveLength(1));
  // The return comes while the first request is still out, so nothing can be sent again yet. The
  // 503 arrives afterwards, and the entry must then go by itself.
  for (const state of ['background', 'active'] as const) await goTo(state);
  await act(async () => late.give({ status: 503 }));
  await waitFor(() => expect(offlineQueue.getItems()).toEqual([]));
});

test('who enters something on a full phone is told to keep the app open', async () => {
  await startReady();
  offlineQueue.setOnline(false);
  const full = jest.spyOn(kv, 'set').mockImplementation(() => {
    throw new Error('full');
  });
  act(() => void entries.status(offlineQueue));
  // Storage works again before the clean-up, which empties the queue.
  full.mockRestore();
  expect(screen.getByText('Your phone is full')).toBeTruthy();
});

test('a photo that waits outlives its driver’s sign-out, and goes with a deleted account', async () => {
  await startReady();
  offlineQueue.setOnline(false);
  const item = entries.document(offlineQueue);
  expect(item).toMatchObject({ account: '1', company: 'one' });
  const [uri = ''] = filesOf(item);
  // The entry only names its file, so the test has to put one there.
  await writeBytes(uri, new Uint8Array([1]));
  // Clears what a sign-out clears. The file must survive this, as its entry still waits to be
  // sent.
  await clearLocalUserData();
  expect(await fileExists(uri)).toBe(true);
  await act(async () => void (await clearAccountData('account-deleted')));
  // Asks for the entries of all accounts, since a list of the present driver's could be empty
  // while others remain.
  expect([await fileExists(uri), offlineQueue.getEveryonesItems()]).toEqual([false, []]);
});
