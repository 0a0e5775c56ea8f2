/*
 * Draws a dashed row that stands where a required contact is missing and calls onPress when it is
 * pressed.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, CirclePlus, colors, layout, radius, spacing, Touchable } from '@/kit';

/** The place of a contact that is still to be named. */
export function EmptySlot({ index, onPress }: { index: number; onPress: () => void }) {
  const { t } = useTexts();
  // The index counts from 0 over the whole list, filled places included. Empty places come last
  // there, so 0 turns up only when there is no contact yet, and that place asks for the primary
  // one. With one contact named, index 1 reads as number 2.
  return (
    <Touchable onPress={onPress} style={styles.slot} testID={`ec-slot-${index}`}>
      <CirclePlus size={24} color={colors.accentPurple} strokeWidth={2} />
      <View style={layout.texts}>
        <AppText variant="bodyStrong">
          {index === 0 ? t('wallet.emergency.slotPrimary') : t('wallet.emergency.slot', { n: index + 1 })}
        </AppText>
        <AppText variant="caption">{t('wallet.emergency.slotHint')}</AppText>
      </View>
      <View>
        <Badge tone="warning">{t('wallet.emergency.required')}</Badge>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  slot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 72,
    padding: spacing.screen,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.hairline3,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
});
