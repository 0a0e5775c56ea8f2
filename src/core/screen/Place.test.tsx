/*
 * Tests a page of two `Place`s by reporting layouts by hand, since no real layout happens here.
 * One part follows the layer that swallows taps after a move, on fake timers; the other follows
 * the height that a named place keeps in storage from one start to the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { kv } from '@/platform/storage/kv';
import { Place, Places } from './Place';

type Read = { isPending: boolean; error: unknown };

const WAITING: Read = { isPending: true, error: null };
const READ: Read = { isPending: false, error: null };

const page = (read: Read) => (
  <Places>
    <Place name="trip" reads={[read]} usualHeight={300} standIn={<Text>A trip</Text>}>
      <Text>First</Text>
    </Place>
    <Place>
      <Text>Second</Text>
    </Place>
  </Places>
);

/**
 * The first report for a place only sets its height; a later one that differs by more than a point
 * counts as a move.
 */
const layOut = (text: string, y: number, height: number) =>
  fireEvent(screen.getByText(text), 'layout', { nativeEvent: { layout: { x: 0, y, width: 380, height } } });

/**
 * The top edge of the layer that takes late taps, or undefined while there is none.
 */
const deafFrom = () => screen.queryByTestId('late-taps')?.props.style[1].top;

beforeEach(() => {
  // A height kept by an earlier test would replace the usual 300.
  kv.remove('tarvelo.home_places');
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('what has just come or moved is deaf for a moment, and what stands above it never', () => {
  render(page(READ));
  layOut('First', 0, 100);
  layOut('Second', 100, 0);
  expect(deafFrom()).toBeUndefined();

  layOut('Second', 100, 80);
  expect(deafFrom()).toBe(100);
  act(() => jest.advanceTimersByTime(200));
  // The edge at 100 was set at 0 ms and goes at 350; this one at 0 comes at 200 and goes at 550.
  // The higher of the two counts while both are there, and at 400 only the second is left.
  layOut('First', 0, 120);
  expect(deafFrom()).toBe(0);
  act(() => jest.advanceTimersByTime(200));
  expect(deafFrom()).toBe(0);
  act(() => jest.advanceTimersByTime(200));
  expect(deafFrom()).toBeUndefined();
});

test('a card that the driver has opened by a touch takes the next one at once', () => {
  render(page(READ));
  layOut('First', 0, 100);
  fireEvent(screen.getByText('First'), 'startShouldSetResponderCapture');
  layOut('First', 0, 250);
  // After a touch the edge is the card's bottom, 0 + 250, so what it has opened takes taps at
  // once.
  expect(deafFrom()).toBe(250);
});

test('a place is as high as last time while its records are on their way, whatever failed in between', () => {
  /** The room that it keeps, and what it draws there, in an app that has just been started. */
  function start(read: Read, height: number) {
    const { unmount } = render(page(read));
    let place = screen.getByText('First').parent;
    while (place && !place.props.onLayout) place = place.parent;
    // Read before the layout below, so it shows what earlier starts have left behind.
    const kept = [StyleSheet.flatten(place?.props.style).minHeight, screen.queryByText('A trip') !== null];
    layOut('First', 0, height);
    unmount();
    return kept;
  }
  expect(start(WAITING, 300)).toEqual([300, true]);
  expect(start(READ, 210)).toEqual([undefined, false]);
  // The 60 of a failure isn't kept, so the next wait still finds 210.
  expect(start({ isPending: false, error: new Error('No signal') }, 60)).toEqual([undefined, false]);
  expect(start(WAITING, 210)).toEqual([210, true]);
  expect(start(READ, 0)).toEqual([undefined, false]);
  expect(start(WAITING, 0)).toEqual([0, false]);
});
