/*
 * Lays out a finished check, for a load's document and for a driver's own file alike. The verdict
 * comes first, then a line on a missing AI reading, the rate, the findings by severity, and the
 * facts. Findings and facts arrive here as plain data and are turned into text by `findingText`
 * and `factsOf`; the component itself fetches and keeps nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, formatCents, layout, radius, spacing } from '@/kit';
import { Fact } from './Fact';
import { factsOf } from './facts';
import { findingText, gravestFirst } from './findings';
import type { RateConCheck, RateConCheckReport } from './records';
import { RISK_LOOKS, riskOf } from './risk';

type RateConReportProps = {
  report: RateConCheckReport;
  /**
   * Only "quota_exceeded" and "unavailable" bring up a line; other values are passed over, so no
   * text key is built from an unknown status.
   */
  aiStatus?: RateConCheck['ai_status'];
  /**
   * A rate of 0 gets its card and reads $0.00; null and undefined leave the card out.
   */
  rateCents?: RateConCheck['rate_cents'];
};

/**
 * A severity without an entry, such as "info" or one that the app doesn't know, falls back to a
 * pale dot.
 */
const DOTS: Record<string, string> = { high: colors.danger, medium: colors.warning };

/** What a check found, the verdict first. */
export function RateConReport({ report, aiStatus, rateCents }: RateConReportProps) {
  const { t, language } = useTexts();
  // A sorted copy: the report sits in the query cache and must not be reordered in place.
  const findings = gravestFirst(report.findings);
  return (
    <>
      <Verdict level={report.level} />
      {aiStatus === 'quota_exceeded' || aiStatus === 'unavailable' ? (
        <AppText variant="caption">{t(`ratecon.ai.${aiStatus}`)}</AppText>
      ) : null}
      {typeof rateCents === 'number' ? (
        <Card style={styles.rate}>
          <AppText variant="caption">{t('ratecon.fact.rate')}</AppText>
          <AppText variant="h1">{formatCents(rateCents, 'USD', language)}</AppText>
          <AppText variant="caption">{t('ratecon.fact.rateHint')}</AppText>
        </Card>
      ) : null}
      {findings.length > 0 ? (
        <Card style={layout.stack} testID="ratecon-findings">
          {findings.map((finding) => (
            <View key={JSON.stringify(finding)} style={styles.finding}>
              <View style={[styles.dot, { backgroundColor: DOTS[finding.severity] ?? colors.hairline3 }]} />
              <AppText style={styles.text}>{findingText(finding, t, language)}</AppText>
            </View>
          ))}
        </Card>
      ) : null}
      <Card style={layout.stack} testID="ratecon-facts">
        {factsOf(report, t, language).map((fact) => (
          <Fact key={fact.label} {...fact} />
        ))}
        {report.document ? null : <AppText variant="caption">{t('ratecon.structureOnly')}</AppText>}
      </Card>
    </>
  );
}

/**
 * The coloured banner with the disclaimer under its title.
 */
function Verdict({ level }: { level: string }) {
  const { t } = useTexts();
  // Text, colours and test id all follow the mapped risk and not the raw level: "severe" gives the
  // caution banner with the id "ratecon-caution".
  const risk = riskOf(level);
  const { icon: Icon, color, background } = RISK_LOOKS[risk];
  return (
    <View style={[styles.verdict, { backgroundColor: background }]} testID={`ratecon-${risk}`}>
      <Icon size={26} color={color} strokeWidth={2} />
      <View style={styles.text}>
        <AppText variant="h3" color={color} role="heading">
          {t(`ratecon.level.${risk}`)}
        </AppText>
        <AppText variant="caption" color={color}>
          {t('ratecon.disclaimer')}
        </AppText>
      </View>
    </View>
  );
}

/**
 * The dot's radius is half its width of 10, which makes it a circle.
 */
const styles = StyleSheet.create({
  verdict: { flexDirection: 'row', gap: spacing.md, padding: spacing.screen, borderRadius: radius.card },
  text: { flex: 1, gap: spacing.xs },
  rate: { gap: 2 },
  finding: { flexDirection: 'row', gap: spacing.md },
  dot: { width: 10, height: 10, marginTop: 4, borderRadius: 5 },
});
