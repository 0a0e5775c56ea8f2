/*
 * Expresses the academy's colours and shared styles in the kit's own colours and spacing, so that
 * a change in the kit carries over.
 */
import { StyleSheet } from 'react-native';
import { colors, spacing } from '@/kit';

/**
 * Named by role, so `primary` and `progress` can part ways though both are the same purple. `as
 * const` makes the entries read-only for the type checker.
 */
export const academyColors = {
  primary: colors.accentPurple,
  deep: colors.ink,
  tint: colors.indigoTint,
  soft: colors.bg,
  progress: colors.accentPurple,
  border: colors.hairline3,
} as const;

/** Styles that many of the academy's widgets share. */
export const look = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  inline: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  lines: { gap: spacing.xs },
  buttons: { gap: spacing.sm },
  blocks: { gap: spacing.md },
  centred: { alignItems: 'center', justifyContent: 'center' },
  divider: { borderBottomWidth: 1, borderBottomColor: colors.hairline },
  pressed: { opacity: 0.85 },
  right: { borderColor: colors.success, backgroundColor: colors.successBg },
  wrong: { borderColor: colors.danger2, backgroundColor: colors.dangerBg },
});
