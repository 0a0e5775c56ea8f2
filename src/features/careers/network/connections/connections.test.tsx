/*
 * Runs the signed-in app against a fake network and checks the connections screen, the
 * recommendation sheet and the invite screen. Each test sets its answers before starting the app
 * at an address. Where a route is given several answers, they stand for successive reads, such as
 * a failure and then the retry.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Contact, getPermissionsAsync } from 'expo-contacts';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { kv } from '@/platform/storage/kv';

// No setting turns connections on without also turning the network off, so the switch itself is replaced.
let mockIsOn = true;
// Jest lifts this call above the imports and lets the factory use outer variables only if their
// names begin with "mock". The value is read at each call, so a test can switch it before starting
// the app.
jest.mock('@/core/api/support', () => ({ coreSupports: () => mockIsOn }));

const network = fakeNetwork();
const CONNECTIONS = '/api/v1/driver/connections';

const person = (ulid: string, more = {}) => ({ ulid, name: ulid, phone: '555', avatar_url: null, ...more });
const rows = (...data: object[]) => ({ body: { data } });
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));

// The switch is shared by the tests, so it is put back on before each one. Tests override these
// default answers as needed.
beforeEach(() => {
  mockIsOn = true;
  network.answer(`GET ${CONNECTIONS}`, rows(person('Ann'), person('Bob')));
  network.answer(`GET ${CONNECTIONS}/requests`, rows());
});

// The requests route does have an answer here, so only the record of what was sent can show that
// the app did not ask.
test('switched off, the connections show and no request is asked for', async () => {
  mockIsOn = false;
  await startSignedIn(network, { address: '/connections' });
  await screen.findByTestId('connection-Ann');
  expect(network.sentTo(`GET ${CONNECTIONS}/requests`)).toEqual([]);
});

// A 404 counts as having no connections, while a 429 is a real failure and must offer a retry.
test.each([
  ['is refused', { status: 404 }, 'No connections yet'],
  ['fails', { status: 429 }, 'Retry'],
])('switched off, a list that %s (%j) shows "%s"', async (_, answer, text) => {
  mockIsOn = false;
  network.answer(`GET ${CONNECTIONS}`, answer);
  await startSignedIn(network, { address: '/connections' });
  await screen.findByText(text);
});

// The first read fails and the second succeeds, so Ann can appear only after the retry.
test('connections that could not be read are not "none yet"', async () => {
  network.answer(`GET ${CONNECTIONS}`, { status: 429 }, rows(person('Ann')));
  await startSignedIn(network, { address: '/connections' });
  fireEvent.press(await screen.findByText('Retry'));
  await screen.findByTestId('connection-Ann');
});

test('a request takes one answer, and one that failed says so', async () => {
  // The second answer is empty, which is what finally removes the row after the accept.
  network.answer(`GET ${CONNECTIONS}/requests`, rows(person('R1', { from_invite: true })), rows());
  network.answer(`DELETE ${CONNECTIONS}/R1/decline`, 'offline');
  network.answer(`POST ${CONNECTIONS}/R1/accept`, { status: 204 });
  await startSignedIn(network, { address: '/connections' });
  await screen.findByText('Joined from your invite');
  press('decline-R1');
  await screen.findByText('Not confirmed');
  fireEvent.press(screen.getByText('OK'));
  // The two presses follow each other without a wait, so the decline comes while the accept is
  // under way or done and must be ignored.
  press('accept-R1');
  press('decline-R1');
  await waitFor(() => expect(screen.queryByTestId('request-R1')).toBeNull());
  // The one DELETE is the earlier attempt that failed offline; a second would mean the late press
  // got through.
  expect(network.sentTo(`DELETE ${CONNECTIONS}/R1/decline`)).toHaveLength(1);
});

test('a recommendation starts from the earlier one, never from an empty form in its place', async () => {
  // Nineteen characters, one short of the minimum, so the form opens with saving disabled.
  const earlier = { relation: 'other', text: 'x'.repeat(19) };
  network.answer(`GET ${CONNECTIONS}/Ann/recommendation`, { status: 429 }, { body: { data: earlier } });
  network.answer(`GET ${CONNECTIONS}/Bob/recommendation`, { status: 204 });
  network.answer(`PUT ${CONNECTIONS}/Ann/recommendation`, { status: 204 });
  await startSignedIn(network, { address: '/connections' });
  fireEvent.press(await screen.findByTestId('recommend-Ann'));
  const retry = await screen.findByText('Retry');
  // After a failed read there must be no field at all, or a save could replace a text the user
  // never saw.
  expect(screen.queryByTestId('recommend-text')).toBeNull();
  fireEvent.press(retry);
  expect(await screen.findByTestId('recommend-save')).toBeDisabled();
  // The added y makes 20 characters; the spaces around it must not be sent. The relation is left
  // untouched and must still go out as "other".
  fireEvent.changeText(screen.getByTestId('recommend-text'), ` ${earlier.text}y `);
  press('recommend-save');
  await screen.findByText('Thanks — your recommendation is on their profile.');
  fireEvent.press(screen.getByText('OK'));
  expect(network.sentTo(`PUT ${CONNECTIONS}/Ann/recommendation`)[0]?.json).toEqual({
    relation: 'other',
    text: `${earlier.text}y`,
  });

  // Bob's 204 means there is no earlier recommendation, so his form starts empty with the default
  // relation, not with Ann's text.
  press('recommend-Bob');
  expect(await screen.findByTestId('recommend-text')).toHaveProp('value', '');
  expect(screen.getByTestId('recommend-rel-worked_together')).toBeChecked();
});

test('a contact who uses the app can be asked for a connection, also one who was invited', async () => {
  // The same number is written in several ways: "+1555" here, "+1 (555)" in the contacts and "+1
  // 555" in the first lookup answer. They must all match as one person.
  kv.set('tarvelo.invited_phones', '["+1555"]');
  (getPermissionsAsync as jest.Mock).mockResolvedValueOnce({ status: 'granted' });
  (Contact.getAllDetails as jest.Mock).mockResolvedValueOnce([
    { id: '1', fullName: 'Cy', phones: [{ number: '+1 (555)' }] },
  ]);
  const lookup = 'POST /api/v1/driver/invites/lookup';
  network.answer(
    lookup,
    rows({ phone: '+1 555', status: 'joined', user_ulid: 'U1' }),
    rows({ phone: '+1555', status: 'requested' }),
  );
  network.answer(`POST ${CONNECTIONS}/request`, { status: 204 });
  // Ten requests, R0 to R9, are one more than the count shows in full, hence the "9+" below.
  network.answer(`GET ${CONNECTIONS}/requests`, rows(...Array.from({ length: 10 }, (_, n) => person(`R${n}`))));
  await startSignedIn(network, { address: '/invite' });
  fireEvent.press(await screen.findByTestId('connect-btn-1'));
  await screen.findByTestId('requested-1');
  expect(network.sentTo(lookup)[0]?.json).toEqual({ phones: ['+1555'] });
  expect(network.sentTo(`POST ${CONNECTIONS}/request`)[0]?.json).toEqual({ user: 'U1' });
  screen.getByText('9+');
});
