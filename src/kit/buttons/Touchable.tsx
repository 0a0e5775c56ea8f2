import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export type TouchableProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** How much of it stays visible under the finger. */
  pressedOpacity?: number | undefined;
};

/** Whatever can be pressed: a button, unless it names another role. It dims under the finger. */
export const Touchable = ({ style, pressedOpacity = 0.6, ...button }: TouchableProps) => (
  <Pressable role="button" {...button} style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]} />
);
