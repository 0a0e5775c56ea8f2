import { View } from 'react-native';

type TouchMarginProps = {
  /** How far the area reaches beyond the left and right edges. */
  x?: number;
  /** How far it reaches beyond the top and bottom edges. */
  y?: number;
};

/**
 * Widens the touch area of the control it stands in, which must not clip its content. Works in a browser too, where
 * `hitSlop` does nothing.
 */
export function TouchMargin({ x = 0, y = 0 }: TouchMarginProps) {
  return (
    <View
      collapsable={false}
      // Behind the control's own content, so that a text in it can still be selected and clicked as itself.
      style={{ position: 'absolute', top: -y, right: -x, bottom: -y, left: -x, zIndex: -1 }}
    />
  );
}
