/*
 * Drives the signed-in app over a fake network and compares what the driver sees with what waits
 * in the outbox. A test answers the GET of the load, opens its page, swipes through steps and
 * reads the queue with `waiting`. The queue and the network are switched offline separately: the
 * first holds reports back, the second also cuts off reads. Steps shown on screen come on top of
 * the phone's kept copy, and several tests check that the two stay apart.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import { keptLoads } from '../offline/keptLoads';
import { withWaiting } from '../offline/waiting';
import type { Load, TripStop } from '../records';

const network = fakeNetwork();
const LOAD = '/api/v1/driver/loads/A';

// Queue and account data outlive a test, so without this the next one would start with steps left
// over from the last.
afterEach(() =>
  act(async () => {
    offlineQueue.removeAll();
    await clearAccountData();
  }),
);

async function swipe(step: string | RegExp) {
  // Right after a step the bar for the next one can be on screen but still disabled, so this waits
  // up to two seconds for an enabled one.
  const bar = await screen.findByRole('button', { name: step, disabled: false }, { timeout: 2000 });
  // Uses the bar's accessibility action in place of the gesture.
  await act(async () => fireEvent(bar, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } }));
}

/**
 * Two refs make the stop a `drop_hook`; with one or none it is a `delivery`.
 */
const stop = (sequence: number, refs: [leg: string, stop: number, role: 'pickup' | 'delivery'][]): TripStop => ({
  sequence,
  type: refs.length > 1 ? 'drop_hook' : 'delivery',
  location_name: `Dock ${sequence}`,
  refs: refs.map(([leg, stop_sequence, role]) => ({ load_ulid: leg, load_number: `N-${leg}`, stop_sequence, role })),
});

/** Leg B is picked up where leg A is delivered. */
const trip: Load = {
  ulid: 'A',
  load_number: 'N-A',
  status: 'in_transit',
  stops: [],
  documents: [],
  trip: {
    ulid: 'T',
    number: '7',
    loads: [
      { ulid: 'A', load_number: 'N-A', leg: 1 },
      { ulid: 'B', load_number: 'N-B', leg: 2 },
    ],
    stops: [
      stop(1, [
        ['B', 1, 'pickup'],
        ['A', 2, 'delivery'],
      ]),
      stop(2, [['B', 2, 'delivery']]),
    ],
  },
};

const single: Load = {
  ulid: 'A',
  load_number: 'N-A',
  status: 'dispatched',
  next_action: 'arrive_stop_1',
  documents: [],
  stops: [
    { sequence: 1, type: 'pickup', location_name: 'Dock 1' },
    { sequence: 2, type: 'delivery', location_name: 'Dock 2' },
  ],
};

/**
 * Status reports read like "arrived B1", with the leg and its own stop number; other items show
 * only their kind.
 */
const waiting = () =>
  offlineQueue
    .getItems()
    .map((item) => (item.kind === 'status' ? `${item.action} ${item.loadUlid}${item.stopSequence}` : item.kind));

test('one swipe at a stop of a trip reports for every leg, and asks for the papers of the right one', async () => {
  network.answer(`GET ${LOAD}`, { body: trip });
  await startSignedIn(network, { address: '/loads/A' });
  await screen.findByTestId('next-action');
  // Only the queue is held here, so that reports stay where `waiting` can see them.
  act(() => offlineQueue.setOnline(false));
  await swipe('Arrive · Stop 1');
  expect(waiting()).toEqual(['arrived B1', 'arrived A2']);

  fireEvent.press(await screen.findByTestId('checklist-trailer-1'));
  fireEvent.changeText(screen.getByTestId('checklist-trailer-input'), ' v 53 ');
  fireEvent.press(screen.getByTestId('checklist-trailer-save'));
  await screen.findByText('Drop & hook · V53');
  const payload = { trailer_action: 'drop_hook', trailer_number: 'V53' };
  // The two arrivals come first and are skipped. The typed code is queued in its clean form, once
  // for each leg.
  expect(offlineQueue.getItems().slice(2)).toMatchObject([
    { loadUlid: 'B', stopSequence: 1, payload },
    { loadUlid: 'A', stopSequence: 2, payload },
  ]);

  // Cancelling leaves the queue at four items: two arrivals and two checklists. Once a BOL for B,
  // the leg picked up here, is in the queue, the same swipe goes through without that question.
  await swipe('Depart · Stop 1');
  fireEvent.press(screen.getByText('Cancel'));
  expect(waiting()).toHaveLength(4);
  const file = { fileUri: 'file:///bol', fileName: 'bol.pdf', mimeType: 'application/pdf' };
  act(() => void offlineQueue.enqueueDocument({ loadUlid: 'B', docType: 'bol', ...file }));
  await swipe('Depart · Stop 1');
  // The five items before these are two arrivals, two checklists and the BOL. Only A is delivered,
  // because B still has stop 2 ahead.
  expect(waiting().slice(5)).toEqual(['departed B1', 'departed A2', 'delivered A2']);
  screen.getByText('Take a photo of the POD to finish.');
  // The three reports are already queued, so closing this question takes none of them back.
  fireEvent.press(screen.getByText('Cancel'));

  // The leg that was opened has ended. The trip goes on from the other one, which the phone has never read.
  await waitFor(() => expect(screen.queryByTestId('next-action')).toBeNull());
  within(screen.getByTestId('trip-leg-A')).getByText('Delivered');
  // The network has no answer for B and is now off as well, so B's page can only come from what
  // the phone holds of A's trip.
  network.setOnline(false);
  fireEvent.press(screen.getByText('Continue trip · Stop 2'));
  await swipe('Arrive · Stop 2');
  expect(waiting().slice(8)).toEqual(['arrived B2']);
  // It shows on both copies on the phone, whichever the driver opens after a restart.
  const steps = offlineQueue.getItems().filter((item) => item.kind === 'status');
  // The kept copies need not hold the steps themselves; `withWaiting` lays the queued ones over
  // them.
  const shown = keptLoads().map((load) => withWaiting(load, steps));
  expect(shown.map(({ ulid, trip }) => [ulid, Boolean(trip?.stops[1]?.arrived_at)])).toEqual([
    ['B', true],
    ['A', true],
  ]);
});

test('steps stay in force whatever the server has yet to hear, until it refuses them', async () => {
  network.answer(`GET ${LOAD}`, { body: single });
  // A 500 leaves the steps waiting, whereas the 422 further down is a refusal and undoes them.
  network.answer(`POST ${LOAD}/status`, { status: 500 });
  await startSignedIn(network, { address: '/loads/A' });
  await screen.findByTestId('next-action');
  await swipe('Arrive · Stop 1');
  await swipe('Depart · Stop 1');
  fireEvent.press(screen.getByText('Leave without BOL'));
  await screen.findByRole('button', { name: 'Arrive · Stop 2' });

  // An answer that knows nothing of it, read while the steps wait.
  network.answer(`GET ${LOAD}`, { body: { ...single, commodity: 'Steel' } });
  // Going to another page and back reads the load again. "Steel" proves that the new answer is in,
  // although its `next_action` still says `arrive_stop_1`.
  fireEvent.press(screen.getByTestId('chip-add-expense'));
  fireEvent.press(await screen.findByRole('button', { name: 'Back' }));
  await screen.findByText('Steel');
  await swipe('Arrive · Stop 2');
  expect(waiting()).toEqual(['arrived A1', 'departed A1', 'arrived A2']);

  network.answer(`POST ${LOAD}/status`, { status: 422, body: { message: 'The load was cancelled.' } });
  act(() => offlineQueue.retryAll());
  await screen.findByRole('button', { name: 'Arrive · Stop 1' });
  screen.getByText(/The load was cancelled\./);
  // Three steps were waiting, so there may be more than one message to close.
  while (screen.queryByText('OK')) fireEvent.press(screen.getByText('OK'));
});

const atLastStop: Load = { ...single, status: 'in_transit', next_action: 'deliver_stop_2' };

/** Opens the load, and loses the signal. */
async function openWithoutSignal(load: Load) {
  // The load has to be read and on screen before the signal goes.
  network.answer(`GET ${LOAD}`, { body: load });
  await startSignedIn(network, { address: '/loads/A' });
  await screen.findByTestId('next-action');
  network.setOnline(false);
  act(() => offlineQueue.setOnline(false));
}

const removeFirst = () => act(() => offlineQueue.remove(offlineQueue.getItems()[0]?.id ?? ''));

test.each([
  ['delivered A2', atLastStop, /^Deliver/],
  ['arrived A1', single, /^Arrive · Stop 1/],
])('a mistaken "%s" that is removed without signal is undone, and was never in the phone’s copy', async (...row) => {
  const [report, load, name] = row;
  await openWithoutSignal(load);
  // Taken before the swipe, to show afterwards that the step went into the queue and not into the
  // kept copy.
  const copy = keptLoads();
  await swipe(name);
  // A delivery is followed by the question about its papers; an arrival is not.
  if (load === atLastStop) fireEvent.press(screen.getByText('Cancel'));
  expect(screen.queryByRole('button', { name })).toBeNull();
  expect([waiting(), keptLoads()]).toEqual([[report], copy]);

  removeFirst();
  await swipe(name);
  expect(waiting()).toEqual([report]);
  if (load === atLastStop) fireEvent.press(screen.getByText('Cancel'));
});

test('removing a step that others follow leaves the driver a next one', async () => {
  await openWithoutSignal(single);
  await swipe('Arrive · Stop 1');
  expect(screen.getByRole('button', { name: 'Depart · Stop 1' })).toBeDisabled();
  await swipe('Depart · Stop 1');
  fireEvent.press(screen.getByText('Leave without BOL'));
  // The departure still waits, and who has left has arrived, so the load moves on to stop 2
  // without the removed arrival.
  removeFirst();
  screen.getByRole('button', { name: 'Arrive · Stop 2' });
});

test('neither a read under way nor a failed one takes a step back', async () => {
  const late = lateAnswer();
  // The reads get these answers in turn: the first succeeds, the second hangs until `late.give`,
  // the third fails.
  network.answer(`GET ${LOAD}`, { body: single }, late.answer, 'offline');
  network.answer(`POST ${LOAD}/status`, { body: {} });
  await startSignedIn(network, { address: '/loads/A' });
  await screen.findByTestId('next-action');
  act(() => router.push('/queue'));
  act(() => router.back());
  await waitFor(() => expect(network.sentTo(`GET ${LOAD}`)).toHaveLength(2));

  await swipe('Arrive · Stop 1');
  await waitFor(() => expect(network.sentTo(`GET ${LOAD}`).length).toBeGreaterThan(2));
  // The late answer still asks for the arrival. With the queue empty, no waiting step can cover
  // for it, so the arrival must have stayed in the cached load.
  await act(async () => late.give({ body: single }));
  expect(waiting()).toEqual([]);
  screen.getByRole('button', { name: 'Depart · Stop 1' });
});

test('a trip moves past a stop where no leg has business', async () => {
  const stops = [stop(1, []), stop(2, [['A', 2, 'delivery']])];
  await openWithoutSignal({ ...trip, trip: { ulid: 'T', number: '7', loads: [], stops } });
  await swipe('Arrive · Stop 1');
  await swipe('Depart · Stop 1');
  await swipe('Arrive · Stop 2');
  // Stop 1 has no refs, so its arrival and departure move the trip on without a report.
  expect(waiting()).toEqual(['arrived A2']);
});
