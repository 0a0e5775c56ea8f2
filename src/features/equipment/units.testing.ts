import type { Truck } from './records';

/** A truck on a loan, unless the test says otherwise. */
export const truck = (fields: Partial<Truck> = {}): Truck => ({
  ulid: 'ET1',
  unit_number: '801',
  status: 'active',
  has_photo: false,
  is_archived: false,
  year: 2021,
  make: 'Volvo',
  model: 'VNL',
  vin: null,
  plate: null,
  plate_state: null,
  ownership: 'loan',
  odometer: 512_340,
  purchase_price_cents: 100_000,
  purchase_date: '2021-03-15',
  loan_balance_cents: 25_000,
  loan_monthly_payment_cents: 10_000,
  loan_apr_bps: 750,
  loan_payoff_on: '2099-03-15',
  lienholder: 'Cottonwood',
  fuel_loaded_per_mile_cents: null,
  fuel_empty_per_mile_cents: null,
  maintenance_per_mile_cents: null,
  ...fields,
});
