/*
 * Covers stop reports that were refused without a word and are sent again later. Before such a
 * repeat the load is looked up, because the office may have entered the step meanwhile. The tests
 * change what the faked network answers between the refusal and the repeat, and move faked time to
 * let the queue's retries run. They share one queue and one sign-in, which are reset after each
 * test.
 */
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { offlineQueue } from './offlineQueue';
import { signedIn } from './signedIn';

const network = fakeNetwork();
const LOAD = '/api/v1/driver/loads/CL1';

afterEach(async () => {
  signedIn.set({ account: '1', company: null });
  offlineQueue.removeAll();
  jest.useRealTimers();
  await clearAuthStorage();
});

test('an arrival that a gateway has refused and the office has entered keeps its time', async () => {
  jest.useFakeTimers();
  const stop: Record<string, unknown> = { sequence: 1, arrived_at: null, departed_at: null };
  const gateway = { status: 404, text: '' };
  let isThere = false;
  network.answer(`GET ${LOAD}`, () => (isThere ? { body: { ulid: 'CL1', stops: [{ ...stop }] } } : gateway));
  network.answer(`POST ${LOAD}/status`, ({ json }) => {
    if (!isThere) return gateway;
    // A repeated arrival would overwrite `arrived_at` here, just as it would move the time at the
    // office.
    stop[`${(json as { action: string }).action}_at`] = new Date().toISOString();
    return { body: { data: {} } };
  });
  await setToken('token');
  signedIn.set({ account: '1', company: null });
  offlineQueue.setOnline(true);
  const step = { loadUlid: 'CL1', stopSequence: 1 };
  offlineQueue.enqueueStatus({ ...step, action: 'arrived' });
  offlineQueue.enqueueStatus({ ...step, action: 'departed' });
  await jest.advanceTimersByTimeAsync(62_000);
  // The departure waits behind the refused arrival instead of overtaking it.
  expect(offlineQueue.getItems()).toMatchObject([{ state: 'refused' }, { state: 'pending' }]);

  offlineQueue.setOnline(false);
  isThere = true;
  const entered = new Date().toISOString();
  stop.arrived_at = entered;
  // An hour lies between the office's entry and the repeat, so an arrival sent again would show a
  // clearly different time.
  await jest.advanceTimersByTimeAsync(3_600_000);
  offlineQueue.setOnline(true);
  await jest.advanceTimersByTimeAsync(5000);
  expect(offlineQueue.getItems()).toEqual([]);
  expect(stop).toMatchObject({ arrived_at: entered, departed_at: expect.any(String) });
});

/** What the load's own record may answer. */
const UNREADABLE = [{ status: 404 }, { status: 500 }, { body: { ulid: 'CL1', stops: {} } }];

test.each(UNREADABLE)('a refused step is sent again also when its load can’t be read (%j)', async (answer) => {
  jest.useFakeTimers();
  const taken: unknown[] = [];
  let isThere = false;
  // A missing load, a failing server and stops that are no list all count as "not entered", so the
  // step goes out.
  network.answer(`GET ${LOAD}`, answer);
  network.answer(`POST ${LOAD}/status`, ({ json }) => {
    if (!isThere) return { status: 404, text: '' };
    taken.push((json as { action: string }).action);
    return { body: { data: {} } };
  });
  await setToken('token');
  signedIn.set({ account: '1', company: null });
  offlineQueue.setOnline(true);
  offlineQueue.enqueueStatus({ loadUlid: 'CL1', action: 'departed', stopSequence: 1 });
  offlineQueue.enqueueStatus({ loadUlid: 'CL1', action: 'arrived', stopSequence: 2 });
  await jest.advanceTimersByTimeAsync(62_000);
  isThere = true;
  offlineQueue.tryAgain();
  await jest.advanceTimersByTimeAsync(62_000);
  expect(taken).toEqual(['departed', 'arrived']);
});

test('a refused step that is looked up while its driver signs out never goes out under the next one', async () => {
  jest.useFakeTimers();
  const slow = lateAnswer();
  network.answer(`POST ${LOAD}/status`, { status: 404, text: '' });
  await setToken('anna');
  signedIn.set({ account: '1', company: null });
  offlineQueue.setOnline(true);
  offlineQueue.enqueueStatus({ loadUlid: 'CL1', stopSequence: 1, action: 'arrived' });
  offlineQueue.enqueueStatus({ loadUlid: 'CL1', stopSequence: 1, action: 'departed' });
  await jest.advanceTimersByTimeAsync(62_000);
  // The lookup stays open while the driver changes. From here on the server would accept the
  // report, so a repeat under the new token would show up below.
  network.answer(`GET ${LOAD}`, slow.answer);
  network.answer(`POST ${LOAD}/status`, { body: { data: {} } });
  offlineQueue.tryAgain();
  await jest.advanceTimersByTimeAsync(100);
  await clearAuthStorage();
  signedIn.set(null);
  await setToken('ben');
  signedIn.set({ account: '2', company: null });
  // An empty list says that the office has entered nothing. That leaves only the check of the
  // account after the lookup to stop the report.
  slow.give({ body: { ulid: 'CL1', stops: [] } });
  await jest.advanceTimersByTimeAsync(5000);
  const senders = network.sentTo(`POST ${LOAD}/status`).map(({ headers }) => headers.authorization);
  expect(new Set(senders)).toEqual(new Set(['Bearer anna']));
});
