import { useTexts } from '@/i18n/i18n';
import { Calendar, colors, IconTile, ShieldCheck, Truck } from '@/kit';
import { LinkCard } from './LinkCard';

export function ScheduleRow() {
  const { t } = useTexts();
  return (
    <LinkCard
      icon={<Calendar size={22} color={colors.accentPurple} />}
      title={t('home.mySchedule')}
      opens="/(tabs)/loads"
      testID="home-schedule"
    />
  );
}

/** For a driver without a load: the shortcuts of a load offer the same. */
export function RateConCard() {
  const { t } = useTexts();
  return (
    <LinkCard
      icon={<ShieldCheck size={22} color={colors.accentPurple} />}
      title={t('ratecon.title')}
      caption={t('ratecon.homeHint')}
      opens="/ratecon"
      testID="home-ratecon"
    />
  );
}

export function NoActiveLoad() {
  const { t } = useTexts();
  return (
    <LinkCard
      icon={
        <IconTile background={colors.chipBg}>
          <Truck size={18} color={colors.muted} />
        </IconTile>
      }
      title={t('home.noCompanyLoad')}
      elevation="list"
      opens="/(tabs)/loads"
      testID="home-no-load"
    />
  );
}
