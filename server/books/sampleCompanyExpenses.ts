/*
 * Builds the example expenses of two drivers from compact rows. A row holds an age in days, a
 * category, an amount in cents and whatever differs from the defaults. `sampleCompanyExpenses`
 * looks up each driver by e-mail, puts the defaults under the row's own fields and turns ages into
 * dates relative to the demo's present. The load and truck numbers come from the demo fixtures and
 * are read once, when the module loads.
 */
import { day, dayAt } from '@/demo/dates';
import { driverLoadsFixture, expenseOptionsFixture } from '@/demo/fixtures/loads';
import type { Person } from '../account/people';
import type { CompanyExpense } from './records';
import { NO_DETAILS } from './spending';

type Sample = [daysAgo: number, category: string, cents: number, more: Partial<CompanyExpense>];

/**
 * Becomes null if the fixture has no load `CL3`, and the samples then simply name no load.
 */
const lastLoad = driverLoadsFixture.data.find(({ ulid }) => ulid === 'CL3')?.load_number ?? null;
const truck = expenseOptionsFixture.trucks[0]?.unit_number ?? null;

/**
 * Spread it before a row's own fields: the Gateway Lumpers row sets `payment_method` after the
 * spread, so 'cash' replaces 'comchek'.
 */
const dock = (vendor: string, reference_number: string, location_address: string) => ({
  vendor,
  reference_number,
  location_address,
  payment_method: 'comchek',
});

const OF_DRIVER: Sample[] = [
  [1, 'tolls', 3850, { status: 'pending', vendor: 'Indiana Toll Road', load_number: lastLoad, truck }],
  [
    2,
    'lumper',
    18500,
    {
      status: 'pending',
      ...dock('Dockside Unloading', '448120', '1450 Frebis Ave, Columbus, OH'),
      load_number: lastLoad,
      notes: '22 pallets, restacked at door 14',
    },
  ],
  [3, 'tolls', 4125, { vendor: 'Skyway Toll Bridge', load_number: lastLoad, truck }],
  [
    9,
    'parking',
    2500,
    { status: 'rejected', vendor: 'Mesa Truck Lot', reject_reason: 'The yard was open that night.' },
  ],
  [21, 'maintenance', 12940, { vendor: 'Route 66 Truck Service', notes: 'Two marker lights', truck }],
  [38, 'lumper', 24000, { ...dock('Prime Freight Handlers', '447301', '900 Cold Storage Dr, Joliet, IL') }],
  [
    74,
    'lumper',
    9500,
    {
      status: 'rejected',
      ...dock('Gateway Lumpers', '445877', '12 Market Row, St. Louis, MO'),
      payment_method: 'cash',
      reject_reason: 'The broker paid this one at the dock.',
    },
  ],
];

const OF_COLLEAGUE: Sample[] = [
  [1, 'maintenance', 28600, { status: 'pending', vendor: 'Big Sky Tire', notes: 'Flat on the trailer, I-80' }],
  [12, 'permits', 6000, { vendor: 'Kentucky Transportation Cabinet' }],
];

export function sampleCompanyExpenses(people: Person[]): CompanyExpense[] {
  const of = (email: string, prefix: string, samples: Sample[]) => {
    // Without a match the records are still made, with company null and driverId 0.
    const driver = people.find((person) => person.email === email);
    // Ids follow a row's position, so the first driver gets CE1 to CE7. A row inserted in the
    // middle renumbers those after it. `more` is spread last, which lets 'pending' or 'rejected'
    // replace the default 'approved'.
    return samples.map(
      ([daysAgo, category, amount_cents, more], index): CompanyExpense => ({
        ...NO_DETAILS,
        ulid: `${prefix}${index + 1}`,
        company: driver?.memberships[0]?.company.ulid ?? null,
        driverId: driver?.id ?? 0,
        category,
        amount_cents,
        currency: 'USD',
        expense_date: day(-daysAgo),
        created_at: dayAt(-daysAgo, 0),
        status: 'approved',
        reject_reason: null,
        load_number: null,
        truck: null,
        receipt: 'sample',
        ...more,
      }),
    );
  };
  return [...of('driver@tarvelo.example', 'CE', OF_DRIVER), ...of('two@tarvelo.example', 'CEM', OF_COLLEAGUE)];
}
