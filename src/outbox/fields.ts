/*
 * Turns the payloads of queued items into ordered pairs of names and text values for a form.
 * Members that a payload must have are written out directly, while optional ones pass through a
 * filter that drops null, undefined and empty text, and coordinates go only as a pair. The order
 * of the array literals is the order of sending, so moving a spread moves its fields. Nothing here
 * waits or looks anything up: a document's address is handed in by the caller.
 */
import type { PlaceFields } from '@/media/reverseGeocode';
import type { QueueItem } from './items';
import type {
  AccidentReport,
  DvirPayload,
  ExpensePayload,
  FuelLogPayload,
  PersonalExpensePayload,
  PersonalStatementPayload,
} from './payloads';

/** The text fields of a form in the order in which they are sent. */
export type Fields = [name: string, value: string][];

/**
 * Has no boolean, so that yes and no must go through flag first; String would make them true and
 * false instead of 1 and 0.
 */
type Value = string | number | null | undefined;

/** Yes and no as a form has them. */
const flag = (value: boolean) => (value ? '1' : '0');

/** Those that hold something. Zero does. */
const whenSet = (values: Record<string, Value>): Fields =>
  Object.entries(values).flatMap(([name, value]) =>
    value === undefined || value === null || value === '' ? [] : [[name, String(value)]],
  );

/** Half a position is none. */
const together = (values: Record<string, Value>): Fields => {
  // Gaps are dropped here, so a list shorter than the record means that something was missing.
  const fields = whenSet(values);
  // A latitude of 41.5 with a null longitude leaves one field for two names, hence none. Two zeros
  // are kept.
  return fields.length === Object.keys(values).length ? fields : [];
};

export const documentFields = (item: QueueItem<'document'>, place: PlaceFields | null): Fields => [
  ['type', item.docType],
  ...whenSet({ photo_stage: item.photoStage, title: item.title, stop_sequence: item.stopSequence }),
  ...together({ lat: item.lat, lng: item.lng }),
  ...whenSet({ captured_at: item.capturedAt }),
  ...captureParams(item, place),
];

/** What the picture itself tells, filled up with what its position tells. */
export const captureParams = (item: QueueItem<'document'>, place: PlaceFields | null): Fields =>
  whenSet({
    accuracy_m: item.accuracyM,
    address_line: item.addressLine ?? place?.addressLine,
    city: item.city ?? place?.city,
    county: item.county ?? place?.county,
    state: item.region ?? place?.region,
    capture_source: item.captureSource,
  }).filter(([, value]) => value.trim() !== '');

/**
 * Whether the driver bears the cost has three states: null or undefined leaves the field out,
 * false sends 0 and true sends 1.
 */
export const expenseParams = (payload: ExpensePayload): Fields => [
  ['category', payload.category],
  ['amount_cents', String(payload.amount_cents)],
  ['expense_date', payload.expense_date],
  ...whenSet({
    currency: payload.currency,
    load: payload.load,
    truck: payload.truck,
    vendor: payload.vendor,
    notes: payload.notes,
    reference_number: payload.reference_number,
    payment_method: payload.payment_method,
    location_address: payload.location_address,
  }),
  ...together({ location_lat: payload.location_lat, location_lng: payload.location_lng }),
  ...whenSet({
    extraction_ulid: payload.extraction_ulid,
    deductible_from_driver: payload.deductible_from_driver == null ? null : flag(payload.deductible_from_driver),
  }),
];

export const personalExpenseParams = (payload: PersonalExpensePayload): Fields => [
  ['category', payload.category],
  ['amount_cents', String(payload.amount_cents)],
  ['expense_date', payload.expense_date],
  ...whenSet({
    personal_load: payload.personal_load,
    truck: payload.truck,
    trailer: payload.trailer,
    notes: payload.notes,
    vendor: payload.vendor,
    reference_number: payload.reference_number,
    payment_method: payload.payment_method,
    location_address: payload.location_address,
  }),
  ...together({ location_lat: payload.location_lat, location_lng: payload.location_lng }),
];

/**
 * Gallons and amount are sent even at zero, and 41.25 gallons become the text 41.25.
 */
export const fuelParams = (payload: FuelLogPayload): Fields => [
  ['filled_at', payload.filled_at],
  ['gallons', String(payload.gallons)],
  ['amount_cents', String(payload.amount_cents)],
  ...whenSet({
    odometer_miles: payload.odometer_miles,
    location: payload.location,
    personal_load: payload.personal_load,
  }),
];

/**
 * The unit's name depends on its type, and anything but a trailer goes as a truck. An empty or
 * missing unit_ulid gives way to the unit's number. A first defect in zone brakes with a blank
 * note sends brakes both as defects[0][area] and as defects[0][description].
 */
export const dvirFormFields = (payload: DvirPayload): Fields => [
  [payload.unit_type === 'trailer' ? 'trailer' : 'truck', payload.unit_ulid || payload.unit],
  ['type', payload.inspection_type],
  ['condition', payload.defects.length > 0 ? 'defects_noted' : 'satisfactory'],
  ['inspected_at', payload.confirmed_at],
  ...whenSet({ odometer_miles: payload.odometer }),
  ...payload.defects.flatMap(
    ({ zone, note, severity }, index): Fields => [
      [`defects[${index}][area]`, zone],
      [`defects[${index}][description]`, note.trim() || zone],
      [`defects[${index}][severity]`, severity],
    ],
  ),
];

/** The report's fields in their own order: yes and no as 1 and 0, records and lists as JSON. */
export const accidentFields = (report: AccidentReport): Fields =>
  Object.entries(report).flatMap(([name, value]) => {
    // Comes before the filter, which takes no booleans; a false is an answer and goes as 0.
    if (typeof value === 'boolean') return [[name, flag(value)]];
    // The type of null is also object, so it is excluded here and dropped below. An empty list
    // does go, as [].
    if (typeof value === 'object' && value !== null) return [[name, JSON.stringify(value)]];
    // Left are text, numbers and null: injuries of 0 give the text 0, an empty officer_name gives
    // no field.
    return whenSet({ [name]: value });
  });

export const statementFields = (payload: PersonalStatementPayload): Fields => [
  ['period_start', payload.period_start],
  ['period_end', payload.period_end],
  ['employer_name', payload.employer_name],
  ['net_cents', String(payload.net_cents)],
  ...whenSet({ gross_cents: payload.gross_cents, deductions_cents: payload.deductions_cents }),
];
