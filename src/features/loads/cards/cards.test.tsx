/*
 * Renders the load card and the trip card from small records and checks their texts, price colour
 * and pay week. The records pass through the real hydrateLoad and groupByTrip, so a change in
 * either can fail these tests too.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { colors } from '@/kit';
import { hydrateLoad } from '../hydrateLoad';
import type { Load, LoadStop, Trip } from '../records';
import { groupByTrip } from '../trips';
import { LoadCard } from './LoadCard';
import { TripCard } from './TripCard';

/**
 * Leaves the scheduled_at key out altogether when no time is given.
 */
const at = (city: string, scheduled_at?: string): LoadStop => ({ city, ...(scheduled_at && { scheduled_at }) });
const load = (more: Partial<Load> = {}) => hydrateLoad({ ulid: 'L', stops: [], documents: [], ...more });
const show = (more: Partial<Load>, showPayment = false) =>
  render(<LoadCard load={load(more)} showPayment={showPayment} onInfo={() => {}} testID="card" />);
/**
 * Styles may be nested arrays, so they are flattened first; the last one with a colour is taken,
 * because later styles win in React Native.
 */
const priceColor = () =>
  [screen.getByTestId('card-price').props.style].flat(9).findLast((style) => style?.color)?.color;

// The destination's time is the word "soon", which is no date: the name of the place must show all
// the same.
test('a card tells the way, the price and the figures, and opens the load', () => {
  const onInfo = jest.fn();
  const whole = load({
    load_number: 'L-7',
    status: 'in_transit',
    rate_cents: 198000,
    total_miles: 1624,
    deadhead_miles: 41,
    rpm_cents: 287,
    origin: at('Reno', '2026-05-03T14:30:00'),
    destination: { location_name: 'FTW1', scheduled_at: 'soon' },
  });
  render(<LoadCard load={whole} onInfo={onInfo} testID="card" />);
  for (const text of ['L-7 · May 3', 'In transit', 'Reno', 'May 3, 2:30 PM', 'FTW1', '$1,980.00'])
    screen.getByText(text);
  for (const text of ['1,624 mi', 'DHD 41 mi', '$2.87/mi']) screen.getByText(text);
  fireEvent.press(screen.getByTestId('card'));
  expect(onInfo).toHaveBeenCalledTimes(1);
});

// The four dashes are the two stops, the price and the badge of a load without a status.
test('what is missing is left out or dashed', () => {
  show({});
  screen.getByText('Assignment');
  expect(screen.getAllByText('—')).toHaveLength(4);
  expect(screen.queryByText(/mi$/)).toBeNull();
});

// Each row overrides a delivered load. The third has a week number that must stay hidden because
// nothing is paid; the fourth is cancelled yet green, because it has a statement.
test.each([
  [{ statement: { status: 'paid' }, week_number: 3 }, 'Paid', 'Week 3', colors.success],
  [{}, 'Awaiting statement', null, colors.success],
  [{ status: 'cancelled', week_number: 3 }, 'Cancelled', null, colors.ink],
  [{ status: 'cancelled', statement: { status: 'paid' } }, 'Cancelled', null, colors.success],
])('the pay of %j reads "%s"', (more, badge, week, color) => {
  show({ status: 'delivered', ...more }, true);
  screen.getByText(badge);
  expect(screen.queryByTestId('card-week')?.props.children ?? null).toBe(week);
  expect(priceColor()).toBe(color);
});

// The first status belongs to leg 3 and the second to leg 1.
test.each([
  ['in_transit', 'completed', '3 loads', colors.ink, null],
  ['delivered', 'completed', '3 loads', colors.success, 'Week 9'],
  ['cancelled', 'completed', '3 loads', colors.success, 'Week 9'],
  ['cancelled', 'cancelled', 'Cancelled', colors.ink, null],
])('a trip with legs that are %s and %s reads "%s"', (status, earlier, badge, color, week) => {
  const trip = (leg: number): Trip => ({
    ulid: 'T',
    number: '7',
    leg,
    legs_count: 3,
    price_cents: 312000,
    stops: [],
    loads: [],
  });
  // Leg 3 is passed before leg 1, so Reno to Elko and week 9 come out only if the legs are sorted
  // by number. The badge says 3 loads although two are given, as it counts by legs_count.
  const [group] = groupByTrip([
    load({ status, trip: trip(3), origin: at('Ely'), destination: at('Elko'), week_number: 9 }),
    load({ status: earlier, trip: trip(1), origin: at('Reno'), destination: at('Ely'), week_number: 8 }),
  ]);
  if (group?.kind !== 'trip') throw new Error('The legs make no trip');
  render(<TripCard trip={group.trip} onInfo={() => {}} testID="card" />);
  for (const text of ['Trip 7', badge, 'Reno', 'Elko', '$3,120.00']) screen.getByText(text);
  expect([priceColor(), screen.queryByTestId('card-week')?.props.children ?? null]).toEqual([color, week]);
});
