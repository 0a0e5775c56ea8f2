/*
 * Runs the signed-in app, chiefly on the roadside screen, with the network, the location and the
 * link opener replaced by fakes, and checks what dispatch is sent and what the driver is shown. A
 * test sets the answers that differ from `beforeEach`, starts the app at an address and acts
 * through the screen. Answers given together for one route are used in turn, so `'offline'`
 * followed by a body means a lost answer and then a success. Idempotency keys tell repeats from
 * new alerts: under the same key the server can count two requests as one.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openURL } from 'expo-linking';
import * as Location from 'expo-location';
import { router } from 'expo-router';
import { getActiveCompanyIdSync, setActiveCompanyId } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer, type NetworkAnswer } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { keep } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { mapsSearchUrl, smsUrl } from './links';
import { findCategoryBySlug } from './nearbyRepair';
import { chooseContacts } from './people';

jest.mock('expo-linking', () => ({ ...jest.requireActual('expo-linking'), openURL: jest.fn(async () => true) }));
// By default the permission is there and the truck stands at 41.5, 0; the longitude of 0 exposes a
// check that takes a falsy coordinate for a missing one. Asking for the permission is refused, so
// a test that withdraws it gets no position at all.
jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: false })),
  getCurrentPositionAsync: jest.fn(async () => ({ coords: { latitude: 41.5, longitude: 0 }, timestamp: 1 })),
  reverseGeocodeAsync: jest.fn(async () => [{ name: '12', street: 'I-94 W', city: 'Gary', region: 'IN' }]),
}));

const network = fakeNetwork();
const goTo = fakeForeground();
const ALERT = 'POST /api/v1/driver/roadside';
const CONTACTS = 'GET /api/v1/personal/emergency-contacts';
const LISTINGS = 'GET /api/v1/marketplace/listings';
const contact = (ulid: string, is_primary: boolean) => ({ ulid, name: ulid, phone: '(555) 123-4567', is_primary });
/**
 * Never settles; stands for a position or an answer that doesn't come.
 */
const never = new Promise<never>(() => {});
const at = (latitude: number, longitude: number) => Promise.resolve({ coords: { latitude, longitude }, timestamp: 1 });
const point = (lat: number | null, lng: number | null) => ({ lat, lng, address: null });
const notifiedTwo = { data: { notified: 2 } };
const listing = { ulid: 'S1', kind: 'service', title: 'Mobile diesel', city: 'Gary', state: 'IN' };
/**
 * Without a membership there is no dispatch to alert, and the screen shows no button for it.
 */
const owner = { ...driver.data, user_type: 'owner_operator', memberships: [] };

/**
 * Kept because one test resets this mock and has to put the default back.
 */
const geocode = jest.mocked(Location.reverseGeocodeAsync).getMockImplementation();

beforeEach(() => {
  network.answer(CONTACTS, { body: { data: [contact('Ann', false)] } });
  network.answer('GET /api/v1/personal/trucks', { body: { data: [{ ulid: 'T1', unit_number: '12' }] } });
  // The repair category lies one level down, so finding its id 7 takes a search through the
  // children.
  network.answer('GET /api/v1/marketplace/categories', {
    body: { data: [{ id: 1, slug: 'parts', children: [{ id: 7, slug: 'repair-services' }] }] },
  });
  network.answer(LISTINGS, { body: { data: [{ ...listing, ulid: 'J1', kind: 'job', title: 'A job' }, listing] } });
});

test('the links carry a position of zero, and a phone number without its looks', () => {
  // Zero is a position like another: the check is for a number, not for a truthy value.
  expect(mapsSearchUrl('truck tire', 0, 0)).toMatch(/\/maps\/search\/truck%20tire\/@0.00000,0.00000,12z$/);
  expect(mapsSearchUrl('truck tire', 41.5, null)).toMatch(/\/maps\/search\/truck%20tire$/);
  // Brackets, spaces and dashes go from the number, and `&` is encoded, as it would otherwise end
  // the body.
  expect(smsUrl('(555) 123-4567', 'a & b', 'android')).toBe('sms:5551234567?body=a%20%26%20b');
});

test('two people can be called, the primary one first; a category comes before a later one of its name', () => {
  // Bob is primary but has no number and drops out before the sorting. Dee, the other primary,
  // moves from last to first, Ann follows, and Cy is cut off as the third.
  const contacts = [contact('Ann', false), { ...contact('Bob', true), phone: '' }, contact('Cy', false)];
  expect(chooseContacts([...contacts, contact('Dee', true)]).map(({ ulid }) => ulid)).toEqual(['Dee', 'Ann']);
  const wanted = { id: 2, slug: 'x' };
  // The wanted category is a child of the first one and is met before id 3 at the top level;
  // `toBe` asks for that very object.
  expect(
    findCategoryBySlug(
      [
        { id: 1, slug: 'a', children: [wanted] },
        { id: 3, slug: 'x' },
      ],
      'x',
    ),
  ).toBe(wanted);
});

test('dispatch is told where the truck stands, once; when nobody got it or it failed, the driver’s own people show', async () => {
  network.answer(ALERT, 'offline', { body: { data: { notified: 0 } } });
  await startSignedIn(network, { address: '/roadside' });
  await screen.findByText('I-94 W, Gary, IN');
  expect(screen.queryByTestId('roadside-people')).toBeNull();
  fireEvent.press(screen.getByText('Accident'));
  fireEvent.press(screen.getByText('No'));
  fireEvent.changeText(screen.getByTestId('roadside-note'), ' Hit a deer ');
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByText('Not confirmed');
  fireEvent.press(screen.getByText('OK'));
  expect(screen.getByTestId('roadside-note')).toHaveProp('value', ' Hit a deer ');
  // The answer was lost, so somebody may have the alert: the contacts show, but without the claim
  // that nobody got it.
  expect(screen.getByTestId('roadside-people')).not.toHaveTextContent(/No dispatcher got this alert/);

  // A position wavers while the truck stands.
  jest.mocked(Location.getCurrentPositionAsync).mockReturnValueOnce(at(41.5001, 0) as never);
  // The second press comes while the first is still being handled and must send nothing: with the
  // lost one that makes two requests, not three.
  fireEvent.press(screen.getByTestId('roadside-notify'));
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByText(/No dispatcher is set up/);
  expect(screen.getByTestId('roadside-people')).toHaveTextContent(/No dispatcher got this alert/);
  expect(screen.queryByText('Dispatch notified')).toBeNull();
  const sent = network.sentTo(ALERT);
  expect(sent).toHaveLength(2);
  // The fallback makes the check fail when neither request has a key; two missing ones would
  // otherwise count as equal.
  expect(sent[1]?.headers['idempotency-key']).toBe(sent[0]?.headers['idempotency-key'] ?? 'a key');
  // The spot of the first alert is named, though the phone said 41.5001: the difference of 0.0001
  // is below 0.0005. `No` became false and the note lost its outer spaces.
  expect(sent[1]?.json).toEqual({
    kind: 'accident',
    note: 'Hit a deer',
    lat: 41.5,
    lng: 0,
    address: 'I-94 W, Gary, IN',
    can_move: false,
    unit: null,
  });
  fireEvent.press(await within(screen.getByTestId('roadside-people')).findByLabelText('Send a text with my location'));
  const text =
    'Accident on the road. I’m at I-94 W, Gary, IN https://maps.google.com/?q=41.500000,0.000000. Hit a deer';
  await waitFor(() => expect(openURL).toHaveBeenLastCalledWith(`sms:5551234567?body=${encodeURIComponent(text)}`));

  fireEvent.press(screen.getByText('Start the accident report'));
  fireEvent.press(await screen.findByTestId('accident-next'));
  expect(screen.getByTestId('accident-description')).toHaveProp('value', 'Hit a deer');
});

test('a sign-in page of the truck stop’s network is no alert, and what is sent after another screen is a new one', async () => {
  // An HTML page isn't the record that `reportRoadside` expects, so it counts as no answer and not
  // as an alert with a count of 0.
  network.answer(ALERT, { text: '<html>Welcome</html>' }, { body: notifiedTwo });
  await startSignedIn(network, { address: '/roadside' });
  fireEvent.press(await screen.findByTestId('roadside-notify'));
  await screen.findByText('Not confirmed');
  fireEvent.press(screen.getByText('OK'));
  // The words and the place stay the same; leaving the screen is what ends the repetition, hence
  // the new key.
  await act(async () => router.push('/announcements'));
  await act(async () => router.back());
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByTestId('roadside-notified');
  const [lost, sent] = network.sentTo(ALERT).map(({ headers }) => headers['idempotency-key']);
  expect(sent).not.toBe(lost);
});

test('the alert waits only a moment for a position, and an answer that names nobody is no failure', async () => {
  // The screen's own read never ends, so the alert gives up after its four seconds, which fit into
  // the five seconds of the wait below.
  jest.mocked(Location.getCurrentPositionAsync).mockReturnValueOnce(never);
  network.answer(ALERT, { body: {} });
  await startSignedIn(network, { address: '/roadside' });
  fireEvent.press(await screen.findByTestId('roadside-notify'));
  await screen.findByTestId('roadside-nobody', {}, { timeout: 5_000 });
  expect(network.sentTo(ALERT)[0]?.json).toMatchObject({ lat: null, lng: null });
});

test('the alert leaves with the phone in a pocket, where no timer runs, and goes to the company of the moment it was pressed', async () => {
  network.answer(ALERT, { body: notifiedTwo });
  await startSignedIn(network, { address: '/roadside' });
  await screen.findByText('I-94 W, Gary, IN');
  const company = getActiveCompanyIdSync();
  // The first reading is already cached; this one hangs, so the alert is still waiting when the
  // phone goes to the background.
  jest.mocked(Location.getCurrentPositionAsync).mockReturnValueOnce(never);
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await act(async () => {});
  expect(network.sentTo(ALERT)).toEqual([]);
  // The company changes between the press and the sending; the header must still name the earlier
  // one, which `notify` read first.
  setActiveCompanyId('another');
  // Going to the background ends the wait at once, with no timer involved, and the cached 41.5 is
  // sent.
  await goTo('background');
  expect(network.sentTo(ALERT)).toMatchObject([{ headers: { 'x-company-id': company }, json: { lat: 41.5 } }]);
});

test('an alert whose answer was lost counts once, also when the address of its place is found meanwhile', async () => {
  network.answer(ALERT, 'offline', { body: notifiedTwo });
  await startSignedIn(network, { address: '/roadside' });
  await screen.findByText('I-94 W, Gary, IN');
  // 0.002 degrees away is another spot, so the new position has no address yet when the alert
  // leaves.
  const moved = jest.mocked(Location.getCurrentPositionAsync).mockReturnValueOnce(at(41.502, 0) as never);
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByText('Not confirmed', {}, { timeout: 5_000 });
  fireEvent.press(screen.getByText('OK'));
  // Gives the address of the new spot time to arrive. The repeat must leave it out, as other
  // contents would get another key.
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  moved.mockReturnValueOnce(at(41.502, 0) as never);
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByTestId('roadside-notified', {}, { timeout: 5_000 });
  const [lost, sent] = network.sentTo(ALERT).map(({ headers }) => headers['idempotency-key']);
  expect(sent).toBe(lost);
});

const gary = { lat: 41.5, lng: 0, address: 'I-94 W, Gary, IN' };
const MINUTE_MS = 60_000;

// The rows differ in the age of the first position and in whether a newer one arrives. After 5
// minutes the old one is within the ten-minute limit and still sent; after 180 it is not. In the
// first row the address never comes, so null is sent and the coordinates are shown.
test.each<[string, minutes: number, newer: unknown, sent: object, shown: string | RegExp]>([
  ['the new one, and never waits for its address', 180, at(32.7, -96.8), point(32.7, -96.8), '32.70000, -96.80000'],
  ['the last one when no other comes and it is minutes old', 5, never, gary, gary.address],
  ['none when no other comes and the last is hours old', 180, never, point(null, null), /Location is off/],
])('of two places the alert names %s', async (_, minutes, newer, sent, shown) => {
  network.answer(ALERT, { body: notifiedTwo });
  await startSignedIn(network, { address: '/roadside' });
  await screen.findByText(gary.address);
  // Moves the clock without running timers, so the first position simply grows old.
  jest.setSystemTime(Date.now() + minutes * MINUTE_MS);
  jest.mocked(Location.getCurrentPositionAsync).mockReturnValueOnce(newer as never);
  jest.mocked(Location.reverseGeocodeAsync).mockReturnValueOnce(never);
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByTestId(/^roadside-(notified|no-place)$/, {}, { timeout: 5_000 });
  expect(network.sentTo(ALERT)[0]?.json).toMatchObject(sent);
  await screen.findByText(shown, {}, { timeout: 30_000 });
  // Drops the one-time answer too, if a row didn't use it; else it would leak into a later test.
  jest.mocked(Location.reverseGeocodeAsync).mockReset().mockImplementation(geocode);
});

test('an alert whose answer was lost is repeated as it was, also when the truck is known by then', async () => {
  const late = lateAnswer();
  // The truck is unknown at the first press, so the alert leaves without a unit.
  network.answer('GET /api/v1/driver/equipment', late.answer);
  network.answer(ALERT, 'offline', { body: notifiedTwo });
  await startSignedIn(network, { address: '/roadside', me: { data: { ...driver.data, user_type: 'owner_operator' } } });
  await screen.findByText('I-94 W, Gary, IN');
  fireEvent.press(screen.getByTestId('roadside-notify'));
  fireEvent.press(await screen.findByText('OK'));
  // The company has assigned none, so by now the driver's own truck 12 would be named. The repeat
  // keeps the null that was sent.
  await act(async () => late.give({ body: { truck: null } }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  fireEvent.press(screen.getByText('Breakdown'));
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByTestId('roadside-notified');
  expect(new Set(network.sentTo(ALERT).map(({ headers }) => headers['idempotency-key'])).size).toBe(1);
});

// Typing `x` and deleting it ends in the same words, yet the alert counts as written anew. It then
// names truck 2478 and not the null of the lost one.
test.each([
  ['in other words', ['Mile 12']],
  ['in the same words', ['x', '']],
])('an alert that is written anew %s after a lost answer names the truck that is known by then', async (_, typed) => {
  const late = lateAnswer();
  network.answer('GET /api/v1/driver/equipment', late.answer);
  network.answer(ALERT, 'offline', { body: notifiedTwo });
  await startSignedIn(network, { address: '/roadside' });
  await screen.findByText('I-94 W, Gary, IN');
  fireEvent.press(screen.getByTestId('roadside-notify'));
  fireEvent.press(await screen.findByText('OK'));
  await act(async () => late.give({ body: { truck: { ulid: 'F1', unit_number: '2478' } } }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  for (const text of typed) fireEvent.changeText(screen.getByTestId('roadside-note'), text);
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByTestId('roadside-notified');
  expect(network.sentTo(ALERT)[1]?.json).toMatchObject({ unit: '2478' });
});

test('after a lost alert the next one names the truck that the driver is known to have by now', async () => {
  kv.set('tarvelo.onboarding_seen', '1');
  const late = lateAnswer();
  const truck = (unit_number: string) => ({ body: { truck: { ulid: unit_number, unit_number } } });
  network.answer('GET /api/v1/driver/equipment', truck('77'), late.answer);
  network.answer(ALERT, 'offline', { body: notifiedTwo });
  await startSignedIn(network, { address: '/home' });
  await screen.findByText(/Hello/);
  // An hour makes the first answer old enough to be asked for again.
  await act(() => jest.advanceTimersByTimeAsync(3_600_000));
  act(() => router.push('/roadside'));
  fireEvent.press(await screen.findByTestId('roadside-notify'));
  fireEvent.press(await screen.findByText('OK', {}, { timeout: 10_000 }));
  await act(async () => late.give(truck('80')));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByTestId('roadside-notified', {}, { timeout: 10_000 });
  // Both trucks are known, so the repeat rule gives way: keeping 77 would have dispatch look for
  // the wrong truck.
  expect(network.sentTo(ALERT).map(({ json }) => (json as { unit: string }).unit)).toEqual(['77', '80']);
});

test('a location that is found after a lost answer still reaches dispatch', async () => {
  // The promise's executor runs at once and puts the real resolver here, so the test can deliver
  // the position later.
  let find = (_position: Location.LocationObject) => {};
  jest.mocked(Location.getCurrentPositionAsync).mockReturnValueOnce(
    new Promise((resolve) => {
      find = resolve;
    }),
  );
  network.answer(ALERT, 'offline', { body: notifiedTwo });
  await startSignedIn(network, { address: '/roadside' });
  fireEvent.press(await screen.findByTestId('roadside-notify'));
  await screen.findByText('Not confirmed', {}, { timeout: 5_000 });
  fireEvent.press(screen.getByText('OK'));
  // The phone's first reading is still under way after the lost alert; now it succeeds, and the
  // next alert has a place that the first lacked.
  find({ coords: { latitude: 41.5, longitude: 0 }, timestamp: 1 } as Location.LocationObject);
  await screen.findByText('I-94 W, Gary, IN');
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByText('2 people got your location and message.');
  // Under the key of the first alert, the server would take the second for its repetition.
  const keys = network.sentTo(ALERT).map(({ headers }) => headers['idempotency-key']);
  expect(new Set(keys).size).toBe(2);
});

test('a lumper’s form offers to switch the location on only to whoever asks for the position', async () => {
  const position = jest.mocked(Location.getCurrentPositionAsync).mockRejectedValueOnce(new Error('Location is off'));
  // Forgets earlier calls, but keeps the rejection that was queued above.
  position.mockClear();
  await startSignedIn(network, { address: '/lumpers/new' });
  await screen.findByText('Use my location');
  // Opened again within the minute for which the answer is kept.
  await act(async () => router.replace('/lumpers'));
  await act(async () => router.replace('/lumpers/new'));
  fireEvent.press(await screen.findByText('Use my location'));
  await screen.findByText(/saved with the receipt/);
  // Two reads and no more: opening the form again after the failure starts none, and the one that
  // the driver asks for may show the system dialog.
  expect(position.mock.calls.map(([options]) => options?.mayShowUserSettingsDialog)).toEqual([false, true]);
});

test('the alert names the company’s truck, and never claims a position that dispatch didn’t get', async () => {
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue({ granted: false } as never);
  const leasedOn = { ...driver.data, user_type: 'owner_operator' };
  network.answer('GET /api/v1/driver/equipment', { body: { truck: { ulid: 'CT', unit_number: '2478' } } });
  network.answer(ALERT, { status: 403, body: { message: 'Your membership is on hold.' } }, { body: notifiedTwo });
  await startSignedIn(network, { address: '/roadside', me: { data: leasedOn } });
  await screen.findByText(/Location is off/);
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByText('Your membership is on hold.');
  fireEvent.press(screen.getByText('OK'));
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByText(/but not your location/);
  expect(screen.queryByTestId('roadside-notified')).toBeNull();
  expect(network.sentTo(ALERT)[0]?.json).toMatchObject({ lat: null, unit: '2478' });
  // The company has its own trucks repaired.
  expect(screen.queryByText('Log the repair and the bill')).toBeNull();
  // `mockResolvedValue` outlasts the test, so the permission is given back by hand.
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue({ granted: true } as never);
});

test.each<[string, trucks: string[], company: NetworkAnswer, unit: string | null]>([
  ['names the driver’s only one', ['12'], { body: { truck: null } }, '12'],
  ['names none of several', ['12', '14'], { body: { truck: null } }, null],
  ['names none while the company doesn’t answer', ['12'], { status: 500 }, null],
])('without a truck of the company’s the alert %s', async (_, trucks, company, unit) => {
  // A kept answer says that there is no truck. In the last row the company then fails to confirm
  // it, so the driver's own truck 12 must not be named on its strength.
  keep('tarvelo.answer ["driver","equipment","company-1"]', { truck: null, trailer: null });
  const units = trucks.map((unit_number) => ({ ulid: unit_number, unit_number }));
  network.answer('GET /api/v1/personal/trucks', { body: { data: units } });
  network.answer('GET /api/v1/driver/equipment', company);
  network.answer(ALERT, { body: notifiedTwo });
  await startSignedIn(network, { address: '/roadside', me: { data: { ...driver.data, user_type: 'owner_operator' } } });
  await screen.findByText('Log the repair and the bill');
  await screen.findByText('I-94 W, Gary, IN');
  fireEvent.press(screen.getByTestId('roadside-notify'));
  await screen.findByTestId('roadside-notified');
  expect(network.sentTo(ALERT)[0]?.json).toMatchObject({ unit });
});

// The driver's one truck is 12, but while the present assignment is unknown, null is sent rather
// than a truck that may be the wrong one.
test.each<[string, NetworkAnswer]>([
  ['fails', { status: 500 }],
  ['is still on its way', () => never],
])('an old answer doesn’t say that no truck is assigned now, while the next one %s', async (_, next) => {
  kv.set('tarvelo.onboarding_seen', '1');
  network.answer('GET /api/v1/driver/equipment', { body: { truck: null } }, next);
  network.answer(ALERT, { body: notifiedTwo });
  await startSignedIn(network, { address: '/home', me: { data: { ...driver.data, user_type: 'owner_operator' } } });
  await screen.findByText(/Hello/);
  await act(() => jest.advanceTimersByTimeAsync(3_600_000));
  act(() => router.push('/roadside'));
  fireEvent.press(await screen.findByTestId('roadside-notify'));
  await screen.findByTestId('roadside-notified', {}, { timeout: 10_000 });
  expect(network.sentTo(ALERT)[0]?.json).toMatchObject({ unit: null });
});

test('contacts that could not be read are not taken for none', async () => {
  kv.set('tarvelo.onboarding_seen', '1');
  // Kept contacts would be shown in place of the failure.
  await clearAccountData();
  network.answer(CONTACTS, 'offline');
  await startSignedIn(network, { address: '/roadside', me: { data: owner } });
  await screen.findByText('Couldn’t load your emergency contacts', {}, { timeout: 2500 });
  expect(screen.queryByText('Add an emergency contact')).toBeNull();
  network.answer(CONTACTS, { body: { data: [contact('Ann', false)] } });
  fireEvent.press(within(screen.getByTestId('roadside-people')).getByText('Retry'));
  await screen.findByText('Ann', {}, { timeout: 10_000 });
});

test('the contacts are on the phone before any screen asks for them', async () => {
  // Kept contacts are cleared first, so that the number found below must have been fetched at this
  // start.
  await clearAccountData();
  await startSignedIn(network);
  await waitFor(() => expect(kv.keys().map(kv.get).join()).toContain('(555) 123-4567'));
});

test('without a position there is help all the same, and a second try finds the repair shops', async () => {
  kv.set('tarvelo.onboarding_seen', '1');
  // Refused once: the retry further down gets the default permission and finds the position.
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValueOnce({ granted: false } as never);
  await startSignedIn(network, { address: '/roadside', me: { data: owner } });
  await screen.findByText(/Location is off/);
  expect(screen.queryByText('Notify dispatch')).toBeNull();
  fireEvent.press(screen.getByText('Tow truck near me'));
  expect(openURL).toHaveBeenLastCalledWith('https://www.google.com/maps/search/heavy%20duty%20towing');
  expect(network.sentTo(LISTINGS)).toEqual([]);

  fireEvent.press(screen.getByTestId('retry-location'));
  await screen.findByText('Mobile diesel');
  expect(screen.queryByText('A job')).toBeNull();
  // The last request counts, since a first one may leave before the category's id 7 is known.
  await waitFor(() =>
    expect(network.sentTo(LISTINGS).at(-1)?.query).toBe(
      '?kind=service&category_id=7&lat=41.5000&lng=0.0000&radius=150&sort=distance',
    ),
  );
  screen.getByText('Log the repair and the bill');
});
