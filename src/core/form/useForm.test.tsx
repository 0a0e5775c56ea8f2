import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ApiError, apiErrorFromResponse } from '@/core/api/errors';
import { Button, TextField } from '@/kit';
import { holdsUnsavedWork } from './unsavedWork';
import { useForm } from './useForm';

type Contact = { name: string; phone: string };

function ContactForm({ send }: { send: (contact: Contact) => Promise<unknown> }) {
  const form = useForm({
    initial: { name: '', phone: '' },
    check: ({ phone }) => (/[a-z]/i.test(phone) ? { phone: 'Digits only.' } : undefined),
    send,
  });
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
        refuse = reject;
      }),
  );
  render(<ContactForm send={send} />);
  expect(holdsUnsavedWork()).toBe(false);
  type('Name', 'Dana');
  expect(holdsUnsavedWork()).toBe(true);

  press();
  returnKey('Phone');
  press();
  expect(send.mock.calls).toEqual([[{ name: 'Dana', phone: '' }]]);
  expect(screen.getByLabelText('Name').props.readOnly).toBe(true);

  await act(async () => refuse(apiErrorFromResponse(422, { errors: { phone: ['Required.'], other: ['Odd.'] } })));
  screen.getByText('Required.');
  expect(screen.getByLabelText('Name').props).toMatchObject({ value: 'Dana', readOnly: false });

  press();
  expect(screen.queryByText('Required.')).toBeNull();
  await act(async () => refuse(new ApiError({ kind: 'timeout', status: 0, message: '' })));
  screen.getByText(/^It may have gone through/);
  expect(send).toHaveBeenCalledTimes(2);
});

test('the return key leads through the fields and then sends, unless the form itself finds a fault', async () => {
  const send = jest.fn(async (_: Contact) => {});
  render(<ContactForm send={send} />);
  type('Phone', 'none');
  returnKey('Name');
  expect(send).not.toHaveBeenCalled();
  returnKey('Phone');
  screen.getByText('Digits only.');
  expect(send).not.toHaveBeenCalled();

  type('Phone', '555');
  await act(async () => returnKey('Phone'));
  expect(send).toHaveBeenCalledWith({ name: '', phone: '555' });
  expect(screen.queryByText('Digits only.')).toBeNull();
});
