import { useTexts } from '@/i18n/i18n';
import { TextField } from '@/kit';
import { CostSheet } from '../editing/CostSheet';
import { mistakesIn } from '../editing/typedFields';
import { useSheetForm } from '../editing/useSheetForm';
import { customBody } from './costBodies';
import { amountCheck, amountIn, type CostUnit } from './costUnits';
import { RateFields, rateOf } from './RateFields';
import { type CostFormProps, useCostWriter } from './useCostWriter';

/** An expense of the user's own. Without a name or an amount it is dropped. */
export function CustomCostForm({ cost, owner, defaultUnit, onClosed }: CostFormProps & { defaultUnit: CostUnit }) {
  const { t } = useTexts();
  const { row, save, remove } = useCostWriter(cost);
  const title = row?.label || t('equipment.costs.addCustom');
  const form = useSheetForm({
    initial: { label: row?.label ?? '', ...rateOf(row, defaultUnit) },
    check: (values) => mistakesIn(values, { amount: amountCheck(values.unit) }, t),
    save: async ({ label, amount: text, unit }) => {
      const amount = amountIn(text, unit);
      if (amount > 0 && label.trim()) await save(customBody({ row, owner }, label.trim(), { unit, amount }));
    },
    remove: row && remove,
    onClosed,
  });
  return (
    <CostSheet title={title} explain={t('equipment.costs.customExplain')} {...form.sheet}>
      <TextField label={t('equipment.costs.customName')} {...form.field('label', 'amount')} testID="cost-name" />
      <RateFields
        title={title}
        amount={form.field('amount')}
        row={row}
        unit={form.values.unit}
        onUnit={(unit) => form.set({ unit })}
      />
    </CostSheet>
  );
}
