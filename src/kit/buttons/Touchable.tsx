import { Pressable, type PressableProps } from 'react-native';

export type TouchableProps = PressableProps & {
  /** How much of it stays visible under the finger. A `style` that is a function says itself how it looks then. */
  pressedOpacity?: number | undefined;
};

/**
 * Whatever can be pressed: a button, unless it names another role or is no element of its own for a screen reader. It
 * dims under the finger.
 */
export const Touchable = ({ style, pressedOpacity = 0.6, ...button }: TouchableProps) => (
  <Pressable
    role={button.accessible === false || button.accessibilityRole ? undefined : 'button'}
    {...button}
    style={typeof style === 'function' ? style : ({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
  />
);
