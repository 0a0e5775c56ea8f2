/*
 * A caption between two hairlines that share the remaining width equally; `aria-hidden` keeps this
 * decoration away from screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, colors, layout } from '@/kit';

export function OrDivider({ label }: { label: string }) {
  return (
    <View style={layout.row} aria-hidden>
      <View style={styles.line} />
      <AppText variant="caption">{label}</AppText>
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flex: 1, height: 1, backgroundColor: colors.hairline3 },
});
