/*
 * Pins down what one swipe offers and reports, first for a load that follows its `next_action`,
 * then for one that follows the stops of its trip. Each row builds a load, runs `nextStep` on it
 * and flattens the result into short texts: the label, then the reports in their order, then which
 * load leaves or ends. The order within a row therefore counts as much as its contents.
 */
import { t } from '@/i18n/i18n';
import type { Load, TripStop } from '../records';
import { nextStep, stepLabel } from './nextStep';

const load = (more: Partial<Load>): Load => ({ ulid: 'L', documents: [], stops: [], ...more });

const AT = '2026-05-03T14:30:00Z';
/**
 * Stop 1 has an arrival but no departure, so `arrive_stop_1` is taken while `depart_stop_1` is
 * still open.
 */
const stops = [
  { sequence: 1, type: 'pickup', arrived_at: AT },
  { sequence: 2, type: 'delivery' },
];

test.each<[string, Partial<Load>, string | null]>([
  ['an arrival', { next_action: 'arrive_stop_2' }, 'Arrive · Stop 2 | arrived 2'],
  ['a departure from a pickup', { next_action: 'depart_stop_1' }, 'Depart · Stop 1 | departed 1 | needs a BOL'],
  ['a delivery, whatever the stop says', { next_action: 'deliver_stop_1' }, 'Deliver at stop 1 | delivered 1 | ends'],
  ['a stop that the load does not list', { next_action: 'depart_stop_7' }, 'Depart · Stop 7 | departed 7'],
  ['an arrival that has happened', { next_action: 'arrive_stop_1' }, null],
  ['no action', { next_action: null }, null],
  ['an action that the app does not know', { next_action: 'wait_stop_1' }, null],
  ['a load that is over', { next_action: 'arrive_stop_2', status: 'completed' }, null],
])('a load on its own: %s', (_, more, expected) => {
  const step = nextStep(load({ stops, ...more }));
  const parts = step && [
    stepLabel(step, t),
    ...step.reports.map(({ action, stopSequence }) => `${action} ${stopSequence}`),
    ...(step.leaving ? ['needs a BOL'] : []),
    ...(step.ending ? ['ends'] : []),
  ];
  // Without a step `parts` is null and stays so, which keeps "nothing to report" apart from an
  // empty text.
  expect(parts?.join(' | ') ?? null).toBe(expected);
});

/** "A1+" is stop 1 of leg A where it is picked up, "A2-" its stop 2 where it is delivered. */
const stop = (sequence: number, refs: string, times: Partial<TripStop> = {}): TripStop => ({
  sequence,
  ...times,
  refs: refs.split(' ').map((ref) => ({
    load_ulid: ref.slice(0, 1),
    load_number: `N-${ref.slice(0, 1)}`,
    stop_sequence: Number(ref.slice(1, 2)),
    role: ref.endsWith('+') ? 'pickup' : 'delivery',
  })),
});
const over = { arrived_at: AT, departed_at: AT };

// In the second row no stop after 2 names leg A, while C goes on to stop 3. So A is delivered
// directly after its own departure, before C's departure is reported.
test.each<[string, TripStop[], string[] | null]>([
  [
    'an arrival is reported for every leg by its own stop number',
    [stop(1, 'A1+', over), stop(2, 'B1+ A2-')],
    ['Arrive · Stop 2', 'arrived B1', 'arrived A2'],
  ],
  [
    'a leg that ends is delivered after its departure, one that goes on is not',
    [stop(1, 'A1+ C1+', over), stop(2, 'B1+ A2- C2-', { arrived_at: AT }), stop(3, 'B2- C3-')],
    ['Depart · Stop 2', 'departed B1', 'departed A2', 'delivered A2', 'departed C2', 'leaving B', 'ending A'],
  ],
  [
    'of two legs that end the later one asks for its proof of delivery',
    [stop(1, 'A2- B2-', { arrived_at: AT })],
    ['Depart · Stop 1', 'departed A2', 'delivered A2', 'departed B2', 'delivered B2', 'ending B'],
  ],
  ['nothing is left to do', [stop(1, 'A1+', over)], null],
])('a trip: %s', (_, tripStops, expected) => {
  // The load has neither stops of its own nor a `next_action`, so whatever comes out is drawn from
  // the trip.
  const step = nextStep(load({ trip: { ulid: 'T', number: '7', stops: tripStops, loads: [] } }));
  const parts = step && [
    stepLabel(step, t),
    ...step.reports.map((report) => `${report.action} ${report.load.ulid}${report.stopSequence}`),
    ...(step.leaving ? [`leaving ${step.leaving.ulid}`] : []),
    ...(step.ending ? [`ending ${step.ending.ulid}`] : []),
  ];
  expect(parts).toEqual(expected);
});
