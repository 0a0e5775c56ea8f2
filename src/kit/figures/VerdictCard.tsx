/*
 * Shows a net amount on a card whose tint, badge and amount tone all come from one table, looked
 * up by the verdict. The tint follows the verdict's level through an animated value. The stamp
 * runs apart from it, in an effect that compares the verdict with the last one, so a new amount
 * alone moves no badge.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { haptic } from '@/platform/device/haptics';
import { useReducedMotion } from '@/platform/ui/motion';
import { useFollowing } from '../motion/useFollowing';
import { Badge } from '../surfaces/Badge';
import { AppText } from '../theme/AppText';
import { colors, radius, spacing } from '../theme/tokens';
import { AnimatedAmount } from './AnimatedAmount';

const TINT_MS = 300;
/**
 * So little damping lets the spring shoot past 1, and the badge gets slightly smaller than its
 * size before it rests. `useStamp` deals with reduced motion itself, so Reanimated doesn't have
 * to.
 */
const STAMP = { damping: 9, stiffness: 220, mass: 0.6, reduceMotion: ReduceMotion.Never };

/**
 * The level is a place in `TINTS`, so the two must keep the same order. Halfway between levels the
 * colours blend: 0.5 lies between the danger and the warning background.
 */
const VERDICTS = {
  skip: { level: 0, badge: 'danger', amount: 'negative' },
  marginal: { level: 1, badge: 'warning', amount: 'neutral' },
  take_it: { level: 2, badge: 'success', amount: 'positive' },
  neutral: { level: 3, badge: 'neutral', amount: 'neutral' },
} as const;

/** The card's background at each level. */
const LEVELS = [0, 1, 2, 3];
const TINTS = [colors.dangerBg, colors.warningBg, colors.successBg, colors.bgAlt];

export type Verdict = keyof typeof VERDICTS;

type VerdictCardProps = {
  verdict: Verdict;
  netCents: number;
  verdictLabel: string;
  netLabel: string;
  deltaLabel?: string | undefined;
  testID?: string | undefined;
};

/** What a load or a week is worth: tinted by its verdict, which is stamped on when it turns good or bad. */
export function VerdictCard({ verdict, netCents, verdictLabel, netLabel, deltaLabel, testID }: VerdictCardProps) {
  const { level, badge, amount } = VERDICTS[verdict];
  const shownLevel = useFollowing(level, TINT_MS);
  const tint = useAnimatedStyle(() => ({ backgroundColor: interpolateColor(shownLevel.get(), LEVELS, TINTS) }));
  const stamp = useStamp(verdict);
  return (
    <Animated.View style={[styles.card, tint]} testID={testID}>
      <View style={styles.head}>
        <AppText variant="micro" style={styles.netLabel}>
          {netLabel}
        </AppText>
        <Animated.View style={[styles.badge, stamp]}>
          <Badge tone={badge} stamp>
            {verdictLabel}
          </Badge>
        </Animated.View>
      </View>
      <AnimatedAmount cents={netCents} variant="hero" tone={amount} testID={testID && `${testID}-net`} />
      {deltaLabel ? (
        <AppText variant="bodyStrong" color={colors.muted2}>
          {deltaLabel}
        </AppText>
      ) : null}
    </Animated.View>
  );
}

/** The badge's style: it falls onto the card, with a tap to feel, when the verdict turns to yes or no. */
function useStamp(verdict: Verdict) {
  const isReduced = useReducedMotion();
  // 1 is at rest, so the badge of a new card doesn't fall.
  const landed = useSharedValue(1);
  const last = useRef(verdict);
  useEffect(() => {
    // True on mount too, and when only the motion setting changed.
    if (verdict === last.current) return;
    // Remembered before the next check can return: otherwise skip, marginal, skip would still find
    // the first skip and not stamp the second.
    last.current = verdict;
    // With reduced motion the tap is left out along with the fall.
    if (isReduced || (verdict !== 'take_it' && verdict !== 'skip')) return;
    // The spring needs a way to go: from 1 to 1 nothing would move.
    landed.set(0);
    landed.set(withSpring(1, STAMP));
    haptic(verdict === 'take_it' ? 'success' : 'warning');
  }, [verdict, isReduced, landed]);
  // At 0 the badge is 1.15 times its size and turned by -3 degrees; at 0.5 it is at 1.075 and
  // -1.5.
  return useAnimatedStyle(() => ({
    transform: [
      { scale: interpolate(landed.get(), [0, 1], [1.15, 1]) },
      { rotate: `${interpolate(landed.get(), [0, 1], [-3, 0])}deg` },
    ],
  }));
}

/**
 * The net label is held to 40% of the row and the badge may shrink, so that long translations
 * still fit side by side.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.xl, borderRadius: radius.sheet },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  netLabel: { maxWidth: '40%' },
  badge: { flexShrink: 1 },
});
