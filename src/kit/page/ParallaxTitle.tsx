/*
 * Draws a one-line title that shrinks and fades slightly as `offset`, the caller's scroll
 * position, grows.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { font } from '../theme/fonts';
import { colors, spacing } from '../theme/tokens';

const LARGE = 30;
const SMALL = 20;
/** Over how many points of scrolling it shrinks. */
const RANGE = 64;

export function ParallaxTitle({ title, offset }: { title: string; offset: Animated.Value }) {
  // Clamped, so that pulling past the top doesn't enlarge the title. At an offset of 32, half the
  // range, the size is 25 and the opacity 0.925. The native driver can't animate `fontSize`, so
  // `offset` has to be driven from JavaScript.
  const between = (from: number, to: number) =>
    offset.interpolate({ inputRange: [0, RANGE], outputRange: [from, to], extrapolate: 'clamp' });
  const shrinking = { fontSize: between(LARGE, SMALL), opacity: between(1, 0.85) };
  return (
    <View style={styles.bar} testID="parallax-title">
      <Animated.Text style={[styles.title, shrinking]} numberOfLines={1} role="heading">
        {title}
      </Animated.Text>
    </View>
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
