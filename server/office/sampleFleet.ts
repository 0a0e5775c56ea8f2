import { hoursAgo } from '@/demo/dates';
import type { FleetTrip, FleetTruck, Renewal } from '@/features/office/records';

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

/** The sample driver's own trips come from her loads. */
export const colleaguesTrips = (): FleetTrip[] => [
  {
    ...{ ulid: 'FL1', load_number: 'L-8000456240', trip_number: null, status: 'in_transit', driver: 'Marco Reyes' },
    ...{ stops_done: 2, stops_total: 3 },
    next_stop: {
      name: 'MEM4',
      city: 'Memphis',
      state: 'TN',
      type: 'delivery',
      arrived_at: hoursAgo(1.25),
      scheduled_at: hoursAgo(1),
    },
  },
  {
    ...{ ulid: 'FL2', load_number: 'L-8000456244', trip_number: null, status: 'in_transit', driver: 'Tess Alder' },
    ...{ stops_done: 1, stops_total: 2 },
    next_stop: { name: null, city: 'Reno', state: 'NV', type: 'delivery', arrived_at: null, scheduled_at: null },
  },
];
