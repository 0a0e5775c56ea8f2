/*
 * Turns the server's tips into a card with one sentence per tip and a dot in the colour of its
 * tone. The key of a tip picks the sentence and its params fill in the figures. Tips without a
 * sentence drop out, and the card goes with them if none is left.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, Card, colors, Lightbulb, layout, spacing } from '@/kit';
import { CardTitle } from '../shared/CardTitle';
import { useMoneyTexts } from '../shared/useMoneyTexts';
import { Dot } from './Dot';
import type { EarningsAdvice } from './records';

/**
 * A tone other than good or warn gets purple, so an unknown one still has a colour.
 */
const toneColor = (tone: string) =>
  tone === 'good' ? colors.success : tone === 'warn' ? colors.warning : colors.accentPurple;

/** The server's tips; one that the app has no words for is left out. */
export function Advice({ advice }: { advice: EarningsAdvice[] }) {
  const { t, dollars } = useMoneyTexts();
  // Params are untyped, so anything but a number is passed on as null.
  const amount = (cents: unknown) => dollars(typeof cents === 'number' ? cents : null);

  function textOf({ key, params }: EarningsAdvice): string | null {
    // A missing percentage shows as a dash instead of the word undefined.
    const pct = String(params?.pct ?? '—');
    switch (key) {
      case 'net_up':
      case 'net_down':
        return t(`money.advice.${key}`, { pct, amount: amount(params?.avg_cents) });
      case 'fuel_share':
        return t('money.advice.fuel_share', { pct, perMile: amount(params?.per_mile_cents) });
      case 'negative_weeks':
        return t('money.advice.negative_weeks', { count: Number(params?.count ?? 0) });
      default:
        return null;
    }
  }

  // Filtered before the length check, so that unknown tips alone don't leave an empty card with a
  // title.
  const tips = advice.map((entry) => ({ text: textOf(entry), tone: entry.tone })).filter(({ text }) => text);
  if (tips.length === 0) return null;
  return (
    <Card style={layout.stackSm}>
      <CardTitle icon={Lightbulb} iconColor={colors.warning} title={t('money.advice.title')} />
      {tips.map(({ text, tone }) => (
        <View key={text} style={styles.tip}>
          <View style={styles.dot}>
            <Dot color={toneColor(tone)} />
          </View>
          <AppText style={layout.fill}>{text}</AppText>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ tip: { flexDirection: 'row', gap: spacing.sm }, dot: { marginTop: 5 } });
