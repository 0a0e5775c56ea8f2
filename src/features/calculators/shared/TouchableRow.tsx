import { StyleSheet } from 'react-native';
import { layout, spacing, Touchable, type TouchableProps } from '@/kit';

type TouchableRowProps = Omit<TouchableProps, 'style'> & { divider?: boolean | undefined };

/** A row of a card that is a button as a whole. Its divider stands above it. */
export const TouchableRow = ({ divider, ...button }: TouchableRowProps) => (
  <Touchable {...button} style={[layout.row, styles.row, divider && layout.ruleAbove]} />
);

const styles = StyleSheet.create({ row: { minHeight: 48, paddingVertical: spacing.sm } });
