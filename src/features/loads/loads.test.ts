/*
 * Reads loads through a fake network and checks what is asked for, how the answers become records,
 * and which steps waiting in the outbox an answer settles. The tests after that call the plain
 * helpers for active loads, pay and place names. The outbox tests share one queue: `reportSteps`
 * signs in and fills it, and `signOut` has to empty it before the next case.
 */
import { waitFor } from '@testing-library/react-native';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { StopAction } from '@/outbox/payloads';
import { signedIn } from '@/outbox/signedIn';
import { fetchAllLoads, fetchLoad, fetchLoadsMetrics } from './api';
import { hydrateLoad } from './hydrateLoad';
import { loadRoute, stopLabel, stopPlace } from './places';
import type { Load } from './records';
import { pickActiveLoads } from './selectLoads';

const network = fakeNetwork();
const LIST = 'GET /api/v1/driver/loads';
const load = (ulid: string, more: Partial<Load> = {}): Load => ({ ulid, stops: [], documents: [], ...more });

describe('reading loads', () => {
  test('the list is read page by page, and at most fifteen of them', async () => {
    // Each answer names a further page, so only the limit ends the reading. After L15 the cursor
    // "16" is left over and handed back, while the week comes from the first page.
    network.answer(LIST, ({ query }) => {
      const page = Number(new URLSearchParams(query).get('cursor') ?? 1);
      return { body: { data: [load(`L${page}`)], next_cursor: String(page + 1), current_week_start: `week ${page}` } };
    });
    const { data, next_cursor, current_week_start } = await fetchAllLoads();
    expect(data.map(({ ulid }) => ulid)).toEqual(Array.from({ length: 15 }, (_, page) => `L${page + 1}`));
    expect([next_cursor, current_week_start]).toEqual(['16', 'week 1']);
  });

  test('a server that names a next page but ignores the cursor has no load shown twice', async () => {
    // The second request brings L1 and the cursor "again" once more. Reading has to stop there,
    // with L1 kept once.
    network.answer(LIST, { body: { data: [load('L1')], next_cursor: 'again' } });
    await expect(fetchAllLoads()).resolves.toMatchObject({ data: [{ ulid: 'L1' }] });
    expect(network.requests).toHaveLength(2);
  });

  test('a page without rows ends the list, and a page that fails fails it', async () => {
    const first = { body: { data: [load('L1')], next_cursor: 'a b' } };
    // Four answers for two readings, used in order. The first reading ends at the empty body and
    // keeps L1; the second fails on its second page and rejects, instead of passing L1 off as the
    // whole list.
    network.answer(LIST, first, { body: {} }, first, { status: 500 });
    await expect(fetchAllLoads()).resolves.toMatchObject({ data: [{ ulid: 'L1' }], next_cursor: null });
    expect(network.sentTo(LIST)[1]?.query).toBe('?cursor=a%20b');
    await expect(fetchAllLoads()).rejects.toMatchObject({ kind: 'server' });
  });

  test('a sign-in page in place of the answer is neither an empty list nor an empty load', async () => {
    network.answer(LIST, { text: '<html>' });
    await expect(fetchAllLoads()).rejects.toMatchObject({ kind: 'network' });
    // Text that isn't JSON counts as a network failure; JSON that holds no load counts as the
    // server's.
    network.answer(`${LIST}/L1`, { body: {} });
    await expect(fetchLoad('L1')).rejects.toMatchObject({ kind: 'server' });
  });

  test('numbers that come as texts are numbers in the record', async () => {
    const trip = { ulid: 'T1', number: '7', total_miles: '900', stops: [{ sequence: 1 }] };
    // The slash in the ulid has to be encoded, or it would split the path. An empty text becomes
    // null, not the 0 that `Number('')` gives, and lists that the answer leaves out become empty
    // ones.
    network.answer('GET /api/v1/driver/loads/L%2F1', {
      body: { ulid: 'L/1', total_miles: '624', deadhead_miles: '', weight_lbs: '20000', trip },
    });
    expect(await fetchLoad('L/1')).toMatchObject({
      total_miles: 624,
      deadhead_miles: null,
      weight_lbs: 20000,
      stops: [],
      documents: [],
      trip: { total_miles: 900, stops: [{ sequence: 1, refs: [] }], loads: [] },
    });
  });

  test('totals are never asked for a week to come', async () => {
    network.answer('GET /api/v1/driver/loads/metrics', { body: { trips: 1 } });
    // An offset of 2 is sent as 0, while -3 goes out unchanged.
    await fetchLoadsMetrics('week', 2);
    await fetchLoadsMetrics('lastMonth', -3);
    expect(network.requests.map(({ query }) => query)).toEqual([
      '?period=week&offset=0',
      '?period=lastMonth&offset=-3',
    ]);
  });
});

/** A driver’s steps, of which the server refuses the first. */
async function reportSteps(steps: readonly StopAction[] = ['arrived', 'departed']) {
  await setToken('token');
  signedIn.set({ account: '1', company: 'one' });
  // The message matters: in waiting.test.tsx a 403 without a body leaves the step pending instead
  // of refused.
  const refused = { status: 403, body: { message: 'Not now.' } };
  network.answer('POST /api/v1/driver/loads/L1/status', refused, refused, 'offline');
  // Held offline while the steps are entered, so that all of them are queued before the first is
  // sent.
  offlineQueue.setOnline(false);
  for (const action of steps) offlineQueue.enqueueStatus({ loadUlid: 'L1', action, stopSequence: 1 });
  offlineQueue.setOnline(true);
  await new Promise<void>((resolve) => offlineQueue.onRest(resolve));
  // For arrived and departed this expects refused, then pending: the later step stays in the queue
  // behind the refused one.
  const states = steps.map((_, place) => ({ state: place === 0 ? 'refused' : 'pending' }));
  expect(offlineQueue.getItems()).toMatchObject(states);
}

async function signOut() {
  offlineQueue.removeAll();
  await clearAuthStorage();
}

const arrived = { sequence: 1, arrived_at: '2026-03-02T08:00:00Z' };

// The columns are the load to open (empty for the list), the answer, and the steps that stay
// queued. The first three rows show the arrival of L1 at stop 1: in its own stops, as the origin
// in the list, and through a trip that names L1 as another leg. The last three must leave both
// steps alone, since they tell of another stop number, of a departure only, or of another load.
test.each<[string, object, ...left: string[]]>([
  ['L1', load('L1', { stops: [arrived] }), 'departed'],
  ['', { data: [load('L1', { origin: arrived })] }, 'departed'],
  [
    'L2',
    load('L2', { trip: { ulid: 'T', number: '7', leg: 2, stops: [], loads: [{ ulid: 'L1', leg: 1 }] } }),
    'departed',
  ],
  ['L1', load('L1', { stops: [{ ...arrived, sequence: 2 }] }), 'arrived', 'departed'],
  ['L1', load('L1', { stops: [{ sequence: 1, departed_at: arrived.arrived_at }] }), 'arrived', 'departed'],
  ['', { data: [load('L2', { origin: arrived })] }, 'arrived', 'departed'],
])('a refused arrival goes once the office has entered it, and nothing else: /%s %j', async (ulid, body, ...left) => {
  await reportSteps();
  // Needed by the row that opens L2: its trip names L1 but has no stops, so the arrival can only
  // come from L1's own record. Where the row opens L1 itself, the next answer replaces this one.
  network.answer(`${LIST}/L1`, { body: load('L1', { stops: [arrived] }) });
  network.answer(`${LIST}${ulid && `/${ulid}`}`, { body });
  await (ulid ? fetchLoad(ulid) : fetchAllLoads());
  // Matching arrays compares their lengths too, so a step too many or too few fails here.
  await waitFor(() => expect(offlineQueue.getItems()).toMatchObject(left.map((action) => ({ action }))));
  await signOut();
});

test.each<[refused: StopAction, reads: number]>([
  ['arrived', 1],
  // No record of the load has its time, so that no read could take it out.
  ['delivered', 0],
])('a load waits only a moment for the record of another leg: %s was refused, reads %i', async (refused, reads) => {
  await reportSteps([refused]);
  const trip = { ulid: 'T', number: '7', leg: 2, stops: [], loads: [{ ulid: 'L1', leg: 1 }] };
  // L1 never answers, so L2 can open only by giving up on it.
  network.answer(`${LIST}/L1`, 'silent');
  network.answer(`${LIST}/L2`, { body: load('L2', { trip }) });
  // Fake timers start only now, since `reportSteps` has to run on real ones.
  jest.useFakeTimers();
  const opened = jest.fn();
  void fetchLoad('L2').then(opened);
  // One read is given 5000 ms before L2 has to open; with no read to wait for, the time moves by 0
  // ms.
  await jest.advanceTimersByTimeAsync(reads * 5000);
  jest.useRealTimers();
  expect(opened).toHaveBeenCalled();
  expect(network.sentTo(`${LIST}/L1`)).toHaveLength(reads);
  await signOut();
});

test('drafts and closed loads are not active; a load without a status is', () => {
  // `String(status)` names each load after its status, so the load without one is listed as
  // "null".
  const statuses = ['draft', 'in_transit', 'delivered', 'completed', 'cancelled', 'rejected', null];
  const active = pickActiveLoads(statuses.map((status) => load(String(status), { status })));
  expect(active.map(({ ulid }) => ulid)).toEqual(['in_transit', 'null']);
});

// A pay of 0 is an amount and wins over the rate; only a missing pay falls back on it.
test.each([
  [0, 150000, 0],
  [null, 150000, 150000],
  [undefined, null, null],
])('pay %s and rate %s give a card %s', (pay_cents, rate_cents, cents) => {
  // For undefined the key is left out altogether, as in a record that never had it.
  const pay = pay_cents === undefined ? {} : { pay_cents };
  expect(hydrateLoad(load('L1', { ...pay, rate_cents })).rateCents).toBe(cents);
});

// Blank texts count as missing, and spaces at the ends are dropped. FTW1 becomes the title while
// Ftw1 gives way to the town, so the letter case of a site's name matters.
test.each([
  [{ city: ' ', state: 'IL' }, 'IL', 'IL'],
  [{ city: 'Fort Worth ', state: 'TX', location_name: 'FTW1' }, 'Fort Worth, TX', 'FTW1'],
  [{ city: 'Fort Worth', state: 'TX', location_name: 'Ftw1' }, 'Fort Worth, TX', 'Fort Worth, TX'],
  [{ location_name: ' Main Street Warehouse ' }, 'Main Street Warehouse', 'Main Street Warehouse'],
  [{ location_name: ' ' }, null, null],
  [null, null, null],
])('%j lies in %s and is titled %s', (stop, place, label) => {
  expect([stopPlace(stop), stopLabel(stop)]).toEqual([place, label]);
});

test('a route leads from the first stop to the last, and names one place once', () => {
  const at = (city: string, sequence?: number) => ({ city, ...(sequence && { sequence }) });
  // By number the order is Elko, Ely, Reno, whatever the order in the array. Without numbers, as
  // in the next line, the array's order stands.
  expect(loadRoute([at('Reno', 3), at('Elko', 1), at('Ely', 2)])).toBe('Elko → Reno');
  expect(loadRoute([at('Reno'), at('Ely'), at('Elko')])).toBe('Reno → Elko');
  expect(loadRoute([at('Reno', 1), at('Elko', 2), at('Reno', 3)])).toBe('Reno');
  expect(loadRoute([{}, at('Elko', 2)])).toBe('Elko');
  expect([loadRoute([{}]), loadRoute([]), loadRoute(null)]).toEqual([null, null, null]);
});
