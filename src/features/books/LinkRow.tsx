/*
 * Draws a row that can be pressed as a whole: an icon, a title over its hint, and a chevron at the
 * end.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, ChevronRight, colors, type LucideIcon, layout, radius, spacing, Touchable } from '@/kit';

/**
 * `right` stands just before the chevron. It is tested for truth, so a 0 or an empty string draws
 * nothing.
 */
type LinkRowProps = { icon: LucideIcon; title: string; hint: string; right?: ReactNode; onPress: () => void };

/** Points to another way of doing it. */
export const LinkRow = ({ icon: Icon, title, hint, right, onPress }: LinkRowProps) => (
  <Touchable onPress={onPress} style={[layout.row, styles.row]}>
    <Icon size={20} color={colors.accentPurple} />
    <View style={layout.texts}>
      <AppText variant="label">{title}</AppText>
      <AppText variant="caption">{hint}</AppText>
    </View>
    {right ? <View>{right}</View> : null}
    <ChevronRight size={18} color={colors.accentPurple} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { padding: spacing.md, borderRadius: radius.cardSm, backgroundColor: colors.indigoTint },
});
