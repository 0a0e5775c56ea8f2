import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import type { LucideIcon } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors, radius } from '../theme/tokens';

type IconTileProps = {
  icon?: LucideIcon | undefined;
  /** Of the icon. */
  color?: ColorValue | undefined;
  size?: number | undefined;
  background?: ColorValue | undefined;
  style?: StyleProp<ViewStyle>;
  /** In place of the icon. */
  children?: ReactNode;
};

/** From this size on the corners are rounder. */
const LARGE = 44;
const ICON_SHARE = 0.53;

/** A square holder for one icon. */
export function IconTile({
  icon: Icon,
  color = colors.ink,
  size = 34,
  background = colors.iconTileBg,
  style,
  children,
}: IconTileProps) {
  const borderRadius = size >= LARGE ? radius.iconTileLg : radius.iconTile;
  const square: ViewStyle = { width: size, height: size, borderRadius, backgroundColor: background };
  return (
    <View style={[square, layout.centred, style]}>
      {Icon ? <Icon size={Math.round(size * ICON_SHARE)} color={color} /> : children}
    </View>
  );
}
