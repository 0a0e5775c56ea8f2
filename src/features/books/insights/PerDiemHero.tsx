import { Pressable, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, IconTile, NavyCard, PiggyBank } from '@/kit';
import { layout } from '../layout';
import type { PerDiemSummary } from '../own/records';
import { dollars } from '../texts';

type PerDiemHeroProps = { perDiem: PerDiemSummary | null | undefined; onPress: () => void };

export function PerDiemHero({ perDiem, onPress }: PerDiemHeroProps) {
  const { t, language } = useTexts();
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => pressed && layout.pressed}>
      <NavyCard>
        <View style={layout.row}>
          <IconTile size={44} background="rgba(255,255,255,0.12)">
            <PiggyBank size={22} color={colors.onDark} />
          </IconTile>
          <View style={layout.texts}>
            <AppText variant="caption" color={colors.onDarkMuted}>
              {t('insights.perDiemAccrued')}
            </AppText>
            <AppText variant="h1" color={colors.onDark}>
              {dollars(perDiem?.amount_cents, language)}
            </AppText>
            <AppText variant="caption" color={colors.onDarkMuted}>
              {t('insights.perDiemDays', { full: perDiem?.full_days ?? '—', partial: perDiem?.partial_days ?? '—' })}
            </AppText>
          </View>
          <ChevronRight size={20} color={colors.onDarkFaint} />
        </View>
      </NavyCard>
    </Pressable>
  );
}
