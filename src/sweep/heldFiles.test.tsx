import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { router } from 'expo-router';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { openAs, press, snap, type, wait } from '@/features/books/books.testing';
import { pickedFile } from '@/media/pictures.testing';
import { fileExists } from '@/platform/files/files';

jest.mock('expo-image-picker');
jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

const network = fakeNetwork();
const UNIT = 'equipable=ET1&equipableType=truck';

async function pickFile(testID: string) {
  const assets = [{ uri: await pickedFile('invoice.pdf', '%PDF'), name: 'invoice.pdf', lastModified: 0 }];
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets });
  fireEvent.press(screen.getByTestId(testID));
  await wait(10);
}

test.each([
  ['driver', '/expenses/new', 'receipt-camera', snap],
  ['owner', '/personal/expense-new', 'receipt-camera', snap],
  ['driver', '/fuel/new', 'receipt-camera', snap],
  ['driver', '/lumpers/new', 'receipt-camera', snap],
  ['owner', '/personal/statement-new', 'statement-add-page', snap],
  ['driver', '/dvir/new', 'dvir-add-photo', snap],
  ['owner', `/equipment/handover-new?${UNIT}`, 'handover-camera', snap],
  ['owner', `/equipment/pti-new?${UNIT}`, 'pti-camera', snap],
  ['owner', `/equipment/maintenance-new?${UNIT}`, 'mn-add-file', pickFile],
  ['driver', '/wallet/new?type=cdl', 'doc-scan-front', snap],
] as const)('a %s who leaves %s with a photo or a file is asked first', async (who, address, button, add) => {
  const app = await openAs(network, who, '/queue', 'All actions are sent.');
  act(() => router.push(address));
  const form = app.getPathname();
  await screen.findByTestId(button);
  await add(button);

  act(() => router.back());
  await screen.findByText("You added 1 file that isn't uploaded yet.");
  press('Keep editing');
  await wait(500);
  expect(app.getPathname()).toBe(form);
  act(() => router.back());
  await screen.findByText('Discard files?');
  press('Discard');
  await waitFor(() => expect(app.getPathname()).toBe('/queue'));
});

test('a slow save takes its form, the question behind which it ends, and the original of the photo along', async () => {
  const late = lateAnswer();
  network.answer('POST /api/v1/personal/handovers', late.answer);
  const app = await openAs(network, 'owner', '/queue', 'All actions are sent.');
  act(() => router.push(`/equipment/handover-new?${UNIT}`));
  await screen.findByTestId('handover-camera');
  const photo = await snap('handover-camera');
  type('Driver', 'Ana');
  type('Handed on', '2026-07-01');
  press('Save handover');
  act(() => router.back());
  await screen.findByText('Discard files?');
  await act(async () => late.give({ status: 201, body: { data: { ulid: 'H1' } } }));
  await waitFor(() => expect(app.getPathname()).toBe('/queue'));
  expect(screen.queryByText('Discard files?')).toBeNull();
  expect(await fileExists(photo)).toBe(false);
});
