import { type LayoutChangeEvent, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  clamp,
  Extrapolation,
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { haptic } from '@/platform/device/haptics';
import { pressKeys } from '@/platform/ui/controls';
import { useReducedMotion } from '@/platform/ui/motion';
import { AppText } from '../theme/AppText';
import { ChevronsRight } from '../theme/icons';
import { colors, radius } from '../theme/tokens';
import { useBusy } from './useBusy';
import { HURRY_MS, useFirstSecond } from './useFirstSecond';

export type SwipeToConfirmProps = {
  label: string;
  /** When it returns a promise, the control is off until that is settled, and for a second at least. */
  onConfirm: () => unknown;
  color?: string | undefined;
  disabled?: boolean | undefined;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string | undefined;
};

const THUMB = 46;
const INSET = 4;
/** The share of the way from which letting go confirms. */
const FAR_ENOUGH = 0.82;
const TO_END = { duration: 120, reduceMotion: ReduceMotion.Never };
/** Without the clamp the thumb would swing out of the track on its way back. */
const BACK = { damping: 18, stiffness: 200, overshootClamping: true, reduceMotion: ReduceMotion.Never };

const pause = () => new Promise((resolve) => setTimeout(resolve, HURRY_MS));

/** A track whose thumb the driver slides to the right to confirm. With less motion, one tap confirms. */
export function SwipeToConfirm({
  label,
  onConfirm,
  color = colors.accentPurple,
  disabled = false,
  containerStyle,
  testID,
}: SwipeToConfirmProps) {
  const isReduced = useReducedMotion();
  const runway = useSharedValue(1);
  const x = useSharedValue(0);
  const start = useSharedValue(0);
  const begun = useSharedValue(label);
  // The next step's bar stands in the same place: a second tap or swipe would confirm that one too.
  const [isResting, confirm] = useBusy(() => {
    haptic('success');
    return Promise.all([onConfirm(), pause()]);
  });
  // With less motion a tap confirms, and so would the second one of a pair that has opened the screen.
  const isNew = useFirstSecond(isReduced);
  const isOff = disabled || isResting || isNew;

  const drag = Gesture.Pan()
    .enabled(!isOff)
    // Moving up or down scrolls the page under the finger.
    .activeOffsetX([-10, 10])
    .withTestId(testID ? `${testID}-pan` : 'swipe-confirm-pan')
    // The gesture's own distance leaves out the first points, by which it tells a drag from a tap.
    .onBegin(({ absoluteX }) => {
      start.set(absoluteX);
      begun.set(label);
    })
    .onUpdate(({ absoluteX }) => x.set(clamp(absoluteX - start.get(), 0, runway.get())))
    .onEnd((_event, isReleased) => {
      const isFar = x.get() >= FAR_ENOUGH * runway.get();
      // The next step may have taken its place under the finger.
      if (isReleased && isFar && begun.get() === label) {
        x.set(withSequence(ReduceMotion.Never, withTiming(runway.get(), TO_END), withSpring(0, BACK)));
        scheduleOnRN(confirm);
      } else {
        x.set(withSpring(0, BACK));
      }
    });

  const shade = isOff ? colors.muted3 : color;
  const thumbStyle = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  const labelStyle = useAnimatedStyle(() => ({
    opacity: interpolate(x.get(), [0, 0.6 * runway.get()], [1, 0], Extrapolation.CLAMP),
  }));

  const track = {
    role: 'button' as const,
    'aria-label': label,
    accessibilityActions: [{ name: 'activate' }],
    onAccessibilityAction: isOff ? undefined : confirm,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
      runway.set(Math.max(nativeEvent.layout.width - THUMB - 2 * INSET, 1)),
    testID,
    style: [styles.track, isOff && styles.off, containerStyle],
  };
  const content = (
    <>
      <Animated.View style={[styles.label, labelStyle]}>
        <AppText variant="bodyStrong" align="center" color={shade} numberOfLines={1} adjustsFontSizeToFit>
          {label}
        </AppText>
      </Animated.View>
      <Animated.View style={[styles.thumb, { backgroundColor: shade }, thumbStyle]}>
        <ChevronsRight size={22} color={colors.onDark} strokeWidth={2.4} />
      </Animated.View>
    </>
  );

  if (isReduced) {
    return (
      <Pressable {...track} disabled={isOff} onPress={confirm}>
        {content}
      </Pressable>
    );
  }
  return (
    <GestureDetector gesture={drag} touchAction="pan-y">
      <View {...track} {...(isOff ? null : pressKeys(confirm))} accessible aria-disabled={isOff}>
        {content}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  track: {
    height: THUMB + 2 * INSET,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.button,
    overflow: 'hidden',
    backgroundColor: colors.indigoTint,
  },
  off: { backgroundColor: colors.hairline3 },
  // As wide as can be without the thumb lying on a long text.
  label: { alignSelf: 'stretch', marginHorizontal: THUMB + 2 * INSET },
  thumb: {
    position: 'absolute',
    top: INSET,
    left: INSET,
    width: THUMB,
    height: THUMB,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
});
