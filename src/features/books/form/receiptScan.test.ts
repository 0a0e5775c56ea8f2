/*
 * Runs `useReceiptScan` against a fake network: how each kind of answer ends, and what becomes of
 * one that comes too late. The first test also looks into the uploads folder, since the copy made
 * for sending must be gone after a failure. The second holds back an answer until a newer call has
 * overtaken it.
 */
import '../books.testing';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer, type NetworkAnswer } from '@/core/api/network.testing';
import { uploadsFolder } from '@/core/session/localUserData';
import { pickedImage } from '@/media/pictures.testing';
import { listFolder } from '@/platform/files/files';
import { useReceiptScan } from './receiptScan';

const network = fakeNetwork();
const READ = 'POST /read';
const reading = (vendor: string) => ({ body: { recognized: true, fields: { vendor } } });

// A 401 has no reason of its own and falls back to "unreadable". With 429 the status decides, even
// though the body claims a recognized receipt.
test.each<[NetworkAnswer, string]>([
  [{ body: { recognized: false, fields: {} } }, 'unreadable'],
  [{ body: { recognized: true } }, 'unreadable'],
  [{ status: 401 }, 'unreadable'],
  [{ status: 403 }, 'off'],
  [{ status: 503 }, 'off'],
  [{ status: 429, body: { recognized: true, fields: {} } }, 'quota'],
  ['offline', 'offline'],
])('%j is a failure for the reason "%s", and leaves no copy behind', async (answer, reason) => {
  network.answer(READ, answer);
  const { result } = renderHook(() => useReceiptScan('/read'));
  const photo = await pickedImage('a.jpg', '800x600');
  await act(() => result.current.scan(photo));
  expect(result.current.state).toEqual({ status: 'failed', reason });
  expect(await listFolder(uploadsFolder)).toEqual([]);
});

test.each(['scan', 'reset'])('an answer that a %s has overtaken changes nothing', async (overtaking) => {
  const late = lateAnswer();
  // Answers are given out in order: the first scan gets the late one, a second scan gets B.
  network.answer(READ, late.answer, reading('B'));
  const { result } = renderHook(() => useReceiptScan('/read'));
  const photo = await pickedImage('a.jpg', '800x600');
  let first: unknown;
  act(() => {
    first = result.current.scan(photo);
  });
  // The first request must be out before it is overtaken, or the second scan could take the late
  // answer.
  await waitFor(() => expect(network.requests).toHaveLength(1));
  await act(async () => (overtaking === 'scan' ? result.current.scan(photo) : result.current.reset()));
  late.give(reading('A'));
  // The overtaken call still resolves, but with "idle", so its caller can't mistake A for the
  // current reading.
  await act(() => expect(first).resolves.toEqual({ status: 'idle' }));
  expect(result.current.state).toEqual(
    overtaking === 'scan' ? { status: 'filled', fields: { vendor: 'B' }, extractionUlid: null } : { status: 'idle' },
  );
});
