/*
 * Shows the settlements list and lets a pull refresh it. The panel is handed no data here, only
 * the links from useSettlementLinks, so the pull works through the shared query cache.
 */
import { useQueryClient } from '@tanstack/react-query';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { statementsKeys } from '@/features/money/settlements/queries';
import { SettlementsPanel } from '@/features/money/settlements/SettlementsPanel';
import { useSettlementLinks } from '@/features/money/settlements/useSettlementLinks';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, PullToRefresh, Screen, useBusy } from '@/kit';

export default function StatementsScreen() {
  const { t } = useTexts();
  const client = useQueryClient();
  // The key matches as a prefix, so queries with longer keys under it are refreshed too. The
  // promise settles once the active ones have refetched.
  const [refreshing, refresh] = useBusy(() => client.invalidateQueries({ queryKey: statementsKeys.all }));
  return (
    <Screen>
      <AppHeader title={t('statements.listTitle')} onBack={useCloseScreen()} />
      <ContentSheet refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={refresh} />}>
        <SettlementsPanel {...useSettlementLinks()} />
      </ContentSheet>
    </Screen>
  );
}
