import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { BarChart, type BarGroup, colors } from '@/kit';
import type { EarningsWeek } from './records';

const WEEKS_IN_VIEW = 8;
const SERIES = [
  { key: 'net', color: colors.success },
  { key: 'costs', color: colors.danger },
];

function groupOf({ week_number, period_start, net_cents, deductions_cents }: EarningsWeek): BarGroup {
  const [, month, day] = period_start.split('-').map(Number);
  return {
    label: week_number == null ? `${month}/${day}` : `W${week_number}`,
    values: { net: Math.max(0, net_cents), costs: deductions_cents },
  };
}

type WeekChartProps = { weeks: EarningsWeek[]; selected: number | null; onSelect: (index: number) => void };

/** Eight weeks fill the view; it opens at the newest. */
export function WeekChart({ weeks, selected, onSelect }: WeekChartProps) {
  const scroll = useRef<ScrollView>(null);
  const [visible, setVisible] = useState(0);
  return (
    <ScrollView
      ref={scroll}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setVisible(nativeEvent.layout.width)}
      onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: false })}
      testID="net-trend-scroll"
    >
      <View
        style={visible > 0 && { width: Math.max(visible, (visible * weeks.length) / WEEKS_IN_VIEW) }}
        testID="net-trend-weeks"
      >
        <BarChart groups={weeks.map(groupOf)} series={SERIES} selectedIndex={selected} onSelect={onSelect} />
      </View>
    </ScrollView>
  );
}
