/*
 * Asks a question in a panel that slides up over a dimmed window. Shared values hold the panel's
 * offset and the dimming, and both the entrance and the drag write to that one offset. The confirm
 * button calls `onConfirm`; the other button, a tap beside the panel and a long or fast drag down
 * all end in `onCancel`. Neither answer hides anything here: the caller does that through
 * `visible`.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { keepFromPressing } from '@/platform/ui/controls';
import { useReducedMotion } from '@/platform/ui/motion';
import { Button } from '../buttons/Button';
import { AppText } from '../theme/AppText';
import { colors, radius, spacing } from '../theme/tokens';
import { Grabber } from './Grabber';
import { ModalWindow } from './ModalWindow';
import { useBottomInset } from './useBottomInset';

/**
 * Without the clamping the spring could carry the panel past 0 and open a gap under it.
 */
const SPRING = { damping: 24, stiffness: 240, mass: 0.8, overshootClamping: true, reduceMotion: ReduceMotion.Never };
const DIMMING = { duration: 150, reduceMotion: ReduceMotion.Never };

/** Whether a finished drag of that many points downward, at that many points a second, sends the sheet away. */
export function shouldDismiss(travel: number, speed: number): boolean {
  'worklet';
  // Either is enough: 81 points at any speed, or 20 points at 900 a second. Exactly 80 points at
  // 800 springs back. It is a worklet because the drag's end calls it on the UI thread.
  return travel > 80 || speed > 800;
}

type QuestionProps = {
  title: string;
  message?: string | undefined;
  confirmLabel: string;
  cancelLabel: string;
  onConfirm: () => unknown;
  onCancel: () => void;
};

export type ConfirmSheetProps = QuestionProps & {
  /** The caller's: the sheet never hides itself. */
  visible: boolean;
};

/** A yes-or-no question, which can also be dragged away. */
export function ConfirmSheet({ visible, ...question }: ConfirmSheetProps) {
  return (
    <ModalWindow visible={visible} onClose={question.onCancel} title={question.title}>
      <Question {...question} />
    </ModalWindow>
  );
}

function Question({ title, message, confirmLabel, cancelLabel, onConfirm, onCancel }: QuestionProps) {
  const { height } = useWindowDimensions();
  const bottom = useBottomInset();
  const isReduced = useReducedMotion();
  // A whole window's height down, so the panel starts out of sight however tall its text makes it.
  const offset = useSharedValue(height);
  const dimming = useSharedValue(0);
  const start = useSharedValue(0);

  useEffect(() => {
    dimming.set(isReduced ? 1 : withTiming(1, DIMMING));
    offset.set(isReduced ? 0 : withSpring(0, SPRING));
  }, [dimming, offset, isReduced]);

  const drag = Gesture.Pan()
    .withTestId('confirm-sheet-pan')
    // The gesture's own distance leaves out the first points, by which it tells a drag from a tap.
    .onBegin(({ absoluteY }) => start.set(absoluteY))
    .onUpdate(({ absoluteY }) => {
      // A touch that began at 500 and is now at 530 puts the panel 30 points down. Above 500
      // nothing is written, so the panel can't be pulled higher than its resting place.
      if (absoluteY > start.get()) offset.set(absoluteY - start.get());
    })
    .onEnd(({ absoluteY, velocityY }, isWhole) => {
      scheduleOnRN(keepFromPressing);
      // `isWhole` is false when the system breaks the gesture off, and then the panel returns
      // however far it came. After a dismissal it stays where the finger left it until the caller
      // hides it. `onCancel` is ordinary JavaScript, so it has to be scheduled from the UI thread.
      if (isWhole && shouldDismiss(absoluteY - start.get(), velocityY)) scheduleOnRN(onCancel);
      else offset.set(isReduced ? 0 : withSpring(0, SPRING));
    });

  // Both styles read their shared values on the UI thread, so a drag moves the panel without
  // drawing the component again.
  const scrimStyle = useAnimatedStyle(() => ({ opacity: dimming.get() }));
  const sheetStyle = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, styles.scrim, scrimStyle]} />
      <Pressable role="button" aria-label={cancelLabel} onPress={onCancel} style={StyleSheet.absoluteFill} />
      <View style={styles.window}>
        <GestureDetector gesture={drag}>
          <Animated.View style={[styles.sheet, { paddingBottom: bottom + spacing.lg }, sheetStyle]}>
            <Grabber space={spacing.lg} testID="confirm-sheet-grabber" />
            <AppText variant="h3" align="center" role="heading">
              {title}
            </AppText>
            {message ? (
              <AppText color={colors.muted} align="center" style={styles.message}>
                {message}
              </AppText>
            ) : null}
            <View style={styles.buttons}>
              <Button label={confirmLabel} onPress={onConfirm} testID="confirm-sheet-confirm" />
              <Button label={cancelLabel} onPress={onCancel} variant="secondary" />
            </View>
          </Animated.View>
        </GestureDetector>
      </View>
    </>
  );
}

/**
 * The scrim takes no touches, and `box-none` lets those above the panel through `window` to the
 * `Pressable` behind it, which cancels.
 */
const styles = StyleSheet.create({
  scrim: { backgroundColor: colors.scrim, pointerEvents: 'none' },
  window: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: {
    paddingHorizontal: spacing.xl,
    paddingTop: spacing.md,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: colors.surface,
  },
  message: { marginTop: spacing.sm },
  buttons: { marginTop: spacing.xl, gap: spacing.md },
});
