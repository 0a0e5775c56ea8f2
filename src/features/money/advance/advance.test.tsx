/*
 * Runs the advance screen against a fake network, from typing an amount to what is shown after the
 * answer. The cases differ in how the request ends: refused at a field, lost on the way back,
 * accepted, or refused because another one waits.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { press } from '../money.testing';

const network = fakeNetwork();
const ADVANCES = '/api/v1/driver/advances';
/**
 * Holds both a reason and a decision note, so finding "Next week" shows that the note wins over
 * "Rent".
 */
const DECLINED = { ulid: 'A1', amount_cents: 5000, status: 'rejected', reason: 'Rent', decision_note: 'Next week' };

const typeAmount = (text: string) => fireEvent.changeText(screen.getByLabelText('Amount, $'), text);

test('a request needs ten dollars, keeps its text when refused, and is found when only its answer was lost', async () => {
  network.answer(`GET ${ADVANCES}`, { body: { data: [DECLINED] } });
  await startSignedIn(network, { address: '/advance' });
  await screen.findByText('Next week');
  // One amount is readable but too small, the other has too many decimals. Both disable the
  // button, and the error text checked after the loop belongs to the second.
  for (const amount of ['9.99', '12.3456']) {
    typeAmount(amount);
    expect(screen.getByLabelText('Send request')).toBeDisabled();
  }
  screen.getByText('Enter a valid amount.');

  // Two answers, used in turn: the first press is refused at the amount field, the second gets no
  // answer at all.
  network.answer(`POST ${ADVANCES}`, { status: 422, body: { errors: { amount_cents: ['Too much.'] } } }, 'offline');
  typeAmount('$1,200');
  fireEvent.changeText(screen.getByLabelText('What for (optional)'), '  ');
  press('Send request');
  await screen.findByText('Too much.');

  // The list now holds the request, as if the server had stored it although its answer never
  // arrived.
  network.answer(`GET ${ADVANCES}`, { body: { data: [{ ulid: 'A2', amount_cents: 120_000, status: 'pending' }] } });
  press('Send request');
  await screen.findByText('Not confirmed');
  press('OK');
  await screen.findByText('Your request is waiting for the owner.');
  expect(screen.queryByText('Send request')).toBeNull();
  const body = { amount_cents: 120_000, reason: null };
  // Both presses must send the same body, which shows that the refusal left the text alone.
  // "$1,200" becomes 120000 cents and the two spaces become null.
  expect(network.sentTo(`POST ${ADVANCES}`).map(({ json }) => json)).toEqual([body, body]);
  expect(screen.getByLabelText('Amount, $')).toHaveDisplayValue('');
});

test('an accepted request empties the form', async () => {
  network.answer(`GET ${ADVANCES}`, { body: { data: [] } });
  network.answer(`POST ${ADVANCES}`, { body: { data: { ulid: 'A2', amount_cents: 1000, status: 'pending' } } });
  await startSignedIn(network, { address: '/advance' });
  await screen.findByText('Send request');
  typeAmount('10');
  press('Send request');
  // Emptying follows the answer, so it has to be waited for.
  await waitFor(() => expect(screen.getByLabelText('Amount, $')).toHaveDisplayValue(''));
});

test('a refusal brings the request that waits already', async () => {
  const waiting = { ulid: 'A2', amount_cents: 1000, status: 'pending' };
  // The first read finds no request and so offers the button; the second, after the refusal,
  // brings the pending one that turns the form into the waiting text.
  network.answer(`GET ${ADVANCES}`, { body: { data: [] } }, { body: { data: [waiting] } });
  network.answer(`POST ${ADVANCES}`, { status: 422, body: { message: 'You already have a request that waits.' } });
  await startSignedIn(network, { address: '/advance' });
  await screen.findByText('Send request');
  typeAmount('10');
  press('Send request');
  await screen.findByText('You already have a request that waits.');
  press('OK');
  await screen.findByText('Your request is waiting for the owner.');
});
