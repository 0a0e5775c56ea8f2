import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { HAS_NATIVE_DRIVER, useReducedMotion } from '@/platform/ui/motion';
import { Touchable } from '../buttons/Touchable';
import { TouchMargin } from '../buttons/TouchMargin';
import { formatCents } from '../format/money';
import { AppText } from '../theme/AppText';
import { layout } from '../theme/layout';
import { colors, radius } from '../theme/tokens';

const ENTRANCE_MS = 500;
const GAP = 6;
/** The room above the tallest bar and that of the labels below. */
const AROUND_BARS = 3 + 22;

/** The amounts are cents. A screen reader says them after the `name`, since the label under the bars is a short one. */
export type BarGroup = { label: string; name: string; values: Readonly<Record<string, number>> };
type BarSeries = { key: string; name: string; color: string };

type BarChartProps = {
  groups: readonly BarGroup[];
  series: readonly BarSeries[];
  /** Of the tallest bar. */
  height?: number | undefined;
  selectedIndex?: number | null | undefined;
  onSelect?: ((index: number) => void) | undefined;
  testID?: string | undefined;
};

/** Grouped vertical bars, such as months with one bar for the income and one for the costs. */
export function BarChart({ groups, series, height = 140, selectedIndex = null, onSelect, testID }: BarChartProps) {
  const { language } = useTexts();
  const id = testID ?? 'bar';
  const rows = groups.map(({ values }) => series.map(({ key }) => values[key] ?? 0));
  const scale = Math.max(1, ...rows.flat());
  const progress = useGrowth(rows.join());
  const columns = groups.map((group, index) => ({ group, index }));
  const stagger = Math.min(0.06, 0.5 / Math.max(1, groups.length - 1));
  const spoken = (group: BarGroup) =>
    [
      group.name,
      ...series.map(({ key, name }) => `${name} ${formatCents(group.values[key] ?? 0, 'USD', language)}`),
    ].join(', ');
  return (
    <View style={[styles.plot, { height: height + AROUND_BARS }]} testID={testID}>
      {columns.map(({ group, index }) => (
        <Column
          key={index}
          testID={`${id}-group-${index}`}
          label={group.label}
          spoken={spoken(group)}
          isSelected={index === selectedIndex}
          isDimmed={selectedIndex !== null && index !== selectedIndex}
          onPress={onSelect && (() => onSelect(index))}
          progress={progress}
          delay={index * stagger}
        >
          {series.map(({ key, color }) => (
            <View
              key={key}
              testID={`${id}-${index}-${key}`}
              style={{
                width: series.length > 1 ? 9 : 16,
                height: Math.max(2, Math.round(((group.values[key] ?? 0) / scale) * height)),
                borderRadius: radius.chartBar,
                backgroundColor: color,
              }}
            />
          ))}
        </Column>
      ))}
    </View>
  );
}

/** Runs from 0 to 1 whenever the values change. */
function useGrowth(values: string): Animated.Value {
  const isReduced = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(isReduced ? 1 : 0));
  // Before the new values are painted: at full height they would flash.
  useLayoutEffect(() => {
    if (isReduced || values === '') return progress.setValue(1);
    progress.setValue(0);
    const growth = Animated.timing(progress, {
      toValue: 1,
      duration: ENTRANCE_MS,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: HAS_NATIVE_DRIVER,
    });
    growth.start();
    return () => growth.stop();
  }, [values, isReduced, progress]);
  return progress;
}

type ColumnProps = {
  label: string;
  spoken: string;
  isSelected: boolean;
  isDimmed: boolean;
  onPress: (() => void) | undefined;
  progress: Animated.Value;
  delay: number;
  children: ReactNode;
  testID: string;
};

/** The bars of one group, which grow from the baseline, over their label. */
function Column({ label, spoken, isSelected, isDimmed, onPress, progress, delay, children, testID }: ColumnProps) {
  const scaleY = progress.interpolate({ inputRange: [delay, 1], outputRange: [0, 1], extrapolate: 'clamp' });
  const style = [layout.fill, isDimmed && styles.dimmed];
  const content = (
    <>
      <Animated.View style={[styles.bars, { transform: [{ scaleY }] }]}>{children}</Animated.View>
      <View style={styles.band}>
        <AppText
          variant="micro"
          color={isSelected ? colors.ink : colors.muted3}
          numberOfLines={1}
          align="center"
          style={styles.label}
        >
          {label}
        </AppText>
      </View>
    </>
  );
  if (!onPress) {
    return (
      <View accessible role="img" aria-label={spoken} style={style} testID={testID}>
        {content}
      </View>
    );
  }
  return (
    <Touchable aria-label={spoken} aria-selected={isSelected} onPress={onPress} style={style} testID={testID}>
      <TouchMargin x={4} y={4} />
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  plot: { flexDirection: 'row', gap: GAP, paddingTop: 3 },
  dimmed: { opacity: 0.35 },
  bars: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 3,
    transformOrigin: 'bottom',
  },
  // As wide as the gaps allow: the column of one of twelve months is narrower than its name.
  band: { height: 16, marginTop: 6, marginHorizontal: -GAP / 2 },
  label: { fontSize: 9.5 },
});
