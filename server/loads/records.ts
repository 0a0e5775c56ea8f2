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

export type Load = {
  ulid: string;
  load_number: string;
  status: string;
  next_action: string | null;
  rate_cents: number;
  total_miles?: number | string;
  week_start?: string;
  week_number?: number;
  delivered_on?: string;
  trip?: { ulid: string; leg: number; legs_count: number; price_cents: number; total_miles: number };
  stops: Stop[];
  documents: object[];
  [more: string]: unknown;
};
