import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '../theme/AppText';
import { colors, radius } from '../theme/tokens';

const TONES = {
  success: { background: colors.successBg, text: colors.success },
  warning: { background: colors.warningBg, text: colors.warning },
  danger: { background: colors.dangerBg, text: colors.danger2 },
  neutral: { background: colors.neutralBadgeBg, text: colors.neutralBadgeText },
  info: { background: colors.indigoTint, text: colors.accentPurple },
};

export type BadgeTone = keyof typeof TONES;

export type BadgeProps = {
  tone?: BadgeTone | undefined;
  children: string | number;
  style?: StyleProp<ViewStyle>;
};

/** A small status pill. */
export function Badge({ tone = 'neutral', children, style }: BadgeProps) {
  const { background, text } = TONES[tone];
  return (
    <View style={[styles.pill, { backgroundColor: background }, style]}>
      <AppText variant="badge" color={text}>
        {children}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', borderRadius: radius.badge, paddingVertical: 3, paddingHorizontal: 8 },
});
