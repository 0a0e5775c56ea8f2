/*
 * Tells how a settlement's money reaches the driver. Payouts, when there are any, get a row each
 * with their day and amount, and `paid_at` is then ignored. Only an empty list falls back to a
 * single line: the paid date or, without one, the text that the money is on its way.
 */
import { View } from 'react-native';
import { AppText, Card, colors, Landmark, layout, MoneyText } from '@/kit';
import { CardTitle } from '../../shared/CardTitle';
import { useMoneyTexts } from '../../shared/useMoneyTexts';
import type { Settlement } from '../records';

export function PaymentCard({ statement: { payouts, paid_at } }: { statement: Settlement }) {
  const { t, day } = useMoneyTexts();
  return (
    <Card elevation="list" style={layout.stackSm}>
      <CardTitle icon={Landmark} iconColor={colors.success} title={t('statements.payment')} />
      {payouts.map((payout) => (
        <View key={payouts.indexOf(payout)} style={layout.rowSm}>
          <AppText color={colors.muted} style={layout.fill}>
            {t('statements.bankTransfer', { date: day(payout.date) })}
          </AppText>
          <MoneyText cents={payout.amount_cents} color={colors.success} />
        </View>
      ))}
      {payouts.length === 0 ? (
        <AppText color={colors.muted}>
          {paid_at ? t('statements.paidOn', { date: day(paid_at) }) : t('statements.onItsWay')}
        </AppText>
      ) : null}
    </Card>
  );
}
