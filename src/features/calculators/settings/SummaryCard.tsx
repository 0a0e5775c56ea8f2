/*
 * Sums up the finished cost profile: fixed costs per week and month, costs per loaded and empty
 * mile, and the shares per load and of the gross. It takes a complete profile only, and
 * SettingsEditor leaves the card out until there is one.
 */
import { View } from 'react-native';
import type { CalcProfile } from '../costs/profile';
import { AutoRow } from '../shared/AutoRow';
import { toMonthly } from '../shared/round';
import { useFormats } from '../shared/useFormats';
import { SettingsCard } from './SettingsCard';

/** The very profile that the calculator prices with. */
export function SummaryCard({ profile }: { profile: Required<CalcProfile> }) {
  const { t, money, perMile } = useFormats();
  // The last two are shown only above zero. grossBps counts hundredths of a per cent, so 850 reads
  // 8.5%.
  const { fixedWeeklyCents, perMileCents, perLoadCents, grossBps } = profile;
  // A mile costs its fuel plus whatever else is counted per mile: 60 cents of fuel and 5 of other
  // costs give $0.65.
  const mile = (fuelCents: number) => perMile(fuelCents + perMileCents);
  return (
    <SettingsCard title={t('calcSettings.summaryTitle')} testID="calc-summary">
      <View>
        <AutoRow label={t('calcSettings.summaryFixedWeek')} value={money(fixedWeeklyCents)} />
        <AutoRow label={t('calcSettings.summaryFixedMonth')} value={money(toMonthly(fixedWeeklyCents))} divider />
        <AutoRow label={t('calcSettings.summaryLoadedMile')} value={mile(profile.fuelCentsPerMile)} divider />
        <AutoRow label={t('calcSettings.summaryEmptyMile')} value={mile(profile.fuelEmptyCentsPerMile)} divider />
        {perLoadCents > 0 ? (
          <AutoRow
            label={t('calcSettings.summaryPerLoad')}
            value={money(perLoadCents) + t('calcSettings.kind.per_load')}
            divider
          />
        ) : null}
        {grossBps > 0 ? (
          <AutoRow label={t('calcSettings.summaryGrossPct')} value={`${grossBps / 100}%`} divider />
        ) : null}
      </View>
    </SettingsCard>
  );
}
