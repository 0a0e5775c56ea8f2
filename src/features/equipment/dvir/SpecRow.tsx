import { StyleSheet, View } from 'react-native';
import { AppText, colors, spacing } from '@/kit';

export const SpecRow = ({ label, value }: { label: string; value: string | null | undefined }) => (
  <View style={styles.row}>
    <AppText color={colors.muted}>{label}</AppText>
    <AppText variant="bodyStrong" align="right" style={styles.value}>
      {value || '—'}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  value: { flex: 1 },
});
