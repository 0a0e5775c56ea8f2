/*
 * Lists the quick practice choices with figures from the academy catalog. The rows do not wait for
 * that read: they are drawn at once and told through `isUnread` that the figures are lacking.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useAcademyCatalog } from '@/features/academy/data/queries';
import { PracticeRows } from '@/features/academy/practice/PracticeRows';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, dashboardOverlap, layout, Screen } from '@/kit';

export default function AcademyPracticeScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const catalog = useAcademyCatalog();
  // `Unread` wraps null because the rows above already show the content; it is here only for the
  // state of the read.
  return (
    <Screen>
      <AppHeader title={t('academy.quickPractice')} onBack={close} />
      <ContentSheet variant="sheet" overlap={dashboardOverlap} contentStyle={layout.stack}>
        <PracticeRows stats={catalog.data?.stats} isUnread={!catalog.data} />
        <Unread read={catalog}>{null}</Unread>
      </ContentSheet>
    </Screen>
  );
}
