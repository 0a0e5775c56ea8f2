/*
 * Edits an expense that the user names, in a sheet with a name, an amount and the unit that the
 * amount is counted in. The writer supplies the row and the calls that store it; the sheet form
 * checks the values before it saves them.
 */
import { useTexts } from '@/i18n/i18n';
import { TextField } from '@/kit';
import { CostSheet } from '../editing/CostSheet';
import { mistakesIn } from '../editing/typedFields';
import { useSheetForm } from '../editing/useSheetForm';
import { customBody } from './costBodies';
import { amountCheck, amountIn, type CostUnit } from './costUnits';
import { RateFields, rateOf } from './RateFields';
import { type CostFormProps, useCostWriter } from './useCostWriter';

/** An expense of the user's own. It needs a name and an amount; a new one that has neither is dropped. */
export function CustomCostForm({ cost, owner, defaultUnit, onClosed }: CostFormProps & { defaultUnit: CostUnit }) {
  const { t } = useTexts();
  const { row, save, remove } = useCostWriter(cost);
  const title = row?.label || t('equipment.costs.addCustom');
  const form = useSheetForm({
    title,
    initial: { label: row?.label ?? '', ...rateOf(row, defaultUnit) },
    // A new cost left blank passes without mistakes, so the sheet can close. The same blanks on an
    // existing row are refused.
    check: (values) => {
      const { unit } = values;
      const unreadable = mistakesIn(values, { amount: amountCheck(unit) }, t)?.amount;
      const label = values.label.trim() ? undefined : t('market.my.requiredError');
      // Zero is refused as well as blank. Where the text can't be read, the more exact message
      // goes first.
      const amount = amountIn(values.amount, unit) > 0 ? undefined : (unreadable ?? t('expenses.amountInvalid'));
      const isEmpty = !row && label && !values.amount.trim();
      return isEmpty || !(label || amount) ? undefined : { label, amount };
    },
    save: async ({ label, amount: text, unit }) => {
      const amount = amountIn(text, unit);
      // A blank new cost that passed the check has amount 0 and ends here, without a request.
      if (amount > 0) await save(customBody({ row, owner }, label.trim(), { unit, amount }));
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
