import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Ban,
  ChevronLeft,
  colors,
  Flag,
  GradientHeader,
  type LucideIcon,
  radius,
  spacing,
  TouchMargin,
} from '@/kit';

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
      <Square icon={ChevronLeft} label={t('common.back')} onPress={onBack} testID="roulette-back" />
      <View style={styles.titles}>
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
          <Square icon={Flag} label={t('roulette.report.action')} onPress={onReport} testID="roulette-report" />
          <Square icon={Ban} label={t('roulette.block.action')} onPress={onBlock} testID="roulette-block" />
        </>
      ) : null}
    </View>
  );
  return <GradientHeader row={row} style={styles.header} />;
}

type SquareProps = { icon: LucideIcon; label: string; onPress: () => void; testID: string };

const Square = ({ icon: Icon, label, onPress, testID }: SquareProps) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={() => onPress()}
    testID={testID}
    style={({ pressed }) => [styles.square, pressed && styles.pressed]}
  >
    <Icon size={18} color={colors.onDark} />
    <TouchMargin x={8} y={8} />
  </Pressable>
);

const styles = StyleSheet.create({
  header: { paddingBottom: spacing.screen },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.screen },
  titles: { flex: 1 },
  square: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.25)',
    borderRadius: radius.iconTile,
  },
  pressed: { opacity: 0.6 },
});
