/*
 * Shows the list of leads under a header with extra room below it. The sheet neither scrolls,
 * overlaps the header nor adds padding, which leaves those matters to the list.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { LeadList } from '@/features/market/selling/LeadList';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function MarketLeadsScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('market.leads.title')} onBack={useCloseScreen()} style={{ paddingBottom: spacing.screen }} />
      <ContentSheet scroll={false} overlap={0} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <LeadList />
      </ContentSheet>
    </Screen>
  );
}
