/*
 * Draws a short text or number in a rounded pill whose colours come from one table of tones. A
 * normal badge fills itself with the tone's background, while a stamp uses the tone's text colour
 * for its frame too and keeps a surface background.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '../theme/AppText';
import { colors, radius } from '../theme/tokens';

/**
 * The keys are the allowed tones: `BadgeTone` is derived from them, so a new entry here is all
 * that a new tone needs.
 */
const TONES = {
  success: { background: colors.successBg, text: colors.success },
  warning: { background: colors.warningBg, text: colors.warning },
  danger: { background: colors.dangerBg, text: colors.danger2 },
  neutral: { background: colors.neutralBadgeBg, text: colors.neutralBadgeText },
  info: { background: colors.indigoTint, text: colors.accentPurple },
};

export type BadgeTone = keyof typeof TONES;

type BadgeProps = {
  tone?: BadgeTone | undefined;
  /** For a card that has the tone's tint itself: larger, white and framed. */
  stamp?: boolean;
  children: string | number;
  style?: StyleProp<ViewStyle>;
};

/** A small status pill. */
export function Badge({ tone = 'neutral', stamp = false, children, style }: BadgeProps) {
  const { background, text } = TONES[tone];
  return (
    <View style={[styles.pill, stamp ? [styles.stamp, { borderColor: text }] : { backgroundColor: background }, style]}>
      <AppText variant={stamp ? 'cardTitle' : 'badge'} color={text}>
        {children}
      </AppText>
    </View>
  );
}

/**
 * `stamp` is applied after `pill` and so overrides its paddings.
 */
const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', borderRadius: radius.badge, paddingVertical: 3, paddingHorizontal: 8 },
  stamp: { borderWidth: 1.5, paddingVertical: 5, paddingHorizontal: 10, backgroundColor: colors.surface },
});
