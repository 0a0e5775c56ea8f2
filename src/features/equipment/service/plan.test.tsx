/*
 * Runs the service screen in the signed-in app against a fake network and checks both what the
 * user sees and which requests go out. Each test starts from one truck plan with a brakes entry
 * and a list of odometer readings, then replaces or adds answers for the routes it needs. The
 * tests cover editing, adding and removing entries, lost and late answers, odometer readings, and
 * a plan that can't be read.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { toDateText } from '@/kit';
import { serviceItem } from './items.testing';
import { answerDialog, press, type } from './screens.testing';

const network = fakeNetwork();
const PLANS = '/api/v1/personal/service-schedules';
const READINGS = '/api/v1/personal/odometer';

/**
 * The typed starting point, 400000, differs from the last-done 508000 on purpose: only so can a
 * test tell which of the two fills the form and is sent.
 */
const brakes = serviceItem({
  interval_miles: 25000,
  interval_days: 90,
  last_done_on: '2025-03-07',
  last_done_odometer: 508000,
  baseline_odometer: 400000,
});
const plan = { body: { data: { current_odometer: 512340, odometer_as_of: '2025-04-01', items: [brakes] } } };
/**
 * Nine readings fall from 900 to 892, so R1 holds 899 and R2 holds 898.
 */
const readings = Array.from({ length: 9 }, (_, n) => ({ ulid: `R${n}`, recorded_on: '2025-04-01', odometer: 900 - n }));
/**
 * Counts only changes to personal records; reads and requests to other paths would blur the
 * comparison.
 */
const writes = () => network.requests.filter(({ method, path }) => method !== 'GET' && path.includes('personal'));

beforeEach(() => {
  network.answer(`GET ${PLANS}`, plan);
  network.answer(`GET ${READINGS}`, { body: { data: readings } });
});

async function openPlan(unit = 'type=truck') {
  await startSignedIn(network, { address: `/equipment/service?ulid=T1&${unit}` });
  await screen.findByTestId('service-row-brakes');
}

test('an entry is edited from its typed starting point; nothing unreadable or without an interval is sent', async () => {
  const refusal = { status: 422, body: { errors: { interval_days: ['Too long.'] } } };
  // The answers are used in turn: the first save is refused, the second goes through.
  network.answer(`PUT ${PLANS}/S1`, refusal, { status: 204 });
  await openPlan();
  press('service-row-brakes');
  expect(screen.getByText('Last done Mar 7, 2025 · 508,000 mi')).toBeTruthy();
  // This edit is cancelled, and the reopened sheet must show 25000 again and not the typed 1.
  type('service-edit-miles', '1');
  fireEvent.press(screen.getByLabelText('Cancel'));
  press('service-row-brakes');
  expect(screen.getByTestId('service-edit-miles')).toHaveProp('value', '25000');

  // A fraction is refused beside its field, whereas two empty fields bring up a dialog, since
  // neither is wrong by itself. Up to here no write may have gone out.
  type('service-edit-miles', '15.5');
  press('service-edit-save');
  await screen.findByText('Enter a whole number.');
  type('service-edit-miles', '');
  type('service-edit-days', '');
  press('service-edit-save');
  await answerDialog('Set an interval in miles or days.');
  expect(writes()).toEqual([]);

  type('service-edit-miles', '15,000');
  press('service-edit-save');
  await screen.findByText('Too long.');
  // Two presses in a row must make one request. With the refused save that gives the two writes
  // expected below.
  press('service-edit-save');
  press('service-edit-save');
  await waitFor(() => expect(screen.queryByTestId('service-edit')).toBeNull());
  // The comma in "15,000" is read as a separator, the emptied days become null, and the starting
  // point is the typed 400000.
  const change = { interval_miles: 15000, interval_days: null, baseline_on: null, baseline_odometer: 400000 };
  expect(writes().map(({ json }) => json)).toEqual([change, change]);
  // The refusal was followed by a read too.
  await waitFor(() => expect(network.sentTo(`GET ${PLANS}`)).toHaveLength(3));
});

// The sheet is closed while the request is still under way, so there is no field left to carry the
// server's message and it has to come up as a dialog. The same is asked of the odometer sheet.
test.each([
  ['service-row-brakes', 'service-edit-days', 'service-edit-save', `PUT ${PLANS}/S1`, 'interval_days'],
  ['service-update-odometer', 'service-odometer-input', 'service-odometer-save', `POST ${READINGS}`, 'odometer'],
])('a refusal that comes after the sheet of %s was closed is still told', async (opener, input, save, route, field) => {
  const late = lateAnswer();
  network.answer(route, late.answer);
  await openPlan();
  press(opener);
  type(input, '9999999');
  press(save);
  fireEvent.press(screen.getByLabelText('Cancel'));
  late.give({ status: 422, body: { errors: { [field]: ['Too much.'] } } });
  await answerDialog('Too much.');
});

test('a trailer is planned by days alone, and a removal that fails says so', async () => {
  network.answer(`POST ${PLANS}`, { status: 201, body: {} });
  network.answer(`DELETE ${PLANS}/S1`, 'offline');
  await openPlan('type=trailer&unit=54');
  expect(screen.getByText('Trailer 54 · Service schedule')).toBeTruthy();
  press('service-add');
  expect(screen.queryByTestId('service-add-oil_change')).toBeNull();
  press('service-add-tires');
  expect(screen.queryByTestId('service-add-miles')).toBeNull();
  type('service-add-days', '365');
  press('service-add-save');
  await waitFor(() => expect(screen.queryByTestId('service-add-sheet')).toBeNull());
  expect(writes()[0]?.json).toEqual({
    equipable_type: 'trailer',
    equipable: 'T1',
    service_type: 'tires',
    interval_miles: null,
    interval_days: 365,
  });
  // A trailer has no odometer, so its readings aren't even asked for.
  expect(network.sentTo(`GET ${READINGS}`)).toEqual([]);

  press('service-row-brakes');
  press('service-edit-remove');
  // The second press comes while the first question is open; the last line of this test makes sure
  // that no second question was waiting behind it.
  press('service-edit-remove');
  await answerDialog('Remove this service?', 'Remove from plan');
  await answerDialog('Not confirmed');
  expect(screen.queryByText('Remove this service?')).toBeNull();
});

test.each<[string, () => void, string[]]>([
  ['its interval is corrected', () => type('service-add-days', '180'), [`POST ${PLANS}`, `PUT ${PLANS}/S2`]],
  ['other services are added', () => press('service-add-grease'), [`POST ${PLANS}`]],
])('an entry whose answer was lost stands in the plan once, also when %s', async (_, correct, requests) => {
  // Plays the server's memory, from idempotency key to service. A known key is accepted again, but
  // a service that is already stored is refused with 422 under a new key, so the retry has to
  // reuse its key.
  const stored = new Map<string, string>();
  const store = ({ headers, json }: (typeof network.requests)[number]) => {
    const key = String(headers['idempotency-key']);
    const service = String((json as { service_type: string }).service_type);
    if (!stored.has(key) && [...stored.values()].includes(service)) return { status: 422 };
    stored.set(key, service);
    return { status: 201, body: { data: { ulid: service === 'tires' ? 'S2' : 'S3' } } };
  };
  // Stores the entry and then fails, as when the connection drops after the server has done its
  // work.
  const lose = (request: (typeof network.requests)[number]) => {
    store(request);
    throw new TypeError('Network request failed');
  };
  // The first POST is lost and the next is answered. With corrected days the POST is repeated and
  // yields S2, then a PUT to S2 brings the new interval; choosing grease takes just a POST.
  network.answer(`POST ${PLANS}`, lose, store);
  network.answer(`PUT ${PLANS}/S2`, { status: 204 });
  await openPlan();
  press('service-add');
  press('service-add-tires');
  type('service-add-days', '365');
  press('service-add-save');
  await answerDialog('Not confirmed');
  correct();
  press('service-add-save');
  await waitFor(() => expect(screen.queryByTestId('service-add-sheet')).toBeNull());
  // The lost first POST is cut off, so only what followed the correction is compared.
  expect(
    writes()
      .slice(1)
      .map(({ method, path }) => `${method} ${path}`),
  ).toEqual(requests);
});

test('a new reading may not lie below the last; an old one is fixed or deleted freely', async () => {
  for (const route of [`POST ${READINGS}`, `PUT ${READINGS}/R1`, `DELETE ${READINGS}/R2`]) {
    network.answer(route, { status: 204 });
  }
  await openPlan();
  press('service-update-odometer');
  expect(await screen.findAllByText('Apr 1, 2025 · entered')).toHaveLength(6);
  // One mile below the plan's current 512340, which is enough to be stopped before anything is
  // sent.
  type('service-odometer-input', '512339');
  press('service-odometer-save');
  await answerDialog(/That’s below 512,340 mi/);

  press('reading-open-R1');
  type('reading-edit-R1', '12');
  fireEvent.press(screen.getByLabelText('Cancel'));
  // Unlike an entry's draft, what was typed here outlasts Cancel: both the new reading and the
  // open edit of R1 are still there.
  press('service-update-odometer');
  expect(screen.getByTestId('service-odometer-input')).toHaveProp('value', '512339');
  // The low value of 12 is sent without a question, as the lower limit holds for new readings
  // only.
  press('reading-save-R1');
  await screen.findByTestId('reading-open-R1');
  press('reading-delete-R2');
  await answerDialog('898 mi will be removed from the mileage history.', 'Delete reading');
  await waitFor(() => expect(writes()).toHaveLength(2));

  // Equal to the current odometer is allowed; only less is refused.
  type('service-odometer-input', '512340');
  press('service-odometer-save');
  await waitFor(() => expect(screen.queryByTestId('service-odometer-sheet')).toBeNull());
  // The requests in order: the corrected reading, the deletion, which has no body, and the new
  // reading under today's date.
  expect(writes().map(({ json }) => json)).toEqual([
    { odometer: 12 },
    undefined,
    { equipable_type: 'truck', equipable: 'T1', odometer: 512340, recorded_on: toDateText(new Date()) },
  ]);
});

test('a plan that can’t be read doesn’t pass for an empty one', async () => {
  // The first read is refused, and the retry gets data without items or odometer, which is a plan
  // that really is empty. The texts for an empty plan may appear only after the second.
  network.answer(`GET ${PLANS}`, { status: 429, body: {} }, { body: { data: {} } });
  await startSignedIn(network, { address: '/equipment/service?ulid=T1' });
  const retry = await screen.findByText('Retry');
  expect(screen.queryByText(/No services|Not set yet|Add a service/)).toBeNull();
  fireEvent.press(retry);
  await screen.findByText('No services in the plan yet.');
  expect(screen.getByText('Not set yet')).toBeTruthy();
});
