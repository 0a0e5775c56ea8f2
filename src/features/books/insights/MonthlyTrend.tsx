/*
 * Charts gross against expenses for each month given, with names in the current language, and
 * renders nothing for an empty list.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, BarChart, Card, colors, dateFormat, layout } from '@/kit';
import type { InsightsMonth } from '../own/records';

export function MonthlyTrend({ months }: { months: InsightsMonth[] }) {
  const { t, language } = useTexts();
  if (months.length === 0) return null;
  // `month` counts from 1 but `Date.UTC` from 0, so month 3 becomes index 2, March. The year is
  // arbitrary, since only the month's name is formatted. Missing expenses draw as 0.
  const groups = months.map(({ month, gross_cents, expenses_cents }) => ({
    label: dateFormat(language, { month: 'narrow' }).format(Date.UTC(2024, month - 1)),
    name: dateFormat(language, { month: 'long' }).format(Date.UTC(2024, month - 1)),
    values: { gross: gross_cents, expenses: expenses_cents ?? 0 },
  }));
  const series = [
    { key: 'gross', name: t('insights.gross'), color: colors.accentPurple },
    { key: 'expenses', name: t('personal.expenses'), color: colors.danger },
  ];
  return (
    <Card style={layout.stack}>
      <AppText variant="cardTitle">{t('insights.monthlyTrend')}</AppText>
      <BarChart groups={groups} series={series} testID="insights-months" />
    </Card>
  );
}
