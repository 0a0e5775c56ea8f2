/*
 * Starts the app on Home and checks which truck card stands there for whom, what its lines say and
 * where they lead. The answers for the assigned truck, the user's own trucks, the service plan and
 * the cab are set one by one, so a case can leave one of them silent or failing. Texts are
 * compared over a whole card, where neighbouring pieces join without a space.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import { fakeNetwork, type NetworkAnswer } from '@/core/api/network.testing';
import { serviceItem } from '@/features/equipment/service/items.testing';
import { truck } from '@/features/equipment/units.testing';
import { colors } from '@/kit';
import { openHome, type Person, rows, settle, shown } from '../home.testing';

const network = fakeNetwork();
const EQUIPMENT = 'GET /api/v1/driver/equipment';
const TRUCKS = 'GET /api/v1/personal/trucks';
const PLAN = 'GET /api/v1/personal/service-schedules';
const CAB = 'GET /api/v1/personal/cab';

/**
 * The office's answer for a driver with a truck; `more` adds to the truck or replaces parts of it.
 */
const assigned = (more = {}) => ({ body: { truck: { ulid: 'CT', unit_number: '2478', maintenance: [], ...more } } });
/**
 * The default unit, with the ulid `ET1` and the number 801.
 */
const first = truck();
/**
 * `truck_ulid` is the ulid of the assigned truck. That makes the user's `ET2` and the company's
 * `CT` one and the same vehicle, and the own card is shown for it.
 */
const leased_to = { company: 'Northline', lease_effective_date: null, truck_ulid: 'CT' };
const leased = truck({ ulid: 'ET2', unit_number: '802', leased_to });
const FAILS = { status: 429 };

// The last column holds the card's test id and then its title, or nothing when no card may stand.
// An unanswered or failed read must not end in the card for adding a truck, and an archived truck
// isn't shown, though it still counts as having one.
test.each<[Person, string, NetworkAnswer, NetworkAnswer, string[]]>([
  ['company driver', 'no assigned truck', { body: {} }, rows(first), []],
  ['leased-on owner', 'the own truck assigned', assigned(), rows(first, leased), ['home-my-truck', 'Truck 802']],
  [
    'leased-on owner',
    'that truck archived',
    assigned(),
    rows(first, { ...leased, is_archived: true }),
    ['home-company-truck', 'Truck 2478'],
  ],
  ['leased-on owner', 'only the company’s truck', assigned(), rows(), ['home-company-truck', 'Truck 2478']],
  ['leased-on owner', 'the assignment on its way', 'silent', rows(), []],
  ['leased-on owner', 'an assignment that can’t be read', FAILS, rows(first), ['home-my-truck', 'Truck 801']],
  [
    'owner on their own',
    'the first truck archived',
    assigned(),
    rows({ ...first, is_archived: true }, leased),
    ['home-my-truck', 'Truck 802'],
  ],
  ['owner on their own', 'an archived truck only', assigned(), rows({ ...first, is_archived: true }), []],
  ['owner on their own', 'no truck', assigned(), rows(), ['home-add-truck']],
  ['owner on their own', 'trucks that can’t be read', assigned(), FAILS, []],
])('the truck card: %s with %s', async (person, _, equipment, trucks, expected) => {
  network.answer(EQUIPMENT, equipment);
  network.answer(TRUCKS, trucks);
  await openHome(network, person);
  // A title has to match as a whole, so the number tells which of the trucks was chosen: 801, 802
  // or 2478.
  const titles = screen.queryAllByText(/^Truck \d+$/).map(({ props }) => props.children);
  expect([...shown(/^home-(my|company|add)-truck$/), ...titles]).toEqual(expected);
});

// The first case proves that 0 miles are written out and that a missing plan is said to be
// missing. In the second, -1340 miles left read as `1,340 mi overdue`, and the 3 days that remain
// don't hide it.
test.each([
  [
    { year: 2022, model: 'VNL', odometer: { miles: 0 } },
    '2022 VNL · 0 miThe office has not set up the service schedule yet.',
  ],
  [{ service: [{ title: 'Oil', status: 'overdue', miles_left: -1340, days_left: 3 }] }, 'Oil1,340 mi overdue'],
])('the company’s truck with %j', async (more, lines) => {
  network.answer(EQUIPMENT, assigned(more));
  const app = await openHome(network);
  expect(screen.getByTestId('home-company-truck')).toHaveTextContent(`Truck 2478${lines}Breakdown`);
  fireEvent.press(screen.getByTestId('home-breakdown'));
  expect(app.getPathname()).toBe('/roadside');
});

const summary = { required_ok: 4, required_total: 4 };
/**
 * A paper in the cab, required unless told otherwise.
 */
const slot = (type: string, status: string, required = true) => ({ type, status, required });

test('the own truck names its next known service and its first problem, and leads to both', async () => {
  // The service of unknown status comes first and has to be passed over for the tires with 9 days
  // left.
  const items = [serviceItem({ status: 'unknown' }), serviceItem({ ulid: 'S2', service_type: 'tires', days_left: 9 })];
  // The optional paper is missing but doesn't count. Registration comes before the expired
  // insurance, so the line says `Missing` in the colour of a warning.
  const slots = [slot('kyu', 'missing', false), slot('registration', 'missing'), slot('insurance', 'expired')];
  network.answer(TRUCKS, rows(truck({ unit_number: 'A&B 7' })));
  // Differs from the truck's own reading, to prove that the plan's odometer is the one shown.
  network.answer(PLAN, { body: { data: { current_odometer: 513_000, items } } });
  network.answer(CAB, { body: { data: { summary, slots } } });
  const app = await openHome(network, 'owner on their own');
  // `7513,000` is the end of the unit `A&B 7` followed by `513,000 mi`.
  expect(screen.getByTestId('home-my-truck')).toHaveTextContent(/^Truck A&B 7513,000 miTires9 days leftMissing: Reg/);
  expect(screen.getByText(/^Missing/)).toHaveStyle({ color: colors.warning });
  // The unit has an ampersand and a space, which would break the address if they weren't encoded;
  // both screens must get it back unchanged.
  for (const line of ['service', 'cab']) {
    fireEvent.press(screen.getByTestId(`home-my-truck-${line}`));
    expect(app.getPathname()).toBe(`/equipment/${line}`);
    expect(app.getSearchParams()).toEqual({ ulid: 'ET1', type: 'truck', unit: 'A&B 7' });
    act(() => router.back());
    await settle();
  }
});

test('insurance that is missing leads to a list with its row', async () => {
  network.answer(TRUCKS, rows(first));
  // The summary claims 4 of 4, yet the missing slot has to win over it.
  network.answer(CAB, { body: { data: { summary, slots: [slot('insurance', 'missing')] } } });
  await openHome(network, 'owner on their own');
  fireEvent.press(screen.getByText('Missing: Insurance'));
  await settle();
  screen.getByTestId('cab-slot-insurance');
});

test('a plan or a cab that can’t be read is not taken for an empty one', async () => {
  network.answer(TRUCKS, rows(first));
  // Each path fails on its first read and answers on the second, the one that `Retry` starts.
  network.answer(PLAN, FAILS, { body: { data: { items: [serviceItem({ status: 'unknown' })] } } });
  network.answer(CAB, FAILS, { body: { data: { summary, slots: [slot('registration', 'expiring')] } } });
  await openHome(network, 'owner on their own');
  const card = screen.getByTestId('home-my-truck');
  // Neither the text for an unset plan nor the count of papers may appear, since both would claim
  // something that wasn't read.
  expect(card).not.toHaveTextContent(/reminders|required papers/);
  // Both buttons are collected before the first is pressed, so a change on the card can't make the
  // loop miss one.
  for (const retry of within(card).getAllByText('Retry')) fireEvent.press(retry);
  await settle();
  // Without an odometer in the plan the caption keeps the truck's 512,340, and a registration that
  // is only expiring leaves the summary in place.
  expect(card).toHaveTextContent(
    'Truck 801512,340 miSet the last service to start reminders4 of 4 required papersBreakdown',
  );
});
