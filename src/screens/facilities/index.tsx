/*
 * Frames the facility directory with a title, a back button and a sheet that makes room for the
 * keyboard. The directory gets no props, so nothing about its contents is decided here.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { FacilityDirectory } from '@/features/community/facilities/FacilityDirectory';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function FacilitiesScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('facilities.title')} onBack={useCloseScreen()} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        <FacilityDirectory />
      </ContentSheet>
    </Screen>
  );
}
