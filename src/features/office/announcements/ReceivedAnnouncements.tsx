import { FailedCard } from '@/core/screen/FailedCard';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTexts } from '@/i18n/i18n';
import { Card, EmptyState } from '@/kit';
import { LoadingCard } from '../OfficePage';
import { useAnnouncements } from '../queries';
import { AnnouncementCard } from './AnnouncementCard';

/** Somebody who drives for no company has received none: their list is never asked for, so it is never loading. */
export function ReceivedAnnouncements() {
  const { t } = useTexts();
  const { data, error, isLoading, refetch } = useAnnouncements('driver');
  if (isLoading) return <LoadingCard bars={[['80%', 60]]} />;
  if (error && !data) return <FailedCard error={error} onRetry={refetch} />;
  if (data?.length) {
    return data.map((item) => (
      <FallsAlone key={item.ulid}>
        <AnnouncementCard item={item} testID={`announcement-${item.ulid}`} />
      </FallsAlone>
    ));
  }
  return (
    <Card>
      <EmptyState title={t('announce.none')} />
    </Card>
  );
}
