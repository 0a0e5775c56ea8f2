/*
 * Shows the accrued per diem as a dark card with the amount and the counts of full and partial
 * days. The whole card is one touchable, and where a press leads is left to the caller through
 * `onPress`.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, amountOrDash, ChevronRight, colors, IconTile, layout, NavyCard, PiggyBank, Touchable } from '@/kit';
import type { PerDiemSummary } from '../own/records';

/**
 * Null and undefined are treated alike: the card still stands and can still be pressed, with a
 * dash for the amount and for both day counts. A count of 0 is shown as 0, since `??` replaces
 * only what is missing.
 */
type PerDiemHeroProps = { perDiem: PerDiemSummary | null | undefined; onPress: () => void };

export function PerDiemHero({ perDiem, onPress }: PerDiemHeroProps) {
  const { t, language } = useTexts();
  return (
    <Touchable onPress={onPress}>
      <NavyCard>
        <View style={layout.row}>
          <IconTile size={44} background="rgba(255,255,255,0.12)">
            <PiggyBank size={22} color={colors.onDark} />
          </IconTile>
          <View style={layout.texts}>
            <AppText variant="caption" color={colors.onDarkMuted}>
              {t('insights.perDiemAccrued')}
            </AppText>
            <AppText variant="h1" color={colors.onDark} numberOfLines={1} adjustsFontSizeToFit>
              {amountOrDash(perDiem?.amount_cents, language)}
            </AppText>
            <AppText variant="caption" color={colors.onDarkMuted}>
              {t('insights.perDiemDays', { full: perDiem?.full_days ?? '—', partial: perDiem?.partial_days ?? '—' })}
            </AppText>
          </View>
          <ChevronRight size={20} color={colors.onDarkFaint} />
        </View>
      </NavyCard>
    </Touchable>
  );
}
