import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { clamp, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { AppText, colors, type LucideIcon, radius, spacing } from '@/kit';
import { keepFromPressing } from '@/platform/ui/controls';

type Panel = { label: string; color: string; icon?: LucideIcon; onOpen: () => void };

type SwipeRowProps = {
  left: Panel;
  right: Panel;
  /** The row stays open until it is dragged back or this changes, as it does when a list reuses the row. */
  closesOn: string;
  testID: string;
  children: ReactNode;
};

const PANEL = 112;
const SETTLE = { duration: 140 };

/** A row with a panel under each edge. Let go past half of a panel, it opens that one fully and calls it. */
export function SwipeRow({ left, right, closesOn, testID, children }: SwipeRowProps) {
  const x = useSharedValue(0);
  const grip = useSharedValue(0);
  const drawnFor = useRef(closesOn);
  useLayoutEffect(() => {
    if (drawnFor.current !== closesOn) x.set(0);
    drawnFor.current = closesOn;
  }, [closesOn, x]);

  const opened = (target: number) => (target > 0 ? left : right).onOpen();
  const drag = Gesture.Pan()
    .activeOffsetX([-10, 10])
    // Moving up or down scrolls the list.
    .failOffsetY([-12, 12])
    .withTestId(`${testID}-pan`)
    .onBegin(({ absoluteX }) => grip.set(absoluteX - x.get()))
    .onUpdate(({ absoluteX }) => x.set(clamp(absoluteX - grip.get(), -PANEL, PANEL)))
    .onEnd((_event, isReleased) => {
      scheduleOnRN(keepFromPressing);
      const target = isReleased && Math.abs(x.get()) > PANEL / 2 ? Math.sign(x.get()) * PANEL : 0;
      x.set(
        withTiming(target, SETTLE, (isFinished) => {
          if (isFinished && target !== 0) scheduleOnRN(opened, target);
        }),
      );
    });
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  // Behind a closed row their colours would show at its round corners.
  const uncovered = useAnimatedStyle(() => ({ opacity: x.get() === 0 ? 0 : 1 }));

  return (
    <View style={styles.frame}>
      <Animated.View aria-hidden style={[styles.panels, uncovered]}>
        <Side {...left} side="flex-start" />
        <Side {...right} side="flex-end" />
      </Animated.View>
      <GestureDetector gesture={drag} touchAction="pan-y">
        <Animated.View style={[styles.front, slide]}>{children}</Animated.View>
      </GestureDetector>
    </View>
  );
}

const Side = ({ label, color, icon: Icon, side }: Panel & { side: 'flex-start' | 'flex-end' }) => (
  <View style={[styles.side, { alignItems: side, backgroundColor: color }]}>
    <View style={styles.label}>
      {Icon ? <Icon size={18} color={colors.onDark} /> : null}
      <AppText variant="label" color={colors.onDark} align="center" numberOfLines={2}>
        {label}
      </AppText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { borderRadius: radius.card, overflow: 'hidden' },
  panels: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, flexDirection: 'row' },
  side: { flex: 1, justifyContent: 'center' },
  label: { width: PANEL, alignItems: 'center', gap: 2, paddingHorizontal: spacing.sm },
  front: { borderRadius: radius.card, backgroundColor: colors.surface },
});
