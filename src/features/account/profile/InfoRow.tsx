import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Check, colors, IconTile, type LucideIcon, layout, radius, spacing, Touchable } from '@/kit';

type InfoRowProps = {
  icon: LucideIcon;
  label: string;
  /** Null shows as a dash. */
  value: string | null;
  /** The server counts the field as missing. */
  isMissing?: boolean | undefined;
  isVerified?: boolean | undefined;
  /** In place of the dot that marks a missing field. */
  right?: ReactNode;
  /** Draws a line above the row. */
  divider?: boolean | undefined;
  onPress: () => void;
  testID: string;
};

/** One field of the personal data: what it is, what it holds, and a way to change it. */
export function InfoRow({ icon: Icon, label, value, isMissing, isVerified, right, ...row }: InfoRowProps) {
  const { t } = useTexts();
  const { divider, onPress, testID } = row;
  return (
    <Touchable onPress={onPress} testID={testID} style={[styles.row, divider && layout.ruleAbove]}>
      <IconTile icon={Icon} />
      <View style={layout.texts}>
        <AppText variant="caption">{label}</AppText>
        <View style={styles.valueLine}>
          <AppText
            variant="bodyStrong"
            color={isMissing ? colors.warning : colors.ink}
            numberOfLines={2}
            style={styles.value}
          >
            {isMissing ? t('profile.notAdded') : (value ?? '—')}
          </AppText>
          {isVerified && !isMissing ? (
            <View style={styles.check} testID={`${testID}-verified`}>
              <Check size={10} color={colors.onDark} strokeWidth={3.5} />
            </View>
          ) : null}
        </View>
      </View>
      {right ?? (isMissing ? <View style={styles.dot} testID={`${testID}-missing`} /> : null)}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 64, paddingVertical: spacing.md },
  valueLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  value: { flexShrink: 1 },
  check: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: colors.success,
  },
  dot: { width: 8, height: 8, borderRadius: radius.full, backgroundColor: colors.warning },
});
