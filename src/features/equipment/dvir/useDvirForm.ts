import { TRAILER_DVIR_ZONES, TRUCK_DVIR_ZONES } from '@/core/catalog/enums';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { ImageError } from '@/media/compressImage';
import { captureFromCamera, imageFromFile, pickFromLibrary } from '@/media/pick';
import type { PickedImage } from '@/media/picked';
import { imagesFrom } from '@/media/sources';
import { useHeldFiles } from '@/outbox/useHeldFiles';
import { checkWhole, mistakesIn, quantityOf } from '../editing/typedFields';
import type { UnitType } from '../records';
import type { InspectionType } from './records';
import { type DvirZoneState, emptyZone, useSubmitDvir } from './submit';
import { type Offer, useUnitsToInspect } from './units';

type DvirDraft = {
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

const freshZones = (type: InspectionType) =>
  Object.fromEntries((type === 'post_trip' ? TRAILER_DVIR_ZONES : TRUCK_DVIR_ZONES).map((id) => [id, emptyZone()]));

function withZone({ zones }: DvirDraft, zone: string, change: (state: DvirZoneState) => Partial<DvirZoneState>) {
  const state = zones[zone];
  return state ? { zones: { ...zones, [zone]: { ...state, ...change(state) } } } : {};
}

/** The tile for general photos adds one at a time. */
const withPhotos = (draft: DvirDraft, zone: string | null, added: PickedImage[]) =>
  zone === null
    ? { photos: [...draft.photos, ...added.slice(0, 1)] }
    : withZone(draft, zone, ({ photos }) => ({ photos: [...photos, ...added] }));

const typedOnly = ({ odometer }: DvirDraft) => (odometer?.trim() ? odometer : null);

/** The unit and the odometer that the form shows, and sends. */
function chosenIn(draft: DvirDraft, offered: Record<UnitType, Offer>) {
  const unitType = unitTypeOf(draft.type);
  const { units } = offered[unitType];
  // When the chosen unit is no longer on offer, the report must not become that of another one.
  const isChosen = ({ ulid, ownUlid }: (typeof units)[number]) => [ulid, ownUlid].includes(draft.unit ?? '');
  const unit = draft.unit === null ? units[0] : units.find(isChosen);
  const odometer = unitType === 'truck' ? (draft.odometer ?? String(unit?.odometer ?? '')) : '';
  return { unitType, unit, odometer };
}

export function useDvirForm(onQueued: () => void) {
  const { t } = useTexts();
  const { submit } = useSubmitDvir();
  const offered = useUnitsToInspect();
  const form = useForm<DvirDraft>({
    initial: {
      type: 'pre_trip',
      unit: null,
      odometer: null,
      zones: freshZones('pre_trip'),
      photos: [],
      photoFor: null,
      attested: false,
    },
    isComplete: ({ attested }) => attested,
    check: (draft) => {
      const { unit, odometer } = chosenIn(draft, offered);
      if (!unit?.unit_number?.trim()) return { unit: t('dvir.unitRequired') };
      return mistakesIn({ odometer }, { odometer: checkWhole }, t);
    },
    send: async (draft) => {
      const { unitType, unit, odometer } = chosenIn(draft, offered);
      await submit({
        unitType,
        unit: unit?.unit_number ?? '',
        unitUlid: unit?.ulid ?? null,
        inspectionType: draft.type,
        odometer: quantityOf(odometer),
        zones: draft.zones,
        photos: draft.photos,
        attested: draft.attested,
      });
      letGo();
      onQueued();
    },
    explain: (failure) => ({ banner: t(failure instanceof ImageError ? 'dvir.photoFailed' : 'common.error') }),
  });
  const { values } = form;
  const zonePhotos = Object.values(values.zones).flatMap(({ photos }) => photos);
  const letGo = useHeldFiles([...zonePhotos, ...values.photos], form.isBusy);
  const chosen = chosenIn(values, offered);
  // The first entry fixes the unit on show: a list that arrives late must not move the report to another truck.
  const set: typeof form.set = (changes) => {
    form.set(({ unit }) => ({ unit: unit ?? chosen.unit?.ulid ?? null }));
    form.set(changes);
  };
  const withCamera = useCameraDraft('dvir', values, (draft, found) =>
    set({ ...draft, ...withPhotos(draft, draft.photoFor, found.map(imageFromFile)) }),
  );
  const choose = (changes: Partial<DvirDraft>) => {
    set((draft) => ({ ...changes, odometer: typedOnly(draft) }));
    form.setErrors({});
  };
  return {
    ...form,
    ...chosen,
    ...offered[chosen.unitType],
    set,
    // A unit that has arrived since makes the complaint untrue.
    unitError: chosen.unit?.unit_number?.trim() ? undefined : form.errors.unit,
    chooseUnit: (unit: string) => choose({ unit }),
    chooseType: (type: InspectionType) => {
      if (type !== values.type) choose({ type, unit: null, zones: freshZones(type) });
    },
    changeZone: (zone: string, changes: Partial<DvirZoneState>) => set((draft) => withZone(draft, zone, () => changes)),
    addPhotos: useOneAtATime(async (zone: string | null, source: 'camera' | 'library') => {
      set({ photoFor: zone });
      const pick = source === 'camera' ? captureFromCamera : pickFromLibrary;
      const added = await form.waitFor(imagesFrom(() => withCamera(pick)));
      set((draft) => withPhotos(draft, zone, added));
    }),
  };
}

export type DvirFormState = ReturnType<typeof useDvirForm>;
