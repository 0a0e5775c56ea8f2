/*
 * Runs the inspection screens in a signed-in app, from choosing a unit to the report in the outbox
 * and its form on the network. The defaults give the driver an assigned truck and trailer and
 * three personal trucks; a test replaces the answers it needs before it starts the app. Several
 * tests start the app twice without clearing in between, to see what a draft or a kept answer does
 * after a restart. What was queued is checked in offlineQueue, what was sent in the fake network.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import { endAppBehindCamera, partsOf, press, type } from '../service/screens.testing';

jest.mock('expo-image-picker');

const network = fakeNetwork();
const DVIRS = '/api/v1/driver/dvirs';
const EQUIPMENT = 'GET /api/v1/driver/equipment';

/**
 * The driver's own record of the assigned truck: leased_to points to F1, so T1 and F1 are one
 * vehicle and must be offered once, under the number 2478 but with the VIN from here.
 */
const leased = { ulid: 'T1', unit_number: '12', vin: 'VIN12', leased_to: { truck_ulid: 'F1' } };
/**
 * Archived, so it must not be offered.
 */
const sold = { ulid: 'T0', unit_number: '11', is_archived: true };
/**
 * An odometer of 0 is a reading and must be filled in as "0", not left blank.
 */
const spare = { ulid: 'T2', unit_number: '13', odometer: 0 };

// Set anew before each test, so that a test may replace any of these answers.
beforeEach(() => {
  network.answer('GET /api/v1/personal/trucks', { body: { data: [sold, spare, leased] } });
  network.answer('GET /api/v1/personal/trailers', { body: { data: [] } });
  network.answer(EQUIPMENT, {
    body: {
      truck: { ulid: 'F1', unit_number: '2478', odometer: { miles: 500 } },
      trailer: { ulid: 'F2', unit_number: 'V53' },
    },
  });
  network.answer(`GET ${DVIRS}`, { body: { data: [] } });
});

afterEach(deleteFiles);
afterEach(() => clearAccountData());
// Reports left in the queue would be counted by the next test. The removal is wrapped in act
// because it can update components that listen to the queue.
afterEach(() => {
  act(() => {
    for (const { id } of offlineQueue.getItems()) offlineQueue.remove(id);
  });
});

const odometer = () => screen.getByTestId('dvir-odometer').props.value;

/**
 * Opens the select first, as its options can only be pressed then.
 */
function choose(unit: string) {
  press('dvir-unit');
  fireEvent.press(screen.getByText(unit));
}

// Numbers 11 and 12 must be missing from the options: one is archived, the other is the same
// vehicle as 2478. The reading goes from 500 to 0 with the truck, but the typed 777 stays when the
// truck changes again.
test('the assigned truck comes first and once; the odometer follows the truck until one is typed', async () => {
  await startSignedIn(network, { address: '/dvir/new' });
  await screen.findByText('2478');
  await screen.findByText('VIN12');
  expect(odometer()).toBe('500');
  press('dvir-unit');
  expect(screen.queryByText(/^1[12]$/)).toBeNull();
  fireEvent.press(screen.getByText('13'));
  expect(odometer()).toBe('0');
  type('dvir-odometer', '777');
  choose('2478');
  expect(odometer()).toBe('777');
});

// Until the equipment is read, truck 13 is the choice. Marking a defect begins the report, so the
// assigned truck may join the options later but must not become the choice by itself.
test('a truck that arrives late doesn’t take over a report that was begun, and its estimate is no reading', async () => {
  const assigned = lateAnswer();
  network.answer(EQUIPMENT, assigned.answer);
  await startSignedIn(network, { address: '/dvir/new' });
  await screen.findByText('13');
  press('dvir-zone-brakes-defect');
  assigned.give({ body: { truck: { ulid: 'F1', unit_number: '2478', odometer: { miles: 9, estimated: true } } } });
  press('dvir-unit');
  await screen.findByText('2478');
  expect(screen.getByTestId('dvir-unit')).toHaveTextContent('13');
  // The 9 miles are flagged as estimated, so the field stays empty for the driver to fill in.
  fireEvent.press(screen.getByText('2478'));
  expect(odometer()).toBe('');

  // A fraction is refused with a message, and nothing may reach the queue.
  type('dvir-odometer', '284.5');
  press('dvir-attest');
  press('dvir-submit');
  await screen.findByText('Enter a whole number.');
  expect(offlineQueue.getItems()).toEqual([]);
});

// Truck 13 is chosen because it isn't the default: only a restored draft, not a fresh form, can
// lead to unit T2 in the queued report.
test('when the camera ends the app, the report comes back with the photo in its zone', async () => {
  network.answer(`POST ${DVIRS}`, 'offline');
  const app = await startSignedIn(network, { address: '/dvir/new' });
  await screen.findByText('2478');
  await screen.findByText('VIN12');
  choose('13');
  press('dvir-zone-tires-defect');
  type('dvir-zone-tires-note', 'Cut');
  await endAppBehindCamera(app, 'dvir-zone-tires-camera', await pickedFile('tire.png', '80x60'));

  // The second start must find the draft again, with the note and the photo still tied to the
  // tires.
  await startSignedIn(network, { address: '/dvir/new' });
  await screen.findByTestId('dvir-zone-tires-photo-0');
  press('dvir-attest');
  press('dvir-submit');
  await waitFor(() => expect(offlineQueue.getItems()).toHaveLength(1));
  expect(offlineQueue.getItems()).toMatchObject([
    { payload: { unit_ulid: 'T2', defects: [{ zone: 'tires', note: 'Cut' }] }, photos: [{ zone: 'tires' }] },
  ]);
});

// The draft was begun on F1. After the restart that truck is gone while personal ones remain, so
// the form must ask for a unit rather than take the next in the list.
test('a report on a truck that has been taken from the driver never becomes one on another truck', async () => {
  const app = await startSignedIn(network, { address: '/dvir/new' });
  await screen.findByText('2478');
  press('dvir-zone-tires-defect');
  await endAppBehindCamera(app, 'dvir-zone-tires-camera', await pickedFile('tire.png', '80x60'));
  network.answer(EQUIPMENT, { body: { truck: null, trailer: null } });
  await startSignedIn(network, { address: '/dvir/new' });
  await screen.findByTestId('dvir-zone-tires-photo-0');
  press('dvir-attest');
  press('dvir-submit');
  await screen.findByText('Choose a unit.');
  expect(offlineQueue.getItems()).toEqual([]);
});

// The first read gives an honest empty list. After the restart the read fails, and the retry must
// appear in place of the kept empty state.
test('"no inspections" from an earlier day doesn’t hide a read that fails', async () => {
  network.answer(`GET ${DVIRS}`, { body: { data: [] } }, { status: 429, body: {} });
  const app = await startSignedIn(network, { address: '/dvir' });
  await screen.findByText('No inspections yet');
  app.unmount();
  await startSignedIn(network, { address: '/dvir' });
  await screen.findByText('Retry');
  expect(screen.queryByText('No inspections yet')).toBeNull();
});

// Follows a trailer's report from the list through the form and back to the list, where it has to
// appear although the network is offline.
test('a post-trip report starts a fresh checklist, names the trailer, and is listed while it waits', async () => {
  network.answer(`POST ${DVIRS}`, 'offline');
  await startSignedIn(network, { address: '/dvir' });
  await screen.findByText('No inspections yet');
  press('dvir-new');
  await screen.findByText('2478');
  press('dvir-zone-brakes-defect');
  type('dvir-odometer', '777');
  // Pressing the type that is already chosen must change nothing, so the brakes stay marked. Only
  // the change to post-trip starts the checklist anew.
  fireEvent.press(screen.getByText('Pre-trip'));
  expect(screen.getByTestId('dvir-zone-brakes-defect')).toBeChecked();
  fireEvent.press(screen.getByText('Post-trip'));
  press('dvir-zone-reefer-defect');
  expect(screen.getByTestId('dvir-submit')).toBeDisabled();
  press('dvir-attest');
  press('dvir-submit');
  // The second press must not queue the report again; one item is expected below.
  press('dvir-submit');

  await screen.findByText('V53 · Post-trip');
  expect(screen.getByText('1 open')).toBeTruthy();
  expect(offlineQueue.getItems()).toHaveLength(1);
  await waitFor(() => expect(network.sentTo(`POST ${DVIRS}`)).not.toEqual([]));
  // The brakes defect and the 777 miles must be missing, since they belonged to the truck's
  // checklist. The reefer was marked without a note or a severity, so its zone serves as the
  // description and the severity is minor.
  expect(partsOf(network.sentTo(`POST ${DVIRS}`)[0]?.form)).toEqual([
    'trailer=F2',
    'type=post_trip',
    'condition=defects_noted',
    expect.stringMatching(/^inspected_at=.*Z$/),
    'defects[0][area]=reefer',
    'defects[0][description]=reefer',
    'defects[0][severity]=minor',
  ]);
});

// The first equipment read fails and there are no personal trucks, so nothing can be chosen. The
// retry gets the second answer, and the truck it brings must also take away the message about the
// missing unit.
test('without a unit nothing is queued; units that couldn’t be read can be asked for again', async () => {
  network.answer('GET /api/v1/personal/trucks', { body: { data: [] } });
  network.answer(EQUIPMENT, { status: 429, body: {} }, { body: { truck: { ulid: 'F1', unit_number: '2478' } } });
  await startSignedIn(network, { address: '/dvir/new' });
  const retry = await screen.findByText('Retry');
  press('dvir-attest');
  press('dvir-submit');
  await screen.findByText('Choose a unit.');
  expect(offlineQueue.getItems()).toEqual([]);
  fireEvent.press(retry);
  await screen.findByText('2478');
  expect(screen.queryByText('Choose a unit.')).toBeNull();
});

// The only truck is archived, which counts as having none. A driver is told why but gets no button
// to add one.
test('who has no unit is told why, and an owner can add one', async () => {
  network.answer('GET /api/v1/personal/trucks', { body: { data: [sold] } });
  network.answer(EQUIPMENT, { body: { truck: null, trailer: null } });
  const app = await startSignedIn(network, { address: '/dvir/new' });
  await screen.findByText(/^No unit is assigned to you yet/);
  expect(screen.queryByTestId('dvir-add-unit')).toBeNull();
  press('dvir-unit');
  // The reason is on the screen already; opening the select shows it a second time.
  expect(screen.getAllByText(/^No unit is assigned to you yet/)).toHaveLength(2);
  app.unmount();

  // The same answers with another user_type: the owner gets the button, and it leads to a new
  // truck because the form starts with a truck inspection.
  await startSignedIn(network, {
    address: '/dvir/new',
    me: { data: { ...driver.data, user_type: 'owner_operator' } },
  });
  fireEvent.press(await screen.findByTestId('dvir-add-unit'));
  await screen.findByText('New truck');
});

// Checks the finished report rather than the form: the order of the photo groups, the number of
// thumbnails, and a resolved defect whose description equals its area.
test('a report shows its photos by zone, the general ones last, and no note that only repeats the zone', async () => {
  // The position serves as the id. Both tires photos must join one group although others stand
  // between them, and the two without a zone come last.
  const photos = ['tires', null, 'brakes', null, 'tires'].map((zone, id) => ({ id, zone, url: `/p/${id}` }));
  const defects = [{ area: 'lights', description: 'lights', severity: 'major', resolved: true }];
  const report = { ulid: 'D1', unit_type: 'truck', unit: '801', condition: 'defects_corrected', defects, photos };
  network.answer(`GET ${DVIRS}/D1`, { body: report });
  await startSignedIn(network, { address: '/dvir/D1' });
  await screen.findByText('Truck 801');
  const captions = screen.getAllByText(/^(Tires & wheels|Brakes|General photos)$/).map(({ props }) => props.children);
  expect(captions).toEqual(['Tires & wheels', 'Brakes', 'General photos']);
  // The photos have no original_name, so all five thumbnails fall back to the general label.
  expect(screen.getAllByLabelText('Photos')).toHaveLength(5);
  expect(screen.getByTestId('dvir-defects')).toHaveTextContent('DefectsLights & reflectorsResolved');
});
