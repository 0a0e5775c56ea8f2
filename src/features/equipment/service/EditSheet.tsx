/*
 * Shows one planned service in a sheet, where it can be logged, given another interval or starting
 * point, or removed. The item passes from EditSheet through FreshForm, which waits for earlier
 * writes, to EditForm, which holds the draft. Saving waits for the server before the sheet closes,
 * while removing closes it at once and reports a failure later.
 */
import { View } from 'react-native';
import { useEarlierWrite } from '@/core/api/useEarlierWrite';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useToday } from '@/core/screen/useNow';
import { type Translate, useTexts } from '@/i18n/i18n';
import {
  AppText,
  BottomSheet,
  Button,
  colors,
  DateField,
  FieldRow,
  formatDate,
  formatMiles,
  parseDate,
  radius,
  Skeleton,
  spacing,
  TextField,
  TextLink,
  useOneAtATime,
} from '@/kit';
import { checkWhole, mistakesIn, quantityOf } from '../editing/typedFields';
import { serviceTypeLabel } from '../maintenance/serviceTypes';
import type { UnitType } from '../records';
import { IntervalFields } from './IntervalFields';
import { INTERVAL_CHECKS, intervalOf } from './interval';
import { serviceScheduleKeys } from './keys';
import { useRemoveServiceSchedule, useUpdateServiceSchedule } from './queries';
import type { ServiceItem } from './records';
import { SheetForm } from './SheetForm';

type EditProps = {
  type: UnitType;
  /** Of the plan that holds the item. */
  read: { isFetching: boolean };
  onLog: (item: ServiceItem) => void;
  onClose: () => void;
};

/** Open while there is an item; each opening fills the fields from it anew. */
export function EditSheet({ item, ...form }: EditProps & { item: ServiceItem | undefined }) {
  const { t } = useTexts();
  return (
    <BottomSheet visible={!!item} onClose={form.onClose} closeLabel={t('common.cancel')} testID="service-edit">
      {item ? <FreshForm key={item.ulid} item={item} {...form} /> : null}
    </BottomSheet>
  );
}

/**
 * EditForm fills its fields from the item it is mounted with. Mounting it on an item from before
 * an earlier change would show the old numbers, and the next save would send them back, so a
 * skeleton stands in until that change is through.
 */
function FreshForm(props: EditProps & { item: ServiceItem }) {
  const isWaiting = useEarlierWrite(serviceScheduleKeys.all, props.read);
  return isWaiting ? <Skeleton height={320} radius={radius.card} /> : <EditForm {...props} />;
}

/**
 * The day decides: without one the service counts as never logged, even if an odometer is there.
 * With 2025-03-07 and 508000 the text is "Last done Mar 7, 2025 · 508,000 mi"; without miles the
 * part from the dot on is left out.
 */
function lastDoneText({ last_done_on: day, last_done_odometer: miles }: ServiceItem, t: Translate, locale: string) {
  if (!day) return t('service.neverLogged');
  const odometer = miles == null ? '' : ` · ${formatMiles(miles, locale)}`;
  return t('service.lastDone', { date: formatDate(day, locale), odometer });
}

function useEditForm(item: ServiceItem, type: UnitType, onSaved: () => void) {
  const { t } = useTexts();
  const { mutateAsync: update } = useUpdateServiceSchedule();
  return useForm({
    // The starting point that was typed in, not the last-done point, which may come from a record or a paper.
    initial: {
      interval_miles: String(item.interval_miles ?? ''),
      interval_days: String(item.interval_days ?? ''),
      baseline_on: item.baseline_on,
      baseline_odometer: String(item.baseline_odometer ?? ''),
    },
    check: (draft) => mistakesIn(draft, { ...INTERVAL_CHECKS, baseline_odometer: checkWhole }, t),
    send: async (draft) => {
      const interval = intervalOf(draft, type, t);
      // The user has been told by intervalOf by now; returning here leaves the sheet open.
      if (!interval) return;
      // A trailer's form has no odometer field, so null goes out whatever the draft holds.
      const baselineOdometer = type === 'truck' ? quantityOf(draft.baseline_odometer) : null;
      // All four values are sent on each save, not just the changed ones. If the miles become
      // "15,000" and the days are emptied, 15000 and null go out together with the untouched
      // starting point.
      await update({ ulid: item.ulid, change: { ...interval, baselineOn: draft.baseline_on, baselineOdometer } });
      onSaved();
    },
    title: serviceTypeLabel(item.service_type, t),
    dialog: 'common.error',
  });
}

function EditForm({ item, type, onLog, onClose }: EditProps & { item: ServiceItem }) {
  const { t, language } = useTexts();
  const today = useToday();
  // onClose clears whichever item the plan has open, so a save that is answered late must not call
  // it after this form is gone: it could shut the sheet of another service.
  const { values, set, field, errors, isBusy, submit } = useEditForm(item, type, useWhileMounted(onClose));
  const { mutateAsync: remove } = useRemoveServiceSchedule();
  // A second press while the question is still open does nothing, so the user is asked once.
  const confirmRemove = useOneAtATime(async () => {
    const question = { title: t('service.removeTitle'), message: t('service.removeBody'), action: t('service.remove') };
    if (!(await askToConfirm(question))) return;
    // Not awaited: the sheet closes right away, and a removal that fails is reported by
    // showFailure, which doesn't need the form.
    remove(item.ulid).catch(showFailure);
    onClose();
  });
  // Logging hands the item to onLog and doesn't save the draft. The starting date can't be picked
  // later than today, and only a truck is asked for the miles that go with it.
  return (
    <SheetForm title={serviceTypeLabel(item.service_type, t)} isSending={isBusy}>
      <AppText variant="caption">{lastDoneText(item, t, language)}</AppText>
      <Button label={t('service.log')} onPress={() => onLog(item)} testID="service-log" />
      <AppText variant="micro" style={{ marginTop: spacing.xs }}>
        {t('service.interval')}
      </AppText>
      <IntervalFields
        type={type}
        miles={field('interval_miles', 'interval_days')}
        days={field('interval_days')}
        testID="service-edit"
      />
      <View style={{ gap: 2, marginTop: spacing.xs }}>
        <AppText variant="micro">{t('service.startingPoint')}</AppText>
        <AppText variant="caption">{t('service.startingPointHint')}</AppText>
      </View>
      <FieldRow>
        <DateField
          label={t('service.lastDoneOn')}
          value={values.baseline_on}
          onChange={(baseline_on) => set({ baseline_on })}
          maximumDate={parseDate(today) ?? undefined}
          error={errors.baseline_on}
          testID="service-edit-last-on"
        />
        {type === 'truck' ? (
          <TextField
            label={t('service.lastDoneMiles')}
            keyboardType="number-pad"
            {...field('baseline_odometer')}
            testID="service-edit-last-odo"
          />
        ) : null}
      </FieldRow>
      <Button
        variant="secondary"
        label={t('common.save')}
        onPress={submit}
        loading={isBusy}
        testID="service-edit-save"
      />
      <TextLink
        role="button"
        variant="bodyStrong"
        color={colors.danger}
        onPress={confirmRemove}
        style={{ paddingVertical: spacing.sm, marginBottom: 6 }}
        testID="service-edit-remove"
      >
        {t('service.remove')}
      </TextLink>
    </SheetForm>
  );
}
