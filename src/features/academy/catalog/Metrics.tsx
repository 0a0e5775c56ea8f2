/*
 * Draws the learner's four totals in a row, parted by thin lines, for use on a navy card. Each
 * number comes straight from the stats and falls back on its own, so an empty record still gives a
 * full row. The line colour is shared with the other navy cards.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, CheckCircle2, colors, Flame, type LucideIcon, layout, ShieldCheck, spacing, Zap } from '@/kit';
import type { AcademyStats } from '../data/records';

/** Lines and empty tracks on a navy card. */
export const ON_NAVY_LINE = 'rgba(255,255,255,0.18)';

export function Metrics({ stats }: { stats: AcademyStats }) {
  const { t } = useTexts();
  // A score of 0 reads "0%", while a missing or null one reads "—": not having a result must not
  // look like a bad one. The other three totals simply fall back to 0.
  const best = typeof stats.elp_best === 'number' ? `${stats.elp_best}%` : '—';
  return (
    <View style={styles.row} testID="academy-today">
      <Metric icon={Flame} color="#fb923c" value={stats.streak_days ?? 0} label={t('academy.stats.streak')} />
      <View style={styles.line} />
      <Metric icon={Zap} color="#60a5fa" value={stats.xp_total ?? 0} label={t('academy.stats.xp')} />
      <View style={styles.line} />
      <Metric
        icon={CheckCircle2}
        color="#4ade80"
        value={stats.lessons_completed ?? 0}
        label={t('academy.stats.lessons')}
      />
      <View style={styles.line} />
      <Metric icon={ShieldCheck} color="#facc15" value={best} label={t('academy.stats.elp')} />
    </View>
  );
}

type MetricProps = { icon: LucideIcon; color: string; value: number | string; label: string };

/**
 * Grouped into one element for screen readers, which then read value and label together, such as
 * "— Best ELP".
 */
const Metric = ({ icon: Icon, color, value, label }: MetricProps) => (
  <View accessible aria-label={`${value} ${label}`} style={styles.cell}>
    <View style={layout.rowXs}>
      <Icon size={16} color={color} />
      <AppText variant="h3" color={colors.onDark} numberOfLines={1}>
        {value}
      </AppText>
    </View>
    <AppText variant="caption" color={colors.onDarkMuted} align="center">
      {label}
    </AppText>
  </View>
);

/**
 * The cells share the width equally. The lines set no height: a row stretches its children, so
 * they grow as tall as the cells.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: ON_NAVY_LINE,
  },
  cell: { flex: 1, alignItems: 'center', gap: 2 },
  line: { width: StyleSheet.hairlineWidth, backgroundColor: ON_NAVY_LINE },
});
