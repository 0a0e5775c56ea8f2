/*
 * Holds the state of the inspection form and joins it to the units on offer, the camera and the
 * outbox. Changes go through `enter`, which settles the unit first; what is shown, checked and
 * sent is then worked out from the draft and the offer by the functions of `dvirDraft`. After a
 * successful submit the held photo files are let go and the caller is told.
 */
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { ImageError } from '@/media/compressImage';
import { captureFromCamera, imageFromFile, pickFromLibrary } from '@/media/pick';
import { imagesFrom } from '@/media/sources';
import { useHeldFiles } from '@/outbox/useHeldFiles';
import {
  chosenIn,
  type DvirDraft,
  freshZones,
  mistakesInDraft,
  newDraft,
  submissionOf,
  typedOdometer,
  withPhotos,
  withZone,
} from './dvirDraft';
import type { InspectionType } from './records';
import { type DvirZoneState, useSubmitDvir } from './submit';
import { useUnitsToInspect } from './units';

export function useDvirForm(onQueued: () => void) {
  const { t } = useTexts();
  const { submit } = useSubmitDvir();
  const offered = useUnitsToInspect();
  const { set, ...form } = useForm<DvirDraft>({
    initial: newDraft(),
    isComplete: ({ attested }) => attested,
    check: (draft) => mistakesInDraft(draft, offered, t),
    // `leave` uses `letGo`, which is assigned further down; that works because sending starts only
    // after the hook has run.
    send: async (draft) => {
      await submit(submissionOf(draft, offered));
      leave();
    },
    explain: (failure) => ({ banner: t(failure instanceof ImageError ? 'dvir.photoFailed' : 'common.error') }),
  });
  const { values } = form;
  const zonePhotos = Object.values(values.zones).flatMap(({ photos }) => photos);
  const letGo = useHeldFiles([...zonePhotos, ...values.photos], form.isBusy);
  function leave() {
    letGo();
    onQueued();
  }
  const chosen = chosenIn(values, offered);
  /** The first entry fixes the unit on show: a list that arrives late must not move the report to another truck. */
  const enter: typeof set = (changes) => {
    // Goes before the changes, so that they can still override it: with T1 on show a typed note
    // fixes T1, while a change of type sets the unit back to null.
    set(({ unit }) => ({ unit: unit ?? chosen.unit?.ulid ?? null }));
    set(changes);
  };
  // Photos found after a restart go to the zone that the restored draft names in `photoFor`.
  const withCamera = useCameraDraft('dvir', values, (draft, found) =>
    enter({ ...draft, ...withPhotos(draft, draft.photoFor, found.map(imageFromFile)) }),
  );
  const choose = (changes: Partial<DvirDraft>) => {
    // A typed "120500" survives the choice of another truck; a blank field becomes null and shows
    // that truck's reading.
    enter((draft) => ({ ...changes, odometer: typedOdometer(draft) }));
    form.setErrors({});
  };
  return {
    ...form,
    ...chosen,
    ...offered[chosen.unitType],
    enter,
    // A unit that has arrived since makes the complaint untrue.
    unitError: chosen.unit?.unit_number?.trim() ? undefined : form.errors.unit,
    chooseUnit: (unit: string) => choose({ unit }),
    chooseType: (type: InspectionType) => {
      // Choosing the same type again must not wipe the checklist. A new type has other zones, so
      // their notes and photos go, while general photos stay.
      if (type !== values.type) choose({ type, unit: null, zones: freshZones(type) });
    },
    changeZone: (zone: string, changes: Partial<DvirZoneState>) =>
      enter((draft) => withZone(draft, zone, () => changes)),
    addPhotos: useOneAtATime(async (zone: string | null, source: 'camera' | 'library') => {
      // Entered before the camera opens, because a restored draft has only this to tell where the
      // photo belongs.
      enter({ photoFor: zone });
      const pick = source === 'camera' ? captureFromCamera : pickFromLibrary;
      const added = await form.waitFor(imagesFrom(() => withCamera(pick)));
      // Works on the draft as it is after the wait, so what was entered meanwhile is kept.
      enter((draft) => withPhotos(draft, zone, added));
    }),
  };
}

export type DvirFormState = ReturnType<typeof useDvirForm>;
