/*
 * Adds one service to a unit's plan. The user first picks a service from the options, and only
 * then do the interval fields and the save button appear. On save the typed texts are checked,
 * intervalOf turns them into numbers and the entry is sent for this unit. The sheet closes once
 * the server has accepted it.
 */
import { useForm } from '@/core/form/useForm';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useTexts } from '@/i18n/i18n';
import { BottomSheet, Button, ChoiceChips } from '@/kit';
import type { UnitRef } from '@/wallet/records';
import { mistakesIn } from '../editing/typedFields';
import { serviceTypeLabel } from '../maintenance/serviceTypes';
import { IntervalFields } from './IntervalFields';
import { INTERVAL_CHECKS, type IntervalDraft, intervalOf } from './interval';
import { useAddServiceSchedule } from './queries';
import type { SchedulableService } from './records';
import { SheetForm } from './SheetForm';

type AddFormProps = { unit: UnitRef; options: SchedulableService[]; onClose: () => void };

/**
 * AddForm is mounted only while the sheet is visible, so a cancelled draft is dropped and the next
 * opening starts without a chosen service.
 */
export function AddSheet({ visible, ...form }: AddFormProps & { visible: boolean }) {
  const { t } = useTexts();
  return (
    <BottomSheet visible={visible} onClose={form.onClose} closeLabel={t('common.cancel')} testID="service-add-sheet">
      {visible ? <AddForm {...form} /> : null}
    </BottomSheet>
  );
}

function AddForm({ unit, options, onClose }: AddFormProps) {
  const { t } = useTexts();
  const close = useWhileMounted(onClose);
  const { mutateAsync: add } = useAddServiceSchedule(unit.type, unit.ulid);
  const { values, set, field, isBusy, submit } = useForm<IntervalDraft & { service: SchedulableService | null }>({
    initial: { service: null, interval_miles: '', interval_days: '' },
    check: (draft) => mistakesIn(draft, INTERVAL_CHECKS, t),
    send: async ({ service: serviceType, ...draft }) => {
      const change = intervalOf(draft, unit.type, t);
      // When both fields are empty, intervalOf has already told the user and returned null, so
      // nothing is sent and the sheet stays open. A failed request skips the close as well, which
      // keeps the typed interval for another try.
      if (serviceType && change) await add({ serviceType, change }).then(close);
    },
    title: t('service.add'),
    fields: ['interval_miles', 'interval_days'],
    dialog: 'common.error',
  });
  return (
    <SheetForm title={t('service.add')} isSending={isBusy}>
      <ChoiceChips
        label={t('maintenance.serviceType')}
        options={options.map((value) => ({ value, label: serviceTypeLabel(value, t) }))}
        value={values.service}
        onChange={(service) => set({ service })}
        testID="service-add"
      />
      {values.service ? (
        <>
          <IntervalFields
            type={unit.type}
            miles={field('interval_miles', 'interval_days')}
            days={field('interval_days')}
            testID="service-add"
          />
          <Button label={t('service.addConfirm')} onPress={submit} loading={isBusy} testID="service-add-save" />
        </>
      ) : null}
    </SheetForm>
  );
}
