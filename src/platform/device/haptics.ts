/*
 * Plays a named haptic by looking up its function in one table, whose keys are also the type of
 * the permitted names.
 */
import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';

const PLAY = {
  selection: selectionAsync,
  // Wrapped in a function so that the effect plays on the call and not when the table is built.
  light: () => impactAsync(ImpactFeedbackStyle.Light),
  medium: () => impactAsync(ImpactFeedbackStyle.Medium),
  heavy: () => impactAsync(ImpactFeedbackStyle.Heavy),
  success: () => notificationAsync(NotificationFeedbackType.Success),
  warning: () => notificationAsync(NotificationFeedbackType.Warning),
  error: () => notificationAsync(NotificationFeedbackType.Error),
};

type Haptic = keyof typeof PLAY;

/** A phone without a vibrator stays still; nobody waits for the outcome. */
export function haptic(kind: Haptic): void {
  PLAY[kind]().catch(() => {});
}
