/*
 * Puts one tax year under the chips that choose it. Anyone who isn't a contractor gets the
 * employee card, whatever forms came along; a contractor gets a block for each form, or an empty
 * state. A new year and an opened statement are both passed up to the parent, which supplies the
 * summary.
 */
import { View } from 'react-native';
import { AppText, Card, colors, EmptyState, FileText, layout } from '@/kit';
import { useMoneyTexts } from '../../shared/useMoneyTexts';
import type { TaxSummary } from '../records';
import { FormBlock } from './FormBlock';
import { YearChips } from './YearChips';

type TaxYearProps = { summary: TaxSummary; onYearChange: (year: number) => void; onOpen: (ulid: string) => void };

/** A company driver's pay as the tax year sees it. */
export function TaxYear({ summary, onYearChange, onOpen }: TaxYearProps) {
  const { t } = useMoneyTexts();
  // The marked chip follows the summary, so it names the year whose figures are on screen.
  const { year, years, forms } = summary;
  // Rounded twice: 0.285 × 100 is a hair below 28.5.
  const pct = Math.round(Number((Number(summary.elapsed_share) * 100).toFixed(6)));
  // For a share of 0.285, `toFixed(6)` gives 28.500000 and `pct` becomes 29, not 28.
  return (
    <View style={layout.stack}>
      <YearChips year={year} years={years} onChange={onYearChange} />
      {!summary.is_contractor ? (
        <EmployeeCard summary={summary} />
      ) : forms.length === 0 ? (
        <Card>
          <EmptyState
            icon={<FileText size={24} color={colors.muted} />}
            title={t('tax1099.emptyTitle', { year })}
            message={t('tax1099.emptyHint')}
          />
        </Card>
      ) : (
        forms.map((form) => (
          <FormBlock key={form.payee} form={form} summary={summary} showsPayee={forms.length > 1} onOpen={onOpen} />
        ))
      )}
      <AppText variant="caption" align="center">
        {summary.is_current ? t('tax1099.projection', { year, pct }) : t('tax1099.closedYear', { year })}
      </AppText>
    </View>
  );
}

/**
 * Reads the year's totals and no forms. The hint is added only while the employment type is
 * missing.
 */
function EmployeeCard({ summary: { year, ytd, employment_type } }: { summary: TaxSummary }) {
  const { t, dollars } = useMoneyTexts();
  return (
    <Card style={layout.stackSm}>
      <AppText variant="bodyStrong">{t('tax1099.w2Title')}</AppText>
      <AppText>{t('tax1099.w2Paid', { count: ytd.statement_count, year, amount: dollars(ytd.net_cents) })}</AppText>
      {employment_type == null ? <AppText variant="caption">{t('tax1099.w2Hint')}</AppText> : null}
    </Card>
  );
}
