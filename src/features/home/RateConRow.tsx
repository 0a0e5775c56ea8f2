import { useTexts } from '@/i18n/i18n';
import { ShieldCheck } from '@/kit';
import { HomeRow } from './HomeRow';

/** The last row of its card. The shortcuts of a load offer the same. */
export function RateConRow() {
  const { t } = useTexts();
  return (
    <HomeRow icon={ShieldCheck} label={t('ratecon.title')} opens="/ratecon" divider={false} testID="home-ratecon" />
  );
}
