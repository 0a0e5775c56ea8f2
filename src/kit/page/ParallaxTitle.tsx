import { StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { font } from '../theme/fonts';
import { colors, spacing } from '../theme/tokens';

const LARGE = 30;
const SMALL = 20;
/** Over how many points of scrolling it shrinks. */
const RANGE = 64;

export function ParallaxTitle({ title, offset }: { title: string; offset: SharedValue<number> }) {
  const shrinking = useAnimatedStyle(() => ({
    fontSize: interpolate(offset.get(), [0, RANGE], [LARGE, SMALL], Extrapolation.CLAMP),
    opacity: interpolate(offset.get(), [0, RANGE], [1, 0.85], Extrapolation.CLAMP),
  }));
  return (
    <Animated.View style={styles.bar} testID="parallax-title">
      <Animated.Text style={[styles.title, shrinking]} numberOfLines={1} role="heading">
        {title}
      </Animated.Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    // To the edges of the sheet, over the padding of its content.
    marginHorizontal: -spacing.screen,
    paddingHorizontal: spacing.screen,
    paddingTop: 8,
    paddingBottom: 4,
    backgroundColor: colors.bgAlt,
  },
  title: { ...font.bold, letterSpacing: -0.5, color: colors.ink },
});
