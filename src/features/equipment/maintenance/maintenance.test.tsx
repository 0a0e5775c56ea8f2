/*
 * Tests the maintenance form through the whole app, with a fake network and a mocked document
 * picker. The tests type and press as a user would, then look at the requests sent and at the
 * uploads folder. That folder shows whether an invoice's copy is kept while another try is
 * possible and removed once it is sent or given up. Picked files are deleted after each test.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { getTokenSync } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { uploadsFolder } from '@/core/session/localUserData';
import { startSignedIn } from '@/core/shell/app.testing';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { listFolder } from '@/platform/files/files';
import { answerDialog, partsOf, press, type } from '../service/screens.testing';
import { startingDraft } from './draft';

jest.mock('expo-document-picker');

const network = fakeNetwork();
const CREATE = 'POST /api/v1/personal/maintenance';

afterEach(deleteFiles);

// The last case names a property that every plain object inherits; it must still count as an
// unknown service.
test.each([
  ['', '', { service: 'repair', performed_on: '', odometer: '' }],
  ['engine', '512340', { service: 'engine', performed_on: '2025-06-05', odometer: '512340' }],
  ['constructor', '512,340', { service: 'repair', performed_on: '', odometer: '' }],
])('opened with service "%s" and odometer "%s"', (service, odometer, expected) => {
  // Months count from zero, so this is 5 June at 23:30 local time. The late hour shows that the
  // day is taken from the local calendar, not from UTC.
  expect(startingDraft({ service, odometer }, new Date(2025, 5, 5, 23, 30))).toMatchObject(expected);
});

async function openForm() {
  const app = await startSignedIn(network, {
    address: '/equipment/maintenance-new?equipable=R1&equipableType=trailer',
  });
  await screen.findByTestId('mn-save');
  return app;
}

async function pickInvoice(size: number) {
  // The name has no extension, yet the request below must carry bill.pdf.
  const asset = { uri: await pickedFile('bill', '%PDF'), name: 'bill', mimeType: 'application/pdf', size };
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [{ ...asset, lastModified: 0 }] });
  press('mn-add-file');
}

test('an unreadable cost and a day that doesn’t exist send nothing', async () => {
  await openForm();
  type('mn-cost', '12.3456');
  // Still disabled because the date is empty, not because the cost is unreadable. Once a date is
  // typed the button can be pressed, and the check finds both mistakes.
  expect(screen.getByTestId('mn-save')).toBeDisabled();
  type('mn-date', '2025-02-30');
  press('mn-save');
  await screen.findByText('Enter a valid amount.');
  expect(screen.getByText('That month has no such day.')).toBeTruthy();
  expect(network.sentTo(CREATE)).toEqual([]);
});

test('every try sends the same invoice, which is deleted once it has arrived; a 401 leaves the form open', async () => {
  const refusal = { status: 422, body: { errors: { vendor: ['Name the shop.'] } } };
  // The answers are used in this order, one for each press of save: an expired session, a
  // complaint about the vendor, then success.
  network.answer(CREATE, { status: 401, body: {} }, refusal, { status: 201, body: {} });
  await openForm();
  // One byte above the limit of 15 × 1024 × 1024 = 15,728,640. The file of exactly that size
  // further down is accepted.
  await pickInvoice(15_728_641);
  await answerDialog('File too large');
  type('mn-date', ' 2025-02-28 ');
  type('mn-cost', '$1,480.00');
  type('mn-odometer', '0');
  expect(screen.getByTestId('mn-save')).toBeEnabled();
  await pickInvoice(15_728_640);
  expect(screen.getByTestId('mn-add-file')).toBeBusy();
  // The draft was ready to send a moment ago; it is the invoice still being fetched that blocks
  // saving.
  expect(screen.getByTestId('mn-save')).toBeDisabled();
  await screen.findByTestId('mn-file-0');

  press('mn-save');
  await answerDialog('Couldn’t upload');
  // The 401 must not sign the user out, or the form and what was typed would be lost.
  expect(getTokenSync()).toBe('token-1');
  press('mn-save');
  await screen.findByText('Name the shop.');
  // Two tries have failed and there is still a single copy, so the second used the file prepared
  // for the first.
  expect(await listFolder(uploadsFolder)).toHaveLength(1);
  type('mn-vendor', 'Caprock');
  press('mn-save');
  await waitFor(() => expect(screen.queryByTestId('mn-save')).toBeNull());

  const [first, second] = network.sentTo(CREATE);
  // The spaces around the date are gone, the cost is in cents and the odometer's 0 is sent.
  // Vendor, notes and next due date were left blank and have no part.
  expect(partsOf(first?.form)).toEqual([
    'equipable_type=trailer',
    'equipable=R1',
    'service_type=repair',
    'performed_on=2025-02-28',
    'cost_cents=148000',
    'odometer=0',
    'files[]=bill.pdf',
  ]);
  expect(first?.headers.authorization).toBe('Bearer token-1');
  expect(partsOf(second?.form)).toEqual(partsOf(first?.form));
  expect(await listFolder(uploadsFolder)).toEqual([]);
});

test('the copy of an invoice that was given up is deleted', async () => {
  network.answer(CREATE, 'offline');
  const app = await openForm();
  await pickInvoice(4);
  await screen.findByTestId('mn-file-0');
  type('mn-date', '2025-02-28');
  type('mn-cost', '5');
  press('mn-save');
  await answerDialog('Not confirmed');
  // Without an answer the entry may or may not have arrived, so the copy stays until the form is
  // left.
  expect(await listFolder(uploadsFolder)).toHaveLength(1);
  app.unmount();
  await waitFor(async () => expect(await listFolder(uploadsFolder)).toEqual([]));
});
