import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, CirclePlus, colors, radius, spacing } from '@/kit';

/** The place of a contact that is still to be named. */
export function EmptySlot({ index, onPress }: { index: number; onPress: () => void }) {
  const { t } = useTexts();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.slot, pressed && styles.pressed]}
      testID={`ec-slot-${index}`}
    >
      <CirclePlus size={24} color={colors.accentPurple} strokeWidth={2} />
      <View style={styles.texts}>
        <AppText variant="bodyStrong">
          {index === 0 ? t('wallet.emergency.slotPrimary') : t('wallet.emergency.slot', { n: index + 1 })}
        </AppText>
        <AppText variant="caption">{t('wallet.emergency.slotHint')}</AppText>
      </View>
      <View>
        <Badge tone="warning">{t('wallet.emergency.required')}</Badge>
      </View>
    </Pressable>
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
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
});
