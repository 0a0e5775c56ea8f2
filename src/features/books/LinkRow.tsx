import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, ChevronRight, colors, type LucideIcon, radius, spacing } from '@/kit';
import { layout } from './layout';

type LinkRowProps = { icon: LucideIcon; title: string; hint: string; right?: ReactNode; onPress: () => void };

/** Points to another way of doing it. */
export const LinkRow = ({ icon: Icon, title, hint, right, onPress }: LinkRowProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [layout.row, styles.row, pressed && layout.pressed]}
  >
    <Icon size={20} color={colors.accentPurple} />
    <View style={layout.texts}>
      <AppText variant="label">{title}</AppText>
      <AppText variant="caption">{hint}</AppText>
    </View>
    {right ? <View>{right}</View> : null}
    <ChevronRight size={18} color={colors.accentPurple} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { padding: spacing.md, borderRadius: radius.cardSm, backgroundColor: colors.indigoTint },
});
