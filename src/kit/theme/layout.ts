import { StyleSheet } from 'react-native';
import { colors, spacing } from './tokens';

/** The arrangements that rows, cards and forms share. The last letters name the gap, as in `spacing`. */
export const layout = StyleSheet.create({
  /** Takes the free width of a row, or the free height of a page. */
  fill: { flex: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  wrapping: { flexWrap: 'wrap' },

  /** One beside the other, in the middle of their line. */
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  rowSm: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  rowXs: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  /** Side by side, their tops in line whatever stands under one of them. */
  pair: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },

  /** One under the other. */
  stack: { gap: spacing.md },
  stackSm: { gap: spacing.sm },
  stackXs: { gap: spacing.xs },
  /** The fields of a form, the cards of a page. */
  stackWide: { gap: spacing.screen },
  /** A title over its caption, in the free width of a row. */
  texts: { flex: 1, gap: 2 },
  /** An amount over its badge, at the end of a row. */
  end: { alignItems: 'flex-end', gap: spacing.xs },

  ruleAbove: { borderTopWidth: 1, borderTopColor: colors.hairline },
  ruleBelow: { borderBottomWidth: 1, borderBottomColor: colors.hairline },
});
