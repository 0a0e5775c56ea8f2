/*
 * Builds a service item for tests: brakes with status ok and null elsewhere, with the given fields
 * laid over these defaults.
 */
import type { ServiceItem } from './records';

export const serviceItem = (given: Partial<ServiceItem> = {}): ServiceItem => ({
  ulid: 'S1',
  service_type: 'brakes',
  interval_miles: null,
  interval_days: null,
  last_done_on: null,
  last_done_odometer: null,
  last_done_source: null,
  baseline_on: null,
  baseline_odometer: null,
  next_due_odometer: null,
  next_due_on: null,
  miles_left: null,
  days_left: null,
  progress: null,
  status: 'ok',
  ...given,
});
