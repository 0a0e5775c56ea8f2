/*
 * Lists the user's carriers in a sheet that can be pulled down to refresh. What usePullRefresh
 * returns goes whole into PullToRefresh, and CarrierList gets neither data nor a refresh callback
 * from here.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { CarrierList } from '@/features/careers/carriers/CarrierList';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, PullToRefresh, Screen, spacing } from '@/kit';

export default function MyCarriersScreen() {
  const { t } = useTexts();
  const pull = usePullRefresh();
  return (
    <Screen>
      <AppHeader title={t('carriers.title')} onBack={useCloseScreen()} aboveSheet />
      <ContentSheet variant="sheet" contentStyle={{ gap: spacing.lg }} refreshControl={<PullToRefresh {...pull} />}>
        <CarrierList />
      </ContentSheet>
    </Screen>
  );
}
