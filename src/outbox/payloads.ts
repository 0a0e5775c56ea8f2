/** What drivers submit, in the server's own field names. Stored as JSON until it is sent. */

export type StopAction = 'arrived' | 'departed' | 'delivered';

/** The part of a stop's record that changes. A code of null clears it. */
export type StopChecklistPatch = {
  /**
   * The action can be changed or left out, but not cleared: unlike the two numbers, it takes no
   * null.
   */
  trailer_action?: 'live' | 'hook' | 'drop' | 'drop_hook';
  trailer_number?: string | null;
  seal_number?: string | null;
};

/**
 * No field is optional here, so what the driver leaves open has to be given as null. JSON keeps a
 * null, whereas an undefined value would drop out together with its key.
 */
export type LoadException = {
  kind: 'trailer_damage' | 'seal_mismatch' | 'seal_broken' | 'freight_damage' | 'other';
  stop_sequence: number | null;
  trailer_number: string | null;
  expected_seal: string | null;
  found_seal: string | null;
  note: string | null;
};

/**
 * A party of whom nothing is known is still an object, with null under each of the five keys.
 */
type OtherParty = Record<'name' | 'phone' | 'plate' | 'insurer' | 'policy', string | null>;
type Witness = Record<'name' | 'phone' | 'note', string | null>;

/** Sent in the order of its fields. */
export type AccidentReport = {
  occurred_at: string;
  description: string;
  location_description: string | null;
  lat: number | null;
  lng: number | null;
  injuries: number;
  /**
   * Only 0 and 1 fit, whereas injuries takes any number.
   */
  fatalities: 0 | 1;
  tow_away: boolean;
  hazmat_release: boolean;
  citation_issued: boolean;
  police_report_number: string | null;
  police_department: string | null;
  officer_name: string | null;
  insurer_notified: boolean;
  insurer_report_number: string | null;
  other_party: OtherParty;
  witnesses: Witness[];
};

export type DvirPayload = {
  unit_type: 'truck' | 'trailer';
  unit: string;
  unit_ulid: string | null;
  inspection_type: 'pre_trip' | 'post_trip';
  odometer: number | null;
  defects: { zone: string; severity: 'minor' | 'major'; note: string }[];
  attested: boolean;
  confirmed_at: string;
};

/**
 * Both expense payloads build on this, so a field added here becomes required in the two of them.
 */
type Spending = {
  category: string;
  amount_cents: number;
  expense_date: string;
  vendor: string | null;
  notes: string | null;
};

type Payment = {
  reference_number: string | null;
  payment_method: string | null;
  location_address: string | null;
  location_lat: number | null;
  location_lng: number | null;
};

/**
 * Both keys have to be there, even when both are null.
 */
type Unit = Record<'truck' | 'trailer', string | null>;

/**
 * The parts are merged flat: reference_number lies beside amount_cents in the JSON, not in an
 * object of its own.
 */
export type ExpensePayload = Spending &
  Payment & { load: string | null; truck: string | null; extraction_ulid: string | null };

/** Only a lumper's tells how it was paid, and that one names no unit. */
export type PersonalExpensePayload = Spending & { personal_load: string | null } & (Unit | Payment);

export type PersonalLoadPayload = {
  load_date: string;
  origin: string | null;
  destination: string | null;
  broker_or_carrier: string | null;
  rate_cents: number;
  total_miles: number | null;
  deadhead_miles: number | null;
  status: string;
  notes: string | null;
};

/**
 * An undefined amount leaves no trace in the JSON: { net_cents: 5, gross_cents: undefined }
 * becomes { net_cents: 5 }.
 */
export type PersonalStatementPayload = {
  period_start: string;
  period_end: string;
  employer_name: string;
  net_cents: number;
  /** The server gets neither as null. */
  gross_cents?: number | undefined;
  deductions_cents?: number | undefined;
};

export type FuelLogPayload = {
  filled_at: string;
  gallons: number;
  amount_cents: number;
  odometer_miles: number | null;
  location: string | null;
  personal_load: string | null;
};

export type TrainingAttempt = {
  client_attempt_id: string;
  mode: 'lesson' | 'review' | 'exam';
  /**
   * The type doesn't tie this to the mode, so code that reads a lesson's attempt has to reckon
   * with null too.
   */
  lesson_ulid: string | null;
  started_at: string;
  finished_at: string;
  answers: { item_ulid: string; exercise_type: string; correct: boolean }[];
};
