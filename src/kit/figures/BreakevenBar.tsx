import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { formatCents } from '../format/money';
import { useFollowing } from '../motion/useFollowing';
import { AppText } from '../theme/AppText';
import { colors, radius } from '../theme/tokens';
import { breakevenScale, fractionOf } from './breakeven';

const MOVE_MS = 320;
const MARKER_WIDTH = 12;

type Rates = { rpmCents: number; breakevenRpmCents: number };

export type BreakevenBarProps = Rates & {
  locale?: string | undefined;
  testID?: string | undefined;
};

const colorOf = ({ rpmCents, breakevenRpmCents }: Rates) =>
  rpmCents >= breakevenRpmCents ? colors.success : colors.danger2;

/** What a mile pays against what it costs: left of the line it loses money. */
export function BreakevenBar({ locale, testID, ...rates }: BreakevenBarProps) {
  const [width, setWidth] = useState(0);
  const perMile = (cents: number) => `${formatCents(cents, 'USD', locale)}/mi`;
  return (
    <View testID={testID}>
      <View
        style={styles.track}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        testID={testID && `${testID}-track`}
      >
        {width > 0 ? <Marks {...rates} width={width} testID={testID && `${testID}-marker`} /> : null}
      </View>
      <View style={styles.rates}>
        <AppText variant="micro" color={colors.muted3}>
          {perMile(rates.breakevenRpmCents)}
        </AppText>
        <AppText variant="micro" color={colorOf(rates)}>
          {perMile(rates.rpmCents)}
        </AppText>
      </View>
    </View>
  );
}

/** The loss zone, the line at its end and the marker of the rate, on a track of a known width. */
function Marks({ width, testID, ...rates }: Rates & { width: number; testID: string | undefined }) {
  const scale = breakevenScale(rates.rpmCents, rates.breakevenRpmCents);
  const breakeven = useFollowing(fractionOf(rates.breakevenRpmCents, scale), MOVE_MS);
  const rate = useFollowing(fractionOf(rates.rpmCents, scale), MOVE_MS);
  const zone = useAnimatedStyle(() => ({ transform: [{ translateX: (breakeven.get() - 1) * width }] }));
  const line = useAnimatedStyle(() => ({ transform: [{ translateX: breakeven.get() * width }] }));
  const marker = useAnimatedStyle(() => ({
    transform: [{ translateX: Math.max(0, rate.get() * width - MARKER_WIDTH / 2) }],
  }));
  return (
    <>
      <Animated.View style={[styles.zone, zone]} />
      <Animated.View style={[styles.line, line]} />
      <Animated.View style={[styles.marker, { backgroundColor: colorOf(rates) }, marker]} testID={testID} />
    </>
  );
}

const styles = StyleSheet.create({
  track: { height: 14, borderRadius: radius.badge, backgroundColor: colors.successBg, overflow: 'hidden' },
  zone: { position: 'absolute', width: '100%', height: '100%', backgroundColor: colors.dangerBg },
  line: { position: 'absolute', width: 2, height: '100%', backgroundColor: colors.muted3 },
  marker: {
    position: 'absolute',
    top: -2,
    width: MARKER_WIDTH,
    height: 18,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: colors.surface,
  },
  rates: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
});
