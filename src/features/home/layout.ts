import { StyleSheet } from 'react-native';
import { spacing } from '@/kit';

export const layout = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  stack: { gap: spacing.md },
  /** Takes the free width of a row. */
  fill: { flex: 1 },
  /** A title over its caption, in the free width of a row. */
  texts: { flex: 1, gap: 2 },
  pressed: { opacity: 0.75 },
});
