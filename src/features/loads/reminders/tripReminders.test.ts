/*
 * Tests the reminders in two layers. The planner takes the present time as an argument, so its
 * cases compare plain records against a fixed `now`. The runs on the phone go through a mocked
 * notification module that keeps its identifiers in one array, which listing, cancelling and
 * scheduling share. The checks then read that array to see what a run, two overlapping runs, a
 * refusal or a sign-out has left behind.
 */
import * as Notifications from 'expo-notifications';
import { clearAccountData } from '@/core/session/accountData';
import '../accountData';
import type { Load, Trip } from '../records';
import { planTripReminders, syncLocalTripReminders } from './tripReminders';

const HOUR = 3_600_000;
const now = Date.now();
const pickupIn = (hours: number, more = {}) => ({ scheduled_at: new Date(now + hours * HOUR).toISOString(), ...more });
const load = (ulid: string, more: Partial<Load> = {}): Load => ({
  ulid,
  load_number: `#${ulid}`,
  status: 'dispatched',
  origin: pickupIn(3),
  stops: [],
  documents: [],
  ...more,
});
/**
 * Without a number the `leg` key is left out altogether; spreading undefined adds nothing.
 */
const trip = (leg?: number): Trip => ({ ulid: 'T', number: 'T-7', stops: [], loads: [], ...(leg && { leg }) });

test('a trip is reminded of once, at its first leg, an hour before the pickup', () => {
  const loads = [
    load('A', { trip: trip(1) }),
    load('B', { origin: pickupIn(5, { city: 'Dallas' }), trip: null }),
    load('C', { trip: trip(2) }),
    load('D', { trip: trip(1), origin: pickupIn(4, { city: 'Reno', state: 'NV' }) }),
  ];
  // A and D share trip T and so one id: D's entry replaces A's but keeps its place in the map,
  // which is why T comes before B. C is leg 2 and is skipped. D's pickup in 4 hours gives a
  // reminder in 3.
  expect(planTripReminders(loads, now)).toMatchObject([
    { id: 'trip-reminder-T', at: new Date(now + 3 * HOUR), loadUlid: 'D', number: 'T-7', city: 'Reno, NV' },
    { id: 'trip-reminder-B', at: new Date(now + 4 * HOUR), loadUlid: 'B', number: '#B', city: 'Dallas' },
  ]);
});

// The limit itself is excluded: a pickup in exactly 1 hour gives a reminder time equal to `now`,
// which no longer counts as ahead. A missing or unreadable time counts as 0, far in the past.
test.each<[string, Partial<Load>]>([
  ['is under way', { status: 'in_transit' }],
  ['is a later leg', { trip: trip(2) }],
  ['names no leg', { trip: trip() }],
  ['is picked up in exactly an hour', { origin: pickupIn(1) }],
  ['has no pickup time', { origin: { state: 'TX' } }],
  ['has an unreadable one', { origin: { scheduled_at: 'soon' } }],
])('a load that %s gets none', (_, more) => {
  expect(planTripReminders([load('A', more)], now)).toEqual([]);
});

describe('on the phone', () => {
  const phone = jest.mocked(Notifications);
  let scheduled: string[];

  beforeEach(() => {
    scheduled = ['parking', 'trip-reminder-old'];
    // Gives way to other work between taking the list and returning it. Were two runs to overlap,
    // the second would cancel from a list without A and B, and these would stay.
    const soon = () => new Promise((resolve) => setImmediate(resolve));
    phone.getAllScheduledNotificationsAsync.mockImplementation(async () => {
      const list = scheduled.map((identifier) => ({ identifier }) as never);
      await soon();
      return list;
    });
    phone.cancelScheduledNotificationAsync.mockImplementation(async (id) => {
      scheduled = scheduled.filter((other) => other !== id);
    });
    phone.scheduleNotificationAsync.mockImplementation(async ({ identifier = '' }) => {
      await soon();
      scheduled.push(identifier);
      return identifier;
    });
  });

  test('each run leaves its own plan and nothing else, however soon the next one follows', async () => {
    await Promise.all([syncLocalTripReminders([load('A'), load('B')]), syncLocalTripReminders([load('C')])]);
    expect(scheduled).toEqual(['parking', 'trip-reminder-C']);
  });

  test('a reminder says when and where the pickup is, by a clock that it names, and opens its load', async () => {
    const tomorrow = new Date(now + 24 * HOUR);
    // `setHours` changes `tomorrow` itself, so the trigger expected below is 14:30 less an hour,
    // 13:30.
    const scheduled_at = new Date(tomorrow.setHours(14, 30, 0, 0)).toISOString();
    await syncLocalTripReminders([load('A', { origin: { city: 'Reno', scheduled_at } })]);
    expect(phone.scheduleNotificationAsync.mock.lastCall?.[0]).toMatchObject({
      content: {
        title: expect.stringMatching(/^Your trip starts \w+ \d+, 2:30\sPM\sC[SD]T$/),
        body: '#A · pickup in Reno. Check in at the first stop when you arrive.',
        data: { type: 'trip_reminder', ulid: 'A', link: 'tarvelo://loads/A' },
      },
      trigger: { date: new Date(tomorrow.getTime() - HOUR), channelId: 'trip_reminders' },
    });
  });

  test('a sign-out waits for the phone a few seconds at most, and the reminders go when it answers', async () => {
    jest.useFakeTimers();
    let answer = () => {};
    phone.getAllScheduledNotificationsAsync.mockReturnValueOnce(
      new Promise((resolve) => {
        answer = () => resolve(scheduled.map((identifier) => ({ identifier }) as never));
      }),
    );
    const cleared = jest.fn();
    void clearAccountData('sign-out').then(cleared);
    await jest.advanceTimersByTimeAsync(6_000);
    expect(cleared).toHaveBeenCalled();
    answer();
    // Advancing by 0 still lets pending promises settle, so the cancelling that the late answer
    // sets off is done before the check.
    await jest.advanceTimersByTimeAsync(0);
    expect(scheduled).toEqual(['parking']);
    jest.useRealTimers();
  });

  test('a phone that refuses costs the reminders of that run only', async () => {
    // Rejects one call, the one for A. The error must neither reach the caller nor block the run
    // for B.
    phone.scheduleNotificationAsync.mockRejectedValueOnce(new Error('Too many'));
    await syncLocalTripReminders([load('A')]);
    await syncLocalTripReminders([load('B')]);
    expect(scheduled).toEqual(['parking', 'trip-reminder-B']);
  });
});
