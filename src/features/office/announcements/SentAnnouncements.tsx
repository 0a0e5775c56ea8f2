/*
 * Shows the office the announcements it has sent, each with its recipient count and author. Every
 * entry is wrapped on its own, and the heading appears only when there is an entry or a failure to
 * show below it.
 */
import { View } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTexts } from '@/i18n/i18n';
import { AppText, dotted, spacing } from '@/kit';
import { useAnnouncements } from '../queries';
import { AnnouncementCard } from './AnnouncementCard';

export function SentAnnouncements() {
  const { t } = useTexts();
  const { data, error, refetch } = useAnnouncements('office');
  // An error counts only when there is no data, so a failed refresh leaves the earlier list in
  // place.
  const failure = data ? null : error;
  if (!failure && !data?.length) return null;
  return (
    <>
      <AppText variant="micro" role="heading" aria-level={2} style={{ marginTop: spacing.md }}>
        {t('announce.history')}
      </AppText>
      {failure ? <FailedCard error={failure} onRetry={refetch} /> : null}
      {data?.map((item) => (
        <FallsAlone key={item.ulid}>
          <View style={{ gap: 6 }}>
            <AnnouncementCard item={item} />
            <AppText variant="caption">
              {dotted(t('announce.sentTo', { count: item.recipients ?? 0 }), item.author)}
            </AppText>
          </View>
        </FallsAlone>
      ))}
    </>
  );
}
