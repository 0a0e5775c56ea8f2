/*
 * Gives the received announcements a screen with a title and a way back.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { ReceivedAnnouncements } from '@/features/office/announcements/ReceivedAnnouncements';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function AnnouncementsScreen() {
  const { t } = useTexts();
  // The sheet neither scrolls nor pads, which leaves both to the list inside it.
  return (
    <Screen>
      <AppHeader title={t('announce.driverTitle')} onBack={useCloseScreen()} />
      <ContentSheet scroll={false} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <ReceivedAnnouncements />
      </ContentSheet>
    </Screen>
  );
}
