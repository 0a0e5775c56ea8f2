/*
 * Turns an owner's figures into rows, one for each figure that is known. Where an amount is drawn
 * by a component, a plain string is passed along as its spoken form. Most rows also name the page
 * that a press opens.
 */
import type { Address } from '@/core/screen/address';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  amountOrDash,
  BreakevenBar,
  colors,
  distanceText,
  formatCents,
  Gauge,
  MoneyText,
  PiggyBank,
  Route,
  ShoppingCart,
  TrendingUp,
} from '@/kit';
import type { FinanceItems } from './financeItems';
import { MetricRow } from './MetricRow';

/**
 * `isFromStatements` only chooses the words under the gross figure.
 */
type FinanceRowsProps = FinanceItems & { isFromStatements: boolean };

/** The Money tab explains an owner's figures. The lists of settlements and expenses are for a company's drivers. */
const MONEY: Address = '/(tabs)/activity';

/**
 * Figures are compared with null, so that one of 0 keeps its row.
 */
export function FinanceRows({ gross, expenses, miles, profit, rates, isFromStatements }: FinanceRowsProps) {
  const { t, language } = useTexts();
  const dollars = (cents: number) => formatCents(cents, 'USD', language);
  // Expenses come in as a positive amount and get their minus twice, once for the eye and once for
  // the ear: 12,345 cents are spoken as minus $123.45. Profit carries its own sign. For the margin
  // the sign goes into the choice of words, so the amount is absolute: -12 reads as $0.12/mi below
  // breakeven, and 0 counts as above.
  return (
    <>
      {gross === null ? null : (
        <MetricRow
          icon={PiggyBank}
          label={t('home.finance.gross')}
          subLabel={t(isFromStatements ? 'home.finance.fromStatements' : 'home.finance.fromLoads')}
          value={<MoneyText cents={gross} />}
          spoken={dollars(gross)}
          opens={MONEY}
        />
      )}
      {expenses === null ? null : (
        <MetricRow
          icon={ShoppingCart}
          label={t('home.finance.expenses')}
          subLabel={t('home.finance.expensesSub')}
          value={<MoneyText cents={expenses} negative color={colors.danger} />}
          spoken={dollars(-expenses)}
          opens={MONEY}
        />
      )}
      {miles === null ? null : (
        <MetricRow
          icon={Route}
          label={t('home.finance.miles')}
          subLabel={t('home.finance.milesSub')}
          value={<AppText variant="bodyStrong">{distanceText(miles, t, language)}</AppText>}
        />
      )}
      {profit === null ? null : (
        <MetricRow
          icon={TrendingUp}
          label={t('home.finance.profit')}
          subLabel={t('home.finance.profitSub')}
          value={<MoneyText cents={profit} color={profit >= 0 ? colors.success : colors.danger} />}
          spoken={dollars(profit)}
          opens={MONEY}
        />
      )}
      {rates === null ? null : (
        <MetricRow
          icon={Gauge}
          label={t('home.finance.rpm')}
          subLabel={t(rates.margin >= 0 ? 'home.aboveBreakeven' : 'home.belowBreakeven', {
            amount: `${amountOrDash(Math.abs(rates.margin), language)}/mi`,
          })}
          value={<MoneyText cents={rates.rpm} />}
          spoken={`${dollars(rates.rpm)}/mi, ${t('profit.breakeven')} ${dollars(rates.cpm)}/mi`}
          opens="/calculator-settings"
        >
          <BreakevenBar rpmCents={rates.rpm} breakevenRpmCents={rates.cpm} locale={language} />
        </MetricRow>
      )}
    </>
  );
}
