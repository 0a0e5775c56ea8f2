/*
 * Shows distance, rate and pay in three equal columns under a thin rule, with a dash for what is
 * unknown.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, amountOrDash, colors, distanceText, spacing } from '@/kit';
import type { HeroModel } from './heroModel';

/**
 * Shared by the line above the figures and those between them, so that they look like one grid.
 */
const RULE = 'rgba(255,255,255,0.14)';

/** The foot of a trip's card. */
export function HeroFigures({ model: { miles, rpmCents, payCents } }: { model: HeroModel }) {
  const { t, language } = useTexts();
  // Tests for null and not for falsy, so a distance of 0 is shown as a distance. Amounts behave
  // alike: 0 cents give $0.00, not a dash.
  const distance = miles === null ? '—' : distanceText(miles, t, language);
  return (
    <View style={styles.row}>
      <Metric label={t('home.redesign.distance')} value={distance} testID="hero-miles" />
      <View style={styles.divider} />
      <Metric label={t('home.rpm')} value={amountOrDash(rpmCents, language)} testID="hero-rpm" />
      <View style={styles.divider} />
      <Metric
        label={t('home.redesign.estimatedPay')}
        value={amountOrDash(payCents, language)}
        color="#4ade80"
        testID="hero-pay"
      />
    </View>
  );
}

type MetricProps = { label: string; value: string; color?: string; testID: string };

/**
 * Value and label each keep to one line and shrink their font to fit, since a third of a narrow
 * card can be too little for a long amount.
 */
const Metric = ({ label, value, color = colors.onDark, testID }: MetricProps) => (
  <View style={styles.metric}>
    <AppText variant="cardTitle" color={color} align="center" numberOfLines={1} adjustsFontSizeToFit testID={testID}>
      {value}
    </AppText>
    <AppText variant="caption" color={colors.onDarkMuted} align="center" numberOfLines={1} adjustsFontSizeToFit>
      {label}
    </AppText>
  </View>
);

/**
 * The divider has no height of its own: a row stretches its children, so it grows with the
 * columns.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: spacing.md, paddingTop: spacing.md, borderTopWidth: 1, borderColor: RULE },
  divider: { width: 1, backgroundColor: RULE },
  metric: { flex: 1, gap: 2, paddingHorizontal: 2 },
});
