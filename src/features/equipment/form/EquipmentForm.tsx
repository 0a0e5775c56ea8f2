/*
 * Lays out the fields of a truck or a trailer in four cards, with the submit button and an
 * optional footer below. `useUnitForm` holds the values, errors and sending; the components here
 * only read from it and report changes to it. The kind decides between ownership and trailer type,
 * and is passed on to the fields that differ further down. The caller supplies the saving through
 * `onSubmit` and learns of its success through `onSaved`.
 */
import type { ReactNode } from 'react';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, FormFields, layout, Select, TextField } from '@/kit';
import { ownershipLabel, trailerTypeLabel } from '../labels';
import { OWNERSHIPS, TRAILER_TYPES, type Unit, type UnitType } from '../records';
import { type PhotoSource, UnitPhotoField } from './UnitPhotoField';
import { type SubmitUnit, useUnitForm } from './useUnitForm';
import { PlateFields, VehicleFields } from './VehicleFields';

type EquipmentFormProps = {
  /**
   * Also chooses the check and the body: a truck sends ownership and miles, a trailer its type.
   */
  kind: UnitType;
  /** The unit to edit, as it is when the form opens. */
  initial?: Unit | undefined;
  submitLabel: string;
  /**
   * For work of the caller's own. It is joined with the form's busy state, so either one marks the
   * fields as sending and the button as loading.
   */
  busy?: boolean | undefined;
  autoFocus?: boolean | undefined;
  /** Under the submit button. */
  footer?: ReactNode;
  /**
   * The photo that the unit already has. It is only displayed, and is never part of what
   * `onSubmit` receives.
   */
  existingPhoto?: PhotoSource | null | undefined;
  /** Saves the unit, usually with `useSaveUnit`. When it rejects, the form says why and keeps what was typed. */
  onSubmit: SubmitUnit;
  /**
   * Called once `onSubmit` has resolved, and not after a rejection, so the caller can close the
   * screen here.
   */
  onSaved: () => void;
};

/** Creates or edits a truck or a trailer. It doesn't scroll by itself. */
export function EquipmentForm({
  kind,
  initial,
  submitLabel,
  busy = false,
  autoFocus = false,
  footer,
  existingPhoto = null,
  onSubmit,
  onSaved,
}: EquipmentFormProps) {
  const { t } = useTexts();
  // `initial` is read when the form opens. A caller that has to load the unit must render the form
  // only after that, or the fields start out empty.
  const form = useUnitForm(kind, initial, onSubmit, onSaved);
  return (
    <FormFields isSending={busy || form.isBusy} style={layout.stack}>
      <Section title={t('equipment.form.unit')}>
        <TextField
          {...form.text('unit_number', 'vin')}
          autoFocus={autoFocus}
          autoCorrect={false}
          testID="unit-number"
        />
        {kind === 'truck' ? (
          <Select
            label={t('equipment.fields.ownership')}
            value={form.values.ownership}
            options={OWNERSHIPS.map((value) => ({ value, label: ownershipLabel(value, t) }))}
            onChange={(ownership) => form.set({ ownership })}
            error={form.errors.ownership}
            testID="unit-ownership"
          />
        ) : (
          <Select
            label={t('equipment.fields.trailerType')}
            value={form.values.trailer_type}
            options={TRAILER_TYPES.map((value) => ({ value, label: trailerTypeLabel(value, t) }))}
            onChange={(trailer_type) => form.set({ trailer_type })}
            error={form.errors.trailer_type}
            testID="unit-trailer-type"
          />
        )}
      </Section>
      <Section title={t('equipment.form.vehicle')}>
        <VehicleFields kind={kind} form={form} />
      </Section>
      <Section title={t('equipment.form.registration')}>
        <PlateFields kind={kind} form={form} />
      </Section>
      <Section title={t('equipment.form.photo')}>
        <UnitPhotoField
          photo={form.values.photo}
          existingPhoto={existingPhoto}
          onPick={form.pickPhoto}
          onRemove={() => form.set({ photo: null })}
        />
      </Section>
      <Button
        label={submitLabel}
        loading={busy || form.isBusy}
        disabled={!form.canSend}
        onPress={form.submit}
        testID="unit-submit"
      />
      {footer}
    </FormFields>
  );
}

/**
 * The heading role lets screen reader users jump from card to card.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Card style={layout.stack}>
      <AppText variant="h3" role="heading">
        {title}
      </AppText>
      {children}
    </Card>
  );
}
