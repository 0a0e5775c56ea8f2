import { StyleSheet } from 'react-native';
import { colors, spacing } from '@/kit';

/** The arrangements that the cards and forms of the books share. */
export const layout = StyleSheet.create({
  stack: { gap: spacing.md },
  tight: { gap: spacing.sm },
  fields: { gap: spacing.screen },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  tightRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  /** Side by side, their tops in line whatever stands under one of them. */
  pair: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  wrapping: { flexWrap: 'wrap' },
  fill: { flex: 1 },
  /** A title over its caption, taking the room that the row leaves. */
  texts: { flex: 1, gap: 2 },
  /** An amount over its badge, at the end of a row. */
  end: { alignItems: 'flex-end', gap: spacing.xs },
  badge: { alignSelf: 'flex-end' },
  divided: { borderBottomWidth: 1, borderBottomColor: colors.hairline },
  pressed: { opacity: 0.6 },
});
