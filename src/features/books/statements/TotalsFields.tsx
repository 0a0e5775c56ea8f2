/*
 * Lays out the text fields of the statement form, which get their props from the form's own text
 * function. Amounts are held as typed dollars in spite of their field names: "9" in net_cents
 * becomes 900 only in totalsIn.
 */
import { TypedDateField } from '@/core/form/TypedDateField';
import { useTexts } from '@/i18n/i18n';
import { Card, FieldRow, layout, TextField } from '@/kit';
import type { StatementFormState } from './useStatementForm';

/**
 * The second name passed to text is the field that follows on the screen, and the last field
 * passes none. Moving a field therefore means changing its neighbour's call too.
 */
export function TotalsFields({ text }: Pick<StatementFormState, 'text'>) {
  const { t } = useTexts();
  const amount = { placeholder: t('expenses.amountPlaceholder'), keyboardType: 'decimal-pad' } as const;
  return (
    <Card style={layout.stackWide}>
      <TextField label={t('vault.employer')} {...text('employer_name', 'period_start')} />
      <FieldRow>
        <TypedDateField
          label={t('vault.periodStart')}
          placeholder="2026-06-01"
          {...text('period_start', 'period_end')}
        />
        <TypedDateField label={t('vault.periodEnd')} placeholder="2026-06-07" {...text('period_end', 'net_cents')} />
      </FieldRow>
      <TextField label={t('vault.netAmount')} {...amount} {...text('net_cents', 'gross_cents')} />
      <FieldRow>
        <TextField label={t('vault.grossOptional')} {...amount} {...text('gross_cents', 'deductions_cents')} />
        <TextField label={t('vault.deductionsOptional')} {...amount} {...text('deductions_cents')} />
      </FieldRow>
    </Card>
  );
}
