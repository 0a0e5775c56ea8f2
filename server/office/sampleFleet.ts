import type { FleetTruck, Renewal } from '@/features/office/records';

const truck = (unit_number: string, driver: string | null, status: string, more: Partial<FleetTruck> = {}) => ({
  ...{ ulid: `FT${unit_number}`, unit_number, driver, status },
  ...{ load_number: null, still_minutes: null, lat: null, lng: null, ...more },
});

/** What only trackers and the real server know. */
export const sampleTrucks = (): FleetTruck[] => [
  truck('2478', 'Dana Rivers', 'moving', { load_number: 'L-8000456221', lat: 41.4731, lng: -87.0611 }),
  truck('2481', 'Marco Reyes', 'idle', { load_number: 'L-8000456240', still_minutes: 75, lat: 35.1495, lng: -90.049 }),
  truck('2490', 'Tess Alder', 'no_signal', { load_number: 'L-8000456244', lat: 40.7608, lng: -111.891 }),
  truck('2455', null, 'parked', { still_minutes: 2900, lat: 41.525, lng: -88.0817 }),
  truck('2502', null, 'no_tracker'),
];

export const sampleRenewals = (): Renewal[] => [
  { kind: 'truck_document', title: 'annual_inspection', subject: 'Truck 2455', days_left: -3 },
  { kind: 'filing', title: 'fuel_tax_return', subject: null, days_left: 9 },
  { kind: 'driver_document', title: 'medical_card', subject: 'Marco Reyes', days_left: 21 },
];
