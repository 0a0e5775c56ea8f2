/*
 * Shows the weeks of a year as a chart, with a panel above it for the figures of one week. The
 * arrows in the panel and a press on the chart set the same selection, so they stay in step. Until
 * the user picks a week, the panel shows the newest.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  AppText,
  Card,
  ChevronLeft,
  ChevronRight,
  colors,
  Figures,
  type LucideIcon,
  layout,
  radius,
  spacing,
  Touchable,
  TouchMargin,
} from '@/kit';
import { CardTitle } from '../shared/CardTitle';
import { useMoneyTexts } from '../shared/useMoneyTexts';
import { Dot } from './Dot';
import type { DriverEarnings } from './records';
import { WeekChart, weekName } from './WeekChart';

/** Net and deductions week by week, with the figures of one week above the chart. */
export function NetTrend({ data: { weeks } }: { data: DriverEarnings }) {
  const { t, dollars, minus } = useMoneyTexts();
  // Null means that nothing has been picked, which differs from 0, the first week.
  const [selected, setSelected] = useState<number | null>(null);
  const newest = weeks.length - 1;
  // The selection outlives a change of data, so it is held within the new list. With index 9
  // picked and a year of 4 weeks, newest is 3 and shown becomes 3.
  const shown = Math.min(selected ?? newest, newest);
  const week = weeks[shown];
  // One week makes no trend. An empty list gives a newest of -1 and no week, and ends here as
  // well.
  if (weeks.length < 2 || !week) return null;

  // The arrows count from shown, not from selected, so the first step back works before anything
  // is picked: from index 9 of ten weeks to 8. They are disabled at both ends, which keeps the
  // index in the list. The chart gets null until a week is picked, so the newest isn't marked as a
  // choice.
  return (
    <Card style={layout.stack}>
      <CardTitle title={t('money.trend.title')} />
      <View style={styles.panel}>
        <View style={layout.rowSm}>
          <Step
            icon={ChevronLeft}
            label={t('money.trend.prevWeek')}
            disabled={shown === 0}
            onPress={() => setSelected(shown - 1)}
          />
          <AppText variant="caption" color={colors.ink} align="center" numberOfLines={1} style={layout.fill}>
            {weekName(week, t)}
          </AppText>
          <Step
            icon={ChevronRight}
            label={t('money.trend.nextWeek')}
            disabled={shown === newest}
            onPress={() => setSelected(shown + 1)}
          />
        </View>
        <Figures
          figures={[
            { label: t('money.trend.gross'), value: dollars(week.gross_cents) },
            { label: t('money.trend.costs'), value: minus(week.deductions_cents), color: colors.danger },
            { label: t('money.trend.net'), value: dollars(week.net_cents), color: colors.success },
          ]}
        />
      </View>
      <WeekChart weeks={weeks} selected={selected === null ? null : shown} onSelect={setSelected} />
      <View style={styles.legends}>
        <Legend color={colors.success} label={t('money.trend.net')} />
        <Legend color={colors.danger} label={t('money.trend.costs')} />
      </View>
    </Card>
  );
}

type StepProps = { icon: LucideIcon; label: string; disabled: boolean; onPress: () => void };

/**
 * The button has only an icon, so the label is what a screen reader says.
 */
const Step = ({ icon: Icon, label, disabled, onPress }: StepProps) => (
  <Touchable
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.step, disabled && styles.disabled]}
  >
    <Icon size={18} color={colors.ink} />
    <TouchMargin x={9} y={9} />
  </Touchable>
);

/**
 * The colours passed in match those of the net and costs figures in the panel.
 */
const Legend = ({ color, label }: { color: string; label: string }) => (
  <View style={layout.rowSm}>
    <Dot color={color} />
    <AppText variant="caption">{label}</AppText>
  </View>
);

/**
 * The equal width and height of a step, with the full radius, make it a circle.
 */
const styles = StyleSheet.create({
  panel: { padding: 10, borderRadius: radius.cardSm, backgroundColor: colors.bgAlt },
  step: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: colors.surface,
  },
  disabled: { opacity: 0.3 },
  legends: { flexDirection: 'row', justifyContent: 'center', gap: spacing.screen },
});
