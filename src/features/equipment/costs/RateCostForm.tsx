import { useTexts } from '@/i18n/i18n';
import { CostSheet } from '../editing/CostSheet';
import { mistakesIn } from '../editing/typedFields';
import { useSheetForm } from '../editing/useSheetForm';
import { slotBody } from './costBodies';
import { amountCheck, amountIn } from './costUnits';
import { RateFields, rateOf } from './RateFields';
import { type CostFormProps, useCostWriter } from './useCostWriter';

/** The depreciation that the owner sets aside. Emptying the amount deletes its row. */
export function RateCostForm({ cost, owner, onClosed }: CostFormProps) {
  const { t } = useTexts();
  const { row, save, remove } = useCostWriter(cost);
  const title = t('equipment.costs.depreciationTitle');
  const form = useSheetForm({
    title,
    initial: rateOf(row, 'per_week'),
    check: (values) => mistakesIn(values, { amount: amountCheck(values.unit) }, t),
    save: async ({ amount: text, unit }) => {
      const amount = amountIn(text, unit);
      await save(amount > 0 ? slotBody({ row, owner }, 'depreciation', 'Depreciation', { unit, amount }) : null);
    },
    remove: cost?.amount ? remove : undefined,
    onClosed,
  });
  return (
    <CostSheet title={title} explain={t('equipment.costs.explain.depreciation')} {...form.sheet}>
      <RateFields
        title={title}
        amount={{ ...form.field('amount'), onBlur: () => form.commit() }}
        row={row}
        unit={form.values.unit}
        // After a failure a unit isn't saved by itself: it waits for "Done", with the amount that it belongs to.
        onUnit={(unit) => (form.sheet.onDiscard ? form.set({ unit }) : form.commit({ unit }))}
      />
    </CostSheet>
  );
}
