/*
 * Runs the whole app on a fake network and checks what the general settings send. `openSettings`
 * prepares the answers, starts signed in and opens the form; the tests then press controls and
 * compare the writes. Reads are left out of that comparison, so a test can state everything that
 * was sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { setLanguage } from '@/i18n/i18n';
import { timeZoneName } from '@/platform/device/device';
import { kv } from '@/platform/storage/kv';

const network = fakeNetwork();
const SETTINGS = '/api/v1/personal/settings';
const TRUCKS = 'GET /api/v1/personal/trucks';

const press = (button: string) => fireEvent.press(screen.getByTestId(button));
/**
 * Options are found by the select's own id: `edit-language` and `es` press `edit-language-opt-es`.
 */
const choose = (field: string, value: string) => {
  press(field);
  press(`${field}-opt-${value}`);
};
const writes = () =>
  network.requests.filter(({ method }) => method !== 'GET').map(({ method, path, json }) => [method, path, json]);

async function openSettings(changes: object = {}) {
  // Loads starts off, while messages is missing and so starts on. `changes` is spread last to
  // override either.
  const data = { ...driver.data, timezone: timeZoneName(), push_preferences: { loads: false }, ...changes };
  network.answer('PATCH /api/v1/me', { body: { data } });
  network.answer('PATCH /api/v1/me/notification-preferences', { status: 204 });
  network.answer(`GET ${SETTINGS}`, { body: { data: { weekly_goal_cents: null, goal_push_enabled: false } } });
  network.answer(`PUT ${SETTINGS}`, { body: { data: { weekly_goal_cents: null, goal_push_enabled: true } } });
  const app = await startSignedIn(network, { address: '/general-settings', me: { data } as typeof driver });
  await screen.findByTestId('general-settings');
  // The row shows a dash until the settings are read, and the form's goal switch is disabled as
  // long. Waiting for Off makes sure that a press on it counts.
  await waitFor(() => expect(screen.getByTestId('row-goal-push')).toHaveTextContent(/Off$/));
  press('general-edit');
  return app;
}

afterEach(async () => {
  // The first test leaves the app in Spanish, which would change the texts for the next one. The
  // stored choice is removed after the switch, or the switch could store it again.
  await act(() => setLanguage('en'));
  kv.remove('app.language');
});

test('each changed value goes out by itself, and nothing else does', async () => {
  network.answer(TRUCKS, { body: { data: [{ ulid: 'ET1' }] } });
  const app = await openSettings();
  press('notif-cat-messages');
  press('notif-cat-loads');
  // The second press puts loads back to off, as it is in force, so only messages is left to send.
  press('notif-cat-loads');
  press('notif-goal-push');
  choose('edit-language', 'es');
  choose('edit-account-type', 'owner_operator');
  press('general-save');
  await waitFor(() => expect(network.sentTo(TRUCKS)).toHaveLength(1));
  // The writes may go out in any order. The length of four is what rules out a fifth, since
  // `arrayContaining` alone would let extras pass.
  await waitFor(() => expect(writes()).toHaveLength(4));
  expect(writes()).toEqual(
    expect.arrayContaining([
      ['PATCH', '/api/v1/me', { user_type: 'owner_operator' }],
      ['PATCH', '/api/v1/me', { locale: 'es' }],
      ['PUT', SETTINGS, { goal_push_enabled: true }],
      ['PATCH', '/api/v1/me/notification-preferences', { push: { messages: false } }],
    ]),
  );
  expect(kv.get('app.language')).toBe('es');
  expect(app.getPathname()).toBe('/general-settings');
});

test('a new owner-operator without a truck is led to its form', async () => {
  // An empty list is what opens the form; the one truck in the test above keeps the app where it
  // is.
  network.answer(TRUCKS, { body: { data: [] } });
  const app = await openSettings();
  choose('edit-account-type', 'owner_operator');
  press('general-save');
  await waitFor(() => expect(app.getPathname()).toBe('/equipment/new'));
  expect(app.getSearchParams()).toMatchObject({ type: 'truck', intro: '1' });
});

test('a type set by the carrier can’t be changed; what was cancelled or is as before is not sent', async () => {
  await openSettings({ user_type_source: 'company', push_preferences: null });
  expect(screen.queryByTestId('edit-account-type')).toBeNull();
  expect(screen.queryByTestId('notif-cat-loads')).toBeNull();
  press('notif-goal-push');
  press('general-cancel');
  screen.getByTestId('account-type-by-carrier');
  press('general-edit');
  // English is already in force, so this is a touched value without a change.
  choose('edit-language', 'en');
  press('general-save');
  // There is no request to wait for, so pending work gets its turn first; a late write would
  // otherwise be missed.
  await act(async () => {});
  expect(writes()).toEqual([]);
});
