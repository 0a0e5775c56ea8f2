/*
 * Draws the top bar of the roulette screen: the back button, the title with the online count under
 * it, and whatever buttons the parent passes as children. It keeps no state; what "back" does is
 * up to the parent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronLeft, colors, GradientHeader, HeaderButton, layout, spacing } from '@/kit';

type RouletteHeaderProps = {
  /** Null until it has been read. */
  online: number | null;
  onBack: () => void;
  /** More buttons. */
  children: ReactNode;
};

export function RouletteHeader({ online, onBack, children }: RouletteHeaderProps) {
  const { t } = useTexts();
  // The count is left out only for null. A count of zero is still written, which a plain
  // truthiness check would get wrong.
  const row = (
    <View style={styles.row}>
      <HeaderButton icon={ChevronLeft} iconSize={18} label={t('common.back')} onPress={onBack} testID="roulette-back" />
      <View style={layout.fill}>
        <AppText variant="h2" color={colors.onDark} numberOfLines={1} role="heading">
          {t('roulette.title')}
        </AppText>
        {online === null ? null : (
          <AppText variant="caption" color={colors.onDarkMuted}>
            {t('roulette.online', { count: online })}
          </AppText>
        )}
      </View>
      {children}
    </View>
  );
  return <GradientHeader row={row} style={styles.header} />;
}

const styles = StyleSheet.create({
  header: { paddingBottom: spacing.screen },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.screen },
});
