/*
 * Records that a unit goes to a driver: name, day, miles, photos and a list of equipment. The form
 * checks the draft, prepares the photos, creates the handover and then tells the caller. Changes
 * to the item cards all go through one helper that updates the form's list. A save that is
 * abandoned on its way can be taken back with the remover of the same hook that creates.
 */
import { StyleSheet, View } from 'react-native';
import { TypedDateField } from '@/core/form/TypedDateField';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, FieldRow, FormError, FormFields, layout, spacing, TextField, useBins } from '@/kit';
import { prepareImageForUpload } from '@/media/prepare';
import { usePreparedFiles } from '@/media/usePreparedFiles';
import { useHeldFiles } from '@/outbox/useHeldFiles';
import type { UnitRef } from '@/wallet/records';
import { PhotosField } from '../editing/PhotosField';
import { addItem, handoverInput, handoverMistakes, type ItemDraft, NO_HANDOVER, valueMistake } from './handoverDraft';
import { useCreateHandover } from './handovers';
import { ItemCard } from './ItemCard';

export function HandoverForm({ unit, onSaved }: { unit: UnitRef; onSaved: () => void }) {
  const { t } = useTexts();
  // `create` and `remove` come from one writer and belong together: what the first has sent, the
  // second can take back.
  const { mutateAsync: create, remove } = useCreateHandover(unit.ulid);
  const { sendWith, takeBack } = usePreparedFiles(prepareImageForUpload);
  const form = useForm({
    initial: NO_HANDOVER,
    // Only the name and the day are required, and spaces don't count. Whether the day is a valid
    // date is left to `check`.
    isComplete: ({ driver_name, handed_on }) => driver_name.trim() !== '' && handed_on.trim() !== '',
    check: (draft) => handoverMistakes(draft, t),
    send: async (draft) => {
      // The photos are prepared before `create` runs and replace the picked ones in its input. If
      // this rejects, the photos stay held and the form stays open.
      await sendWith(draft.photos, (photos) => create({ ...handoverInput(draft, unit), photos }));
      letGo();
      onSaved();
    },
    title: t('handover.add'),
    fields: ['driver_name', 'handed_on', 'odometer'],
    dialog: 'wallet.uploadFailedTitle',
  });
  // Holds the files of the picked photos for as long as the form needs them. `send` can use
  // `letGo` although it is declared later, since it runs only on submit.
  const letGo = useHeldFiles(form.values.photos, false, {
    isSaving: form.isBusy,
    // Passes the remover on, so a handover that was discarded while being saved can be deleted.
    takeBack: () => takeBack(remove),
  });
  // Works on the items that `form.set` hands over and not on those of this render, so an edit
  // doesn't undo one made just before. Cards are found by `id`, because positions shift when one
  // is removed: without the first of the items 1, 2 and 3, item 2 stands first but is still 2.
  const changeItems = (next: (items: ItemDraft[]) => ItemDraft[]) => form.set(({ items }) => ({ items: next(items) }));
  const tapBin = useBins(form.values.items.length);
  // More follows these fields, so their return key doesn't send the form.
  const odometer = { ...form.field('odometer'), returnKeyType: 'done' as const, onSubmitEditing: undefined };

  return (
    <FormFields isSending={form.isBusy} style={styles.form}>
      <TextField label={t('handover.driverName')} autoCapitalize="words" {...form.field('driver_name', 'handed_on')} />
      <FieldRow>
        <TypedDateField
          label={t('handover.handedOn')}
          placeholder="2026-07-01"
          {...form.field('handed_on', 'odometer')}
        />
        <TextField label={t('handover.odometer')} keyboardType="number-pad" {...odometer} />
      </FieldRow>
      <PhotosField label={t('handover.photos')} draftName={`handover ${unit.ulid}`} form={form} testID="handover" />
      <View style={layout.stackSm}>
        <AppText variant="label">{t('handover.items')}</AppText>
        {form.values.items.map((item) => (
          <ItemCard
            key={item.id}
            item={item}
            valueError={form.errors.items && valueMistake(item, t)}
            onChange={(changes) =>
              changeItems((items) => items.map((other) => (other.id === item.id ? { ...other, ...changes } : other)))
            }
            onRemove={() => tapBin(() => changeItems((items) => items.filter(({ id }) => id !== item.id)))}
          />
        ))}
        <Button variant="secondary" label={t('handover.addItem')} onPress={() => changeItems(addItem)} />
      </View>
      <FormError text={form.errors.items} />
      <Button
        label={t('handover.save')}
        onPress={form.submit}
        loading={form.isBusy}
        disabled={!form.canSend}
        testID="handover-save"
      />
    </FormFields>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.lg },
});
