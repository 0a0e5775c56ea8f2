/*
 * Draws a fixed picture of streets and a dotted way between two circles, with an optional caption
 * on top. The drawing is the same for every load; only the route text changes, and without one the
 * dark pill is left out.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { AppText, colors, radius, spacing } from '@/kit';

/**
 * Each M starts a new street: three run across at heights 38, 84 and 126, four run down. They span
 * the 375 by 150 of the viewBox.
 */
const STREETS = 'M0 38H375 M0 84H375 M0 126H375 M62 0V150 M138 0V150 M226 0V150 M312 0V150';

/** Stands in for the map of a load whose stops have no known position. */
export function LoadHero({ route, testID }: { route: string | null; testID: string }) {
  // "slice" fills the box and crops the excess: at 300 wide the scale stays 1 and 37.5 goes from
  // each side, which still leaves both circles whole.
  return (
    <View style={styles.box} testID={testID}>
      <Svg width="100%" height="100%" viewBox="0 0 375 150" preserveAspectRatio="xMidYMid slice">
        <Rect width={375} height={150} fill={colors.chipBg} />
        <Path d={STREETS} stroke={colors.surface} strokeWidth={7} />
        <Rect x={148} y={48} width={66} height={26} rx={4} fill={colors.hairline3} />
        <Rect x={236} y={94} width={62} height={24} rx={4} fill={colors.hairline3} />
        <Path
          d="M48 72C120 8 190 132 326 44"
          stroke={colors.accentPurple}
          strokeWidth={4}
          strokeLinecap="round"
          strokeDasharray="1 9"
          fill="none"
        />
        <Circle cx={48} cy={72} r={8} fill={colors.accentPurple} stroke={colors.surface} strokeWidth={3} />
        <Circle cx={326} cy={44} r={8} fill={colors.success} stroke={colors.surface} strokeWidth={3} />
      </Svg>
      {route ? (
        <View style={styles.pill}>
          <AppText variant="label" color={colors.onDark} numberOfLines={1}>
            {route}
          </AppText>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 150, overflow: 'hidden', borderRadius: radius.card },
  pill: {
    position: 'absolute',
    left: spacing.md,
    bottom: spacing.md,
    maxWidth: '85%',
    paddingVertical: 6,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
    backgroundColor: colors.ink,
  },
});
