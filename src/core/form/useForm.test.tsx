/*
 * Drives `useForm` through a small contact form, and in one test as a bare hook. Where the moment
 * of an answer matters, `send` returns a promise whose reject function the test keeps, so that it
 * can look at the form while the request is under way and then fail it. The checks go through what
 * a user would meet: the text under a field, the dialog, the number of calls to `send`.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { type ApiError, apiErrorFromResponse, networkError } from '@/core/api/errors';
import { holdsUnsavedWork } from '@/core/api/heldWork';
import { Button, TextField } from '@/kit';
import { dropDialogs, useCurrentDialog } from '@/platform/ui/dialogs';
import { useForm } from './useForm';

/**
 * A network error marked as one of a write. The text expected for it asks the user to check
 * whether the request has gone through.
 */
const lostAnswer = () => Object.assign(networkError(), { isWrite: true });

type Contact = { name: string; phone: string };

type ContactFormProps = { send: (contact: Contact) => Promise<unknown>; isOpen?: boolean };

function ContactForm({ send, isOpen = true }: ContactFormProps) {
  const form = useForm({
    initial: { name: '', phone: '' },
    // Only a letter in the phone number is a fault. An empty one gives undefined and lets the form
    // go out, which the first test relies on.
    check: ({ phone }) => (/[a-z]/i.test(phone) ? { phone: 'Digits only.' } : undefined),
    send,
    title: 'New contact',
  });
  // Comes after the hook, so a closed form keeps its values and its request. Only the inputs go:
  // their refs are called with null, and that is how `useForm` notices that it is out of sight.
  if (!isOpen) return null;
  return (
    <>
      <Text>{form.errors.banner}</Text>
      <TextField label="Name" {...form.field('name', 'phone')} />
      <TextField label="Phone" {...form.field('phone')} />
      <Button label="Save" onPress={form.submit} loading={form.isBusy} disabled={!form.canSend} />
    </>
  );
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const returnKey = (label: string) => fireEvent(screen.getByLabelText(label), 'submitEditing');
const press = () => fireEvent.press(screen.getByRole('button', { name: 'Save' }));

test('one press sends once; a refusal stands under its field, and what was typed stays', async () => {
  let refuse = (_: ApiError) => {};
  const send = jest.fn(
    (_: Contact) =>
      new Promise((_, reject) => {
        // Replaced at each call, so `refuse` belongs to the latest request: first the one refused
        // with 422, later the one whose answer is lost.
        refuse = reject;
      }),
  );
  render(<ContactForm send={send} />);
  // The form counts as unsaved by comparing with `initial`: nothing is held while the name is
  // still '', and 'Dana' makes the difference.
  expect(holdsUnsavedWork()).toBe(false);
  type('Name', 'Dana');
  expect(holdsUnsavedWork()).toBe(true);

  // The first press makes the form busy. The return key and the second press then find `canSend`
  // false, so three tries make one call.
  press();
  returnKey('Phone');
  press();
  expect(send.mock.calls).toEqual([[{ name: 'Dana', phone: '' }]]);
  expect(screen.getByLabelText('Name').props.readOnly).toBe(true);

  // `other` is no field of this form. The phone's message must still find its place, and the end
  // of the attempt makes the inputs writable again.
  await act(async () => refuse(apiErrorFromResponse(422, { errors: { phone: ['Required.'], other: ['Odd.'] } })));
  screen.getByText('Required.');
  expect(screen.getByLabelText('Name').props).toMatchObject({ value: 'Dana', readOnly: false });

  press();
  // An attempt clears the errors before it sends, so the old message has gone while the second
  // request is still open.
  expect(screen.queryByText('Required.')).toBeNull();
  await act(async () => refuse(lostAnswer()));
  screen.getByText(/^No answer came/);
  expect(send).toHaveBeenCalledTimes(2);
});

test('the return key leads through the fields and then sends, unless the form itself finds a fault', async () => {
  const send = jest.fn(async (_: Contact) => {});
  render(<ContactForm send={send} />);
  type('Phone', 'none');
  // Name has a `next` field, so its return key only moves the focus. Phone has none and submits,
  // and there `check` stops 'none' before `send`.
  returnKey('Name');
  expect(send).not.toHaveBeenCalled();
  returnKey('Phone');
  screen.getByText('Digits only.');
  expect(send).not.toHaveBeenCalled();

  type('Phone', '555');
  // Typing a better number doesn't take the message away; the new attempt does. The act is awaited
  // because the form stays busy until the promise of `send` has settled.
  await act(async () => returnKey('Phone'));
  expect(send).toHaveBeenCalledWith({ name: '', phone: '555' });
  expect(screen.queryByText('Digits only.')).toBeNull();
});

test('neither the button nor the return key sends the form before its photo is there, or has failed to come', async () => {
  const send = jest.fn(async () => {});
  const { result: form } = renderHook(() => useForm({ initial: { name: '' }, send }));
  // Reads `form.current` at each call. `submit` keeps the `canSend` of the render it was made in,
  // so a handler kept from an earlier one would go by an old count.
  const returnKey = () => act(async () => form.current.field('name').onSubmitEditing());
  let [arrive, fail] = [() => {}, () => {}];
  const photos = [
    new Promise<void>((resolve) => (arrive = resolve)),
    new Promise<void>((_, reject) => (fail = reject)),
  ];
  act(() => {
    // `waitFor` gives back the very promise it was given, so the photo that fails needs a catch
    // here, or its rejection would be left unhandled.
    for (const photo of photos) form.current.waitFor(photo).catch(() => {});
  });
  // Two photos are awaited. The first round finds the count at 2 and brings it to 1, the second
  // finds 1 and brings it to 0 by a failure, which must count down as well. Only then does the
  // return key send.
  for (const end of [arrive, fail]) {
    expect(form.current.canSend).toBe(false);
    await returnKey();
    expect(send).not.toHaveBeenCalled();
    await act(async () => end());
  }
  await returnKey();
  expect(send).toHaveBeenCalledTimes(1);
});

test.each([
  ['a refusal', apiErrorFromResponse(409, { message: 'Too many contacts.' }), 'Too many contacts.'],
  [
    'a lost answer',
    lostAnswer(),
    'No answer came. Check your connection, and whether it has gone through, before you try again.',
  ],
])('after %s a form that stays behind its closed sheet says so in a dialog alone', async (_, failure, message) => {
  setToken('token-1');
  let fail = (_: ApiError) => {};
  const send = () => new Promise((_, reject) => (fail = reject));
  const { rerender } = render(<ContactForm send={send} />);
  press();
  // The inputs go while the request is open. The attempt had inputs when it began and has none
  // when it fails, so the failure is treated as hidden although the component is still mounted.
  rerender(<ContactForm send={send} isOpen={false} />);
  const { result: dialog } = renderHook(useCurrentDialog);
  await act(async () => fail(failure));
  expect(dialog.current).toMatchObject({ title: 'New contact', message });
  rerender(<ContactForm send={send} />);
  // What the dialog has said isn't put into `errors` too, so the form doesn't repeat it when it
  // opens again.
  expect(screen.queryByText(message)).toBeNull();
  // The dialog is kept outside the rendered tree and would still be there for the next case.
  act(dropDialogs);
  clearAuthStorage();
});
