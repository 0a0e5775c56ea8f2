import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useFollowing } from '../motion/useFollowing';
import { AppText } from '../theme/AppText';
import { colors } from '../theme/tokens';
import { AnimatedAmount } from './AnimatedAmount';
import { needleAngle } from './breakeven';

const MOVE_MS = 400;
const ARC_WIDTH = 14;
const HUB = 14;
/** What the drawing leaves under the dial's centre, for the round ends of the arc. */
const FOOT = 14;

type BreakevenGaugeProps = {
  rpmCents: number;
  breakevenRpmCents: number;
  /** Under the amount. */
  label?: string | undefined;
  size?: number | undefined;
  testID?: string | undefined;
};

/** What a mile pays against what it costs, as a dial: the needle stands straight up where they are equal. */
export function BreakevenGauge({ rpmCents, breakevenRpmCents, label, size = 220, testID }: BreakevenGaugeProps) {
  const center = size / 2;
  const r = (size - ARC_WIDTH) / 2;
  const angle = useFollowing(needleAngle(rpmCents, breakevenRpmCents), MOVE_MS);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
  const lossEnd = breakevenRpmCents > 0 ? 0.5 : 0;

  /** The stretch of the half circle between two fractions of it, from the left over the top. */
  const arc = (from: number, to: number, color: string) => {
    const point = (fraction: number) => {
      const radians = Math.PI * (1 - fraction);
      return `${center + r * Math.cos(radians)} ${center - r * Math.sin(radians)}`;
    };
    const path = `M ${point(from)} A ${r} ${r} 0 0 1 ${point(to)}`;
    return <Path d={path} stroke={color} strokeWidth={ARC_WIDTH} strokeLinecap="round" fill="none" />;
  };

  return (
    <View style={{ width: size }} testID={testID}>
      <Svg width={size} height={center + FOOT}>
        {arc(0, 1, colors.hairline3)}
        {lossEnd > 0 ? arc(0, lossEnd, colors.dangerBg) : null}
        {arc(lossEnd, 1, colors.successBg)}
      </Svg>
      <Animated.View
        style={[styles.needle, { left: center - 2, top: center - r + ARC_WIDTH / 2, height: r - ARC_WIDTH / 2 }, turn]}
        testID={testID && `${testID}-needle`}
      />
      <View style={[styles.hub, { left: center - HUB / 2, top: center - HUB / 2 }]} />
      <View style={styles.reading}>
        <AnimatedAmount
          cents={rpmCents}
          variant="hero"
          tone={rpmCents >= breakevenRpmCents ? 'positive' : 'negative'}
          align="center"
          testID={testID && `${testID}-value`}
        />
        {label ? (
          <AppText variant="micro" color={colors.muted3} align="center">
            {label}
          </AppText>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  needle: {
    position: 'absolute',
    width: 4,
    borderRadius: 2,
    backgroundColor: colors.ink,
    transformOrigin: 'bottom',
    pointerEvents: 'none',
  },
  hub: { position: 'absolute', width: HUB, height: HUB, borderRadius: HUB / 2, backgroundColor: colors.ink },
  // Right under the hub, which would hide the decimal point of an amount that it lay on.
  reading: { marginTop: HUB / 2 - FOOT, pointerEvents: 'none' },
});
