/*
 * Shows a year's gross, costs and loaded miles in one row of figures. The costs are a positive
 * amount in the record, so `minus` formats them as a deduction, and the miles are rounded before
 * formatting.
 */
import { Figures } from '@/kit';
import { useMoneyTexts } from '../shared/useMoneyTexts';
import type { EarningsTotals } from './records';

export function YearFigures({ totals, onDark = false }: { totals: EarningsTotals; onDark?: boolean }) {
  const { t, dollars, minus, miles } = useMoneyTexts();
  return (
    <Figures
      onDark={onDark}
      divided={onDark}
      labelsBelow={onDark}
      figures={[
        { label: t('money.year.gross'), value: dollars(totals.gross_cents) },
        { label: t('money.year.costs'), value: minus(totals.deductions_cents) },
        { label: t('money.year.miles'), value: miles(Math.round(totals.loaded_miles)) },
      ]}
    />
  );
}
