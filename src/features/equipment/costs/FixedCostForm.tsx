/*
 * Edits a cost that has a fixed place on the unit and pays for a span of days. There is one amount
 * and two optional dates, and each of them is committed as soon as its field is done. The writer
 * holds the current row, so that later commits in the same sheet build on what is stored. Below
 * the fields, the cost per day is worked out from the values in the form.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, DateField, dollarsToCents, FieldRow, parseDate, TextField } from '@/kit';
import { CostSheet } from '../editing/CostSheet';
import { AMOUNT_INPUT, centsText, checkAmount, mistakesIn } from '../editing/typedFields';
import { useSheetForm } from '../editing/useSheetForm';
import { slotBody } from './costBodies';
import { costUnitLabel, costUnitOf } from './costUnits';
import type { AnnualCost } from './economics';
import { dailyLine } from './perDay';
import { type CostFormProps, useCostWriter } from './useCostWriter';

/** Registration, insurance or the use tax: an amount, and the days that it pays for. */
export function FixedCostForm({ slot, cost, owner, onClosed }: CostFormProps & { slot: AnnualCost }) {
  const { t, language } = useTexts();
  const { row, save, remove } = useCostWriter(cost);
  const title = t(`wallet.type.${slot}`);
  // A stored row keeps the unit it was entered in; a new one is counted per year.
  const unit = row ? costUnitOf(row) : 'per_year';
  const form = useSheetForm({
    title,
    initial: { amount: centsText(row?.amount), starts_on: row?.starts_on ?? null, ends_on: row?.ends_on ?? null },
    check: (values) => mistakesIn(values, { amount: checkAmount }, t),
    // `days` gathers `starts_on` and `ends_on`, which go to the body together.
    save: async ({ amount: text, ...days }) => {
      // Text without an amount counts as 0, so dates can be committed before an amount is typed;
      // with no row yet, null is saved instead of a body.
      const amount = dollarsToCents(text) ?? 0;
      // An emptied amount sets a row that was there before to 0, and deletes one that this sheet has made.
      await save(amount > 0 || row ? slotBody({ row, owner }, slot, title, { unit, amount, ...days }) : null);
    },
    remove: cost?.amount ? remove : undefined,
    onClosed,
  });
  const { amount, starts_on, ends_on } = form.values;
  // The form's values are laid over the row, so the line follows the typing before anything is
  // saved. It is hidden when there is nothing to say.
  const perDay = dailyLine({ ...row, amount: dollarsToCents(amount) ?? 0, starts_on, ends_on }, t, language);

  // The amount's blur handler is wrapped so that the blur event isn't taken for a change. The date
  // fields pass the chosen day along with the commit, and the second picker starts at the first
  // date when there is one.
  return (
    <CostSheet title={title} explain={t(`equipment.costs.explain.${slot}`)} {...form.sheet}>
      <TextField
        {...AMOUNT_INPUT}
        {...form.field('amount')}
        accessibilityLabel={title}
        hint={unit === 'per_year' ? undefined : costUnitLabel(unit, t)}
        onBlur={() => form.commit()}
        testID="cost-amount"
      />
      <FieldRow>
        <DateField
          label={t('equipment.costs.validFrom')}
          value={starts_on}
          error={form.errors.starts_on}
          onChange={(day) => form.commit({ starts_on: day })}
          testID="cost-from"
        />
        <DateField
          label={t('equipment.costs.validTo')}
          value={ends_on}
          error={form.errors.ends_on}
          minimumDate={parseDate(starts_on ?? '') ?? undefined}
          onChange={(day) => form.commit({ ends_on: day })}
          testID="cost-to"
        />
      </FieldRow>
      {perDay ? (
        <AppText variant="label" color={colors.accentPurple} testID="cost-per-day">
          {perDay}
        </AppText>
      ) : null}
    </CostSheet>
  );
}
