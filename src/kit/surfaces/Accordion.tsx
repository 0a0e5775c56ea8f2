/*
 * Draws a card with a header and a body, and keeps in its own state whether the body is open. A
 * press on the header flips that state, which mounts or unmounts the body and turns the chevron.
 * Animation of the body depends on the app's reduced-motion hook.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition, ReduceMotion, useAnimatedStyle } from 'react-native-reanimated';
import { useReducedMotion } from '@/platform/ui/motion';
import { Touchable } from '../buttons/Touchable';
import { useFollowing } from '../motion/useFollowing';
import { AppText } from '../theme/AppText';
import { ChevronDown } from '../theme/icons';
import { colors, spacing } from '../theme/tokens';
import { Card } from './Card';
import { IconTile } from './IconTile';
import { TextBeside } from './TextBeside';

type AccordionProps = {
  title: string;
  subtitle?: string | undefined;
  defaultOpen?: boolean | undefined;
  /** When false the body always shows. */
  collapsible?: boolean | undefined;
  right?: ReactNode;
  icon?: ReactNode;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * Lands on the header, pressable or not, rather than on the card.
   */
  testID?: string | undefined;
};

const TURN_MS = 180;
/**
 * `ReduceMotion.Never` stops Reanimated from applying the system's setting itself; the component
 * decides instead, by leaving these props out when motion is reduced.
 */
const MOTION = {
  entering: FadeIn.duration(160).reduceMotion(ReduceMotion.Never),
  exiting: FadeOut.duration(120).reduceMotion(ReduceMotion.Never),
  layout: LinearTransition.duration(TURN_MS).reduceMotion(ReduceMotion.Never),
};

/** A card whose body opens and closes under its header. */
export function Accordion({
  title,
  subtitle,
  defaultOpen = false,
  collapsible = true,
  right,
  icon,
  children,
  style,
  testID,
}: AccordionProps) {
  const isReduced = useReducedMotion();
  // `defaultOpen` counts only for the first render; changing it later neither opens nor closes the
  // card.
  const [isOpen, setIsOpen] = useState(defaultOpen);
  // A card that cannot collapse counts as expanded whatever `isOpen` says.
  const isExpanded = isOpen || !collapsible;

  const header = (
    <View style={styles.header}>
      {icon ? <IconTile background={colors.chipBg}>{icon}</IconTile> : null}
      <TextBeside right={right}>
        <AppText variant="h3">{title}</AppText>
        {subtitle ? (
          <AppText variant="caption" color={colors.muted3}>
            {subtitle}
          </AppText>
        ) : null}
      </TextBeside>
      {collapsible ? <TurningChevron isTurned={isExpanded} /> : null}
    </View>
  );

  // Only the header is pressable, so taps in the body do not close it. A closed body is unmounted,
  // and state held inside the children is lost with it.
  return (
    <Card padded={false} style={[styles.card, style]}>
      {collapsible ? (
        <Touchable aria-expanded={isExpanded} onPress={() => setIsOpen(!isOpen)} testID={testID}>
          {header}
        </Touchable>
      ) : (
        <View testID={testID}>{header}</View>
      )}
      {isExpanded ? (
        <Animated.View {...(isReduced ? null : MOTION)} style={styles.body}>
          {children}
        </Animated.View>
      ) : null}
    </Card>
  );
}

/**
 * Turns the chevron by half a circle when open: a progress of 0.5 gives 90 degrees, and 1 gives
 * 180. It shares `TURN_MS` with the card's layout transition.
 */
function TurningChevron({ isTurned }: { isTurned: boolean }) {
  const progress = useFollowing(isTurned ? 1 : 0, TURN_MS);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${180 * progress.get()}deg` }] }));
  return (
    <Animated.View style={turn}>
      <ChevronDown size={20} color={colors.muted3} strokeWidth={2} />
    </Animated.View>
  );
}

/**
 * The vertical padding sits on the header instead of the card, which makes it part of the area
 * that can be pressed.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: spacing.screen },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.lg },
  body: { paddingBottom: spacing.lg },
});
