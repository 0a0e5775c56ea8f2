/*
 * Gives each child an equal share of one row by wrapping it in a view that fills; a falsy child
 * gets no wrapper and so takes no room.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { layout } from '../theme/layout';
import { spacing } from '../theme/tokens';

/** Fields or buttons side by side, equally wide. */
export const FieldRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{Children.map(children, (child) => child && <View style={layout.fill}>{child}</View>)}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
});
