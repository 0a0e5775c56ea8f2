/*
 * Draws a count in a coloured pill and caps it at `most`, so the pill stays narrow. The cap itself
 * is still shown as it is: 9 gives "9" and 10 gives "9+".
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '../theme/AppText';
import { colors, radius } from '../theme/tokens';

type CountPillProps = { count: number; color: string; most?: number; style?: StyleProp<ViewStyle>; testID?: string };

/** A number on a button or a row: nothing for zero, and "9+" above a `most` of 9. */
export const CountPill = ({ count, color, most = 9, style, testID }: CountPillProps) =>
  count > 0 ? (
    <View style={[styles.pill, { backgroundColor: color }, style]} testID={testID}>
      <AppText variant="badge" color={colors.onDark} numberOfLines={1}>
        {count > most ? `${most}+` : count}
      </AppText>
    </View>
  ) : null;

/**
 * Minimums, not a fixed size: one digit keeps the pill at least as wide as 16, and "99+" can widen
 * it.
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
