/*
 * Puts the form for a new announcement above those already sent, in one sheet that scrolls them
 * together and makes room for the keyboard. The two parts get no props from here, so the screen
 * passes nothing between them.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { AnnounceForm } from '@/features/office/announcements/AnnounceForm';
import { SentAnnouncements } from '@/features/office/announcements/SentAnnouncements';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, spacing } from '@/kit';

export default function AnnounceScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('announce.title')} onBack={useCloseScreen()} style={{ paddingBottom: spacing.md }} />
      <ContentSheet variant="flat" keyboardAware contentStyle={{ gap: spacing.md, paddingTop: spacing.screen }}>
        <AnnounceForm />
        <SentAnnouncements />
      </ContentSheet>
    </Screen>
  );
}
