/*
 * Draws a small rounded count whose colour and position come from the caller. The caller's `style`
 * stands last and can override both the shape and the colour.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText, colors, radius } from '@/kit';

type CountBadgeProps = { count: number; most: number; color: string; style?: StyleProp<ViewStyle>; testID: string };

/** A number on a button: nothing for zero, and "9+" above a `most` of 9. */
export const CountBadge = ({ count, most, color, style, testID }: CountBadgeProps) =>
  count > 0 ? (
    <View style={[styles.badge, { backgroundColor: color }, style]} testID={testID}>
      <AppText variant="badge" color={colors.onDark} numberOfLines={1}>
        {count > most ? `${most}+` : count}
      </AppText>
    </View>
  ) : null;

/**
 * The sizes are minimums: a single digit sits in a circle, while a longer text such as "99+"
 * widens it into a pill.
 */
const styles = StyleSheet.create({
  badge: {
    minWidth: 18,
    minHeight: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: radius.full,
  },
});
