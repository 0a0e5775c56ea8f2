import { StyleSheet, View } from 'react-native';
import { colors } from '../theme/tokens';

/** The text beside it says the same in numbers. */
export const ProgressBar = ({ share, color }: { share: number; color: string }) => (
  <View aria-hidden style={styles.track}>
    <View style={[styles.fill, { width: `${share * 100}%`, backgroundColor: color }]} />
  </View>
);

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, backgroundColor: colors.chipBg, overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3 },
});
