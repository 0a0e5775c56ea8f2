/*
 * Lays out one figure as a ruled row with icon, title, caption and value, and any children
 * beneath. When `opens` is given, the same row is wrapped in a touchable that pushes that address,
 * and the chevron appears for the same reason.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Address } from '@/core/screen/address';
import { useRouter } from '@/core/screen/useRouter';
import { IconTile, joined, type LucideIcon, layout, spacing, TitleRow, Touchable } from '@/kit';

type MetricRowProps = {
  icon: LucideIcon;
  label: string;
  subLabel: string;
  value: ReactNode;
  /** The value, and what stands under the head, for a screen reader. */
  spoken?: string;
  opens?: Address;
  /** Stands under the row's head. */
  children?: ReactNode;
};

export function MetricRow({ icon: Icon, label, subLabel, value, spoken, opens, children }: MetricRowProps) {
  const router = useRouter();
  const row = (
    <View style={[layout.stack, layout.ruleAbove, styles.row]}>
      <TitleRow
        variant="bodyStrong"
        icon={<IconTile icon={Icon} />}
        title={label}
        caption={subLabel}
        right={value}
        chevron={opens !== undefined}
      />
      {children}
    </View>
  );
  // Without an address the row is returned bare, so `spoken` is not used there: it only feeds the
  // value text of the touchable.
  if (!opens) return row;
  return (
    <Touchable aria-label={label} aria-valuetext={joined([spoken, subLabel], ', ')} onPress={() => router.push(opens)}>
      {row}
    </Touchable>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: spacing.md } });
