import type { Broker } from '@/features/community/reviews/records';
import type { DocumentType, PhotoStage } from '@/media/documentTypes';
import type { StopAction, StopChecklistPatch } from '@/outbox/payloads';

// Times are ISO texts, dates "2024-03-05", amounts in cents. What the server may leave out is optional.

/** One of the keys of `STATUS_TONES`, or a status that the server knows and the app doesn't yet. */
export type LoadStatus = string;

/** The server's clock for the time that a truck is held at a stop. */
export type Detention = {
  running: boolean;
  elapsed_minutes: number;
  /** Added by the app to a clock that runs: when the phone got the minutes, by its own clock. */
  read_at?: string;
  free_minutes: number;
  free_until?: string | null;
  /** Rounded by the server. */
  billable_minutes: number;
  /** Null while the office has set no rate. */
  amount_cents?: number | null;
};

export type LoadStop = {
  /** From 1, in the order of driving. */
  sequence?: number;
  /** "pickup", "dropoff", "delivery" or "drop_hook". */
  type?: string | null;
  /** A name, or a short code of a facility: "FTW1". */
  location_name?: string | null;
  city?: string | null;
  state?: string | null;
  latitude?: number | null;
  longitude?: number | null;
  /** The appointment, or where its window begins. */
  scheduled_at?: string | null;
  scheduled_until?: string | null;
  arrived_at?: string | null;
  departed_at?: string | null;
  trailer_action?: StopChecklistPatch['trailer_action'] | null;
  trailer_number?: string | null;
  seal_number?: string | null;
  detention?: Detention | null;
  facility_ulid?: string | null;
};

export type LoadDocument = {
  ulid?: string | null;
  type: DocumentType;
  photo_stage?: PhotoStage | null;
  /** Opens without the user's token. */
  url?: string | null;
  uploaded_at?: string | null;
  /** The leg that it belongs to, among the documents of a trip. */
  load_ulid?: string | null;
  /** The clock where it was taken, with its distance from UTC. */
  captured_at?: string | null;
  lat?: number | null;
  lng?: number | null;
  accuracy_m?: number | null;
  address_line?: string | null;
  city?: string | null;
  county?: string | null;
  state?: string | null;
  capture_source?: 'camera' | 'gallery' | null;
};

/** What one leg does at a stop of its trip. */
export type TripStopRef = {
  load_ulid: string;
  load_number?: string | null;
  /** The stop's number within the leg's own stops, which requests about the leg carry. */
  stop_sequence: number;
  role: 'pickup' | 'delivery';
};

export type TripStop = LoadStop & { refs: TripStopRef[] };

export type TripLeg = { ulid: string; load_number?: string | null; leg: number; status?: LoadStatus | null };

/** Several loads driven as one run of stops. Every leg carries the record; only `leg` differs between them. */
export type Trip = {
  ulid: string;
  number: string;
  /** This load's place in the trip, from 1. */
  leg?: number;
  legs_count?: number;
  /** What the driver is paid for the trip. */
  price_cents?: number | null;
  rate_cents?: number | null;
  currency?: string;
  total_miles?: number | null;
  deadhead_miles?: number | null;
  rpm_cents?: number | null;
  /** In the order of driving: never sorted again. */
  stops: TripStop[];
  loads: TripLeg[];
  /** Of all legs. */
  documents?: LoadDocument[] | null;
};

export type Load = {
  ulid: string;
  load_number?: string | null;
  status?: LoadStatus | null;
  /** The driver's next step as the server sees it: "arrive_stop_1". */
  next_action?: string | null;
  /** What the driver is paid for the load. */
  pay_cents?: number | null;
  rate_cents?: number | null;
  currency?: string;
  total_miles?: number | null;
  deadhead_miles?: number | null;
  rpm_cents?: number | null;
  /** The first and the last stop, which a list gives in place of all of them. */
  origin?: LoadStop | null;
  destination?: LoadStop | null;
  stops: LoadStop[];
  trip?: Trip | null;
  /** The pay statement that settles the load. */
  statement?: { status?: string | null } | null;
  /** The pay week that it counts in. */
  week_start?: string | null;
  week_number?: number | null;
  delivered_on?: string | null;
  documents: LoadDocument[];
  broker?: Broker | null;
  /** Stands in where there is no broker record. */
  broker_or_carrier?: string | null;
  unit?: { truck_unit_number?: string | null; trailer_unit_number?: string | null } | null;
  reference_numbers?: string[] | null;
  weight_lbs?: number | null;
  commodity?: string | null;
};

export type LoadsPage = {
  data: Load[];
  next_cursor: string | null;
  /** The first day of the current pay week by the server's calendar. */
  current_week_start?: string | null;
};

/** The server's totals of a period; both its days are included. */
export type LoadsPeriodMetrics = {
  from: string;
  to: string;
  /** Of the week period only. */
  week_number: number | null;
  trips: number;
  gross_cents: number | null;
  miles: number;
  rpm_cents: number | null;
};

export type NextAction = { action: StopAction; stopSequence: number };
