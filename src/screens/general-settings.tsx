import { AppHeader } from '@/core/shell/AppHeader';
import { useCloseScreen } from '@/core/shell/useCloseScreen';
import { GeneralSettingsCard } from '@/features/settings/GeneralSettingsCard';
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
