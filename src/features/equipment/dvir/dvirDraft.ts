import { TRAILER_DVIR_ZONES, TRUCK_DVIR_ZONES } from '@/core/catalog/enums';
import type { Translate } from '@/i18n/i18n';
import type { PickedImage } from '@/media/picked';
import { checkWhole, mistakesIn, quantityOf } from '../editing/typedFields';
import type { UnitType } from '../records';
import type { InspectionType } from './records';
import { type DvirSubmission, type DvirZoneState, emptyZone } from './submit';
import type { Offer } from './units';

/** What the inspection form holds. */
export type DvirDraft = {
  type: InspectionType;
  /** Null until the driver has entered something; meanwhile the first on offer counts. */
  unit: string | null;
  /** Null until something is typed; meanwhile the chosen truck's own reading counts. */
  odometer: string | null;
  zones: Record<string, DvirZoneState>;
  photos: PickedImage[];
  /** The zone that the camera was last opened for, or null for a general photo. */
  photoFor: string | null;
  attested: boolean;
};

/** A pre-trip inspection is always of a truck, a post-trip one of a trailer. */
const unitTypeOf = (type: InspectionType): UnitType => (type === 'post_trip' ? 'trailer' : 'truck');

export const freshZones = (type: InspectionType) =>
  Object.fromEntries((type === 'post_trip' ? TRAILER_DVIR_ZONES : TRUCK_DVIR_ZONES).map((id) => [id, emptyZone()]));

export const newDraft = (): DvirDraft => ({
  type: 'pre_trip',
  unit: null,
  odometer: null,
  zones: freshZones('pre_trip'),
  photos: [],
  photoFor: null,
  attested: false,
});

export function withZone({ zones }: DvirDraft, zone: string, change: (state: DvirZoneState) => Partial<DvirZoneState>) {
  const state = zones[zone];
  return state ? { zones: { ...zones, [zone]: { ...state, ...change(state) } } } : {};
}

/** The tile for general photos adds one at a time. */
export const withPhotos = (draft: DvirDraft, zone: string | null, added: PickedImage[]) =>
  zone === null
    ? { photos: [...draft.photos, ...added.slice(0, 1)] }
    : withZone(draft, zone, ({ photos }) => ({ photos: [...photos, ...added] }));

/** What the driver has typed, or null for nothing: the truck that is chosen next then shows its own reading. */
export const typedOdometer = ({ odometer }: DvirDraft) => (odometer?.trim() ? odometer : null);

/** The unit and the odometer that the form shows, and sends. */
export function chosenIn(draft: DvirDraft, offered: Record<UnitType, Offer>) {
  const unitType = unitTypeOf(draft.type);
  const { units } = offered[unitType];
  // When the chosen unit is no longer on offer, the report must not become that of another one.
  const isChosen = ({ ulid, ownUlid }: (typeof units)[number]) => [ulid, ownUlid].includes(draft.unit ?? '');
  const unit = draft.unit === null ? units[0] : units.find(isChosen);
  const odometer = unitType === 'truck' ? (draft.odometer ?? String(unit?.odometer ?? '')) : '';
  return { unitType, unit, odometer };
}

/** What has to be put right before the report can be sent. */
export function mistakesInDraft(draft: DvirDraft, offered: Record<UnitType, Offer>, t: Translate) {
  const { unit, odometer } = chosenIn(draft, offered);
  if (!unit?.unit_number?.trim()) return { unit: t('dvir.unitRequired') };
  return mistakesIn({ odometer }, { odometer: checkWhole }, t);
}

export function submissionOf(draft: DvirDraft, offered: Record<UnitType, Offer>): DvirSubmission {
  const { unitType, unit, odometer } = chosenIn(draft, offered);
  return {
    unitType,
    unit: unit?.unit_number ?? '',
    unitUlid: unit?.ulid ?? null,
    inspectionType: draft.type,
    odometer: quantityOf(odometer),
    zones: draft.zones,
    photos: draft.photos,
    attested: draft.attested,
  };
}
