/*
 * Draws a group of gross pay and deductions for each statement it is given, with a gross total and
 * a legend below. The bars come from the statements passed in, the total from a query of its own,
 * so the total may arrive later than the bars.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { amountOrDash, BarChart, Card, colors, dateFormat, formatDate, layout } from '@/kit';
import { isValidDate } from '../days';
import { Figure } from '../Figure';
import { LegendLine } from '../LegendLine';
import { usePersonalStatementSelection } from '../own/queries';
import type { PersonalStatement } from '../own/records';
import { VAULT_CHART_LIMIT } from './rules';

/**
 * Each key picks the amount in a group's values, completes the text key after 'vault.' and
 * identifies the legend line, so renaming one means changing all three.
 */
const SERIES = [
  { key: 'gross', color: colors.ink },
  { key: 'deductions', color: colors.danger },
] as const;

/** Eight whole dates don't fit under the bars. */
const shortDay = (date: string, language: string) =>
  isValidDate(date ?? '') ? dateFormat(language, { month: 'numeric', day: 'numeric' }).format(Date.parse(date)) : date;

export function VaultChart({ statements, employer }: { statements: PersonalStatement[]; employer: string | null }) {
  const { t, language } = useTexts();
  // The same limit as the default of buildStatementChart, so the total is asked for as many
  // statements as the chart can show.
  const summary = usePersonalStatementSelection(employer, VAULT_CHART_LIMIT).data;
  // A null or missing amount is drawn as 0.
  const groups = statements.map(({ period_end, gross_cents, deductions_cents }) => ({
    label: shortDay(period_end, language),
    name: formatDate(period_end, language),
    values: { gross: gross_cents ?? 0, deductions: deductions_cents ?? 0 },
  }));
  const series = SERIES.map((one) => ({ ...one, name: t(`vault.${one.key}`) }));
  return (
    <Card style={layout.stack}>
      <BarChart groups={groups} series={series} />
      <View style={layout.row}>
        <Figure label={t('vault.grossTotal')} value={amountOrDash(summary?.selection?.gross_cents, language)} />
        {series.map(({ key, name, color }) => (
          <LegendLine key={key} color={color} label={name} />
        ))}
      </View>
    </Card>
  );
}
