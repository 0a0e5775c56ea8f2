import type { UnitRef } from '@/wallet/records';
import type { UnitType } from '../records';

export const SCHEDULABLE_SERVICES = [
  'oil_change',
  'brakes',
  'tires',
  'fuel_filter',
  'air_filter',
  'grease',
  'coolant',
  'dpf',
  'alignment',
  'transmission',
  'dot_inspection',
] as const;

export type SchedulableService = (typeof SCHEDULABLE_SERVICES)[number];

/** "unknown" until the service has a point at which it was last done. */
type ServiceStatus = 'overdue' | 'due_soon' | 'ok' | 'unknown';

/** Negative when overdue. */
export type Remaining = { miles_left: number | null; days_left: number | null };

/** One entry of a unit's plan. The server works out every due state; the app only words it. */
export type ServiceItem = Remaining & {
  ulid: string;
  service_type: SchedulableService;
  interval_miles: number | null;
  interval_days: number | null;
  last_done_on: string | null;
  last_done_odometer: number | null;
  last_done_source: 'maintenance' | 'baseline' | 'document' | null;
  /** The starting point that was typed into the plan. */
  baseline_on: string | null;
  baseline_odometer: number | null;
  next_due_odometer: number | null;
  next_due_on: string | null;
  /** The share of the interval that is used: above 1 when overdue. */
  progress: number | null;
  status: ServiceStatus;
};

export type ServiceSchedule = {
  currentOdometer: number | null;
  odometerAsOf: string | null;
  /** Most urgent first. */
  items: ServiceItem[];
};

export type DueService = ServiceItem & { unit: UnitRef & { unit_number: string } };

/** What is left out stays as it is, null clears it. */
export type ServiceScheduleChange = {
  intervalMiles?: number | null;
  intervalDays?: number | null;
  baselineOn?: string | null;
  baselineOdometer?: number | null;
};

const TRUCK_ONLY: SchedulableService[] = ['oil_change', 'fuel_filter', 'air_filter', 'dpf', 'coolant', 'transmission'];

/** The services that can still be added to a unit's plan. */
export const addOptions = (type: UnitType, items: readonly Pick<ServiceItem, 'service_type'>[]) =>
  SCHEDULABLE_SERVICES.filter(
    (service) =>
      (type === 'truck' || !TRUCK_ONLY.includes(service)) && !items.some((item) => item.service_type === service),
  );
