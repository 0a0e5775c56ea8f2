/*
 * Draws one week of the settlement list: its number, period and statement number on the left, the
 * net amount with payment date and status on the right. The row keeps no state; the parent decides
 * what a press opens and whether a line is drawn below.
 */
import { StyleSheet, View } from 'react-native';
import {
  AppText,
  Badge,
  ChevronRight,
  colors,
  FileText,
  IconTile,
  joined,
  layout,
  MoneyText,
  spacing,
  Touchable,
} from '@/kit';
import { useMoneyTexts } from '../shared/useMoneyTexts';
import { statementStatusLabel, statementStatusTone } from '../statementStatus';
import type { SettlementWeek } from './records';

type SettlementWeekRowProps = { week: SettlementWeek; onPress: () => void; divider: boolean };

export function SettlementWeekRow({ week, onPress, divider }: SettlementWeekRowProps) {
  const { t, day } = useMoneyTexts();
  // Null or 0 days give no text, so the caption never speaks of zero days on the road.
  const days = week.days_on_road ? t('money.year.daysOnRoad', { count: week.days_on_road }) : null;
  // The week's title and the statement number are held to one line each, while the caption may
  // take two: the period and, below it, the days. The date appears only once `paid_at` is set; the
  // badge is there for every status.
  return (
    <Touchable onPress={onPress} pressedOpacity={0.7} style={[layout.rowSm, styles.row, divider && layout.ruleBelow]}>
      <IconTile icon={FileText} color={colors.accentPurple} size={30} background={colors.indigoTint} />
      <View style={layout.texts}>
        <AppText variant="bodyStrong" color={colors.accentPurple} numberOfLines={1}>
          {t('statements.week', { n: week.week_number })}
        </AppText>
        <AppText variant="caption">{joined([week.period_label, days], '\n')}</AppText>
        <AppText variant="caption" color={colors.muted3} numberOfLines={1}>
          {week.number}
        </AppText>
      </View>
      <View style={layout.end}>
        <MoneyText cents={week.net_cents} />
        <View style={styles.state}>
          {week.paid_at ? (
            <AppText variant="caption" style={styles.date}>
              {day(week.paid_at)}
            </AppText>
          ) : null}
          <Badge tone={statementStatusTone(week.status)}>{statementStatusLabel(week.status, t)}</Badge>
        </View>
      </View>
      <ChevronRight size={16} color={colors.faint2} style={styles.chevron} />
    </Touchable>
  );
}

/**
 * The chevron's negative margin takes back `spacing.xs` on both sides, which leaves the texts a
 * little more width.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: spacing.md },
  // A long date goes above its badge, or the week's own texts would have no room.
  state: {
    maxWidth: 116,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.xs,
  },
  date: { fontSize: 11 },
  chevron: { marginHorizontal: -spacing.xs },
});
