/*
 * Sums up a driver's year in a card: the net amount, the figures behind it and, where both rates
 * are known, the revenue per mile against the cost per mile. The card is built once and then
 * returned either bare or wrapped in a touchable, depending on whether the caller passes
 * `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, BreakevenBar, Card, ChevronRight, colors, layout, MoneyText, spacing, Touchable } from '@/kit';
import { useMoneyTexts } from '../shared/useMoneyTexts';
import type { DriverEarnings } from './records';
import { YearFigures } from './YearFigures';

type YearMoneyCardProps = { data: DriverEarnings; onPress?: () => void; testID?: string };

/** A company driver's year at a glance, for Home. */
export function YearMoneyCard({ data: { year, totals }, onPress, testID }: YearMoneyCardProps) {
  const { t, language, dollars } = useMoneyTexts();
  // The comparison needs both rates, so one null hides the whole block; a rate of 0 is still
  // shown.
  const { rpm_cents: rpm, cost_per_mile_cents: cost } = totals;
  // The test ID sits on the card only when nothing can be pressed. Otherwise the touchable carries
  // it, so it's never on both.
  const card = (
    <Card style={styles.card} testID={onPress ? undefined : testID}>
      <View style={layout.rowSm}>
        <AppText variant="micro" color={colors.muted3} style={layout.fill}>
          {t('money.year.title', { year })}
        </AppText>
        <AppText variant="micro" color={colors.muted3}>
          {t('money.year.weeks', { count: totals.count })}
        </AppText>
        {onPress ? <ChevronRight size={16} color={colors.muted3} /> : null}
      </View>
      <MoneyText cents={totals.net_cents} variant="h1" color={colors.ink} />
      <AppText variant="caption">{t('money.year.netSub')}</AppText>
      <YearFigures totals={totals} />
      {rpm == null || cost == null ? null : (
        <View style={[layout.stackSm, styles.perMile]}>
          <AppText variant="caption">{t('money.year.perMile', { rpm: dollars(rpm), cost: dollars(cost) })}</AppText>
          <BreakevenBar rpmCents={rpm} breakevenRpmCents={cost} locale={language} />
        </View>
      )}
    </Card>
  );
  // Without a handler there's no touchable and no chevron, so nothing suggests that the card opens
  // something.
  if (!onPress) return card;
  return (
    <Touchable onPress={onPress} testID={testID} pressedOpacity={0.9}>
      {card}
    </Touchable>
  );
}

const styles = StyleSheet.create({ card: { gap: 2 }, perMile: { marginTop: spacing.md } });
