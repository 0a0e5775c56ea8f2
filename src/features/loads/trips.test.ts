/*
 * Checks how loads are grouped into trips, which state a trip's stops get, when a leg ends, and
 * how actions, statuses and types are worded. The grouping tests build their loads with `leg`, and
 * `shape` cuts the groups down to ids: a string for a load on its own, a list for a trip. The
 * other tests call the functions on bare values.
 */
import { t } from '@/i18n/i18n';
import { type HydratedLoad, hydrateLoad } from './hydrateLoad';
import { nextActionLabel, statusLabel, statusTone, stopTypeLabel } from './labels';
import type { Trip, TripStop } from './records';
import { parseNextAction } from './stops/nextAction';
import { groupByTrip, isFinalDeliveryRef, tripStopStates } from './trips';

function leg(ulid: string, trip: Partial<Trip> | null, status: string | null = 'delivered'): HydratedLoad {
  // The given fields are spread last and override the defaults. Legs share the trip `T` unless a
  // test says otherwise.
  const whole = trip && { ulid: 'T', number: '7', legs_count: 3, stops: [], loads: [], ...trip };
  return hydrateLoad({ ulid, status, stops: [], documents: [], trip: whole });
}

const shape = (loads: HydratedLoad[]) =>
  groupByTrip(loads).map((group) =>
    group.kind === 'load' ? group.load.ulid : group.trip.legs.map(({ ulid }) => ulid),
  );

describe('grouping', () => {
  test('a trip stands where its first leg stood, its legs in their own order', () => {
    // C has the lower `leg` and goes before A, but the trip keeps A's place at the front. D names
    // the same trip, yet with a `legs_count` of 1 it stands alone.
    expect(
      shape([leg('A', { leg: 2 }), leg('B', null), leg('C', { leg: 1 }), leg('D', { leg: 1, legs_count: 1 })]),
    ).toEqual([['C', 'A'], 'B', 'D']);
    expect(groupByTrip([])).toEqual([]);
  });

  test('its figures are those of the lowest leg', () => {
    const [group] = groupByTrip([
      leg('A', { leg: 2, price_cents: 1 }),
      leg('B', { leg: 1, price_cents: 2, total_miles: 9 }),
    ]);
    // B comes second in the list but is leg 1, so its 2 cents and 9 miles count.
    expect(group).toMatchObject({ trip: { number: '7', legsCount: 3, rateCents: 2, totalMiles: 9, rpmCents: null } });
  });

  test.each([
    ['delivered', false],
    ['cancelled', false],
    ['in_transit', true],
    [null, true],
  ])('with a leg whose status is %s its being active is %s', (status, active) => {
    // Leg A is `delivered` by default, so B's status alone decides. A missing status counts as
    // active.
    expect(groupByTrip([leg('A', { leg: 1 }), leg('B', { leg: 2 }, status)])).toMatchObject([{ trip: { active } }]);
  });
});

test('the first stop that is not departed is the current one', () => {
  const at = '2026-03-02T10:00:00Z';
  const states = (...stops: { arrived_at?: string; departed_at?: string }[]) =>
    tripStopStates(stops).map(({ state, arrived }) => `${state}${arrived ? ' arrived' : ''}`);
  // A departure implies the arrival. The fourth stop has arrived but shows plain `upcoming`,
  // because the second is still the current one.
  expect(states({ departed_at: at }, {}, { departed_at: at }, { arrived_at: at })).toEqual([
    'done arrived',
    'current',
    'done arrived',
    'upcoming',
  ]);
  expect(states({ arrived_at: at })).toEqual(['current arrived']);
  expect(states({ departed_at: at }, { departed_at: at })).toEqual(['done arrived', 'done arrived']);
});

test('a leg ends with the delivery after which it has no stop', () => {
  const ref = (load_ulid: string, role: 'pickup' | 'delivery') => ({ load_ulid, role, stop_sequence: 1 });
  const [delivery, pickup] = [ref('L', 'delivery'), ref('L', 'pickup')];
  const stops = (...refs: TripStop['refs'][]) => refs.map((stopRefs): TripStop => ({ refs: stopRefs }));
  // A later stop of leg M does not matter to L, but a later pickup of L does, even with an empty
  // stop between.
  expect(isFinalDeliveryRef(stops([pickup], [delivery], [ref('M', 'delivery')]), 1, delivery)).toBe(true);
  expect(isFinalDeliveryRef(stops([pickup], [delivery], [], [pickup]), 1, delivery)).toBe(false);
  expect(isFinalDeliveryRef(stops([pickup]), 0, pickup)).toBe(false);
});

test.each([
  ['arrive_stop_3', { action: 'arrived', stopSequence: 3 }, 'Arrive at stop 3'],
  ['depart_stop_007', { action: 'departed', stopSequence: 7 }, 'Depart stop 007'],
  ['deliver_stop_2', { action: 'delivered', stopSequence: 2 }, 'Deliver at stop 2'],
  ['Arrive_stop_3', null, 'Arrive stop 3'],
  ['arrive_stop_3 ', null, 'Arrive stop 3 '],
  ['arrive_stop_', null, 'Arrive stop '],
  ['', null, null],
])('the next action %j', (text, action, label) => {
  // Only the exact form is an action: a capital or a trailing space gives null, while the label
  // still shows the text. "007" becomes 7 here and keeps its digits in the label.
  expect(parseNextAction(text)).toEqual(action);
  expect(nextActionLabel(text, t)).toBe(label);
});

test('a status or type that the app does not know is shown in readable words', () => {
  expect(['dispatched', 'on_hold', '', null].map((status) => statusLabel(status, t))).toEqual([
    'Upcoming',
    'On hold',
    '—',
    '—',
  ]);
  // `constructor` is inherited by plain objects, so a bare table lookup would find a function
  // there instead of falling back to `neutral`.
  expect(['at_stop', 'draft', 'constructor', null].map(statusTone)).toEqual([
    'warning',
    'neutral',
    'neutral',
    'neutral',
  ]);
  expect(['dropoff', 'drop_hook', null].map((type) => stopTypeLabel(type, t))).toEqual([
    'Drop-off',
    'Drop hook',
    'Stop',
  ]);
});
