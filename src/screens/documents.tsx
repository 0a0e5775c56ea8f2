import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AddButton, ContentSheet, PullToRefresh, radius, Screen, Skeleton, spacing } from '@/kit';
import { EmergencyEntry } from '@/wallet/hub/EmergencyEntry';
import { OtherPapers } from '@/wallet/hub/OtherPapers';
import { RequiredCard } from '@/wallet/hub/RequiredCard';
import { hubRows } from '@/wallet/hub/rows';
import { WorkHistory } from '@/wallet/hub/WorkHistory';
import { useWalletItems } from '@/wallet/queries';

export default function MyDocumentsScreen() {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Screen>
      <AppHeader
        title={t('documents.title')}
        onBack={useCloseScreen()}
        right={<AddButton label={t('wallet.add')} onPress={() => router.push('/wallet/new')} testID="docs-add" />}
      />
      <ContentSheet contentStyle={{ gap: spacing.lg }} refreshControl={<PullToRefresh {...usePullRefresh()} />}>
        <Papers />
        <WorkHistory />
        <EmergencyEntry />
      </ContentSheet>
    </Screen>
  );
}

function Papers() {
  const read = useWalletItems();
  const { data: items } = read;
  if (!items) {
    return (
      <Unread read={read}>
        <Skeleton width="45%" testID="docs-loading" />
        <Skeleton height={260} radius={radius.card} />
      </Unread>
    );
  }
  const { required, other } = hubRows(items);
  return (
    <>
      <RequiredCard rows={required} />
      <OtherPapers rows={other} />
    </>
  );
}
