/*
 * Lists the announcements a driver has received. The list and its empty state read the same query:
 * rows come from the data, and when there are none, the empty state decides between loading,
 * failure and truly nothing.
 */
import { FailedCard } from '@/core/screen/FailedCard';
import { List } from '@/core/screen/List';
import { useTexts } from '@/i18n/i18n';
import { Card, EmptyState } from '@/kit';
import { LoadingCard } from '../OfficePage';
import { useAnnouncements } from '../queries';
import { AnnouncementCard } from './AnnouncementCard';

export function ReceivedAnnouncements() {
  const { data } = useAnnouncements('driver');
  return (
    <List
      topInset={0}
      data={data ?? []}
      keyExtractor={({ ulid }) => ulid}
      renderItem={({ item }) => <AnnouncementCard key={item.ulid} item={item} testID={`announcement-${item.ulid}`} />}
      ListEmptyComponent={Nothing}
    />
  );
}

/** Somebody who drives for no company has received none: their list is never asked for, so it is never loading. */
function Nothing() {
  const { t } = useTexts();
  const { data, error, isLoading, refetch } = useAnnouncements('driver');
  // isLoading needs a fetch under way; isPending would also hold for a query that is never
  // started, and the skeleton would stay forever.
  if (isLoading) return <LoadingCard bars={[['80%', 60]]} />;
  if (error && !data) return <FailedCard error={error} onRetry={refetch} />;
  return (
    <Card>
      <EmptyState title={t('announce.none')} />
    </Card>
  );
}
