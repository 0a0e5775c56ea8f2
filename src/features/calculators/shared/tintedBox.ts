import { StyleSheet } from 'react-native';
import { colors, radius, spacing } from '@/kit';

/** For a remark or a verdict inside a card. */
export const { tintedBox } = StyleSheet.create({
  tintedBox: { padding: spacing.md, borderRadius: radius.cardSm, backgroundColor: colors.indigoTint },
});
