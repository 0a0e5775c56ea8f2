/*
 * Style fragments for the calculators' rows and boxes. `PressableRow` lists `row`, `ruleAbove` and
 * `pressed` in one array, where a later entry wins over an earlier one.
 */
import { StyleSheet } from 'react-native';
import { colors, radius, spacing } from '@/kit';

export const layout = StyleSheet.create({
  stack: { gap: spacing.md },
  tight: { gap: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  fill: { flex: 1 },
  ruleAbove: { borderTopWidth: 1, borderTopColor: colors.hairline },
  /** A tinted box inside a card. */
  note: { padding: spacing.md, borderRadius: radius.cardSm, backgroundColor: colors.indigoTint },
  pressed: { opacity: 0.6 },
});
