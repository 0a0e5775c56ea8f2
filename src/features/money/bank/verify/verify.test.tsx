/*
 * Takes the screen at /bank/verify through its branches in the whole signed-in app, with a fake
 * network and a mocked passkey library. Each test opens the screen with a different first answer
 * from the server, then acts as the user would. The checks look at the text shown, the path
 * reached and the request bodies sent. Answers have to be in place before the step that asks for
 * them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as library from 'react-native-passkeys';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { press } from '../../money.testing';

const passkeys = jest.mocked(library);
const network = fakeNetwork();
const post = (path: string) => `POST /api/v1/personal/bank/${path}`;
const LINK_TOKEN = 'GET /api/v1/personal/bank/link-token';
const CREDENTIAL = { id: 'passkey', rawId: 'passkey', type: 'public-key' };

/**
 * Sets the answers before the app starts, because the screen asks for its verification as soon as
 * it mounts. The confirm answer is left to the tests that type a code. A test can override an
 * answer afterwards, as is done for exchange and passkey/verify.
 */
function open(start: object) {
  network.answer(post('verification'), { body: start });
  network.answer(post('verification/code'), { body: { method: 'email', email_hint: 'd•••@x.test' } });
  for (const path of ['passkey/options', 'passkey/register-options'])
    network.answer(post(path), { body: { options: {} } });
  for (const path of ['passkey/verify', 'passkey/register', 'exchange']) network.answer(post(path), { status: 204 });
  network.answer(LINK_TOKEN, { body: { link_token: 'L' } });
  return startSignedIn(network, { address: '/bank/verify' });
}

/**
 * The bodies posted to a path, which show both what was sent and how often.
 */
const sent = (path: string) => network.sentTo(post(path)).map(({ json }) => json);

test('an authenticator’s code is cleaned, refused, and then leads to the bank', async () => {
  const app = await open({ method: 'totp' });
  const field = await screen.findByLabelText('Authentication code');
  // An authenticator makes its own codes, so there is nothing to resend.
  expect(screen.queryByText('Resend code')).toBeNull();
  // Five digits remain without the space and the dot, one fewer than in the code accepted below,
  // so the button stays disabled.
  fireEvent.changeText(field, '12 34.5');
  expect(screen.getByLabelText('Continue to bank')).toBeDisabled();

  // The answers are used in turn: first a refusal without a message, which brings up the app's own
  // text, then a success that asks for no passkey.
  network.answer(post('verification/confirm'), { status: 422 }, { body: { enroll: false } });
  fireEvent.changeText(field, '123 456');
  press('Continue to bank');
  await screen.findByText('The code is invalid or expired.');
  fireEvent.press(await screen.findByText('Continue to bank'));
  await waitFor(() => expect(app.getPathname()).toBe('/bank'));
  // The same code twice: a refused code stays in the field, and its space is never sent.
  expect(sent('verification/confirm')).toEqual([{ code: '123456' }, { code: '123456' }]);
  expect(sent('exchange')).toEqual([{ public_token: 'public-L' }]);
});

test('without a passkey a setup code is sent at once, and the new passkey is registered', async () => {
  // has_passkey false makes start send the setup code without a press.
  const app = await open({ method: 'passkey', has_passkey: false });
  await screen.findByText(/To set up a passkey .* d•••@x\.test/);
  press('Resend code');
  await screen.findByText('A new code is on its way.');
  network.answer(post('verification/confirm'), { body: { enroll: true } });
  // Rejects once only, so the first attempt fails after the code was accepted and the second
  // creates the passkey.
  passkeys.create.mockRejectedValueOnce(new Error('UserCancelled'));
  fireEvent.changeText(screen.getByLabelText('Verification code'), '424242');
  press('Create passkey');
  await screen.findByText(/The passkey could not be created/);
  // The accepted code is gone from the field and has to be typed again.
  expect(screen.getByLabelText('Verification code')).toHaveDisplayValue('');

  fireEvent.changeText(screen.getByLabelText('Verification code'), '424242');
  fireEvent.press(await screen.findByText('Create passkey'));
  await waitFor(() => expect(app.getPathname()).toBe('/bank'));
  const response = { clientDataJSON: 'client', attestationObject: 'attestation' };
  // One registration for two attempts: the cancelled one had no credential to send.
  expect(sent('passkey/register')).toEqual([{ name: 'Android phone', credential: { ...CREDENTIAL, response } }]);
});

test('the passkey prompt opens by itself once; a refused link keeps the user here, and one without an answer leads to the accounts', async () => {
  // Only the prompt that opens by itself is cancelled; later ones succeed.
  passkeys.get.mockRejectedValueOnce(new Error('UserCancelled'));
  const app = await open({ method: 'passkey', has_passkey: true });
  await screen.findByText(/cancelled or not recognized/);
  const again = await screen.findByText('Confirm with Face ID / fingerprint');
  // One request for options shows that the cancelled prompt did not reopen by itself.
  expect(sent('passkey/options')).toHaveLength(1);

  // The first exchange is refused with a message, the second gets no answer at all.
  network.answer(post('exchange'), { status: 422, body: { message: 'This bank is closed.' } }, 'offline');
  fireEvent.press(again);
  await screen.findByText('This bank is closed.');
  expect(app.getPathname()).toBe('/bank/verify');
  const response = { clientDataJSON: 'client', authenticatorData: 'authenticator', signature: 'signature' };
  // One credential so far, from the second prompt, because the cancelled one never reached the
  // server.
  expect(sent('passkey/verify')).toEqual([
    { credential: { ...CREDENTIAL, response: { ...response, userHandle: null } } },
  ]);

  fireEvent.press(await screen.findByText('Confirm with Face ID / fingerprint'));
  await screen.findByText('Not confirmed');
  // Reaching the bank screen means that connect did not reject, although the exchange had no
  // answer.
  expect(app.getPathname()).toBe('/bank');
});

test('a passkey that the server refuses is not blamed on the finger', async () => {
  passkeys.get.mockRejectedValueOnce(new Error('UserCancelled'));
  await open({ method: 'passkey', has_passkey: true });
  await screen.findByText(/cancelled or not recognized/);
  // Here the phone's prompt succeeds and the server says no, so its message has to win over the
  // general passkey text.
  network.answer(post('passkey/verify'), { status: 422, body: { message: 'This passkey is not registered.' } });
  fireEvent.press(await screen.findByText('Confirm with Face ID / fingerprint'));
  await screen.findByText('This passkey is not registered.');
  // A failed confirmation ends the step before continueToBank, so no link token is asked for.
  expect(network.sentTo(LINK_TOKEN)).toEqual([]);
});

test('a phone without passkeys is told so', async () => {
  passkeys.isSupported.mockReturnValueOnce(false);
  await open({ method: 'passkey', has_passkey: false });
  await screen.findByText(/This phone can’t use passkeys/);
  // Passkey support is checked before has_passkey, so no code is mailed for a passkey that can't
  // be made.
  expect(sent('verification/code')).toEqual([]);
});

test('a late answer opens nothing for somebody who has left', async () => {
  const app = await open({ method: 'email' });
  // Holds the confirm answer back until give is called, after the user has left.
  const late = lateAnswer();
  network.answer(post('verification/confirm'), late.answer);
  fireEvent.changeText(await screen.findByLabelText('Verification code'), '424242');
  press('Continue to bank');
  fireEvent.press(screen.getByLabelText('Back'));
  await waitFor(() => expect(app.getPathname()).toBe('/home'));
  // enroll is false, so the step goes straight to continueToBank, where the aborted visit stops
  // it.
  await act(async () => late.give({ body: { enroll: false } }));
  // Gives a wrongly started link or navigation time to show up before the check below.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect([network.sentTo(LINK_TOKEN), app.getPathname()]).toEqual([[], '/home']);
});
