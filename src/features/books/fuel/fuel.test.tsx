/*
 * Follows one driver through a failed read, a retry, a form with mistakes and a fill-up that ends
 * in the queue. It checks both what is sent and what the list shows meanwhile.
 */
import { screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { openAs, press, pressLabel, queued, type } from '../books.testing';

const network = fakeNetwork();

test('a fill-up of this evening is read as a pump and an odometer show it, and stands on top while it waits', async () => {
  const data = [{ ulid: 'F1', filled_at: '2026-01-02', gallons: 100, amount_cents: 40_000, mpg: 6.84 }];
  const stats = { avg_mpg: 6.84, cost_per_mile_cents: null, total_gallons: 100.4 };
  network.answer('GET /api/v1/personal/fuel-logs', { status: 429 }, { body: { data, stats } });
  await openAs(network, 'driver', '/fuel', 'Retry');
  // A failed read must not pass for an empty list.
  expect(screen.queryByText('No fuel-ups yet')).toBeNull();
  press('Retry');
  await screen.findByText('100.0 gal · 6.8 mpg');

  // In Greenwich it is tomorrow.
  jest.setSystemTime(new Date(2026, 2, 5, 18, 30));
  pressLabel('Add fuel-up');
  type('Gallons', '0');
  type('Amount', '160');
  type('Odometer', 'many');
  press('Save fuel-up');
  screen.getByText('Enter gallons.');
  screen.getByText('Enter a valid number of miles.');
  type('Gallons', '42,512');
  type('Odometer', '412.500');
  press('Save fuel-up');
  await screen.findByText('42.5 gal');
  // In gallons the comma is a decimal mark, while the odometer takes whole miles, so there the dot
  // only groups thousands. The day is the local one.
  expect(queued()).toMatchObject([{ payload: { filled_at: '2026-03-05', gallons: 42.512, odometer_miles: 412_500 } }]);
  // Still 100 gallons: once the server has answered, its stats are shown without the waiting
  // 42.512.
  expect(screen.getByTestId('fuel-stats')).toHaveTextContent('AVG MPG6.8COST / MI—GALLONS100');
});
