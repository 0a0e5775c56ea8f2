/*
 * Shows the favorite lists under a header, with the sheet's own scrolling and padding switched off
 * around them.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { FavoriteLists } from '@/features/market/favorites/FavoriteLists';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function MarketFavoritesScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  // Only the exact value `jobs` opens the jobs tab first. A missing or unknown value opens
  // listings.
  const { tab } = useTextParams('tab');
  return (
    <Screen>
      <AppHeader title={t('market.favorites.title')} onBack={close} />
      <ContentSheet scroll={false} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <FavoriteLists firstTab={tab === 'jobs' ? 'jobs' : 'listings'} />
      </ContentSheet>
    </Screen>
  );
}
