/*
 * Builds the form for a new inspection of one unit. The draft is checked, its photos are prepared
 * and sent with the fields, and after success the held files are let go and the caller is told.
 * `usePtiForm` ties together the form, the prepared files and the held files; the component below
 * draws the fields.
 */
import { StyleSheet } from 'react-native';
import { TypedDateField } from '@/core/form/TypedDateField';
import { checkDate } from '@/core/form/typedDate';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { Button, FieldRow, FormFields, spacing, TextField } from '@/kit';
import type { PickedImage } from '@/media/picked';
import { prepareImageForUpload } from '@/media/prepare';
import { usePreparedFiles } from '@/media/usePreparedFiles';
import { useHeldFiles } from '@/outbox/useHeldFiles';
import type { UnitRef } from '@/wallet/records';
import { PhotosField } from '../editing/PhotosField';
import { checkWhole, mistakesIn, quantityOf } from '../editing/typedFields';
import { useCreatePti } from './queries';

/**
 * The date and the odometer stay as typed text until they are sent, so that a wrong entry can be
 * shown again with its message.
 */
type PtiDraft = { inspected_on: string; odometer: string; photos: PickedImage[] };

function usePtiForm(unit: UnitRef, onSaved: () => void) {
  const { t } = useTexts();
  const { mutateAsync: create, remove } = useCreatePti(unit.ulid);
  const { sendWith, takeBack } = usePreparedFiles(prepareImageForUpload);
  const form = useForm<PtiDraft>({
    initial: { inspected_on: '', odometer: '', photos: [] },
    // Asks only whether something is there. 2025-02-30 with one photo passes here and is stopped
    // by `check`; the odometer may stay blank.
    isComplete: ({ inspected_on, photos }) => inspected_on.trim() !== '' && photos.length > 0,
    check: (draft) => mistakesIn(draft, { inspected_on: checkDate, odometer: checkWhole }, t),
    send: async (draft) => {
      await sendWith(draft.photos, (photos) =>
        create({
          equipableType: unit.type,
          equipableUlid: unit.ulid,
          inspectedOn: draft.inspected_on.trim(),
          odometer: quantityOf(draft.odometer),
          notes: null,
          photos,
        }),
      );
      // Reached only once the create has succeeded. If it throws, the photos stay held for another
      // try.
      letGo();
      onSaved();
    },
    title: t('pti.add'),
    fields: ['inspected_on', 'odometer'],
    dialog: 'wallet.uploadFailedTitle',
  });
  // Needs the form's values, so it comes after the form, though `send` names it. That works
  // because `send` runs on a submit, when this constant has long been set.
  const letGo = useHeldFiles(form.values.photos, false, {
    isSaving: form.isBusy,
    // Passes on the writer's `remove`, so that an inspection which arrived from a discarded form
    // can be deleted.
    takeBack: () => takeBack(remove),
  });
  return form;
}

export function PtiForm({ unit, onSaved }: { unit: UnitRef; onSaved: () => void }) {
  const { t } = useTexts();
  const form = usePtiForm(unit, onSaved);
  const { field, isBusy, canSend, submit } = form;
  return (
    <FormFields isSending={isBusy} style={styles.form}>
      <FieldRow>
        <TypedDateField
          label={t('pti.inspectedOn')}
          placeholder="2026-07-01"
          {...field('inspected_on', 'odometer')}
          testID="pti-date"
        />
        <TextField label={t('pti.odometer')} keyboardType="number-pad" {...field('odometer')} testID="pti-odometer" />
      </FieldRow>
      <PhotosField label={t('pti.photos')} draftName={`pti ${unit.ulid}`} form={form} testID="pti" />
      <Button label={t('pti.add')} onPress={submit} loading={isBusy} disabled={!canSend} testID="pti-save" />
    </FormFields>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg },
});
