/*
 * Draws a small coloured badge with a count, shortened above 9: 9 reads "9", and 10 reads "9+".
 */
import { StyleSheet, View } from 'react-native';
import { AppText, colors, radius } from '@/kit';

/** Draws nothing for 0. */
export const CountPill = ({ count, color }: { count: number; color: string }) =>
  count > 0 ? (
    <View style={[styles.pill, { backgroundColor: color }]}>
      <AppText variant="badge" color={colors.onDark}>
        {count > 9 ? '9+' : count}
      </AppText>
    </View>
  ) : null;

/**
 * Minimums, not fixed sizes, let the pill widen for "9+".
 */
const styles = StyleSheet.create({
  pill: {
    minWidth: 16,
    minHeight: 16,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: radius.full,
  },
});
