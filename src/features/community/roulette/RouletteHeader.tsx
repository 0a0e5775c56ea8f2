import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Ban, ChevronLeft, colors, Flag, GradientHeader, HeaderButton, layout, spacing } from '@/kit';

type RouletteHeaderProps = {
  /** Null when it could not be read. */
  online: number | null;
  isPaired: boolean;
  onBack: () => void;
  onReport: () => void;
  onBlock: () => void;
};

export function RouletteHeader({ online, isPaired, onBack, onReport, onBlock }: RouletteHeaderProps) {
  const { t } = useTexts();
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
      {isPaired ? (
        <>
          <HeaderButton
            icon={Flag}
            iconSize={18}
            label={t('roulette.report.action')}
            onPress={onReport}
            testID="roulette-report"
          />
          <HeaderButton
            icon={Ban}
            iconSize={18}
            label={t('roulette.block.action')}
            onPress={onBlock}
            testID="roulette-block"
          />
        </>
      ) : null}
    </View>
  );
  return <GradientHeader row={row} style={styles.header} />;
}

const styles = StyleSheet.create({
  header: { paddingBottom: spacing.screen },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.screen },
});
