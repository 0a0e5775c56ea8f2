/*
 * Frames the card of general settings with a title and a back button. The card takes no props, so
 * this screen neither reads nor saves a setting itself.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { GeneralSettingsCard } from '@/features/account/settings/GeneralSettingsCard';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function GeneralSettingsScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('profile.general')} onBack={useCloseScreen()} />
      <ContentSheet>
        <GeneralSettingsCard />
      </ContentSheet>
    </Screen>
  );
}
