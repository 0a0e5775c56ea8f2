import { ApiError } from '@/core/api/errors';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, EmptyState, Skeleton } from '@/kit';

type NoRecordProps = {
  /** The read that should have brought it; none when the address itself names nothing. */
  read?: { data: unknown; error: Error | null; isLoading: boolean; refetch: () => unknown } | undefined;
  height?: number;
};

/** The body of a screen without its record: it is on its way, could not be read, or doesn't exist. */
export function NoRecord({ read, height = 360 }: NoRecordProps) {
  const { t } = useTexts();
  const isGone = read?.error instanceof ApiError && read.error.kind === 'not_found';
  return (
    <ContentSheet>
      {read?.isLoading ? (
        <Skeleton height={height} />
      ) : read?.error && !read.data && !isGone ? (
        <FailedCard error={read.error} onRetry={read.refetch} />
      ) : (
        <Card>
          <EmptyState title={t('application.notFound')} />
        </Card>
      )}
    </ContentSheet>
  );
}
