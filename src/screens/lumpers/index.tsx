/*
 * Shows the lumper payments of one year with a summary, and lets the user step between years. The
 * year drives two separate reads, one for the payments and one for the summary. Pulling to refresh
 * and the retry button of the failure card both go through the same refresh.
 */
import { useState } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedCard } from '@/core/screen/FailedCard';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useToday } from '@/core/screen/useNow';
import { useRouter } from '@/core/screen/useRouter';
import { yearOf } from '@/features/books/days';
import { LumperPayments } from '@/features/books/lumpers/LumperPayments';
import { LumperSummaryCard } from '@/features/books/lumpers/LumperSummaryCard';
import { useLumperSummary, useLumpers } from '@/features/books/lumpers/queries';
import { Stepper } from '@/features/books/Stepper';
import { useTexts } from '@/i18n/i18n';
import { AddButton, Button, ContentSheet, layout, PullToRefresh, Screen, useBusy } from '@/kit';

export default function LumpersScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const thisYear = yearOf(useToday());
  // Undefined until the user steps to a year, so the screen follows the current year up to then.
  const [chosen, setYear] = useState<number>();
  const year = chosen ?? thisYear;
  const { read, rows } = useLumpers(year);
  const summary = useLumperSummary(year);
  const add = () => router.push('/lumpers/new');
  // Both reads start together, but only the promise of the payments is returned, so the busy state
  // lasts as long as that read and doesn't wait for the summary.
  const [isRefreshing, refresh] = useBusy(() => {
    void summary.refetch();
    return read.refetch();
  });
  // The stepper is told it is at the last year from the current one on, which keeps future years
  // out of reach. `isRead` lets the list tell a year without payments from one that hasn't been
  // read yet.
  return (
    <Screen>
      <AppHeader
        title={t('lumper.title')}
        onBack={useCloseScreen()}
        right={<AddButton label={t('lumper.add')} onPress={add} testID="lumpers-add" />}
      />
      <ContentSheet
        contentStyle={layout.stack}
        refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={refresh} />}
      >
        <Stepper
          title={String(year)}
          backLabel={t('lumper.prevYear')}
          nextLabel={t('lumper.nextYear')}
          isLast={year >= thisYear}
          onStep={(steps) => setYear(year + steps)}
        />
        {/* Without signal both reads fail, and one card speaks for the two. */}
        {read.isLoadingError && !summary.data ? null : (
          <LumperSummaryCard read={summary} year={year} isThisYear={year === thisYear} />
        )}
        <LumperPayments rows={rows} isRead={read.data !== undefined} />
        {read.isLoadingError ? <FailedCard error={read.error} onRetry={refresh} /> : null}
        <Button label={t('lumper.add')} onPress={add} />
      </ContentSheet>
    </Screen>
  );
}
