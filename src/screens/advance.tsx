/*
 * Lets a driver ask for an advance and see earlier requests. One read feeds both parts: the
 * history lists the requests, and the form learns from them whether one is still pending.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { AdvanceForm } from '@/features/money/advance/AdvanceForm';
import { AdvanceHistory } from '@/features/money/advance/AdvanceHistory';
import { useMyAdvances } from '@/features/office/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function AdvanceScreen() {
  const { t } = useTexts();
  const read = useMyAdvances();
  const requests = read.data ?? [];
  // False while the list is loading, because the missing data counts as an empty list.
  const isWaiting = requests.some(({ status }) => status === 'pending');
  // `isLoadingError` means that the first load failed. A failed refetch keeps the history already
  // fetched on screen.
  return (
    <Screen>
      <AppHeader title={t('advance.title')} onBack={useCloseScreen()} />
      <ContentSheet keyboardAware contentStyle={{ gap: spacing.screen }}>
        {/* A request that shows in the list has arrived, whatever became of its answer: the form begins anew. */}
        <AdvanceForm key={String(isWaiting)} isWaiting={isWaiting} />
        {read.isLoadingError ? <Unread read={read} /> : <AdvanceHistory requests={requests} />}
      </ContentSheet>
    </Screen>
  );
}
