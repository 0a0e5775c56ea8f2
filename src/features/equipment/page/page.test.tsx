/*
 * Tests the unit page as a whole: opening it from an address, reading it when some answers are
 * refused, and using its odometer, tiles, menu and history. A test starts from an address with
 * startSignedIn or on a loaded truck with openTruck, then checks what the screen shows and, where
 * something is stored or deleted, which requests went out.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { press, type } from '../service/screens.testing';
import { truck } from '../units.testing';
import { COSTS, openTruck, TRUCK, writesOn } from './page.testing';

const network = fakeNetwork();

/**
 * Waits for the button and presses it inside an async act, so that promises set off by the press
 * can settle before the test goes on.
 */
async function choose(text: string) {
  const button = await screen.findByText(text);
  await act(async () => fireEvent.press(button));
}

test('a link without a type finds a trailer; a unit that can’t be read can be asked for again', async () => {
  const trailer = { ulid: 'ER1', unit_number: '5401', trailer_type: 'reefer', plate: 'B593' };
  // The answers are used in turn, the refusals before the record, so the page has to show its
  // failure first and reach the trailer through Retry.
  network.answer('GET /api/v1/personal/trailers/ER1', { status: 403 }, { status: 403 }, { body: { data: trailer } });
  await startSignedIn(network, { address: '/equipment/ER1' });
  await screen.findByText('Something went wrong');
  await choose('Retry');
  await screen.findByText('Trailer 5401');
  expect(screen.queryByTestId('odometer-cell')).toBeNull();
});

test('without its own record the page shows the list’s, and claims no costs', async () => {
  // Only the truck's own record is refused. The title can come from the list, but the empty
  // summary must not be shown as a truck that costs nothing.
  network.answer(`GET ${TRUCK}`, { status: 403 });
  network.answer('GET /api/v1/personal/trucks', { body: { data: [truck()] } });
  network.answer(`GET ${COSTS}/summary`, { body: { units: [] } });
  await startSignedIn(network, { address: '/equipment/ET1?type=truck&section=depreciation' });
  await screen.findByText('Truck 801');
  await screen.findAllByText('Retry');
  expect(screen.queryByTestId('finance-caption')).toBeNull();
  expect(screen.queryByTestId('cost-slot-insurance')).toBeNull();
});

test('the odometer takes only a whole reading that isn’t lower, and an empty field stores nothing', async () => {
  await openTruck(network);
  // A refused entry leaves the input open for the next one, while the empty entry closes the
  // editor, so the cell is pressed again before the last.
  const enter = (text: string) => {
    type('odometer-input', text);
    press('odometer-save');
  };
  press('odometer-cell');
  enter('far');
  await screen.findByText('Enter a valid mileage.');
  enter('512000');
  await screen.findByText('Must be at least 512,340 mi.');
  enter('');
  fireEvent.press(await screen.findByTestId('odometer-cell'));
  enter('513,000');
  await screen.findByText('513,000 mi');
  // Of the four entries only the last is written, with its comma dropped.
  expect(writesOn(network).map(({ json }) => json)).toEqual([{ unit_number: '801', odometer: 513_000 }]);
});

test('a tile whose read failed doesn’t look empty, and one tile is open at a time', async () => {
  const records = [
    { ulid: 'M1', service_type: 'brakes', performed_on: '2026-01-05', cost_cents: 148_000 },
    { ulid: 'M2', service_type: 'oil_change', performed_on: '2026-02-05', cost_cents: null },
  ];
  const report = {
    unit_type: 'truck',
    unit: '801',
    inspection_type: 'pre_trip',
    defect_count: 2,
    open_defect_count: 0,
  };
  const reports = [
    { ...report, ulid: 'D1' },
    { ...report, ulid: 'D2', unit_type: 'trailer' },
  ];
  network.answer('GET /api/v1/personal/maintenance', { status: 403 }, { status: 403 }, { body: { data: records } });
  network.answer('GET /api/v1/driver/dvirs', { body: { data: reports } });
  await openTruck(network);
  const tile = within(screen.getByTestId('tile-maintenance'));
  await tile.findByText('Something went wrong');
  press('tile-maintenance-toggle');
  expect(tile.queryByText('No maintenance records yet.')).toBeNull();
  fireEvent.press(tile.getByText('Retry'));
  // M2 was performed later than M1, so it is the last one, and its cost of null reads as $0.00.
  await tile.findByText('Last: Oil change · Feb 5, 2026 · $0.00');
  expect(tile.getByText('− $1,480.00')).toBeTruthy();

  press('tile-pti-toggle');
  // Opening the PTI tile has closed this one, so its rows are gone.
  expect(tile.queryByText('− $1,480.00')).toBeNull();
  expect(screen.getByTestId('unit-report-D1')).toHaveTextContent(/0 open/);
  expect(screen.queryByTestId('unit-report-D2')).toBeNull();
});

test('a failed archive says so; a unit is deleted only after a question', async () => {
  network.answer(`POST ${TRUCK}/unarchive`, 'offline');
  network.answer(`DELETE ${TRUCK}`, { status: 204 });
  const app = await openTruck(network, { unit: truck({ is_archived: true }) });
  press('unit-actions');
  await choose('Unarchive');
  await screen.findByText('Not confirmed');
  await choose('OK');

  press('unit-actions');
  await choose('Delete');
  await screen.findByText('Delete this unit?');
  // The first Delete only brings up the question; the request may go out after the second.
  expect(network.sentTo(`DELETE ${TRUCK}`)).toEqual([]);
  await choose('Delete');
  await waitFor(() => expect(app.getPathname()).not.toBe('/equipment/ET1'));
  expect(network.sentTo(`DELETE ${TRUCK}`)).toHaveLength(1);
});

test('a long history fills up to its oldest entry', async () => {
  // One reading a year going back from 2025, so the last, R59, falls in 2025 − 59 = 1966, the
  // month looked for at the end.
  const readings = Array.from({ length: 60 }, (_, at) => ({ ulid: `R${at}`, recorded_on: `${2025 - at}-03-01` }));
  network.answer('GET /api/v1/personal/odometer', { body: { data: readings } });
  await openTruck(network);
  press('tile-history-toggle');
  await screen.findByTestId('feed-od-R0');
  await screen.findByTestId('feed-od-R59');
  expect(screen.getByText('March 1966')).toBeTruthy();
});
