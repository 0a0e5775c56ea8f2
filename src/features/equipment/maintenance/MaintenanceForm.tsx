/*
 * Draws the form for logging a service on one unit and sends it with its invoices. Typed values,
 * the service choice and the picked files share one draft held by useForm. On save, the draft is
 * checked, its files are prepared, and the converted entries go out together with them. Once that
 * has succeeded, the held files are let go and the owner is told through onSaved.
 */
import { StyleSheet, View } from 'react-native';
import { TypedDateField } from '@/core/form/TypedDateField';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, ChoiceChips, FieldRow, FormFields, layout, TextField } from '@/kit';
import { prepareFileForUpload } from '@/media/prepare';
import { usePreparedFiles } from '@/media/usePreparedFiles';
import { useHeldFiles } from '@/outbox/useHeldFiles';
import type { UnitRef } from '@/wallet/records';
import { AMOUNT_INPUT } from '../editing/typedFields';
import { checkDraft, entriesOf, isComplete, type MaintenanceDraft } from './draft';
import { Invoices } from './Invoices';
import { useCreateMaintenance } from './queries';
import { MAINTENANCE_SERVICE_TYPES, serviceTypeLabel } from './serviceTypes';
import { useInvoicePicker } from './useInvoicePicker';

type MaintenanceFormProps = { unit: UnitRef; initial: MaintenanceDraft; onSaved: () => void };

/**
 * The typed inputs by their draft names, in the order in which they stand on the screen. Service
 * and invoices are left out because they are chosen, not typed.
 */
const TYPED = ['performed_on', 'cost_cents', 'odometer', 'next_due_on', 'vendor', 'notes'] as const;

export function MaintenanceForm({ unit, initial, onSaved }: MaintenanceFormProps) {
  const { t } = useTexts();
  // The remove function belongs to the same writer as create. It is handed to takeBack below, for
  // an entry that is given up after sending has begun.
  const { mutateAsync: create, remove } = useCreateMaintenance(unit.ulid);
  const { sendWith, takeBack } = usePreparedFiles(prepareFileForUpload);
  const form = useForm<MaintenanceDraft>({
    initial,
    isComplete,
    check: (draft) => checkDraft(draft, t),
    send: async (draft) => {
      // The request is made inside sendWith because create needs prepared files, while the draft
      // holds only picked ones. A failure in either step rejects here, so the two calls below are
      // skipped and the form keeps its draft and invoices for another try.
      await sendWith(draft.invoices, (files) =>
        create({ equipableType: unit.type, equipableUlid: unit.ulid, ...entriesOf(draft), files }),
      );
      // Runs only after the entry was created, and before onSaved, which may close the form. The
      // constant is declared further down, which works because send is called after the render has
      // finished, never during it.
      letGo();
      onSaved();
    },
    title: t('maintenance.add'),
    fields: [...TYPED],
    dialog: 'wallet.uploadFailedTitle',
  });
  // Ties the picked files to this form for as long as they are unsent. It has to follow useForm,
  // since it reads the form's invoices and busy state.
  const letGo = useHeldFiles(form.values.invoices, false, {
    isSaving: form.isBusy,
    takeBack: () => takeBack(remove),
  });
  const { values, set, field, isBusy } = form;
  // The new list is built from the invoices present when the file arrives, not from those of the
  // render in which picking began. A file removed in the meantime therefore stays removed.
  const [isAdding, addInvoice] = useInvoicePicker((file) => set(({ invoices }) => ({ invoices: [...invoices, file] })));
  return (
    <FormFields isSending={isBusy} style={layout.stackWide}>
      <View style={layout.stackSm}>
        <AppText variant="label">{t('maintenance.serviceType')}</AppText>
        <ChoiceChips
          label={t('maintenance.serviceType')}
          options={MAINTENANCE_SERVICE_TYPES.map((value) => ({ value, label: serviceTypeLabel(value, t) }))}
          value={values.service}
          onChange={(service) => set({ service })}
          testID="mn-type"
        />
      </View>
      <FieldRow>
        <TypedDateField
          label={t('maintenance.performedOn')}
          placeholder="2026-05-10"
          {...field('performed_on', 'cost_cents')}
          testID="mn-date"
        />
        <TextField
          label={t('maintenance.cost')}
          {...AMOUNT_INPUT}
          {...field('cost_cents', 'odometer')}
          testID="mn-cost"
        />
      </FieldRow>
      <FieldRow>
        <TextField
          label={t('maintenance.odometer')}
          keyboardType="number-pad"
          {...field('odometer', 'next_due_on')}
          testID="mn-odometer"
        />
        <TypedDateField
          label={t('maintenance.nextDue')}
          placeholder="2026-11-10"
          {...field('next_due_on', 'vendor')}
          testID="mn-next-due"
        />
      </FieldRow>
      <TextField label={t('maintenance.vendor')} {...field('vendor', 'notes')} testID="mn-vendor" />
      <Invoices
        files={values.invoices}
        isAdding={isAdding}
        onAdd={addInvoice}
        onRemove={(position) => set(({ invoices }) => ({ invoices: invoices.filter((_, at) => at !== position) }))}
      />
      <TextField
        {...field('notes')}
        label={t('maintenance.notes')}
        multiline
        numberOfLines={2}
        // The return key begins a new line.
        returnKeyType="default"
        onSubmitEditing={undefined}
        inputStyle={styles.notes}
        testID="mn-notes"
      />
      <Button
        label={t('maintenance.save')}
        onPress={form.submit}
        loading={isBusy}
        // The service would be saved without the invoice that is on its way.
        disabled={!form.canSend || isAdding}
        testID="mn-save"
      />
    </FormFields>
  );
}

const styles = StyleSheet.create({
  notes: { minHeight: 60, textAlignVertical: 'top' },
});
