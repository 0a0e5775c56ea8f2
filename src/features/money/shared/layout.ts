import { StyleSheet } from 'react-native';
import { colors, spacing } from '@/kit';

/** Colours that the navy card needs beside the kit's. */
export const onNavy = { green: '#5ee0a0', amber: '#fbbf24', blue: '#93c5fd' } as const;

export const layout = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  /** Takes the free width of a row. */
  fill: { flex: 1 },
  /** Cards, one under the other. */
  blocks: { gap: spacing.md },
  lines: { gap: spacing.sm },
  /** For a card without padding that holds rows. */
  rows: { paddingHorizontal: spacing.screen },
  ruleAbove: { borderTopWidth: 1, borderTopColor: colors.hairline },
  ruleBelow: { borderBottomWidth: 1, borderBottomColor: colors.hairline },
  pressed: { opacity: 0.7 },
});
