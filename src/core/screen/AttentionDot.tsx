import { StyleSheet, View } from 'react-native';
import { useAccountAttention } from '@/core/session/badges';
import { colors } from '@/kit';

/** On the picture that opens the account menu, while something there waits for the user. */
export function AttentionDot() {
  return useAccountAttention() ? <View style={styles.dot} testID="header-account-dot" /> : null;
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -1,
    right: -1,
    width: 11,
    height: 11,
    borderWidth: 1.5,
    borderColor: colors.onDark,
    borderRadius: 5.5,
    backgroundColor: colors.danger,
  },
});
