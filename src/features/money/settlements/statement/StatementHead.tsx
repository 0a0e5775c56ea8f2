/*
 * Draws the top of a statement: a card with the net pay, its status and week, and under it a card
 * with the amounts behind that figure. Both take the totals as the statement holds them and
 * calculate nothing. The second card changes its layout with the number of amounts it has to show.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AnimatedAmount, AppText, Badge, Card, colors, layout, MoneyText, spacing } from '@/kit';
import { Metric } from '../../shared/Metric';
import { statementStatusLabel, statementStatusTone } from '../../statementStatus';
import { formatRpm } from '../lines';
import type { Settlement } from '../records';

export function NetPayCard({ statement }: { statement: Settlement }) {
  const { t } = useTexts();
  // The loose comparison with null below also catches undefined, while 0 days are still shown.
  const { status, days_on_road } = statement;
  return (
    <Card style={layout.stackXs}>
      <View style={layout.rowSm}>
        <AppText variant="micro" style={layout.fill}>
          {t('statements.detail.netPay')}
        </AppText>
        <Badge tone={statementStatusTone(status)}>{statementStatusLabel(status, t)}</Badge>
      </View>
      <AnimatedAmount cents={statement.net_cents} variant="hero" />
      <View style={layout.rowSm}>
        <AppText variant="bodyStrong" style={layout.fill}>
          {statement.week_label}
        </AppText>
        <AppText variant="caption" numberOfLines={1}>
          {statement.number}
        </AppText>
      </View>
      {days_on_road == null ? null : (
        <AppText variant="caption">{t('money.year.daysOnRoad', { count: days_on_road })}</AppText>
      )}
    </Card>
  );
}

export function SummaryCard({ statement }: { statement: Settlement }) {
  const { t, language } = useTexts();
  // The minus sign depends on the amount: 5,000 cents read −$50.00, but 0 stays $0.00. The
  // deductions section differs here, as it signs its zero too.
  const { deductions_cents, reimbursements_cents } = statement;
  // Four amounts don't fit side by side on a phone: they stand two and two.
  const inPairs = reimbursements_cents !== 0;
  // With reimbursements, four halves wrap into two rows, and deductions go to the right edge above
  // the rate. Without them, three metrics share one row and deductions stand in its centre.
  const style = inPairs ? styles.half : layout.fill;
  return (
    <Card style={styles.metrics}>
      <Metric label={t('statements.gross')} style={style}>
        <MoneyText cents={statement.gross_cents} />
      </Metric>
      <Metric label={t('statements.deductions')} align={inPairs ? 'flex-end' : 'center'} style={style}>
        <MoneyText cents={deductions_cents} negative={deductions_cents > 0} color={colors.danger} />
      </Metric>
      {inPairs ? (
        <Metric label={t('statements.reimbursements')} style={style}>
          <MoneyText cents={reimbursements_cents} />
        </Metric>
      ) : null}
      <Metric label={t('statements.avgRpm')} align="flex-end" style={style}>
        <AppText variant="bodyStrong">{formatRpm(statement.rpm_cents, language)}</AppText>
      </Metric>
    </Card>
  );
}

const styles = StyleSheet.create({
  metrics: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.md },
  half: { width: '50%' },
});
