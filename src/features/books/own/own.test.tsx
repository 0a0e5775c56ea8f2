/*
 * Drives the forms for an own expense and an own load against a fake network, and checks what they
 * offer and what they put in the outbox. The server's answers are set before a screen opens,
 * because the choices of loads and units come from them. Saving is judged by the queued entry and
 * not by a request, so the payloads here are the ones that the submit functions build.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { entries } from '@/outbox/entries.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import { openAs, press, queued, snap, type, wait } from '../books.testing';

jest.mock('expo-image-picker');

const network = fakeNetwork();
const list = (...data: object[]) => ({ body: { data } });

test('an own expense goes with its receipt, and is linked to a trailer and to one of the first twelve loads that the server knows', async () => {
  const loads = Array.from({ length: 15 }, (_, index) => ({ ulid: `L${index}`, destination: `Town ${index}` }));
  network.answer('GET /api/v1/personal/loads', list(...loads));
  network.answer('GET /api/v1/personal/trucks', list({ ulid: 'T1', unit_number: '801' }));
  network.answer('GET /api/v1/personal/trailers', list({ ulid: 'R1', unit_number: '5401' }));
  await openAs(network, 'owner', '/expenses/new', 'Town 11');
  // This load is only in the outbox, so it must not be offered. Town 12 is the thirteenth load and
  // falls outside the first twelve, which end with Town 11.
  act(() => void entries.personal_load(offlineQueue));
  expect(screen.queryByText(/Reno|Town 12/)).toBeNull();

  press('Town 11');
  press('5401');
  await snap('receipt-camera');
  // The comma is a decimal one here: 12,50 becomes 1250 cents.
  type('Amount', '12,50');
  press('Save $12.50');
  const payload = { category: 'fuel', amount_cents: 1250, personal_load: 'L11', truck: null, trailer: 'R1' };
  const receipt = { receiptMime: 'image/jpeg' };
  // Index 0 is the load that was queued above, so the expense comes second.
  await waitFor(() => expect(queued()[1]).toMatchObject({ kind: 'personal_expense', payload, ...receipt }));
});

test('somebody who manages no equipment is offered no units', async () => {
  network.answer('GET /api/v1/personal/loads', list({ ulid: 'L1', destination: 'Reno' }));
  network.answer('GET /api/v1/personal/trucks', list({ ulid: 'T1', unit_number: '801' }));
  await startSignedIn(network, { address: '/expenses/new', me: { data: { ...driver.data, memberships: [] } } });
  await screen.findByText('Reno');
  // Gives the trucks' answer time to arrive; checked at once, the units could be missing merely
  // because they are late.
  await wait(100);
  expect(screen.queryByText(/801|Truck payment/)).toBeNull();
});

test('a load is checked, also in its closed section, and its miles are read with their commas', async () => {
  await openAs(network, 'owner', '/personal/load-new', 'Save load');
  type('To', ' Reno ');
  type('Miles', '1,250');
  type('Date', '2026-02-30');
  press('More options');
  press('Planned');
  // Only this field has unreadable miles, since 1,250 is valid, and its section is closed again
  // before saving.
  type('Deadhead miles', 'far');
  press('More options');
  press('Save load');
  screen.getByText('Enter a valid rate.');
  screen.getByText('That month has no such day.');
  screen.getByText('Enter a valid number of miles.');

  // Zero is a valid rate and must arrive as 0, not as null.
  type('Rate', '0');
  type('Date', '2026-02-28');
  type('Deadhead miles', '0');
  press('More options');
  press('Save load');
  const payload = { origin: null, rate_cents: 0, total_miles: 1250, deadhead_miles: 0, status: 'planned' };
  await waitFor(() => expect(queued()).toMatchObject([{ label: 'Reno', payload }]));
});
