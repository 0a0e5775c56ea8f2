import { explainFailure, type FormErrors } from '@/core/form/failures';
import type { Translate } from '@/i18n/i18n';
import { parseWhole } from '@/kit';
import type { Ownership, Trailer, TrailerType, Truck, UnitInput, UnitType } from '../records';

/** What the equipment form holds, under the names of the record's fields. */
export type UnitDraft = {
  unit_number: string;
  ownership: Ownership;
  trailer_type: TrailerType;
  year: string;
  make: string;
  model: string;
  vin: string;
  plate: string;
  plate_state: string;
  odometer: string;
};

type UnitErrors = FormErrors<keyof UnitDraft>;

export const draftOf = (unit: Partial<Truck & Trailer> = {}): UnitDraft => ({
  unit_number: unit.unit_number ?? '',
  ownership: unit.ownership || 'owned',
  trailer_type: unit.trailer_type || 'dry_van',
  year: String(unit.year || ''),
  make: unit.make ?? '',
  model: unit.model ?? '',
  vin: unit.vin ?? '',
  plate: unit.plate ?? '',
  plate_state: unit.plate_state ?? '',
  odometer: String(unit.odometer ?? ''),
});

/** What has to be put right before the unit can be sent. */
export function mistakesIn(draft: UnitDraft, kind: UnitType, t: Translate): UnitErrors | undefined {
  const miles = kind === 'truck' ? parseWhole(draft.odometer) : 'empty';
  const errors: UnitErrors = {
    unit_number: draft.unit_number.trim() ? undefined : t('equipment.unitRequired'),
    odometer: miles === 'unreadable' ? t('equipment.odo.invalid') : undefined,
  };
  return Object.values(errors).some(Boolean) ? errors : undefined;
}

/** Each field of the draft that such a unit has. */
type Filled<Kind> = Record<keyof UnitDraft & keyof Kind, unknown>;

/** The body for a draft without mistakes. An empty field clears what the server holds. */
export function bodyOf(draft: UnitDraft, kind: UnitType): UnitInput {
  const miles = parseWhole(draft.odometer);
  return {
    unit_number: draft.unit_number.trim(),
    year: Number(draft.year) || null,
    make: draft.make.trim() || null,
    model: draft.model.trim() || null,
    vin: draft.vin.trim() || null,
    plate: draft.plate.trim() || null,
    plate_state: draft.plate_state.trim() || null,
    ...(kind === 'truck'
      ? { ownership: draft.ownership, odometer: typeof miles === 'number' ? miles : null }
      : { trailer_type: draft.trailer_type }),
  } satisfies Filled<Truck> | Filled<Trailer>;
}

const FIELDS = Object.keys(draftOf()) as (keyof UnitDraft)[];

/** Why a unit was not saved: the server's objections under their fields, anything else under the first field. */
export function errorsOf(failure: unknown, t: Translate): UnitErrors {
  const { banner, ...errors } = explainFailure(failure, FIELDS, t);
  return banner ? { unit_number: banner } : errors;
}
