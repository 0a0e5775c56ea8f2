/*
 * Names the academy's colour roles and takes each value from the kit.
 */
import { colors } from '@/kit';

export const academyColors = {
  primary: colors.accentPurple,
  deep: colors.ink,
  tint: colors.indigoTint,
  soft: colors.bg,
  progress: colors.accentPurple,
  border: colors.hairline3,
} as const;
