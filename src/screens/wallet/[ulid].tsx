/*
 * Shows one paper of the wallet with its pages, facts and actions. The paper is looked up in the
 * whole wallet by the ulid of the route, not fetched by itself, so a pull refreshes through
 * usePullRefresh. Opening a page or the paper leads to the full screen viewer with that page's
 * ulid.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useRouter } from '@/core/screen/useRouter';
import { useTextParams } from '@/core/screen/useTextParams';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, EmptyState, PullToRefresh, Screen, Skeleton, spacing } from '@/kit';
import { documentTypeLabel } from '@/wallet/documentTypes';
import { FactsCard } from '@/wallet/paper/FactsCard';
import { PageRow } from '@/wallet/paper/PageRow';
import { PaperActions } from '@/wallet/paper/PaperActions';
import { pagesOf } from '@/wallet/paper/pages';
import { useWallet } from '@/wallet/queries';
import { useCaptureBlock } from '@/wallet/useCaptureBlock';

export default function DocumentDetailScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const { ulid } = useTextParams('ulid');
  const { data: wallet, error } = useWallet();
  useCaptureBlock('wallet-detail');
  // Until the wallet is there, an empty list stands in and no paper is found, so the header shows
  // the general title.
  const pages = pagesOf(wallet?.items ?? [], ulid);
  const paper = pages.find((page) => page.ulid === ulid);
  const view = (page: string) => router.push({ pathname: '/wallet/view', params: { ulid: page } });

  // A paper that was found is shown even if error is set. The skeleton needs both wallet and error
  // to be missing. What remains is the error card, which therefore also covers a loaded wallet
  // that doesn't hold this ulid.
  return (
    <Screen>
      <AppHeader
        title={paper ? documentTypeLabel(paper.type, t) : t('wallet.documentTitle')}
        onBack={useCloseScreen()}
      />
      <ContentSheet contentStyle={{ gap: spacing.screen }} refreshControl={<PullToRefresh {...usePullRefresh()} />}>
        {wallet && paper ? (
          <>
            <PageRow pages={pages} shown={paper} wallet={wallet} onOpen={view} />
            <FactsCard paper={paper} />
            <PaperActions paper={paper} pages={pages} onView={() => view(ulid)} />
          </>
        ) : !wallet && !error ? (
          <Skeleton height={240} />
        ) : (
          <Card>
            <EmptyState title={t('common.error')} message={t('common.errorHint')} />
          </Card>
        )}
      </ContentSheet>
    </Screen>
  );
}
