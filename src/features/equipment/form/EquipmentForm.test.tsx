/*
 * Runs the equipment form inside the signed-in app against a fake network, from the opened address
 * to the request that leaves. A test that saves sets its answers before the app starts, then types
 * and presses by test ID and reads back what was sent. The cases cover a repeated save, a save
 * that outlives its screen, a model that depends on its make, an edit and a draft restored after
 * the camera.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { askForPhotos, recoverPhotos } from '@/core/form/recoveredPhotos';
import { startSignedIn } from '@/core/shell/app.testing';

const network = fakeNetwork();
/**
 * Ends in the ulid of the sample below, so an edit of that truck reads from and writes to this
 * path.
 */
const TRUCK = '/api/v1/personal/trucks/ET1';
const truck = {
  ulid: 'ET1',
  unit_number: '801',
  make: 'Volvo',
  model: 'VNL',
  vin: '1FUJ',
  ownership: 'loan',
  odometer: 512340,
};

const type = (field: string, text: string) => fireEvent.changeText(screen.getByTestId(field), text);
const press = (button: string) => fireEvent.press(screen.getByTestId(button));
/**
 * The query picks the form: `type` is the kind of unit, and a `ulid` turns a new unit into an
 * edit.
 */
const open = (query: string) => startSignedIn(network, { address: `/equipment/new?${query}` });

test('a truck needs nothing but its number, and the screen closes once it is saved', async () => {
  // The answers are used in turn: the first save gets no answer, the second one gets the 201.
  network.answer('POST /api/v1/personal/trucks', 'offline', { status: 201, body: { data: truck } });
  const app = await open('type=truck&intro=1');
  await screen.findByText(/You're set up as an owner-operator/);
  // Two spaces trim to an empty number, so the check stops the save before a request is made.
  type('unit-number', '  ');
  press('unit-submit');
  await screen.findByText('Unit number is required.');
  expect(network.sentTo('POST /api/v1/personal/trucks')).toEqual([]);

  type('unit-number', ' 801 ');
  press('unit-submit');
  await screen.findByText(/^No answer came/);
  press('unit-submit');
  await waitFor(() => expect(app.getPathname()).not.toBe('/equipment/new'));
  const [lost, again] = network.sentTo('POST /api/v1/personal/trucks');
  expect(again?.json).toMatchObject({ unit_number: '801', vin: null, ownership: 'owned' });
  // The server may have taken the first one.
  expect(again?.headers['idempotency-key']).toMatch(/./);
  // The whole request is compared, its idempotency key included: a repeat under a new key could
  // create a second truck.
  expect(again).toEqual(lost);
});

test('a save that ends late leaves the screen alone that the user has gone to', async () => {
  // The promise below runs its function at once, so `answer` is already its `resolve` when the
  // test calls it.
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  network.answer('POST /api/v1/personal/trailers', () => late.then(() => ({ status: 201, body: { data: truck } })));
  const app = await startSignedIn(network, { address: '/queue' });
  await screen.findByText('All actions are sent.');
  act(() => router.push('/equipment/new?type=trailer'));
  type('unit-number', '5401');
  press('unit-submit');
  await waitFor(() => expect(network.sentTo('POST /api/v1/personal/trailers')).toHaveLength(1));
  act(() => router.back());
  // The async `act` lets the promises that follow the answer run before the path is checked.
  await act(async () => answer());
  expect(app.getPathname()).toBe('/queue');
});

test('choosing another make empties the model', async () => {
  await open('type=truck');
  await screen.findByTestId('unit-number');
  press('unit-make');
  press('unit-make-opt-Mack');
  press('unit-model');
  press('unit-model-opt-Anthem');
  expect(screen.getByTestId('unit-model')).toHaveTextContent('Anthem');
  press('unit-make');
  press('unit-make-opt-Volvo');
  expect(screen.getByTestId('unit-model')).toHaveTextContent('Model');
});

test('an edit waits for the server’s record, and a refusal stands under its field', async () => {
  network.answer(`GET ${TRUCK}`, { status: 429 }, { body: { data: truck } });
  network.answer(`PUT ${TRUCK}`, { status: 422, body: { errors: { vin: ['This VIN is taken.'] } } });
  await open('type=truck&ulid=ET1&intro=1');
  fireEvent.press(await screen.findByText('Retry'));
  // The form takes its initial values only when it opens, so it must not appear before the record
  // is there.
  expect(screen.queryByTestId('unit-number')).toBeNull();
  expect((await screen.findByTestId('unit-number')).props.value).toBe('801');
  expect(screen.queryByText('Later')).toBeNull();

  // The emptied VIN has to leave as null, while the fields that nobody touched go back as they
  // came.
  type('unit-vin', '');
  press('unit-submit');
  await screen.findByText('This VIN is taken.');
  const [sent] = network.sentTo(`PUT ${TRUCK}`);
  expect(sent?.json).toMatchObject({ unit_number: '801', model: 'VNL', vin: null, odometer: 512340 });
});

test('what was typed is back after the camera has ended the app', async () => {
  // The promise never settles, like a camera whose app has ended, so awaiting it would hang the
  // test. The name ends in a space because a new unit has no ulid to follow its kind.
  void askForPhotos(
    { form: 'trailer ', draft: { unit_number: '5401', trailer_type: 'reefer' } },
    () => new Promise(() => {}),
  );
  recoverPhotos();
  await open('type=trailer');
  await waitFor(() => expect(screen.getByTestId('unit-number').props.value).toBe('5401'));
  expect(screen.getByTestId('unit-trailer-type')).toHaveTextContent('Reefer');
  // Lets updates that are still pending finish inside `act` before the test ends.
  await act(async () => {});
});
