import { StyleSheet, View } from 'react-native';
import { AppText, colors, spacing } from '@/kit';

export function OrDivider({ label }: { label: string }) {
  return (
    <View style={styles.row} aria-hidden>
      <View style={styles.line} />
      <AppText variant="caption">{label}</AppText>
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  line: { flex: 1, height: 1, backgroundColor: colors.hairline3 },
});
