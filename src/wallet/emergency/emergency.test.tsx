/*
 * Runs the emergency contacts screen of the signed-in app against a fake network, after one plain
 * test of the slot and draft rules. The screen tests set the list's answer, open the address and
 * then act through test IDs and visible texts. Answers for later requests are put in place before
 * the step that causes them. Local user data is cleared after every test, so that none starts with
 * another's contacts.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { clearLocalUserData } from '@/core/session/localUserData';
import { startSignedIn } from '@/core/shell/app.testing';
import type { EmergencyContact } from '../emergencyContacts';
import { contactSlots, newContact } from './contacts';

const network = fakeNetwork();
const CONTACTS = '/api/v1/personal/emergency-contacts';

/**
 * Has no e-mail address and no is_primary unless a test gives them; a record may lack both.
 */
const contact = (ulid: string, more: Partial<EmergencyContact> = {}) => ({
  ulid,
  name: ulid,
  phone: '(555) 123-4567',
  ...more,
});

/**
 * The count is drawn only once the contacts are known, so waiting for it means that the list has
 * been read.
 */
async function openContacts(...contacts: EmergencyContact[]) {
  network.answer(`GET ${CONTACTS}`, { body: { data: contacts } });
  await startSignedIn(network, { address: '/wallet/emergency-contacts' });
  await screen.findByTestId('ec-progress-count');
}

const type = (field: string, text: string) => fireEvent.changeText(screen.getByTestId(`ec-${field}`), text);

afterEach(clearLocalUserData);

test('there are two places at least, and whoever is called first stands first', () => {
  const [ann, bob, cy] = [contact('Ann'), contact('Bob', { is_primary: true }), contact('Cy')];
  expect(contactSlots([])).toEqual([null, null]);
  expect(contactSlots([ann])).toEqual([ann, null]);
  expect(contactSlots([ann, bob, cy])).toEqual([bob, ann, cy]);
  // Ann alone isn't primary, so a new contact is proposed as the primary one; with Bob in the list
  // it isn't.
  expect([[ann], [ann, bob]].map((contacts) => newContact(contacts).isPrimary)).toEqual([true, false]);
});

test('a contact is checked, survives a failure and is sent once', async () => {
  await openContacts();
  expect(screen.getByTestId('ec-progress-count')).toHaveTextContent('0 of 2');
  fireEvent.press(screen.getByTestId('ec-slot-0'));
  // Three mistakes at once: a name of spaces, nine digits instead of ten, and an e-mail address
  // left empty.
  type('name', '   ');
  type('phone', '555123456');
  fireEvent.press(screen.getByTestId('ec-save'));
  screen.getByText('Enter a name');
  screen.getByText('Enter a full phone number: (555) 123-4567');
  screen.getByText('Enter a valid email');
  expect(network.sentTo(`POST ${CONTACTS}`)).toEqual([]);

  type('name', ' Ann Lee ');
  type('phone', '15551234567');
  type('email', 'ann@home.example ');
  type('notes', '  ');
  // The second press takes the choice back, hence the null relationship in the body below.
  fireEvent.press(screen.getByTestId('ec-rel-spouse'));
  fireEvent.press(screen.getByTestId('ec-rel-spouse'));
  network.answer(`POST ${CONTACTS}`, 'offline', { status: 201, body: { data: contact('Ann Lee') } });
  fireEvent.press(screen.getByTestId('ec-save'));
  await screen.findByText('Not confirmed');
  fireEvent.press(screen.getByText('OK'));

  network.answer(`GET ${CONTACTS}`, { body: { data: [contact('Ann Lee', { is_primary: true })] } });
  // Two presses in a row must make one request; with the failed try before them that is two in
  // all.
  fireEvent.press(screen.getByTestId('ec-save'));
  fireEvent.press(screen.getByTestId('ec-save'));
  await screen.findByTestId('ec-Ann Lee');
  expect(screen.queryByTestId('ec-sheet')).toBeNull();
  expect(network.sentTo(`POST ${CONTACTS}`)).toHaveLength(2);
  // The second request carries the tidied draft: outer spaces gone, the leading 1 of the number
  // dropped by the mask, and primary because the list was empty when the form opened.
  expect(network.sentTo(`POST ${CONTACTS}`)[1]?.json).toEqual({
    name: 'Ann Lee',
    phone: '(555) 123-4567',
    email: 'ann@home.example',
    relationship: null,
    notes: null,
    is_primary: true,
  });
});

test('a form that is opened again waits for the contact that is still being saved', async () => {
  const late = lateAnswer();
  await openContacts();
  network.answer(`POST ${CONTACTS}`, late.answer);
  fireEvent.press(screen.getByTestId('ec-slot-0'));
  type('name', 'Ann');
  type('phone', '5551234567');
  type('email', 'ann@home.example');
  fireEvent.press(screen.getByTestId('ec-save'));
  // The sheet closes while the request is still under way; its answer is held back until
  // late.give.
  fireEvent.press(screen.getByLabelText('Cancel'));
  await waitFor(() => expect(screen.queryByTestId('ec-name')).toBeNull());

  fireEvent.press(screen.getByTestId('ec-slot-0'));
  // No form yet: opened now, it would start from an empty list and offer the new contact as
  // primary as well.
  expect(screen.queryByTestId('ec-name')).toBeNull();
  network.answer(`GET ${CONTACTS}`, { body: { data: [contact('Ann', { is_primary: true })] } });
  late.give({ status: 201, body: { data: contact('Ann') } });
  await screen.findByTestId('ec-name');
  expect(screen.getByTestId('ec-primary')).toHaveProp(
    'accessibilityState',
    expect.objectContaining({ checked: false }),
  );
});

test('a contact without an e-mail address asks for one; a delete that fails says so', async () => {
  await openContacts(contact('Ann', { is_primary: true }), contact('Bob', { phone: '+15551234567' }));
  expect(screen.getAllByText('No email — tap to add')).toHaveLength(2);
  fireEvent.press(screen.getByTestId('ec-Bob'));
  expect(await screen.findByTestId('ec-phone')).toHaveProp('value', '(555) 123-4567');
  network.answer(`PUT ${CONTACTS}/Bob`, { body: { data: contact('Bob') } });
  type('email', 'bob@home.example');
  fireEvent.press(screen.getByTestId('ec-save'));
  await waitFor(() => expect(screen.queryByTestId('ec-sheet')).toBeNull());
  // Bob's record has no is_primary, and the form sends a plain false for it.
  expect(network.sentTo(`PUT ${CONTACTS}/Bob`)[0]?.json).toMatchObject({
    email: 'bob@home.example',
    is_primary: false,
  });

  network.answer(`DELETE ${CONTACTS}/Bob`, { status: 500 });
  fireEvent.press(screen.getByTestId('ec-delete-Bob'));
  await screen.findByText('Delete Bob?');
  fireEvent.press(screen.getByText('Delete'));
  await screen.findByText('Not confirmed');
  fireEvent.press(screen.getByText('OK'));
  // A failed delete takes nothing out of the list.
  screen.getByTestId('ec-Bob');
});
