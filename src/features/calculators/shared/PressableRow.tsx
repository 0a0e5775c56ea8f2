import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import { spacing } from '@/kit';
import { layout } from './layout';

type PressableRowProps = Omit<PressableProps, 'style'> & { divider?: boolean | undefined };

/** A row of a card that is a button as a whole. Its divider stands above it. */
export const PressableRow = ({ divider, ...button }: PressableRowProps) => (
  <Pressable
    role="button"
    {...button}
    style={({ pressed }) => [layout.row, styles.row, divider && layout.ruleAbove, pressed && layout.pressed]}
  />
);

const styles = StyleSheet.create({ row: { minHeight: 48, paddingVertical: spacing.sm } });
