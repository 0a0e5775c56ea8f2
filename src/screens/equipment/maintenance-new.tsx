/*
 * Hosts the form for a new maintenance entry on one unit. What the route already knows, such as
 * the service or the odometer, becomes the form's starting draft, and saving closes the screen.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { startingDraft } from '@/features/equipment/maintenance/draft';
import { MaintenanceForm } from '@/features/equipment/maintenance/MaintenanceForm';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

/** Opened with `equipable` and `equipableType`, and with what is known already: `service`, `odometer`. */
export default function MaintenanceNewScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const given = useTextParams('equipable', 'equipableType', 'service', 'odometer');
  // Any value but "trailer" counts as a truck. The narrowed type goes into the unit, whereas
  // startingDraft gets the params just as the route gave them.
  const type = given.equipableType === 'trailer' ? 'trailer' : 'truck';
  return (
    <Screen>
      <AppHeader title={t('maintenance.add')} onBack={close} aboveSheet />
      <ContentSheet variant="sheet" keyboardAware>
        <MaintenanceForm unit={{ type, ulid: given.equipable }} initial={startingDraft(given)} onSaved={close} />
      </ContentSheet>
    </Screen>
  );
}
