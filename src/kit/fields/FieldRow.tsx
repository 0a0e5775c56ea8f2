import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '../theme/tokens';

/** Fields or buttons side by side, equally wide. */
export const FieldRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{Children.map(children, (child) => child && <View style={styles.cell}>{child}</View>)}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  cell: { flex: 1 },
});
