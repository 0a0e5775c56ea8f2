import { useTexts } from '@/i18n/i18n';
import { FieldRow, Select, TextField, type TextFieldProps } from '@/kit';
import { AMOUNT_INPUT } from '../editing/typedFields';
import type { Cost } from './costRecords';
import { COST_UNITS, type CostUnit, costUnitLabel, costUnitOf } from './costUnits';

type RateFieldsProps = {
  title: string;
  amount: TextFieldProps;
  /** Its own unit is offered beside the usual ones. */
  row: Cost | undefined;
  unit: CostUnit;
  onUnit: (unit: CostUnit) => void;
};

/** An amount, and what it is counted by. */
export function RateFields({ title, amount, row, unit, onUnit }: RateFieldsProps) {
  const { t } = useTexts();
  const units = new Set<CostUnit>(row ? [...COST_UNITS, costUnitOf(row)] : COST_UNITS);
  return (
    <FieldRow>
      <TextField {...AMOUNT_INPUT} {...amount} accessibilityLabel={title} testID="cost-amount" />
      <Select
        title={title}
        value={unit}
        options={[...units].map((value) => ({ value, label: costUnitLabel(value, t) }))}
        onChange={onUnit}
        testID="cost-unit"
      />
    </FieldRow>
  );
}

/** What the two fields start with. Here an amount of 0 shows as "0.00". */
export const rateOf = (row: Cost | undefined, defaultUnit: CostUnit) => ({
  amount: typeof row?.amount === 'number' ? (row.amount / 100).toFixed(2) : '',
  unit: row ? costUnitOf(row) : defaultUnit,
});
