/*
 * Frames the list of blocked users in a sheet under a header that closes the screen; the list gets
 * no props, so nothing here depends on what it holds.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { BlockedList } from '@/features/community/blocks/BlockedList';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function BlockedUsersScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('blocked.title')} onBack={useCloseScreen()} />
      <ContentSheet>
        <BlockedList />
      </ContentSheet>
    </Screen>
  );
}
