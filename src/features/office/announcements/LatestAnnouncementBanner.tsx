/*
 * Puts the current urgent announcement on the home screen as a card that opens the full list when
 * pressed.
 */
import { useNow } from '@/core/screen/useNow';
import { useRouter } from '@/core/screen/useRouter';
import { Touchable } from '@/kit';
import { useAnnouncements } from '../queries';
import { AnnouncementCard } from './AnnouncementCard';
import { latestUrgent } from './latestUrgent';

/** The urgent announcement on a company driver's Home, or nothing. */
export function LatestAnnouncementBanner() {
  const router = useRouter();
  // While loading or after a failed first read the list is empty, so the banner simply stays away.
  const { data = [] } = useAnnouncements('driver');
  const urgent = latestUrgent(data, useNow());
  if (!urgent) return null;
  return (
    <Touchable onPress={() => router.push('/announcements')} testID="home-announcement">
      <AnnouncementCard item={urgent} />
    </Touchable>
  );
}
