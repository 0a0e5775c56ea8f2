import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { partProgress, useEntrance } from '../motion/useEntrance';
import { colors } from '../theme/tokens';

const ENTRANCE_MS = 600;

type DonutSegment = { value: number; color: string };

type DonutChartProps = {
  segments: readonly DonutSegment[];
  size?: number | undefined;
  strokeWidth?: number | undefined;
  /** Stands in the middle of the ring. */
  children?: ReactNode;
  testID?: string | undefined;
};

/** A ring of coloured parts, clockwise from twelve o'clock. */
export function DonutChart({ segments, size = 148, strokeWidth = 20, children, testID }: DonutChartProps) {
  const ring = { cx: size / 2, cy: size / 2, r: (size - strokeWidth) / 2, strokeWidth, fill: 'none' };
  const progress = useEntrance(
    segments.map(({ value }) => value),
    ENTRANCE_MS,
  );
  const drawn = segments.filter(({ value }) => value > 0).map((segment, index) => ({ ...segment, index }));
  const total = drawn.reduce((sum, { value }) => sum + value, 0);
  // Many parts start closer together, so that the last one still has time to grow.
  const stagger = Math.min(0.14, 0.84 / Math.max(1, drawn.length - 1));
  const startOf = (index: number) => drawn.slice(0, index).reduce((sum, { value }) => sum + value, 0) / total;
  return (
    <View style={{ width: size, height: size }} testID={testID}>
      <Svg width={size} height={size}>
        <Circle {...ring} stroke={colors.hairline3} />
        {drawn.map(({ index, ...segment }) => (
          <Segment
            key={index}
            ring={ring}
            color={segment.color}
            start={startOf(index)}
            share={segment.value / total}
            progress={progress}
            delay={index * stagger}
          />
        ))}
      </Svg>
      <View style={styles.center}>{children}</View>
    </View>
  );
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

type SegmentProps = {
  ring: { cx: number; cy: number; r: number; strokeWidth: number; fill: string };
  color: string;
  /** Where it starts and how long it is, as fractions of the ring. */
  start: number;
  share: number;
  progress: SharedValue<number>;
  delay: number;
};

function Segment({ ring, color, start, share, progress, delay }: SegmentProps) {
  const circumference = 2 * Math.PI * ring.r;
  const length = share * circumference;
  // One dash, pushed back behind the start by what isn't to be seen yet.
  const animatedProps = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - partProgress(progress.get(), delay)),
  }));
  return (
    <AnimatedCircle
      {...ring}
      animatedProps={animatedProps}
      stroke={color}
      strokeDasharray={[length, circumference]}
      rotation={360 * start - 90}
      origin={[ring.cx, ring.cy]}
    />
  );
}

const styles = StyleSheet.create({
  center: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
