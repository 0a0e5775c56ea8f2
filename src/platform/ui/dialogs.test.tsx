/*
 * Drives the dialog queue through its host with fake timers: order, single answers, the pause
 * after a window opens, and what a waiting promise receives. The queue lives in the module and
 * outlasts an unmounted host. Each test therefore ends with it empty, or the next one would start
 * behind leftover dialogs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, StyleSheet, Text } from 'react-native';
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet';
import { CoverWindow } from '@/kit/sheets/CoverWindow';
import { DialogHost } from '@/kit/sheets/DialogHost';
import { askDialog, dropDialogs, showDialog } from './dialogs';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * The lookup throws unless exactly one Modal is mounted, so this also proves that a window is
 * open.
 */
const pressBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('dialogs come one after another, and only the pressed button runs', () => {
  const remove = jest.fn();
  const keep = jest.fn();
  render(<DialogHost />);
  act(() => {
    showDialog({
      title: 'Delete this document?',
      buttons: [
        { text: 'Cancel', style: 'cancel', onPress: keep },
        { text: 'Delete', style: 'destructive', onPress: remove },
      ],
    });
    showDialog({ title: 'Saved', message: 'On this phone' });
  });
  expect(screen.queryByText('Saved')).toBeNull();

  // The handler is read once, so both calls come from the same render, as in a fast double tap.
  // closeDialog ignores a dialog that no longer heads the queue, which keeps the second call away
  // from "Saved".
  const { onClick } = screen.getByRole('button', { name: 'Delete' }).props;
  const touch = { stopPropagation: () => {}, persist: () => {} };
  act(() => {
    onClick(touch);
    onClick(touch);
  });
  expect(remove).toHaveBeenCalledTimes(1);
  expect(keep).not.toHaveBeenCalled();
  expect(screen.queryByText('Delete this document?')).toBeNull();
  expect(screen.getByText('On this phone')).toBeTruthy();

  press('OK');
  expect(screen.toJSON()).toBeNull();
});

test('a dialog waits while the app is locked, and its button may open the next one', () => {
  const locked = render(
    <CoverWindow>
      <Text>Locked</Text>
    </CoverWindow>,
  );
  render(<DialogHost />);
  // closeDialog takes "Leave?" out before it runs this. The other way round, it would overwrite
  // the queue with the rest it had read earlier, and "Really?" would be lost.
  const next = () => showDialog({ title: 'Really?' });
  act(() => showDialog({ title: 'Leave?', buttons: [{ text: 'Leave', onPress: next }] }));
  // The screen is the latest render, so this looks at the host alone and not at the cover.
  expect(screen.toJSON()).toBeNull();
  locked.unmount();
  press('Leave');
  expect(screen.getByText('Really?')).toBeTruthy();
  wait(400);
  pressBack();
  expect(screen.toJSON()).toBeNull();
});

test('the second tap of a pair, or of the back key, answers neither a dialog that has just come nor a sheet', () => {
  const cancel = jest.fn();
  const question = { title: 'Delete?', confirmLabel: 'Delete', cancelLabel: 'Keep', onConfirm: cancel };
  // Back at 399 ms must leave the title standing; one millisecond later the same key closes the
  // window.
  const takesNothingAtFirst = (title: string) => {
    wait(399);
    pressBack();
    screen.getByText(title);
    // Touches end on this, above everything else in the window.
    const cover = screen.getByTestId('late-taps');
    expect(cover).toHaveStyle(StyleSheet.absoluteFill);
    expect(cover.parent?.children.at(-1) === cover).toBe(true);
    wait(1);
    expect(screen.queryByTestId('late-taps')).toBeNull();
    pressBack();
  };
  const dialogs = render(<DialogHost />);
  act(() => {
    showDialog({ title: 'First' });
    showDialog({ title: 'Second' });
  });
  takesNothingAtFirst('First');
  // This dialog was queued all along, yet its 400 ms begin only when it is shown.
  takesNothingAtFirst('Second');
  expect(dialogs.toJSON()).toBeNull();

  render(<ConfirmSheet visible {...question} onCancel={cancel} />);
  takesNothingAtFirst('Delete?');
  expect(cancel).toHaveBeenCalledTimes(1);
});

const call = { text: 'Call' };
const text = { text: 'Text' };
const cancel = { text: 'Cancel', style: 'cancel' as const };
// The answer is the button's index, so "Text" gives 1. A cancel style gives null, although that
// button stands at 2; without one, the back key resolves null through onLeave.
test.each([
  ['a button', [call, text, cancel], () => press('Text'), 1],
  ['the cancel button', [call, text, cancel], () => press('Cancel'), null],
  ['the back key', [call, text, cancel], pressBack, null],
  ['the back key without a cancel button', [call, text], pressBack, null],
])('a question left by %s has its answer', async (_how, buttons, leave, answer) => {
  render(<DialogHost />);
  const answered = jest.fn();
  act(() => void askDialog({ title: 'Contact', buttons }).then(answered));
  wait(400);
  // The async act lets the promise's callback run before the check.
  await act(async () => leave());
  expect(answered.mock.calls).toEqual([[answer]]);
});

test('at the end of a sign-in all dialogs go, unanswered', async () => {
  render(<DialogHost />);
  const answered = jest.fn();
  act(() => {
    void askDialog({ title: 'Leave?', buttons: [call, cancel] }).then(answered);
    showDialog({ title: 'Not sent', message: 'My SSN' });
  });
  await act(async () => dropDialogs());
  expect(screen.toJSON()).toBeNull();
  // Dropping runs no button and no onLeave, so the promise stays pending.
  expect(answered).not.toHaveBeenCalled();
});
