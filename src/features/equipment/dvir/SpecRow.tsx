/*
 * Draws a muted label with its value at the right; null, undefined and an empty string all become
 * a dash.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, colors, layout, spacing } from '@/kit';

/**
 * Without lines the value may wrap as far as it needs.
 */
type SpecRowProps = { label: string; value: string | null | undefined; lines?: number };

export const SpecRow = ({ label, value, lines }: SpecRowProps) => (
  <View style={styles.row}>
    <AppText color={colors.muted}>{label}</AppText>
    <AppText variant="bodyStrong" align="right" numberOfLines={lines} style={layout.fill}>
      {value || '—'}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
});
