/*
 * Runs `sharePdfFrom` against a fake network and a mocked share sheet, but looks into the shared
 * folder itself. Besides what reaches the sheet, the tests check that the folder is empty again
 * after success, refusal and a change of user.
 */
import { waitFor } from '@testing-library/react-native';
import * as Sharing from 'expo-sharing';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { sharedFolder } from '@/core/session/localUserData';
import { fileExists, listFolder } from '@/platform/files/files';
import { sharePdfFrom } from './sharePdf';

jest.mock('expo-sharing');
const { isAvailableAsync, shareAsync } = jest.mocked(Sharing);

const network = fakeNetwork();
const GET = 'GET /api/v1/driver/papers/lease';
/**
 * Without a type nothing is passed on, so the default of `sharePdfFrom` applies.
 */
const share = (name = 'lease.pdf', ...type: string[]) => sharePdfFrom('/api/v1/driver/papers/lease', name, ...type);

beforeEach(async () => {
  await setToken('token-1');
  isAvailableAsync.mockResolvedValue(true);
  shareAsync.mockReset();
});
afterEach(clearAuthStorage);

test('the file is there while the share sheet has it, and gone afterwards', async () => {
  network.answer(GET, { text: '%PDF' });
  // Checked inside the mock, because the copy exists only until `shareAsync` has settled; a failed
  // expectation rejects the share.
  shareAsync.mockImplementation(async (uri) => expect(await fileExists(uri)).toBe(true));
  await share('../lease.pdf');
  await share('photo.jpg', 'image/jpeg');
  expect(shareAsync).toHaveBeenCalledTimes(2);
  expect(network.sentTo(GET).map(({ headers }) => [headers.accept, headers.authorization])).toEqual([
    ['application/pdf', 'Bearer token-1'],
    ['*/*', 'Bearer token-1'],
  ]);
  expect(await listFolder(sharedFolder)).toEqual([]);
});

test('a refusal is told by its kind; without a share sheet nothing is asked for', async () => {
  network.answer(GET, { status: 404 });
  await expect(share()).rejects.toMatchObject({ kind: 'not_found' });
  // The sheet is asked about before the download, so the count below stays at the one request that
  // got the 404.
  isAvailableAsync.mockResolvedValue(false);
  await expect(share()).rejects.toMatchObject({ kind: 'client', status: 0 });
  expect(network.sentTo(GET)).toHaveLength(1);
  expect(shareAsync).not.toHaveBeenCalled();
  expect(await listFolder(sharedFolder)).toEqual([]);
});

test('a sign-in page is not shared as the PDF', async () => {
  network.answer(GET, { text: '<html>Welcome</html>' });
  await expect(share()).rejects.toMatchObject({ kind: 'network' });
  expect(shareAsync).not.toHaveBeenCalled();
});

test('a file that arrives after its user has signed out is not shown to the next', async () => {
  const late = lateAnswer();
  network.answer(GET, late.answer, { text: '%PDF' });
  void share('first.pdf');
  // The first request must be out under token-1 before the user changes, and so takes the late
  // answer; the second gets its PDF at once.
  await waitFor(() => expect(network.sentTo(GET)).toHaveLength(1));
  await setToken('token-2');
  late.give({ text: '%PDF' });
  await share('next.pdf');
  // The first share remembers token-1 and finds token-2 when its file is there, so it skips the
  // sheet.
  expect(shareAsync.mock.calls.map(([uri]) => uri)).toEqual([`${sharedFolder}next.pdf`]);
  // The first share isn't awaited, and its copy may be deleted a little after the second has
  // finished.
  await waitFor(async () => expect(await listFolder(sharedFolder)).toEqual([]));
});
