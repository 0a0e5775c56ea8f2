/*
 * Holds cards for Home with fixed texts, each of which pushes one fixed route when pressed. They
 * take no props and load nothing, so whether one is shown is for the caller to decide.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Calendar, colors, IconTile, LinkCard, ShieldCheck, Truck } from '@/kit';

export function ScheduleRow() {
  const { t } = useTexts();
  const router = useRouter();
  // Expo Router leaves a group in parentheses out of the visible path.
  return (
    <LinkCard
      icon={<Calendar size={22} color={colors.accentPurple} />}
      title={t('home.mySchedule')}
      onPress={() => router.push('/(tabs)/loads')}
      testID="home-schedule"
    />
  );
}

/** For a driver without a load: the shortcuts of a load offer the same. */
export function RateConCard() {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <LinkCard
      icon={<ShieldCheck size={22} color={colors.accentPurple} />}
      title={t('ratecon.title')}
      caption={t('ratecon.homeHint')}
      onPress={() => router.push('/ratecon')}
      testID="home-ratecon"
    />
  );
}

/**
 * Leads to the same tab as the schedule's row, but with a muted icon and a raised card, since it
 * reports a state.
 */
export function NoActiveLoad() {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <LinkCard
      icon={<IconTile icon={Truck} color={colors.muted} background={colors.chipBg} />}
      title={t('home.noCompanyLoad')}
      elevation="list"
      onPress={() => router.push('/(tabs)/loads')}
      testID="home-no-load"
    />
  );
}
