import { Pressable, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, Plus, spacing, TouchMargin } from '@/kit';

type HeaderAddProps = { onPress: () => void; variant?: 'bodyStrong' | 'label'; testID: string };

/** A plus sign and "Add", at the right of a card's title. */
export function HeaderAdd({ variant = 'bodyStrong', ...button }: HeaderAddProps) {
  const { t } = useTexts();
  return (
    <Pressable role="button" {...button} style={({ pressed }) => [styles.add, pressed && styles.pressed]}>
      <Plus size={16} color={colors.accentPurple} strokeWidth={2.4} />
      <AppText variant={variant} color={colors.accentPurple}>
        {t('calcSettings.add')}
      </AppText>
      <TouchMargin x={12} y={14} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  add: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  pressed: { opacity: 0.6 },
});
