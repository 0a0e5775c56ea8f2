import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { CoverWindow } from '@/kit/sheets/CoverWindow';
import { DialogHost } from '@/kit/sheets/DialogHost';
import { askDialog, dropDialogs, showDialog } from './dialogs';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const pressBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');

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
  const next = () => showDialog({ title: 'Really?' });
  act(() => showDialog({ title: 'Leave?', buttons: [{ text: 'Leave', onPress: next }] }));
  expect(screen.toJSON()).toBeNull();
  locked.unmount();
  press('Leave');
  expect(screen.getByText('Really?')).toBeTruthy();
  pressBack();
  expect(screen.toJSON()).toBeNull();
});

const call = { text: 'Call' };
const text = { text: 'Text' };
const cancel = { text: 'Cancel', style: 'cancel' as const };
test.each([
  ['a button', [call, text, cancel], () => press('Text'), 1],
  ['the cancel button', [call, text, cancel], () => press('Cancel'), null],
  ['the back key', [call, text, cancel], pressBack, null],
  ['the back key without a cancel button', [call, text], pressBack, null],
])('a question left by %s has its answer', async (_how, buttons, leave, answer) => {
  render(<DialogHost />);
  const answered = jest.fn();
  act(() => void askDialog({ title: 'Contact', buttons }).then(answered));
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
  expect(answered).not.toHaveBeenCalled();
});
