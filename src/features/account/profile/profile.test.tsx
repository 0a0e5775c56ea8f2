/*
 * Runs the profile page in the whole app on a fake network and checks what is shown, sent and kept
 * on the phone. The helper openProfile signs in, waits for the fields and then lets PATCH succeed,
 * so a test that needs a refusal has to register it afterwards. Privacy choices are checked in
 * storage, as they don't appear in the requests.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { timeZoneName } from '@/platform/device/device';
import { kv } from '@/platform/storage/kv';
import { DEFAULT_PRIVACY } from './privacy';

const network = fakeNetwork();
const PATCH = 'PATCH /api/v1/me';
const PRIVACY = 'profile.privacy.v1';
/**
 * The changes come last and can replace any part of the driver's record, the time zone included.
 */
const me = (changes: object) => ({ data: { ...driver.data, timezone: timeZoneName(), ...changes } });

const type = (field: string, text: string) => fireEvent.changeText(screen.getByTestId(field), text);
const press = (button: string) => fireEvent.press(screen.getByTestId(button));
const row = (field: string) => screen.getByTestId(`row-${field}`);
const sent = () => network.sentTo(PATCH).map(({ json }) => json);

/** The server keeps what it is sent, from the first success on. */
async function openProfile(changes: object = {}) {
  await startSignedIn(network, { address: '/profile', me: me(changes) as typeof driver });
  await screen.findByTestId('profile-fields');
  // A success also replaces the answer to GET, so that a reload brings the saved data and not the
  // old record. The body is the opening changes plus this request: a nickname set at the start is
  // still there after a PATCH of the phone.
  network.answer(PATCH, ({ json }) => {
    const body = me({ ...changes, ...(json as object) });
    network.answer('GET /api/v1/me', { body });
    return { body };
  });
}

// A choice kept by one test would be read by the next; without the key the defaults apply.
beforeEach(() => kv.remove(PRIVACY));

test('a name is taken apart, put together again and shown at once', async () => {
  await openProfile({ name: ' Dana  Ann   Rivers ', nickname: 'Dee' });
  expect(row('name')).toHaveTextContent(/· Dee$/);
  press('row-name');
  // The first word becomes the first name and the rest the last name, with the additional spaces
  // gone.
  expect(screen.getByTestId('edit-first-name').props.value).toBe('Dana');
  expect(screen.getByTestId('edit-last-name').props.value).toBe('Ann Rivers');

  // Spaces alone count as blank, and with both names blank there is nothing to save.
  type('edit-first-name', ' ');
  type('edit-last-name', ' ');
  expect(screen.getByTestId('field-save')).toBeDisabled();
  // One of the two names is enough. It is sent trimmed, with no space left from the blank first
  // name, and the emptied nickname goes out as null rather than as an empty string.
  type('edit-last-name', 'Rivers ');
  type('edit-nickname', '');
  press('field-save');
  await waitFor(() => expect(screen.queryByTestId('field-sheet')).toBeNull());
  expect(sent()).toEqual([{ name: 'Rivers', nickname: null }]);
  await waitFor(() => expect(row('name')).toHaveTextContent('NameRivers'));
  // No audience was touched, yet the successful save wrote the whole set, defaults included.
  expect(JSON.parse(kv.get(PRIVACY) ?? '')).toEqual(DEFAULT_PRIVACY);
});

test.each([
  ['email', 'taken@tarvelo.test', 'This e-mail is taken.'],
  ['phone', '5125550134', 'This number is taken.'],
])('a refused %s stays in its sheet, with the server’s words under it', async (field, text, words) => {
  await openProfile();
  // Starts at carriers so that picking private is a real change; for the e-mail, private is the
  // default already.
  kv.set(PRIVACY, JSON.stringify({ [field]: 'carriers' }));
  // The first save is refused with words for this field, and the second gets no answer at all.
  network.answer(PATCH, { status: 422, body: { errors: { [field]: [words] } } }, 'offline');
  press(`row-${field}`);
  expect(screen.getByTestId('field-privacy')).toHaveTextContent('My carriers');
  press('field-privacy');
  press('field-privacy-opt-private');
  type(`edit-${field}`, text);
  press('field-save');
  await screen.findByText(words);
  press('field-save');
  await screen.findByText(/^No answer came/);
  expect(screen.getByTestId('field-sheet')).toBeVisible();
  // Neither failure may store the new audience: the kept text is still exactly the one set above.
  expect(kv.get(PRIVACY)).toBe(JSON.stringify({ [field]: 'carriers' }));
  expect(row(field)).not.toHaveTextContent(text);
});

test('a phone number from abroad keeps its plus, however long it is', async () => {
  await openProfile();
  press('row-phone');
  const number = '+4712345678';
  // Adds one character at a time to what the input shows, since the text is reworked at each step
  // and a plus lost halfway would go unnoticed otherwise. At the end there are ten digits, as many
  // as in a number like (512) 555-0134, and the plus still has to stand.
  for (let length = 1; length <= number.length; length++) {
    type('edit-phone', screen.getByTestId('edit-phone').props.value + number[length - 1]);
  }
  press('field-save');
  await waitFor(() => expect(sent()).toEqual([{ phone: number }]));
  await waitFor(() => expect(screen.queryByTestId('field-sheet')).toBeNull());
});

test('what the server misses is marked until it has it', async () => {
  const account = { attention: true, documents_missing: [], documents_expired: [] };
  const badges = (missing: string[]) => ({
    body: { app_badge: 0, notifications: {}, account: { ...account, profile_missing: missing } },
  });
  network.answer('GET /api/v1/me/badges', badges(['photo', 'phone']));
  await openProfile({ avatar_url: 'https://api.tarvelo.test/avatars/1' });
  await waitFor(() => expect(row('phone')).toHaveTextContent('PhoneNot added yet'));
  // The photo is on the missing list, but its thumbnail stands where the dot would be.
  expect(within(row('photo')).queryByTestId('row-photo-missing')).toBeNull();
  screen.getByTestId('row-phone-missing');

  // From now on the server no longer misses the phone. The row shows the number only after the
  // badges are read again, because a missing mark hides the value.
  network.answer('GET /api/v1/me/badges', badges(['photo']));
  press('row-phone');
  type('edit-phone', '5125550134');
  press('field-save');
  await waitFor(() => expect(row('phone')).toHaveTextContent('Phone(512) 555-0134'));
  expect(sent()).toEqual([{ phone: '(512) 555-0134' }]);
});

test('a company driver sees the agreement; only a web page is offered for changes', async () => {
  const agreement = {
    has_lease: true,
    applicant_label: 'Owner-operator',
    effective_date: null,
    status: 'on_hold',
    signed_at: null,
    documents: [{ key: 'lease', title: 'Lease', signed: false }],
    edit_url: 'javascript:alert(1)',
    sections: [
      { key: 'none', title: 'Trailers', fields: null, rows: [] },
      { key: 'units', title: 'Trucks', fields: null, rows: [[], []] },
    ],
  };
  // The answers are used in turn: the first brings up the error with its Retry, the second has the
  // agreement, and the third has none.
  network.answer(
    'GET /api/v1/driver/personal',
    { status: 429 },
    { body: { personal: agreement } },
    { body: { personal: null } },
  );
  await openProfile();
  fireEvent.press(within(await screen.findByTestId('personal-error')).getByText('Retry'));
  // The status is shown as it came. The $ is what checks the address: it is no web page, so no
  // link for changes may follow the last words.
  expect(await screen.findByTestId('personal-agreement')).toHaveTextContent(
    /Lease agreement.*on_hold.*Not signed yet$/,
  );
  expect(screen.getByTestId('section-none')).toHaveTextContent('TrailersNothing added yet.');
  // Lets updates that are still pending finish inside the test.
  await act(async () => {});
});

test('somebody without a driver’s job sees no agreement, and equipment only with a unit', async () => {
  // A user without memberships may be led to the onboarding first; the flag marks it as seen so
  // that the profile opens.
  kv.set('tarvelo.onboarding_seen', '1');
  network.answer('GET /api/v1/personal/trucks', { body: { data: [] } });
  network.answer('GET /api/v1/personal/trailers', { body: { data: [{ ulid: 'ER1', unit_number: '5401' }] } });
  await openProfile({ memberships: [] });
  // A single trailer brings the link, although there is no truck. Waiting for it also gives the
  // page time to load before the absences below are checked.
  await screen.findByTestId('profile-equipment');
  expect(screen.queryByTestId('profile-lease-data')).toBeNull();
  // The agreement isn't merely hidden: it was not even asked for.
  expect(network.sentTo('GET /api/v1/driver/personal')).toEqual([]);
});
