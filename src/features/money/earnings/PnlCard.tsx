/*
 * Lays out a profit and loss statement from top to bottom: revenue, expenses by group, profit, and
 * what is left after payments. The amounts come from the server and are only formatted here, with
 * costs passed through minus. Parts that the server leaves out, such as the margin, are skipped
 * rather than shown as zero.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Translate } from '@/i18n/i18n';
import { AppText, Card, colors, FileChartColumn, layout, spacing, type TextVariant, useLineLimit } from '@/kit';
import { CardTitle } from '../shared/CardTitle';
import { labelOf, useMoneyTexts } from '../shared/useMoneyTexts';
import type { ProfitAndLoss } from './records';

/**
 * The group decides which list of texts a key belongs to, because settlement and equipment keys
 * are worded in different places. Anything else gets the depreciation title.
 */
function expenseLabel(group: string, key: string, t: Translate): string {
  if (group === 'settlement') return labelOf('money.category', key, t);
  if (group === 'equipment') return labelOf('money.ownerCosts.keys', key, t);
  return t('money.ownerCosts.depreciation.title');
}

/** The year's profit and loss, as the server has worked it out. */
export function PnlCard({ pnl, year }: { pnl?: ProfitAndLoss | null | undefined; year: number }) {
  const { t, dollars, minus } = useMoneyTexts();
  if (!pnl) return null;
  // On this basis the revenue row has another label, and a note can explain it from the gross and
  // the carrier's fee.
  const is1099 = pnl.revenue_basis === '1099';
  const { gross_cents: gross, carrier_fee_cents: fee, margin_pct: pct, profit_per_mile_cents: perMile } = pnl;
  // Each group shows its total, followed by its expenses as indented rows; depreciation shows only
  // the total. The 1099 note needs a fee other than 0, while a gross of 0 is accepted. A profit of
  // 0 is still green, and only a loss, from -1 cent down, is red. Without a margin the whole
  // caption goes; without a profit per mile it uses the shorter text. Payments come after the
  // profit because they reduce the cash and not the profit, and that block is left out when there
  // are none.
  return (
    <Card style={layout.stackSm}>
      <CardTitle icon={FileChartColumn} title={t('money.pnl.title', { year })} />
      <Row label={t(is1099 ? 'money.pnl.revenue1099' : 'money.pnl.revenue')} amount={dollars(pnl.revenue_cents)} />
      {is1099 && gross != null && fee ? (
        <AppText variant="caption">
          {t('money.pnl.revenue1099Note', { gross: dollars(gross), fee: dollars(fee) })}
        </AppText>
      ) : null}
      {pnl.groups.map(({ group, cents }) => (
        <Fragment key={group}>
          <Row label={labelOf('money.pnl.groups', group, t)} amount={minus(cents)} />
          {pnl.expenses
            .filter((expense) => expense.group === group && group !== 'depreciation')
            .map(({ key, cents }) => (
              <Row key={key} isSub variant="body" label={expenseLabel(group, key, t)} amount={minus(cents)} />
            ))}
        </Fragment>
      ))}
      {pnl.depreciation_missing ? (
        <AppText variant="caption" color={colors.warning}>
          {t('money.pnl.noDepreciation')}
        </AppText>
      ) : null}
      <View style={styles.block}>
        <Row
          variant="cardTitle"
          label={t('money.pnl.profit')}
          amount={dollars(pnl.profit_cents)}
          amountColor={pnl.profit_cents < 0 ? colors.danger2 : colors.success}
        />
        {pct == null ? null : (
          <AppText variant="caption">
            {t(perMile == null ? 'money.pnl.margin' : 'money.pnl.marginPerMile', { pct, perMile: dollars(perMile) })}
          </AppText>
        )}
      </View>
      {pnl.payments_cents > 0 ? (
        <View style={styles.block}>
          <Row variant="body" label={t('money.pnl.payments')} amount={minus(pnl.payments_cents)} />
          <Row label={t('money.pnl.cashAfter')} amount={dollars(pnl.cash_after_cents)} />
          <AppText variant="caption">{t('money.pnl.paymentsNote')}</AppText>
        </View>
      ) : null}
    </Card>
  );
}

/**
 * The amount arrives as finished text, so the caller decides between a plain and a negative
 * figure.
 */
type RowProps = { label: string; amount: string; variant?: TextVariant; amountColor?: string; isSub?: boolean };

/**
 * A sub row is indented and muted. amountColor changes the amount alone, so the profit can be
 * coloured while its label stays dark.
 */
function Row({ label, amount, variant = 'bodyStrong', amountColor, isSub = false }: RowProps) {
  // Only the label is limited in lines; the amount is never cut short.
  const lines = useLineLimit();
  const color = isSub ? colors.muted : colors.ink;
  return (
    <View style={[layout.rowSm, isSub && styles.sub]}>
      <AppText variant={variant} color={color} numberOfLines={lines} style={layout.fill}>
        {label}
      </AppText>
      <AppText variant={variant} color={amountColor ?? color}>
        {amount}
      </AppText>
    </View>
  );
}

/**
 * The spacing follows the spread, so it wins over values of the same name in ruleAbove.
 */
const styles = StyleSheet.create({
  sub: { paddingLeft: spacing.md },
  block: { ...layout.ruleAbove, gap: spacing.xs, marginTop: spacing.xs, paddingTop: spacing.md },
});
