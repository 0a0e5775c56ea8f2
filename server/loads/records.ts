import type { Detention } from './detention';

export type Stop = {
  sequence: number;
  type: string;
  location_name: string | null;
  city: string | null;
  arrived_at: string | null;
  departed_at: string | null;
  detention?: Detention | null;
  [more: string]: unknown;
};

/** What the driver sees of a load. */
export type LoadRecord = {
  ulid: string;
  load_number: string;
  status: string;
  next_action: string | null;
  rate_cents: number;
  /** What the driver gets, where that isn't the rate. */
  pay_cents?: number;
  total_miles?: number | string;
  weight_lbs?: number | string;
  /** Where there is no record of the broker. */
  broker_or_carrier?: string | null;
  week_start?: string;
  week_number?: number;
  delivered_on?: string;
  statement?: { status: string } | null;
  trip?: { ulid: string; leg: number; legs_count: number; [more: string]: unknown };
  stops: Stop[];
  documents: object[];
  [more: string]: unknown;
};

/** A load belongs to a company and to one of its drivers. */
export type Load = LoadRecord & { company: string; driverId: number };
