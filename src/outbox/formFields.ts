import { reverseGeocode } from '@/media/reverseGeocode';
import type { OwnFields, QueueItem } from './items';
import type { DvirPayload, ExpensePayload } from './payloads';

/** The text fields of a form in the order in which they are sent. */
export type Fields = [name: string, value: string][];

/** What a record holds, in its own order: yes and no as 1 and 0, lists and records as JSON. Zero is something. */
export const formFields = (record: object): Fields =>
  Object.entries(record).flatMap(([name, value]): Fields => {
    if (value === undefined || value === null || value === '') return [];
    if (typeof value === 'boolean') return [[name, value ? '1' : '0']];
    return [[name, typeof value === 'object' ? JSON.stringify(value) : String(value)]];
  });

/** An expense's own fields come first, then its payment. Half a position is none. */
export function expenseParams(
  payload: Partial<ExpensePayload & Record<'personal_load' | 'trailer', string | null>>,
): Fields {
  const { category, amount_cents, expense_date, load, personal_load, truck, trailer, ...others } = payload;
  const isPlaced = others.location_lat != null && others.location_lng != null;
  const own = { category, amount_cents, expense_date, load, personal_load, truck, trailer };
  return formFields({ ...own, ...others, ...(!isPlaced && { location_lat: null, location_lng: null }) });
}

export const dvirFormFields = ({
  unit_type,
  unit,
  unit_ulid,
  inspection_type,
  odometer,
  defects,
  attested: _,
  confirmed_at,
  ...others
}: DvirPayload): Fields =>
  formFields({
    [unit_type === 'trailer' ? 'trailer' : 'truck']: unit_ulid || unit,
    type: inspection_type,
    condition: defects.length > 0 ? 'defects_noted' : 'satisfactory',
    inspected_at: confirmed_at,
    odometer_miles: odometer,
    ...Object.fromEntries(
      defects.flatMap(({ zone, note, severity }, index) => [
        [`defects[${index}][area]`, zone],
        [`defects[${index}][description]`, note.trim() || zone],
        [`defects[${index}][severity]`, severity],
      ]),
    ),
    ...others,
  });

type DocumentField = Exclude<keyof OwnFields['document'], 'fileUri' | 'fileName' | 'mimeType' | 'unprepared'>;

/** What a document's fields are called on the server, in the order in which they are sent. */
const DOCUMENT_FIELDS = {
  docType: 'type',
  photoStage: 'photo_stage',
  title: 'title',
  stopSequence: 'stop_sequence',
  lat: 'lat',
  lng: 'lng',
  capturedAt: 'captured_at',
  accuracyM: 'accuracy_m',
  addressLine: 'address_line',
  city: 'city',
  county: 'county',
  region: 'state',
  captureSource: 'capture_source',
} satisfies Record<DocumentField, string>;

/** A picture that tells only its position gets the address on its way. */
export async function documentFields(item: QueueItem<'document'>): Promise<Fields> {
  const { lat, lng, addressLine, city } = item;
  const isPlaced = lat !== undefined && lng !== undefined;
  const place = isPlaced && !addressLine && !city ? await reverseGeocode(lat, lng) : null;
  const known = { ...place, ...item, ...(!isPlaced && { lat: null, lng: null }) };
  const names = Object.entries(DOCUMENT_FIELDS) as [DocumentField, string][];
  return names.flatMap(([name, field]) => formFields({ [field]: known[name] })).filter(([, value]) => value.trim());
}
