/*
 * Brings the driver's dossier and the list of onboardings together on one scrolling page. Neither
 * part is given any data from here, so the screen itself has no loading or error state to handle.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { DossierOverview } from '@/features/careers/application/dossier/DossierOverview';
import { OnboardingList } from '@/features/careers/application/onboarding/OnboardingList';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function ApplicationScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  return (
    <Screen>
      <AppHeader title={t('application.title')} onBack={close} />
      <ContentSheet contentStyle={layout.stack}>
        <DossierOverview />
        <OnboardingList />
      </ContentSheet>
    </Screen>
  );
}
