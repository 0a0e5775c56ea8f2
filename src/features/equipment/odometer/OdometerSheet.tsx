/*
 * Takes a new odometer reading for a truck and lists some of its earlier readings, which can be
 * corrected or deleted in place. Two separate forms are at work: one for the new reading, and one
 * shared by the rows for the correction. A new reading is checked as a whole number, compared with
 * the current one and recorded under today's date. Only then is the field emptied and the sheet
 * closed.
 */
import { View } from 'react-native';
import { useForm } from '@/core/form/useForm';
import { FailedRead } from '@/core/screen/FailedRead';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, dayHere, numberFormat, spacing, TextField } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { checkWhole, mistakesIn, quantityOf } from '../editing/typedFields';
import { SheetForm } from '../service/SheetForm';
import { useMileageHistory, useRecordOdometer } from './queries';
import { ReadingRow, useReadingFix } from './ReadingRow';

type OdometerSheetProps = { ulid: string; current: number | null; visible: boolean; onClose: () => void };

/**
 * The list is cut to this many rows, in the order in which the history delivers them.
 */
const SHOWN_READINGS = 6;

/** What was typed lives out here, so that it is still there when the sheet is opened again. */
export function OdometerSheet({ ulid, current, visible, onClose }: OdometerSheetProps) {
  const { t, language } = useTexts();
  const history = useMileageHistory('truck', ulid);
  const { mutateAsync: record } = useRecordOdometer('truck', ulid);
  // Created once here and passed to each row, so at most one reading is open for correction at a
  // time.
  const fix = useReadingFix();
  const grouped = current === null ? '' : numberFormat(language).format(current);
  const form = useForm({
    initial: { odometer: '' },
    // One digit is enough to enable saving; whether the text is a proper whole number is left to
    // the check.
    isComplete: ({ odometer }) => /\d/.test(odometer),
    check: (typed) => mistakesIn(typed, { odometer: checkWhole }, t),
    send: async (typed): Promise<void> => {
      const odometer = quantityOf(typed.odometer) ?? 0;
      // An equal value is allowed: with 512,340 as the current reading, 512,339 is refused and
      // 512,340 is recorded. An unknown reading counts as 0. The refusal ends send normally, with
      // the sheet open and the text kept for correction.
      if (odometer < (current ?? 0)) return showDialog({ title: t('service.odometerLower', { value: grouped }) });
      // A failure here skips the two steps below, so the typed value stays in the open sheet.
      await record({ odometer, recordedOn: dayHere(Date.now()) });
      // The form outlives the closed sheet, so without this the saved number would be there at the
      // next opening.
      form.set({ odometer: '' });
      onClose();
    },
    title: t('equipment.fields.odometer'),
    dialog: 'common.error',
  });
  // Empty while the history is loading, has failed or has no rows, and then the whole section is
  // left out. Readings already loaded stay visible even if a later read fails.
  const readings = history.data?.slice(0, SHOWN_READINGS) ?? [];
  return (
    <BottomSheet visible={visible} onClose={onClose} closeLabel={t('common.cancel')} testID="service-odometer-sheet">
      <SheetForm title={t('service.updateOdometer')} isSending={form.isBusy}>
        <TextField
          label={t('service.odometerNow')}
          placeholder={grouped}
          keyboardType="number-pad"
          {...form.field('odometer')}
          testID="service-odometer-input"
        />
        <Button
          label={t('common.save')}
          onPress={form.submit}
          loading={form.isBusy}
          disabled={!form.canSend}
          testID="service-odometer-save"
        />
        {history.isError && !history.data ? <FailedRead error={history.error} onRetry={history.refetch} /> : null}
        {readings.length > 0 ? (
          <View style={{ gap: 2, marginTop: spacing.sm }} testID="service-readings">
            <AppText variant="micro">{t('service.readings')}</AppText>
            <AppText variant="caption">{t('service.readingsHint')}</AppText>
            {readings.map((reading, index) => (
              <ReadingRow key={reading.ulid} reading={reading} fix={fix} divider={index < readings.length - 1} />
            ))}
          </View>
        ) : null}
      </SheetForm>
    </BottomSheet>
  );
}
