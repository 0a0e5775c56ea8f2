/*
 * Plots a net and a costs value for each week of a driver's year in a horizontally scrolling
 * chart. The scroll view's measured width sets how wide the chart is drawn, and the resulting
 * content size triggers a jump to the end, after which the hidden chart becomes visible. Which
 * week is selected is held by the parent: the index goes in and a new one comes back through
 * `onSelect`.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Translate, useTexts } from '@/i18n/i18n';
import { BarChart, type BarGroup, colors } from '@/kit';
import type { EarningsWeek } from './records';

/**
 * Ten weeks in a view of 320 give 320 × 10 / 8 = 400, so two weeks lie outside; eight or fewer
 * keep the factor 1 and fill the view.
 */
const WEEKS_IN_VIEW = 8;
/**
 * Each key must match one in the `values` of `groupOf` and also ends the text key `money.trend.…`.
 */
const SERIES = [
  { key: 'net', color: colors.success },
  { key: 'costs', color: colors.danger },
] as const;

export const weekName = ({ week_number: n, week_label: label }: EarningsWeek, t: Translate) =>
  n == null ? label : t('money.trend.weekOf', { n, label });

function groupOf(week: EarningsWeek, t: Translate): BarGroup {
  const { week_number, period_start, net_cents, deductions_cents } = week;
  // Splitting the text instead of building a Date keeps the time zone from moving the day. Number
  // drops leading zeros, so "2025-03-09" is labelled 3/9.
  const [, month, day] = period_start.split('-').map(Number);
  return {
    label: week_number == null ? `${month}/${day}` : `W${week_number}`,
    name: weekName(week, t),
    values: { net: net_cents, costs: deductions_cents },
  };
}

type WeekChartProps = { weeks: EarningsWeek[]; selected: number | null; onSelect: (index: number) => void };

/** Eight weeks fill the view; it opens at the newest. */
export function WeekChart({ weeks, selected, onSelect }: WeekChartProps) {
  const { t } = useTexts();
  const scroll = useRef<ScrollView>(null);
  const [visible, setVisible] = useState(0);
  const [isAtNewest, setIsAtNewest] = useState(false);
  return (
    <ScrollView
      ref={scroll}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setVisible(nativeEvent.layout.width)}
      onContentSizeChange={(width) => {
        // The weeks come oldest first, so the end is the newest one.
        scroll.current?.scrollToEnd({ animated: false });
        // Before the first layout `visible` is 0 and so is the content's width; such a size must
        // not reveal the chart.
        setIsAtNewest(width > 0);
      }}
      // Until then it would show other weeks for a moment.
      style={!isAtNewest && styles.hidden}
      testID="net-trend-scroll"
    >
      <View style={{ width: visible * Math.max(1, weeks.length / WEEKS_IN_VIEW) }} testID="net-trend-weeks">
        <BarChart
          groups={weeks.map((week) => groupOf(week, t))}
          series={SERIES.map((one) => ({ ...one, name: t(`money.trend.${one.key}`) }))}
          selectedIndex={selected}
          onSelect={onSelect}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
