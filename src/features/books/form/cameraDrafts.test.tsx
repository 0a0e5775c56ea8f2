/*
 * Checks that a form survives the loss of the app while the camera is open. Each test fills a
 * form, lets `endBehindCamera` leave it with a photo still pending, and opens a form again to see
 * what comes back. The fake network and the mocked image picker stand in for the server and the
 * phone, and `queued` shows what has reached the outbox. The order matters: the photo is recovered
 * before the form is opened again, as after a real restart.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as ImagePicker from 'expo-image-picker';
import { type Href, router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { recoverPhotos } from '@/core/form/recoveredPhotos';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { pickedFile } from '@/media/pictures.testing';
import { openAs, press, queued, snap, type, typedIn, wait } from '../books.testing';

jest.mock('expo-image-picker');

const network = fakeNetwork();
const EXPENSES = '/api/v1/driver/expenses';
const withReceipt = { receiptMime: 'image/jpeg' };

/** The system ends the app behind the camera of this button, and hands the photo to the next start. */
async function endBehindCamera(testID: string) {
  // The photo is a real file, as the form that gets it back goes on to use it.
  const asset = { uri: await pickedFile('pending.jpg', '800x600'), width: 800, height: 600 };
  jest.mocked(ImagePicker.getCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  // A promise that never settles: the form that opened the camera never hears from it. Only the
  // next launch hangs.
  jest.mocked(ImagePicker.launchCameraAsync).mockReturnValueOnce(new Promise(() => {}));
  // The same photo comes by the other way, as the result that the system kept for the next start.
  jest.mocked(ImagePicker.getPendingResultAsync).mockResolvedValueOnce({ canceled: false, assets: [asset] });
  fireEvent.press(screen.getByTestId(testID));
  await wait(10);
  // Leaving for another screen takes the form away, as the end of the app would.
  await open('/fuel');
  // The app that ends asks nothing.
  if (screen.queryByText('Discard')) press('Discard');
  await wait(50);
  recoverPhotos();
}

async function open(address: Href) {
  act(() => router.replace(address));
  await wait(50);
}

// The typed 12 makes the amount a touched field, so the 900 cents of the reading don't replace it
// and 1200 are sent. The vendor was untouched and is filled. The load stays L1 although the form
// is opened again from L2.
test('an expense gets back what was typed and its load, and its photo is read', async () => {
  const fields = { amount_cents: 900, vendor: 'Red Barn' };
  network.answer(`POST ${EXPENSES}/extract-receipt`, { body: { recognized: true, fields } });
  await openAs(network, 'driver', '/expenses/new?load=L1', 'Submit expense');
  type('Amount', '12');
  await endBehindCamera('receipt-camera');
  await open('/expenses/new?load=L2');
  await screen.findByText('Filled from the receipt');
  press('Send $12.00 for approval');
  const payload = { amount_cents: 1200, vendor: 'Red Barn', load: 'L1' };
  await waitFor(() => expect(queued()).toMatchObject([{ payload, ...withReceipt }]));
});

// Nothing waits for a reading here: saving directly after the return must already include the
// typed text and the photo. The lumper also keeps L1 when it is opened again from L2.
test.each([
  {
    from: '/lumpers/new?load=L1',
    again: '/lumpers/new?load=L2',
    save: 'Save lumper',
    typed: { 'Amount paid': '185', 'BOL / PO #': '448' },
    payload: { amount_cents: 18_500, reference_number: '448', load: 'L1' },
  },
  {
    from: '/fuel/new',
    again: '/fuel/new',
    save: 'Save fuel-up',
    typed: { Gallons: '40', Amount: '160' },
    payload: { gallons: 40, amount_cents: 16_000 },
  },
] as const)('$from can be saved at once with its photo', async ({ from, again, save, typed, payload }) => {
  await openAs(network, 'driver', from, save);
  for (const [label, text] of Object.entries(typed)) type(label, text);
  await endBehindCamera('receipt-camera');
  await open(again);
  press(save);
  await waitFor(() => expect(queued()).toMatchObject([{ payload, ...withReceipt }]));
});

// The first page was already in the form when the camera opened for the second, so both have to
// return; each "Remove" stands for one page.
test('a statement gets back its first page, and the second behind it', async () => {
  await openAs(network, 'owner', '/personal/statement-new', 'Save statement');
  type('Employer', 'Heron');
  await snap('statement-add-page');
  await endBehindCamera('statement-add-page');
  await open('/personal/statement-new');
  expect(typedIn('Employer')).toBe('Heron');
  expect(screen.getAllByLabelText('Remove')).toHaveLength(2);
});

// The restart signs the same driver in with a membership of another company only, so the draft
// kept for the first must stay out of sight.
test('an expense that was begun for one company is not offered to another', async () => {
  await openAs(network, 'driver', '/expenses/new?load=L1', 'Submit expense');
  type('Amount', '12');
  await endBehindCamera('receipt-camera');
  screen.unmount();
  const memberships = [{ status: 'active', role: 'driver', company: { ulid: 'company-2', name: 'Southline' } }];
  await startSignedIn(network, { address: '/expenses/new', me: { data: { ...driver.data, memberships } } });
  await screen.findByText('New expense');
  // Gives a wrongly offered draft the time to appear; without the wait the checks below could pass
  // too early.
  await wait(100);
  expect(screen.queryByLabelText('Remove')).toBeNull();
  expect(typedIn('Amount')).toBe('');
});
