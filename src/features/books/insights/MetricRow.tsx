import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { AppText, ChevronRight, colors, IconTile, type LucideIcon, spacing } from '@/kit';
import { layout } from '../layout';

type MetricRowProps = {
  icon: LucideIcon;
  label: string;
  subLabel: string;
  value: ReactNode;
  opens?: Href;
  /** Stands under the row's head. */
  children?: ReactNode;
};

export function MetricRow({ icon: Icon, label, subLabel, value, opens, children }: MetricRowProps) {
  const router = useRouter();
  const row = (
    <View style={styles.row}>
      <View style={layout.row}>
        <IconTile>
          <Icon size={18} color={colors.ink} />
        </IconTile>
        <View style={layout.texts}>
          <AppText variant="bodyStrong">{label}</AppText>
          <AppText variant="caption">{subLabel}</AppText>
        </View>
        {value}
        {opens ? <ChevronRight size={16} color={colors.faint2} /> : null}
      </View>
      {children}
    </View>
  );
  if (!opens) return row;
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={() => router.push(opens)}
      style={({ pressed }) => pressed && layout.pressed}
    >
      {row}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.md, paddingVertical: spacing.md, borderTopWidth: 1, borderTopColor: colors.hairline },
});
