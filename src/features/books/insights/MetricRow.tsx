import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Address } from '@/core/screen/address';
import { useRouter } from '@/core/screen/useRouter';
import { AppText, ChevronRight, colors, IconTile, type LucideIcon, layout, spacing, Touchable } from '@/kit';

type MetricRowProps = {
  icon: LucideIcon;
  label: string;
  subLabel: string;
  value: ReactNode;
  opens?: Address;
  /** Stands under the row's head. */
  children?: ReactNode;
};

export function MetricRow({ icon: Icon, label, subLabel, value, opens, children }: MetricRowProps) {
  const router = useRouter();
  const row = (
    <View style={[layout.stack, layout.ruleAbove, styles.row]}>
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
    <Touchable aria-label={label} onPress={() => router.push(opens)}>
      {row}
    </Touchable>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: spacing.md } });
