/*
 * Draws the card with the gross, the trips and, in the full variant, the miles and the rate per
 * mile. Each figure falls back to a dash by itself, so the card keeps its layout while the totals
 * are loading or when the server leaves one out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, distanceText, MoneyText, NavyCard, spacing } from '@/kit';
import type { LoadsPeriodMetrics } from '../records';

type LoadsSummaryProps = {
  /** Absent while the server's totals are not known. */
  metrics?: LoadsPeriodMetrics | null | undefined;
  /** The compact one leaves out the miles and what they brought. */
  variant?: 'full' | 'compact';
  /** Stands above the figures. */
  header?: ReactNode;
};

/** What the driver's loads of a period came to, as the server counts it. */
export function LoadsSummary({ metrics, variant = 'full', header }: LoadsSummaryProps) {
  const { t, language } = useTexts();
  // Null and absent metrics both become an empty object, which leaves every figure undefined. The
  // default for miles keeps the comparison below valid in that case.
  const { trips, gross_cents, miles = 0, rpm_cents } = metrics ?? {};
  // Zero miles count as unknown and give a dash, unlike zero trips, which show as 0. Otherwise
  // 812.6 miles are rounded to 813 before they are put into words.
  const distance = miles > 0 ? distanceText(Math.round(miles), t, language) : MISSING;
  return (
    <NavyCard header={header} testID="loads-summary">
      <Money cents={gross_cents} variant="h1" />
      <AppText variant="micro" color={colors.onDarkMuted}>
        {t('loads.summary.value')}
      </AppText>
      <View style={styles.figures}>
        <Stat label={t('loads.summary.count')}>{trips === undefined ? MISSING : String(trips)}</Stat>
        {variant === 'full' ? (
          <>
            <View style={styles.divider} />
            <Stat label={t('loads.summary.miles')}>{distance}</Stat>
            <View style={styles.divider} />
            <Stat label={t('loads.summary.rpm')}>
              <Money cents={rpm_cents} variant="cardTitle" />
            </Stat>
          </>
        ) : null}
      </View>
    </NavyCard>
  );
}

/**
 * Read only when a component renders, by which time the module has been fully evaluated, so it may
 * stand below its first use.
 */
const MISSING = '—';

/**
 * The loose comparison catches both null and undefined but lets 0 through, so a gross of zero
 * shows as money and not as a dash.
 */
function Money({ cents, variant }: { cents: number | null | undefined; variant: 'h1' | 'cardTitle' }) {
  if (cents != null) return <MoneyText cents={cents} variant={variant} color={colors.onDark} />;
  return (
    <AppText variant={variant} color={colors.onDark}>
      {MISSING}
    </AppText>
  );
}

/**
 * React Native can't draw a bare string inside a View, so a string gets its own AppText here,
 * while an element such as Money brings its own and is placed as it is.
 */
function Stat({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.stat}>
      {typeof children === 'string' ? (
        <AppText variant="cardTitle" color={colors.onDark} numberOfLines={1}>
          {children}
        </AppText>
      ) : (
        children
      )}
      <AppText variant="caption" color={colors.onDarkMuted} numberOfLines={1}>
        {label}
      </AppText>
    </View>
  );
}

/**
 * Shared by the line above the figures and the dividers between them.
 */
const RULE = 'rgba(255,255,255,0.18)';

const styles = StyleSheet.create({
  figures: {
    flexDirection: 'row',
    marginTop: spacing.md,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: RULE,
  },
  stat: { flex: 1, alignItems: 'center', gap: 2 },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: RULE },
});
