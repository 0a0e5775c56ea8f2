/*
 * Tests how sheets are dismissed, how they behave under the lock, how they give way to the
 * keyboard and how `ContentSheet` lays out its content. Gestures, layout and keyboard events are
 * simulated, so the numbers in them stand for what a device would report. The layout tests read
 * the styles of the rendered host views.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, KeyboardAvoidingView, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { type PanGesture, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { BottomSheet } from './BottomSheet';
import { ConfirmSheet, shouldDismiss } from './ConfirmSheet';
import { ContentSheet, type ContentSheetProps } from './ContentSheet';
import { CoverWindow } from './CoverWindow';

// Both limits are exclusive: 80 points or 800 a second is not enough, 81 points suffices without
// speed, and 801 a second suffices after 10 points. The last row shows that the direction counts,
// as a fast upward fling does not dismiss.
test.each([
  [80, 800, false],
  [81, 0, true],
  [10, 801, true],
  [0, -2000, false],
])('a drag of %d points at %d a second', (travel, speed, isDismissed) => {
  expect(shouldDismiss(travel, speed)).toBe(isDismissed);
});

/**
 * The finger goes down at 500 and ends at 500 + `distance`, so `drag(81)` ends at 581. The third
 * event has no state and continues the active one; `end` tells a finished drag from one that was
 * broken off.
 */
const drag = (distance: number, end: State = State.END) =>
  act(async () =>
    fireGestureHandler<PanGesture>(getByGestureTestId('confirm-sheet-pan'), [
      { state: State.BEGAN, absoluteY: 500 },
      { state: State.ACTIVE, absoluteY: 512 },
      { absoluteY: 500 + distance },
      { state: end, absoluteY: 500 + distance },
    ]),
  );

test('a question is cancelled by a long drag, and never by one that the system breaks off', async () => {
  const onCancel = jest.fn();
  const onConfirm = jest.fn();
  const question = { title: 'Delete?', confirmLabel: 'Delete', cancelLabel: 'Keep', onCancel, onConfirm };
  const { rerender } = render(<ConfirmSheet visible={false} {...question} />);
  expect(screen.queryByText('Delete?')).toBeNull();
  rerender(<ConfirmSheet visible {...question} />);
  await drag(80);
  await drag(300, State.CANCELLED);
  // The first drag was one point too short; the second was long enough but ended as CANCELLED.
  expect(onCancel).not.toHaveBeenCalled();
  await drag(81);
  expect(onCancel).toHaveBeenCalledTimes(1);
  // `onCancel` is a mock that leaves `visible` true, so the sheet can still be confirmed after it
  // was cancelled.
  fireEvent.press(screen.getByTestId('confirm-sheet-confirm'));
  expect(onConfirm).toHaveBeenCalledTimes(1);
});

test('the lock hides an open sheet without losing what is typed in it, and lets no other open', () => {
  const sheets = (isLocked: boolean, isSecondOpen: boolean) => (
    <>
      <BottomSheet visible onClose={() => {}} testID="first">
        <TextInput testID="note" defaultValue="" />
      </BottomSheet>
      <BottomSheet visible={isSecondOpen} onClose={() => {}}>
        <Text>Second</Text>
      </BottomSheet>
      {isLocked ? (
        <CoverWindow>
          <Text>Locked</Text>
        </CoverWindow>
      ) : null}
    </>
  );
  const { rerender } = render(sheets(false, false));
  // Kept to compare later: finding the same instance again proves that the field was never
  // unmounted, which is what preserves its text.
  const note = screen.getByTestId('note');
  rerender(sheets(true, false));
  // The second sheet is asked for in a render of its own, because a cover counts only from its
  // layout effect on, after the render that mounts it.
  rerender(sheets(true, true));
  // This query skips hidden elements, so the field may still be mounted. The next one includes
  // them, and so proves that the second sheet was not mounted at all.
  expect(screen.queryByTestId('note')).toBeNull();
  expect(screen.queryByText('Second', { includeHiddenElements: true })).toBeNull();
  rerender(sheets(false, true));
  expect(screen.getByTestId('note')).toBe(note);
  expect(screen.getByText('Second')).toBeTruthy();
});

test.each([
  ['a bottom sheet', <BottomSheet key="sheet" visible onClose={() => {}} testID="content" />],
  [
    'a form',
    <ContentSheet key="form" keyboardAware>
      <View testID="content" />
    </ContentSheet>,
  ],
])('the keyboard does not lie over %s', async (_what, sheet) => {
  render(sheet);
  // Looks up the outermost host view inside `KeyboardAvoidingView` afresh on each call, since its
  // style changes with the keyboard.
  const room = () => {
    const [view] = screen.UNSAFE_getByType(KeyboardAvoidingView).findAll(({ type }) => typeof type === 'string');
    if (!view) throw new Error('Nothing gives way.');
    return view;
  };
  const paddingOf = () => StyleSheet.flatten(room().props.style).paddingBottom;
  const layout = { x: 0, y: 0, width: 412, height: 915 };
  // The layout must come before the keyboard: the padding is worked out from the view's own frame.
  // Its lower end is at 0 + 915 and the keyboard starts at 600, which leaves 315 to clear.
  await fireEvent(room(), 'layout', { persist: () => {}, nativeEvent: { layout } });
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 600, height: 315 } }));
  expect(paddingOf()).toBe(315);
  await act(async () => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(paddingOf()).toBe(0);
});

describe('a content sheet', () => {
  /** The margins of the views around the content, from the inside out, and the padding next to it. */
  function frameOf(props: Partial<ContentSheetProps>) {
    render(
      <ContentSheet {...props}>
        <View testID="content" />
      </ContentSheet>,
    );
    const styles = [];
    // Climbs from the content to the root and takes host views only, as components around them can
    // carry the same style props. A scroll view adds its container's padding through
    // `contentContainerStyle`.
    for (let view = screen.getByTestId('content').parent; view; view = view.parent) {
      const { style, contentContainerStyle } = view.props;
      if (typeof view.type === 'string') styles.push(StyleSheet.flatten([style, contentContainerStyle]));
    }
    // The list runs from the inside out, so `find` gives the innermost value that is set.
    return {
      rise: styles.map(({ marginTop }) => marginTop).find((margin) => margin !== undefined),
      bottom: styles.map(({ paddingBottom }) => paddingBottom).find((padding) => padding !== undefined),
    };
  }

  // An overlap becomes a negative top margin, so 20 gives -20, while 0 sets no margin at all. Room
  // for the tab bar (96) is left only when the sheet scrolls; the one that stands still keeps 16
  // in spite of `underTabBar`.
  test.each<[string, Partial<ContentSheetProps>, number | undefined, number]>([
    ['over a dashboard', {}, -56, 16],
    ['with round corners', { variant: 'sheet' }, -6, 16],
    ['with an overlap of its own', { variant: 'sheet', overlap: 20, underTabBar: true }, -20, 96],
    ['without overlap', { overlap: 0 }, undefined, 16],
    ['that stands still', { scroll: false, underTabBar: true }, -56, 16],
    ['with a header inside', { header: <Text>Header</Text> }, -56, 16],
  ])('%s', (_which, props, rise, bottom) => {
    expect(frameOf(props)).toEqual({ rise, bottom });
  });

  // Both props are passed on purpose, to show which one wins.
  test('shows the title that shrinks in place of the header', () => {
    frameOf({ parallaxTitle: 'Trip 88', header: <Text>Header</Text> });
    expect(screen.getByTestId('parallax-title')).toBeTruthy();
    expect(screen.queryByText('Header')).toBeNull();
  });
});

test('the header’s band is covered once content scrolls across it', () => {
  render(<ContentSheet />);
  expect(screen.getByTestId('band-cover')).toHaveStyle({ opacity: 0 });
  // The scroll event sets the sheet's own offset, as no `scrollValue` is passed, and the cover
  // reads the same value.
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { y: 30 } } });
  expect(screen.getByTestId('band-cover')).toHaveStyle({ opacity: 1 });
});
