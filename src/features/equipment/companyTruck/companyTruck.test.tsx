/*
 * Runs the company truck screen in the signed-in app against a fake network. The first test
 * follows one reading from typing through a refusal and a lost answer to the saved state. The
 * table after it gives the screen one answer per case and checks a text that must appear and one
 * that must not.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import { press, type } from '../service/screens.testing';

const network = fakeNetwork();
const READ = 'GET /api/v1/driver/equipment';
const SEND = 'POST /api/v1/driver/equipment/odometer';
const INPUT = 'company-truck-odometer-input';

/**
 * An estimate: 512,000 includes the 1,840 miles of delivered loads, so the last reading was
 * 510,160.
 */
const odometer = { miles: 512000, estimated: true, load_miles: 1840, as_of: '2025-04-01', source: 'driver' };
/**
 * A case names only the fields that it changes. `service` is absent unless a case adds it.
 */
const assigned = (truck: object) => ({
  body: { truck: { ulid: 'F1', unit_number: '2478', odometer, maintenance: [], ...truck }, trailer: null },
});
const open = () => startSignedIn(network, { address: '/company-truck' });

afterEach(() => clearAccountData());

test('a reading is checked, kept through a refusal and a failure, and shows once it is saved', async () => {
  // The second answer is for the read that follows the successful write; it is no longer an
  // estimate, so the "≈" goes.
  network.answer(READ, assigned({}), assigned({ odometer: { ...odometer, miles: 512340, estimated: false } }));
  // One answer for each press of the button, in this order.
  network.answer(SEND, { status: 422, body: { errors: { odometer_miles: ['Too low.'] } } }, 'offline', { status: 204 });
  await open();
  await screen.findByText('≈ 512,000 mi');
  expect(screen.getByText('Includes 1,840 mi of loads delivered since the reading on Apr 1, 2025')).toBeTruthy();
  type(INPUT, '  ');
  expect(screen.getByTestId('company-truck-odometer-send')).toBeDisabled();
  // The keyboard's key submits even while the button is disabled, so the form's own check has to
  // catch the blank text.
  fireEvent(screen.getByTestId(INPUT), 'submitEditing');
  await screen.findByText('Enter the miles from the dashboard.');

  // Not a whole number of miles. That it is never sent shows below, where exactly three requests
  // are expected.
  type(INPUT, '512.34');
  press('company-truck-odometer-send');

  // Here the point separates thousands: "512.340" is sent as 512340.
  type(INPUT, '512.340');
  // Nothing is typed between the presses, so each later send proves that the text outlived the
  // failure before it.
  for (const outcome of ['Too low.', /^No answer came/, 'Saved. Thanks!']) {
    press('company-truck-odometer-send');
    await screen.findByText(outcome);
  }
  expect(network.sentTo(SEND).map(({ json }) => json)).toEqual(Array(3).fill({ odometer_miles: 512340 }));
  await screen.findByText('512,340 mi');
  type(INPUT, '5');
  expect(screen.queryByText('Saved. Thanks!')).toBeNull();
});

/**
 * Two more than the screen lists.
 */
const repairs = Array.from({ length: 7 }, (_, n) => ({ ulid: `M${n}`, description: `Repair ${n + 1}` }));

// The last two cases belong together: having no truck is a normal answer without a retry, while a
// refused read must not pass for it.
test.each([
  [assigned({ odometer: { ...odometer, source: 'telematics' } }), /truck tracker/, /Send odometer|UPCOMING/],
  [assigned({ odometer: null, service: [] }), /has not set up/, /ODOMETER|Dispatch schedules/],
  [assigned({ odometer: { ...odometer, miles: null } }), /Not entered yet/, /Includes|Reading on/],
  [assigned({ maintenance: repairs }), /Repair 5/, /Repair 6/],
  [{ body: { truck: null } }, /No truck assigned/, /Retry/],
  [{ status: 403, body: {} }, /Retry/, /No truck assigned/],
])('answer %#: shows %s and not %s', async (answer, shown, hidden) => {
  network.answer(READ, answer);
  await open();
  await screen.findByText(shown);
  expect(screen.queryByText(hidden)).toBeNull();
});
