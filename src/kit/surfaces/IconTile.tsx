import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { colors, radius } from '../theme/tokens';

type IconTileProps = {
  size?: number | undefined;
  background?: ColorValue | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** From this size on the corners are rounder. */
const LARGE = 44;

/** A square holder for one icon. */
export function IconTile({ size = 34, background = colors.iconTileBg, style, children }: IconTileProps) {
  const borderRadius = size >= LARGE ? radius.iconTileLg : radius.iconTile;
  const square: ViewStyle = { width: size, height: size, borderRadius, backgroundColor: background };
  return <View style={[square, { alignItems: 'center', justifyContent: 'center' }, style]}>{children}</View>;
}
