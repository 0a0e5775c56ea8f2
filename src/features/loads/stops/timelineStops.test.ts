/*
 * Checks the rows made from a load's own stops and from those of a trip. Both tests reduce the
 * rows to the fields at stake and compare them in order. They then look at `targets`, which must
 * carry each leg's own stop number, not the trip's.
 */
import type { Load, TripStop } from '../records';
import { timelineStops } from './timelineStops';

const load = (more: Partial<Load>): Load => ({ ulid: 'L', load_number: 'N-L', documents: [], stops: [], ...more });
const AT = '2026-05-03T14:30:00Z';

test('a load’s own stops show in their order, with the seal that the trailer came with', () => {
  const rows = timelineStops(
    load({
      stops: [
        { sequence: 4, seal_number: 'S4' },
        { sequence: 2, departed_at: AT },
        { seal_number: 'S1', city: 'Reno' },
        { sequence: 3, type: 'delivery', state: 'NV' },
      ],
    }),
  );
  // The stop without a number comes first and gets 1 from its place. Stop 3 looks back past stop
  // 2, which has no seal, to S1; S4 is stop 4's own and is not expected there.
  expect(
    rows.map(({ sequence, type, state, expectedSeal, address }) => [sequence, type, state, expectedSeal, address]),
  ).toEqual([
    [1, 'pickup', 'current', null, 'Reno'],
    [2, 'pickup', 'done', 'S1', ''],
    [3, 'delivery', 'upcoming', 'S1', 'NV'],
    [4, 'pickup', 'upcoming', 'S1', ''],
  ]);
  expect(rows[2]?.targets).toEqual([{ loadUlid: 'L', loadNumber: 'N-L', stopSequence: 3 }]);
});

test('a stop of a trip belongs to a leg and counts for all legs that have business there', () => {
  const refs: TripStop['refs'] = [
    { load_ulid: 'B', load_number: 'N-B', stop_sequence: 1, role: 'pickup' },
    { load_ulid: 'A', load_number: null, stop_sequence: 2, role: 'delivery' },
  ];
  const trip = {
    ulid: 'T',
    number: '7',
    loads: [],
    stops: [
      { sequence: 5, type: 'drop_hook', refs },
      { sequence: 6, type: 'pickup', refs },
    ],
  };
  const rows = timelineStops(load({ stops: [{ sequence: 1 }], trip }));
  const found = rows.map(({ sequence, leg, paperLeg, loadNumbers }) => [
    sequence,
    leg?.ulid,
    paperLeg?.ulid,
    loadNumbers,
  ]);
  // Both stops have the same refs, so the type alone decides `leg`. A has no number and drops out
  // of `loadNumbers`.
  expect(found).toEqual([
    [5, 'A', 'B', ['N-B']],
    [6, 'B', 'B', ['N-B']],
  ]);
  expect(rows[0]?.targets).toEqual([
    { loadUlid: 'B', loadNumber: 'N-B', stopSequence: 1 },
    { loadUlid: 'A', loadNumber: null, stopSequence: 2 },
  ]);
  // A trip without stops gives no rows, even though the load has one of its own.
  expect(timelineStops(load({ stops: [{ sequence: 1 }], trip: { ...trip, stops: [] } }))).toEqual([]);
  expect(timelineStops(load({ stops: [{ sequence: 1 }], trip }), true)).toHaveLength(1);
});
