/*
 * Edits a truck's odometer in place. A submit runs check and then send, and both turn the text
 * into a number with quantityOf. A changed number is written through the truck's update, the
 * mileage history is refreshed, and onDone closes the editor.
 */
import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { refreshRecords } from '@/core/api/refreshRecords';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { Button, formatMiles, layout, spacing, TextField } from '@/kit';
import { checkMiles, mistakesIn, quantityOf } from '../editing/typedFields';
import { useUpdateTruck } from '../mutations';
import { ptiKeys } from '../pti/keys';
import type { Truck } from '../records';

/** Takes a new reading in the place of the odometer's cell. An empty or unchanged field stores nothing. */
export function OdometerEditor({ truck, onDone }: { truck: Truck; onDone: () => void }) {
  const { t, language } = useTexts();
  const client = useQueryClient();
  const { mutateAsync: update } = useUpdateTruck(truck.ulid);
  const form = useForm({
    initial: { odometer: String(truck.odometer ?? '') },
    check: (values) => {
      const miles = quantityOf(values.odometer);
      // With 512,340 stored, 512,000 is refused, while 512,340 itself passes and is then skipped
      // in send. A truck without a reading counts as 0, and null, as from an empty field, is not
      // too low.
      const isTooLow = miles !== null && miles < (truck.odometer ?? 0);
      const tooLow = { odometer: t('equipment.odo.tooLow', { min: formatMiles(truck.odometer, language) }) };
      // Text that checkMiles refuses is reported first; the lower limit is told only when there is
      // no such mistake.
      return mistakesIn(values, { odometer: checkMiles }, t) ?? (isTooLow ? tooLow : undefined);
    },
    send: async (values) => {
      const odometer = quantityOf(values.odometer);
      if (odometer !== null && odometer !== truck.odometer) {
        // A rejected update skips the refresh and onDone, so the editor stays open with what was
        // typed.
        await update({ unit_number: truck.unit_number ?? '', odometer });
        // Not awaited: the editor closes without waiting for the history.
        void refreshRecords(client, ptiKeys.mileage(truck.ulid));
      }
      onDone();
    },
    title: t('equipment.fields.odometer'),
  });
  return (
    <View style={styles.editor}>
      <TextField
        {...form.field('odometer')}
        accessibilityLabel={t('equipment.fields.odometer')}
        placeholder={t('equipment.fields.odometer')}
        error={form.errors.odometer ?? form.errors.banner}
        keyboardType="number-pad"
        autoFocus
        containerStyle={layout.fill}
        testID="odometer-input"
      />
      <Button
        label={t('common.save')}
        fullWidth={false}
        onPress={form.submit}
        loading={form.isBusy}
        testID="odometer-save"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { width: '100%', flexDirection: 'row', gap: spacing.sm, paddingVertical: spacing.sm },
});
