/*
 * Renders the bar chart, the break-even bar and the donut and reads back what they draw, such as
 * heights, positions, labels and dash lengths. The arithmetic for rates and needle angles is
 * checked directly, without rendering. The bar chart tests share two series and three weeks and
 * run on fake timers, so an animation moves on only when a test advances the clock.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { colors } from '../theme/tokens';
import { BarChart, type BarGroup } from './BarChart';
import { BreakevenBar } from './BreakevenBar';
import { gaugeFraction, needleAngle } from './breakeven';
import { DonutChart } from './DonutChart';

const series = [
  { key: 'in', name: 'Income', color: colors.success },
  { key: 'out', name: 'Costs', color: colors.danger },
];
/**
 * Week 2 holds the awkward cases: an amount below zero and no `out` at all.
 */
const weeks: BarGroup[] = [
  { label: 'W1', name: 'Week 1', values: { in: 100, out: 50 } },
  { label: 'W2', name: 'Week 2', values: { in: -5 } },
  { label: 'W3', name: 'Week 3', values: { in: 33, out: 200 } },
];

describe('bar chart', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const height = (id: string) => screen.getByTestId(id).props.style.height;

  test('the tallest bar takes the whole height, and none vanishes', () => {
    render(<BarChart groups={weeks} series={series} testID="pay" />);
    // The largest value, 200, gets the full 140, so 33 gives 33 / 200 × 140 = 23.1, drawn as 23.
    // The negative and the absent amount both get the minimum of 2.
    expect(['pay-0-in', 'pay-0-out', 'pay-1-in', 'pay-1-out', 'pay-2-in', 'pay-2-out'].map(height)).toEqual([
      70, 35, 2, 2, 23, 140,
    ]);
  });

  test('it grows again when a value changes, not when a label does', () => {
    const chart = (groups: BarGroup[]) => <BarChart groups={groups} series={series} />;
    const growth = jest.spyOn(Animated, 'timing');
    const { rerender } = render(chart(weeks));
    act(() => jest.advanceTimersByTime(600));
    // These groups are new objects with unchanged amounts, so growth triggered by a new array
    // alone would break the count.
    rerender(chart(weeks.map((week) => ({ ...week, label: 'Week' }))));
    expect(growth).toHaveBeenCalledTimes(1);
    rerender(chart([{ label: 'W1', name: 'Week 1', values: { in: 101 } }, ...weeks.slice(1)]));
    expect(growth).toHaveBeenCalledTimes(2);
    // The second growth has only begun, so the view around the bar is back at a scale of 0.
    expect(screen.getByTestId('bar-0-in').parent?.parent).toHaveStyle({ transform: [{ scaleY: 0 }] });
  });

  test('a press names its group, a screen reader also its amounts; the others step back', async () => {
    const onSelect = jest.fn();
    render(<BarChart groups={weeks} series={series} selectedIndex={1} onSelect={onSelect} />);
    // `userEvent` waits between the steps of a press, and under fake timers that wait ends only if
    // it advances the clock itself.
    const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
    // The absent amount is read out as $0.00, and pressing the group that is already selected
    // still reports its index.
    await user.press(screen.getByRole('button', { name: 'Week 2, Income -$0.05, Costs $0.00', selected: true }));
    await user.press(screen.getByRole('button', { name: 'Week 3, Income $0.33, Costs $2.00', selected: false }));
    expect(onSelect.mock.calls).toEqual([[1], [2]]);
    expect(screen.getByTestId('bar-group-0')).toHaveStyle({ opacity: 0.35 });
    expect(screen.getByTestId('bar-group-1')).not.toHaveStyle({ opacity: 0.35 });
  });
});

// Up to 320 against 200 the scale is 2 × 200 = 400, so 300 lies at 0.75 and the needle at 180 ×
// 0.75 - 90 = 45. Beyond that the scale grows with the rate, which stays at 0.8. Two zeros fall
// back to a scale of 1, which avoids 0 / 0.
test.each([
  [200, 200, 0.5, 0],
  [300, 200, 0.75, 45],
  [150, 200, 0.375, -22.5],
  [320, 200, 0.8, 54],
  [1000, 200, 0.8, 54],
  [0, 0, 0, -90],
  [-50, 200, 0, -90],
])('a rate of %d against %d lies at %d of the scale', (rate, breakeven, fraction, angle) => {
  expect(gaugeFraction(rate, breakeven)).toBeCloseTo(fraction);
  expect(needleAngle(rate, breakeven)).toBeCloseTo(angle);
});

test.each([
  [300, 234, colors.success],
  [200, 154, colors.success],
  [150, 114, colors.danger2],
])('the break-even marker of a rate of %d stands at %d of 320 points', (rpmCents, left, color) => {
  render(<BreakevenBar rpmCents={rpmCents} breakevenRpmCents={200} locale="en" testID="rpm" />);
  // The test renderer does no layout, so the track's width is sent by hand. At 300 the rate lies
  // at 0.75 × 320 = 240, and the marker starts 6 before that, at 234.
  fireEvent(screen.getByTestId('rpm-track'), 'layout', { nativeEvent: { layout: { width: 320 } } });
  const marker = screen.getByTestId('rpm-marker');
  expect(marker).toHaveStyle({ backgroundColor: color, transform: [{ translateX: left }] });
});

test('a donut draws the values above zero, one after the other from the top', () => {
  const donut = (values: number[]) => (
    <DonutChart segments={values.map((value) => ({ value, color: colors.ink }))} strokeWidth={20} testID="costs" />
  );
  // Only host elements have a string as their type; without that check the components wrapping
  // them would be counted too.
  const parts = () =>
    screen.getByTestId('costs').findAll(({ props, type }) => typeof type === 'string' && props.strokeDasharray);
  const { rerender } = render(donut([3, 0, -2, 1]));
  const ring = 2 * Math.PI * 64;
  // The first dash is the visible arc: 3 and 1 of a sum of 4, since 0 and -2 add nothing to it.
  expect(parts().map(({ props }) => props.strokeDasharray[0] / ring)).toEqual(
    [0.75, 0.25].map((n) => expect.closeTo(n)),
  );
  // Turned by a quarter back, then by three quarters on from there.
  expect(parts().map(({ props }) => props.matrix[1])).toEqual([-1, 0].map((n) => expect.closeTo(n)));
  rerender(donut([0, -1]));
  expect(parts()).toEqual([]);
});

test('an item that comes twice has a key of its own each time', () => {
  // React reports duplicate keys through `console.error`, so silence there means that the keys
  // differ.
  const complaints = jest.spyOn(console, 'error').mockImplementation(() => {});
  const segment = { value: 1, color: colors.ink };
  render(<BarChart groups={[...weeks, ...weeks]} series={series} />);
  render(<DonutChart segments={[segment, segment]} />);
  expect(complaints).not.toHaveBeenCalled();
  complaints.mockRestore();
});
