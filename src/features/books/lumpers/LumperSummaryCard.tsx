/*
 * Sums up a year of lumpers: the total and count, what is waiting and paid back, and a bar for
 * each month. The caller owns the read and passes it in whole, so that `Unread` can show its state
 * while there is no data. Whether the lumpers are the company's or own ones changes the wording,
 * and adds a figure for those declined.
 */
import { View } from 'react-native';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import { AppText, amountOrDash, BarChart, Card, colors, dateFormat, dotted, layout, MoneyText, Skeleton } from '@/kit';
import { Figure } from '../Figure';
import { useLumperSource, type useLumperSummary } from './queries';

/**
 * `isThisYear` only picks the heading, year to date or year total; `year` dates the months of the
 * chart.
 */
type LumperSummaryCardProps = { read: ReturnType<typeof useLumperSummary>; year: number; isThisYear: boolean };

export function LumperSummaryCard({ read, year, isThisYear }: LumperSummaryCardProps) {
  const { t, language } = useTexts();
  // Own lumpers are either waiting or paid back, so a declined figure would have nothing to show
  // for them.
  const isCompany = useLumperSource() === 'company';
  const summary = read.data;
  if (!summary) {
    return (
      <Unread read={read}>
        <Card style={layout.stack}>
          <Skeleton width="40%" />
          <Skeleton height={32} />
        </Card>
      </Unread>
    );
  }
  // The position in the array is the month, counted from 0 as `Date.UTC` does, so index 2 is March
  // with no shift. A missing list gives no bars.
  const months = (summary.by_month_cents ?? []).map((lumper, month) => ({
    label: dateFormat(language, { month: 'narrow' }).format(Date.UTC(year, month)),
    name: dateFormat(language, { month: 'long' }).format(Date.UTC(year, month)),
    values: { lumper },
  }));
  // The key matches the one in each month's `values`. The chart itself is drawn only for a total
  // above 0.
  const series = [{ key: 'lumper', name: t('lumper.lumper'), color: colors.accentPurple }];
  return (
    <Card style={layout.stack} testID="lumper-summary">
      <View>
        <AppText variant="micro">{t(isThisYear ? 'lumper.ytd' : 'lumper.yearTotal')}</AppText>
        <MoneyText cents={summary.total_cents} variant="h1" />
        <AppText variant="caption">
          {dotted(t('lumper.count', { count: summary.count }), t(isCompany ? 'lumper.viaCompany' : 'lumper.viaBroker'))}
        </AppText>
      </View>
      <View style={layout.rowSm}>
        <Figure
          label={t('lumper.waiting')}
          value={amountOrDash(summary.pending_cents, language)}
          color={colors.warning}
        />
        <Figure
          label={t('lumper.reimbursed')}
          value={amountOrDash(summary.approved_cents, language)}
          color={colors.success}
        />
        {isCompany ? (
          <Figure
            label={t('lumper.declined')}
            value={amountOrDash(summary.rejected_cents, language)}
            color={colors.danger}
          />
        ) : null}
      </View>
      {summary.total_cents > 0 ? <BarChart groups={months} series={series} height={70} testID="lumper-months" /> : null}
    </Card>
  );
}
