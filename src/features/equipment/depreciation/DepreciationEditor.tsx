/*
 * Edits one depreciation profile as a form of text fields, with a method that decides which of
 * them are shown. The starting texts come from the draft left behind at the last closing, else
 * from the stored profile. Saving checks the draft, turns it into a request body and hands it to a
 * single writer, which also does the deleting. Whichever way the editor closes, the current draft
 * goes back to the parent through onClose.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { recordWriter } from '@/core/form/recordWriter';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, ChoiceChips, FieldRow, FormError, spacing, TextField } from '@/kit';
import type { UnitRef } from '@/wallet/records';
import { AMOUNT_INPUT } from '../editing/typedFields';
import { useDeleteDepreciation, useSaveDepreciation } from './depreciation';
import {
  DEPRECIATION_METHODS,
  type DepreciationInput,
  type DepreciationProfile,
  methodFields,
  methodHelp,
  methodLabel,
  type ProfileDraft,
  profileBody,
  profileDraft,
  profileMistakes,
} from './profile';

type DepreciationEditorProps = {
  unit: UnitRef;
  /**
   * Undefined while the unit has no profile; the writer then starts without a ulid, and no delete
   * button is drawn.
   */
  profile: DepreciationProfile | undefined;
  /** What the fields held when the editor was last closed. */
  left: ProfileDraft | undefined;
  /**
   * Called after a save, a cancel and a delete alike, so the parent can't tell from it which one
   * happened.
   */
  onClose: (left: ProfileDraft) => void;
};

export function DepreciationEditor({ unit, profile, left, onClose }: DepreciationEditorProps) {
  const { t } = useTexts();
  const { mutateAsync: save } = useSaveDepreciation(unit.ulid);
  const { mutateAsync: remove } = useDeleteDepreciation(unit.ulid);
  // Built once per mounted editor, so that a second press after a failure goes through the same
  // writer as the first. The ulid is taken at mount: a profile that arrives later doesn't change
  // what this writer was given.
  const [write] = useState(() =>
    recordWriter<DepreciationInput>(profile?.ulid, {
      // Creating and updating share one mutation, which tells them apart by whether it gets a
      // repeatKey or a ulid.
      create: (body, repeatKey) => save({ body, repeatKey }),
      update: save,
      remove,
    }),
  );
  const form = useForm({
    initial: left ?? profileDraft(profile),
    check: (draft) => profileMistakes(draft, t),
    // The editor closes only once the write has resolved. If it rejects, onClose isn't reached and
    // the typed values stay on screen.
    send: async (draft) => {
      await write(profileBody(draft, unit));
      onClose(draft);
    },
    title: t('depreciation.title'),
  });
  const { method } = form.values;
  // Switching the method hides fields without emptying them here; their text stays in the draft,
  // and profileBody sends null for whatever the chosen method doesn't use.
  const { showUsefulLife, showLifetimeMiles, showReserveCpm } = methodFields(method);
  const close = () => onClose(form.values);
  // For the fields that hold whole numbers. The method is excluded because it is picked from the
  // chips, not typed.
  const count = (name: Exclude<keyof ProfileDraft, 'method'>, label: string) => (
    <TextField label={label} keyboardType="number-pad" {...form.field(name)} />
  );

  return (
    <>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        // Out to the card's edges, so that on a small phone the last method shows that it is there.
        style={{ marginHorizontal: -spacing.screen }}
        contentContainerStyle={{ paddingHorizontal: spacing.screen }}
      >
        <ChoiceChips
          label={t('depreciation.title')}
          value={method}
          options={DEPRECIATION_METHODS.map((value) => ({ value, label: methodLabel(t, value) }))}
          onChange={(chosen) => form.set({ method: chosen })}
          testID="depreciation-method"
        />
      </ScrollView>
      <AppText variant="caption">{methodHelp(t, method)}</AppText>
      <FieldRow>
        <TextField
          label={t('depreciation.fields.purchasePrice')}
          {...AMOUNT_INPUT}
          {...form.field('purchase_price_cents', 'residual_value_cents')}
        />
        <TextField
          label={t('depreciation.fields.residual')}
          {...AMOUNT_INPUT}
          {...form.field('residual_value_cents')}
        />
      </FieldRow>
      {showUsefulLife ? count('useful_life_months', t('depreciation.fields.usefulLifeMonths')) : null}
      {showLifetimeMiles ? count('lifetime_miles', t('depreciation.fields.lifetimeMiles')) : null}
      {showReserveCpm ? count('reserve_cpm_cents', t('depreciation.fields.reserveCpm')) : null}
      <FormError text={form.errors.banner} />
      <FieldRow>
        <Button label={t('common.save')} onPress={form.submit} loading={form.isBusy} testID="depreciation-save" />
        <Button variant="secondary" label={t('common.cancel')} onPress={close} disabled={form.isBusy} />
      </FieldRow>
      {profile ? (
        <Button
          variant="secondary"
          label={t('depreciation.delete')}
          onPress={() => form.attempt(() => write(null).then(close))}
          disabled={form.isBusy}
        />
      ) : null}
    </>
  );
}
