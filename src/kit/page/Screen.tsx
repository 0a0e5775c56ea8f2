/*
 * Fills the room its parent gives it with one colour. `style` comes last, so a caller's values win
 * over the flex and the background.
 */
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { colors } from '../theme/tokens';

type ScreenProps = {
  background?: ColorValue | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The surface that a screen is laid out on. */
export function Screen({ background = colors.bg, style, children }: ScreenProps) {
  return <View style={[{ flex: 1, backgroundColor: background }, style]}>{children}</View>;
}
