/*
 * Runs the signed-in app against a fake network and checks what the load screen shows when reads
 * succeed, are refused or find no signal. Several tests also look at the copies of loads kept on
 * the phone. One test needs no screen: it rebuilds a trip from kept records alone.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { holdUnsavedWork } from '@/core/api/heldWork';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import { hydrateLoad } from '../hydrateLoad';
import { asRows, keptLoads } from '../offline/keptLoads';
import type { TripStop } from '../records';
import { groupByTrip } from '../trips';

const network = fakeNetwork();
const LOAD = 'GET /api/v1/driver/loads/L';
const load = {
  ulid: 'L',
  load_number: 'N-L',
  status: 'dispatched',
  next_action: 'arrive_stop_1',
  documents: [],
  stops: [{ sequence: 1, type: 'pickup', location_name: 'Dock 1', city: 'Reno', state: 'NV' }],
};

test('a load that can’t be read offers another try; one that is known stays, also over a restart', async () => {
  network.answer(LOAD, { status: 403 });
  const app = await startSignedIn(network, { address: '/loads/L' });
  await screen.findByText('Couldn’t load this load.');
  // The first read gets the load and the later ones find no signal, so what shows from then on
  // can't come from a fresh answer.
  network.answer(LOAD, { body: load }, 'offline');
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByTestId('next-action');

  // Leaving and coming back must cause another read. The count is taken before that, so the wait
  // below ends only once the new request has been sent.
  const read = network.sentTo(LOAD).length;
  act(() => router.push('/queue'));
  act(() => router.back());
  await waitFor(() => expect(network.sentTo(LOAD).length).toBeGreaterThan(read));
  // Lets the failed read settle. Without it the check below could pass before the screen had
  // reacted to the failure.
  await act(async () => {});
  screen.getByTestId('next-action');

  app.unmount();
  await startSignedIn(network, { address: '/loads/L' });
  await screen.findByTestId('next-action');
  // The load has a single stop, which serves as both origin and destination.
  expect(asRows(keptLoads())).toMatchObject([{ ulid: 'L', origin: { city: 'Reno' }, destination: { city: 'Reno' } }]);
  await clearAccountData('sign-out');
  expect(keptLoads()).toEqual([]);
});

test.each([403, 404])(
  'a load that the server answers with %i offers no more steps, whatever is unsent elsewhere, and goes from the phone',
  async (status) => {
    // One good answer puts the load on the screen and on the phone; the refusal meets the read
    // after it.
    network.answer(LOAD, { body: load }, { status });
    // Work that belongs to no screen, such as a listing that is being sent.
    const release = holdUnsavedWork();
    // The text typed here is a second piece of unsent work, besides the one held above. Neither
    // may keep the refused load on the screen.
    await startSignedIn(network, { address: '/loads/exception' });
    fireEvent.changeText(await screen.findByPlaceholderText(/Seal was already/), 'Dented');
    act(() => router.push('/loads/L'));
    await screen.findByTestId('next-action');
    expect(keptLoads()).toHaveLength(1);
    act(() => router.push('/queue'));
    act(() => router.back());
    await screen.findByText('Couldn’t load this load.');
    expect(screen.queryByTestId('next-action')).toBeNull();
    // It may have been a gateway's fault.
    expect(keptLoads()).toHaveLength(1);
    // Moves the clock on by a minute, so that the second refusal comes well after the first; only
    // then is the phone's copy dropped.
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    fireEvent.press(screen.getByText('Retry'));
    await waitFor(() => expect(keptLoads()).toEqual([]));
    now.mockRestore();
    release();
  },
);

// Load B was never opened, so its leg has to be built from the stops of the trip that came with
// load A.
test('without signal a trip goes on to its last stop, although only its first leg was opened', () => {
  const stop = (city: string, load_ulid: string, stop_sequence: number): TripStop => ({
    sequence: stop_sequence,
    type: 'stop',
    city,
    refs: [{ load_ulid, stop_sequence, role: stop_sequence === 1 ? 'pickup' : 'delivery' }],
  });
  // Elko stands twice: as stop 2 of load A and as stop 1 of load B. The refs tell which load each
  // stop belongs to.
  const stops = [stop('Reno', 'A', 1), stop('Elko', 'A', 2), stop('Elko', 'B', 1), stop('Ogden', 'B', 2)];
  const loads = ['A', 'B'].map((ulid, index) => ({ ulid, leg: index + 1 }));
  const trip = { ulid: 'T', number: '7', leg: 1, stops, loads };
  const opened = { ulid: 'A', stops: stops.slice(0, 2), documents: [], trip };
  expect(groupByTrip(asRows([opened]).map(hydrateLoad))).toMatchObject([
    { trip: { legs: [{ origin: { city: 'Reno' } }, { destination: { city: 'Ogden' } }] } },
  ]);
});

// A bare date must not be printed with an invented hour such as midnight.
test('a stop of which only the day is known shows no time', async () => {
  const [stop] = load.stops;
  network.answer(LOAD, { body: { ...load, stops: [{ ...stop, departed_at: '2026-03-05' }] } });
  await startSignedIn(network, { address: '/loads/L' });
  await screen.findByText('Departed: Mar 5, 2026');
});

// The broker's record wins over the plain name, and its rating of 4.26 is rounded to 4.3. A name
// of spaces alone counts as none, so the row is absent.
test.each([
  ['a broker’s record', { broker: { company: 'Halden', rating: 4.26 }, broker_or_carrier: 'Other' }, 'Halden4.3'],
  ['a name alone', { broker_or_carrier: ' Halden ' }, 'Halden'],
  ['nothing', { broker_or_carrier: ' ' }, null],
])('of the broker a load shows what it has: %s', async (_, more, text) => {
  network.answer(LOAD, { body: { ...load, ...more } });
  await startSignedIn(network, { address: '/loads/L' });
  await screen.findByTestId('load-summary');
  // The phone's copy of the case before is shown first.
  await waitFor(() => {
    const row = screen.queryByTestId('broker-row');
    if (text) expect(row).toHaveTextContent(text);
    else expect(row).toBeNull();
  });
});
