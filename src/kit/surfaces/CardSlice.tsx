import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors, radius, spacing } from '../theme/tokens';

type CardSliceProps = ViewProps & { isFirst?: boolean; isLast?: boolean };

/** A part of a card that is too long to be drawn whole: each row of a gapless `List` stands on its own. */
export const CardSlice = ({ isFirst = false, isLast = false, style, ...rest }: CardSliceProps) => (
  <View {...rest} style={[styles.slice, isFirst && styles.first, isLast && styles.last, style]} />
);

const styles = StyleSheet.create({
  slice: { paddingHorizontal: spacing.screen, backgroundColor: colors.surface },
  first: { borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card },
  last: { borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card },
});
