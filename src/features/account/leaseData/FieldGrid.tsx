import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, font, spacing } from '@/kit';
import { isShortField } from './cellWidth';
import type { PersonalField } from './records';

/** Cells from left to right, as many to a line as fit. */
export const Grid = ({ children }: { children: ReactNode }) => <View style={styles.grid}>{children}</View>;

type CellProps = {
  label: string;
  /** Takes half a line, and the other half too when nothing else wants it. */
  isShort?: boolean;
  /** A text, or what stands in its place. */
  children: ReactNode;
};

export function Cell({ label, isShort = false, children }: CellProps) {
  return (
    <View style={[styles.cell, { flexBasis: isShort ? '47%' : '100%' }]}>
      <AppText variant="caption">{label}</AppText>
      {typeof children === 'string' ? <AppText style={styles.value}>{children}</AppText> : children}
    </View>
  );
}

export function FieldGrid({ fields }: { fields: PersonalField[] }) {
  return (
    <Grid>
      {fields.map((field) => (
        <Cell key={field.key} label={field.label} isShort={isShortField(field)}>
          {field.value ?? '—'}
        </Cell>
      ))}
    </Grid>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  cell: { flexGrow: 1, flexShrink: 1, gap: 2 },
  value: font.bold,
});
