/*
 * Shows one odometer reading as a row that can be deleted or turned into an input for correcting
 * it. The correction lives in a single form outside the rows, and its ulid says which row is open.
 * Tapping a row fills that form, saving sends it, and success empties the ulid, which turns the
 * input back into plain text. Deleting is each row's own matter and asks first.
 */
import { StyleSheet, View } from 'react-native';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  colors,
  dotted,
  formatDate,
  formatMiles,
  IconButton,
  layout,
  numberFormat,
  spacing,
  TextField,
  Touchable,
  Trash2,
  useBusy,
} from '@/kit';
import { checkWhole, mistakesIn, quantityOf } from '../editing/typedFields';
import { labelOf } from '../labels';
import { useDeleteOdometerReading, useFixOdometerReading } from './queries';
import type { OdometerReading } from './readings';

/** The one reading that is being corrected; none while its `ulid` is empty. */
export function useReadingFix() {
  const { t } = useTexts();
  const { mutateAsync: update } = useFixOdometerReading();
  const form = useForm({
    initial: { ulid: '', odometer: '' },
    check: (typed) => mistakesIn(typed, { odometer: checkWhole }, t),
    send: async ({ ulid, odometer: typed }): Promise<void> => {
      const odometer = quantityOf(typed);
      // An emptied field sends nothing and leaves the row open, since a correction needs a number.
      // A typed 0 is not null and is sent.
      if (odometer === null) return;
      await update({ ulid, odometer });
      // Closes the row, and only after the update succeeded; a failure leaves the typed number in
      // its input. The odometer text may stay, as beginFix overwrites it.
      form.set({ ulid: '' });
    },
    title: t('equipment.fields.odometer'),
    fields: ['odometer'],
    dialog: 'common.error',
  });
  return form;
}

/**
 * All rows of a list must get the same fix. With one form for each, several rows could be open at
 * once.
 */
type ReadingRowProps = { reading: OdometerReading; fix: ReturnType<typeof useReadingFix>; divider: boolean };

export function ReadingRow({ reading, fix, divider }: ReadingRowProps) {
  const { t, language } = useTexts();
  const { ulid } = reading;
  // A reading without a number is shown as 0 miles, while its input starts empty.
  const miles = reading.odometer ?? 0;
  const { mutateAsync: remove } = useDeleteOdometerReading();
  // The busy state covers the question as well as the request, so the delete button stays disabled
  // until both are over.
  const [isDeleting, confirmDelete] = useBusy(async () => {
    const agreed = await askToConfirm({
      title: t('service.deleteReadingTitle'),
      message: t('service.deleteReadingBody', { value: numberFormat(language).format(miles) }),
      action: t('service.deleteReading'),
    });
    // Declining ends here without a request. A failure is shown and goes no further, so the row
    // becomes usable again.
    if (agreed) await remove(ulid).catch(showFailure);
  });
  // Opening another row moves the one correction there and drops what was typed but not saved.
  // Rows can't be opened while a correction is being saved; otherwise the end of that save would
  // close the newly opened row.
  const beginFix = () => {
    fix.set({ ulid, odometer: String(reading.odometer ?? '') });
    // Mistakes belong to the shared form, so one found in the row opened before would otherwise
    // show up under this one.
    fix.setErrors({});
  };
  return (
    <View style={[styles.row, divider && layout.ruleBelow]} testID={`reading-${ulid}`}>
      {fix.values.ulid === ulid ? (
        <>
          <TextField
            accessibilityLabel={t('service.lastDoneMiles')}
            keyboardType="number-pad"
            autoFocus
            {...fix.field('odometer')}
            containerStyle={layout.fill}
            testID={`reading-edit-${ulid}`}
          />
          <Button
            variant="secondary"
            fullWidth={false}
            label={t('common.save')}
            onPress={fix.submit}
            loading={fix.isBusy}
            testID={`reading-save-${ulid}`}
          />
        </>
      ) : (
        <>
          <Touchable
            onPress={beginFix}
            disabled={fix.isBusy}
            style={[layout.fill, styles.texts]}
            testID={`reading-open-${ulid}`}
          >
            <AppText variant="bodyStrong">{formatMiles(miles, language)}</AppText>
            <AppText variant="caption">
              {dotted(
                formatDate(reading.recorded_on, language),
                labelOf('service.source.', reading.source ?? 'manual', t),
              )}
            </AppText>
          </Touchable>
          <IconButton
            icon={Trash2}
            color={colors.danger}
            label={t('service.deleteReading')}
            about={formatMiles(miles, language)}
            onPress={confirmDelete}
            disabled={isDeleting}
            testID={`reading-delete-${ulid}`}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingVertical: 6 },
  texts: { justifyContent: 'center', gap: 2 },
});
