/*
 * Runs the shared minute clock on fake timers and reads its effect from the drawn texts. The
 * clock's timer lives outside the components: the first one mounted starts it and the last one
 * unmounted stops it. The tests move time with the timers, or set the hour without them.
 */
import { focusManager } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { fakeForeground } from '../shell/foreground.testing';
import { useTimeAgo, useToday } from './useNow';

const goTo = fakeForeground();
const MINUTE = 60_000;

const pass = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * MINUTE));
const drawn = jest.fn();

function Row({ name, at }: { name: string; at: string }) {
  const age = useTimeAgo(at);
  drawn(name);
  return <Text testID={name}>{age}</Text>;
}

const Today = () => <Text testID="today">{useToday()}</Text>;

beforeEach(() => {
  // Local time, with months counted from 0: 7 March, 23:30, so midnight is 30 ticks away.
  jest.useFakeTimers({ now: new Date(2026, 2, 7, 23, 30) });
  drawn.mockClear();
});

test('a hundred rows share one timer, and only those are drawn again whose text changes', async () => {
  // Row n is n hours and 20 minutes old. After a minute row 0 reads 21 minutes, while row 1 goes
  // from 80 to 81 minutes and keeps its text.
  const rows = Array.from({ length: 100 }, (_, hours) => new Date(2026, 2, 7, 23 - hours, 10).toISOString());
  const { unmount } = render(
    <View>
      {rows.map((at, place) => (
        <Row key={at} name={`row ${place}`} at={at} />
      ))}
    </View>,
  );
  expect(jest.getTimerCount()).toBe(1);
  expect(screen.getByTestId('row 0')).toHaveTextContent('20 minutes ago');
  drawn.mockClear();
  await pass(1);
  expect(drawn.mock.calls).toEqual([['row 0']]);
  expect(screen.getByTestId('row 0')).toHaveTextContent('21 minutes ago');
  unmount();
  expect(jest.getTimerCount()).toBe(0);
});

test('a day that ends in front of the driver is over at once, and a minute later has the screens read again', async () => {
  const readAgain = jest.fn();
  const stop = focusManager.subscribe(readAgain);
  render(<Today />);
  await pass(29);
  expect([screen.getByTestId('today').children, readAgain.mock.calls.length]).toEqual([['2026-03-07'], 0]);
  await pass(1);
  // At 00:00 the drawn day changes, but the day for reading runs a minute behind and is still the
  // 7th. It turns with the tick at 00:01.
  expect([screen.getByTestId('today').children, readAgain.mock.calls.length]).toEqual([['2026-03-08'], 0]);
  await pass(1);
  expect(readAgain).toHaveBeenCalledTimes(1);
  stop();
});

test('after a night in a pocket, where no timer runs, the time is right as soon as the app is in front', async () => {
  render(<Row name="row" at={new Date(2026, 2, 7, 23).toISOString()} />);
  await goTo('background');
  // Moves the clock without running the interval, so only the return to the front can tick. From
  // 23:00 to 8:00 is 8 hours where clocks go forward that night, as in much of the United States.
  jest.setSystemTime(new Date(2026, 2, 8, 8));
  await goTo('active');
  expect(screen.getByTestId('row')).toHaveTextContent('8 hours ago');
});
