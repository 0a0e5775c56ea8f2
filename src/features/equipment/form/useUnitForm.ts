/*
 * Holds the state of the equipment form and takes it through checking, sending and closing. The
 * values are the texts of a `UnitDraft` plus the picked photo; on submit they become a request
 * body, and a failure comes back as errors under the fields. The photo's file is held while the
 * form needs it, and the draft is stored around the camera, which may end the app.
 */
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { useForm } from '@/core/form/useForm';
import { type TextKey, useTexts } from '@/i18n/i18n';
import type { PickedImage, PickResult } from '@/media/picked';
import { imagesFrom } from '@/media/sources';
import { useHeldFiles } from '@/outbox/useHeldFiles';
import type { Unit, UnitInput, UnitType } from '../records';
import { bodyOf, draftOf, errorsOf, mistakesIn, type UnitDraft } from './unitDraft';

type Values = UnitDraft & { photo: PickedImage | null };
/**
 * The two left out have a fixed set of values and their own `Select`, so they need no text
 * helpers.
 */
type TextName = Exclude<keyof UnitDraft, 'ownership' | 'trailer_type'>;

const LABELS: Record<TextName, TextKey> = {
  unit_number: 'equipment.fields.unitNumber',
  year: 'equipment.fields.year',
  make: 'equipment.fields.make',
  model: 'equipment.fields.model',
  vin: 'equipment.fields.vin',
  plate: 'equipment.fields.plate',
  plate_state: 'equipment.fields.plateState',
  odometer: 'equipment.fields.odometer',
};

export type SubmitUnit = (body: UnitInput, photo: PickedImage | null) => Promise<unknown>;

/** What the equipment form holds, and its way out. `initial` counts when the form opens. */
export function useUnitForm(kind: UnitType, initial: Unit | undefined, onSubmit: SubmitUnit, onSaved: () => void) {
  const { t } = useTexts();
  const form = useForm<Values>({
    initial: { ...draftOf(initial), photo: null },
    check: (values) => mistakesIn(values, kind, t),
    // The order matters: a rejected save skips the lines after it, so the photo stays held and the
    // screen stays open for another try.
    send: async (values) => {
      await onSubmit(bodyOf(values, kind), values.photo);
      // The unit's page shows the picked photo until it is opened anew.
      letGo({ keepsFiles: true });
      onSaved();
    },
    title: t(initial ? 'equipment.editTitle' : `equipment.new.${kind}Title`),
    explain: (failure) => errorsOf(failure, t),
  });
  const { values, errors, set } = form;
  // `send` above uses `letGo` before this line, which works because it runs only on submit, when
  // the constant is set.
  const letGo = useHeldFiles([values.photo]);

  // Names the stored draft, such as "truck ET1" for an edit or "trailer " for a new trailer, so it
  // returns only to a form of the same unit.
  const name = `${kind} ${initial?.ulid ?? ''}`;
  // After a restart the draft replaces the fresh values, together with the photo if one came back.
  const withCamera = useCameraDraft(name, values, (draft, [photo]) =>
    set({ ...draft, ...(photo && { photo: { uri: photo.uri } }) }),
  );
  const pickPhoto = async (pick: () => Promise<PickResult>) => {
    const [photo] = await form.waitFor(imagesFrom(() => withCamera(pick)));
    // A pick that brings nothing leaves the earlier photo in place.
    if (photo) set({ photo });
  };

  return {
    ...form,
    pickPhoto,
    /** For a `TextField`. After the last text comes the photo, so its return key doesn't send the form yet. */
    text: (field: TextName, next?: TextName) => ({
      label: t(LABELS[field]),
      ...form.field(field, next),
      ...(!next && { returnKeyType: 'done' as const, onSubmitEditing: undefined }),
    }),
    /** For a `Select`. */
    choice: (field: TextName) => ({
      label: t(LABELS[field]),
      placeholder: t(LABELS[field]),
      value: values[field],
      error: errors[field],
      onChange: (value: string) => set({ [field]: value }),
    }),
  };
}

export type UnitForm = ReturnType<typeof useUnitForm>;
