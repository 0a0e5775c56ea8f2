/*
 * Hosts the form for a new handover of one unit, built from the route's params. Saving closes the
 * screen, just as the back button does.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { HandoverForm } from '@/features/equipment/handovers/HandoverForm';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

/** Opened with the unit's ulid as `equipable`, and its kind as `equipableType`. */
export default function HandoverNewScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { equipable: ulid, equipableType } = useTextParams('equipable', 'equipableType');
  // The form needs one of two kinds, so the text from the route is narrowed here: "trailer" stays
  // a trailer, and any other or missing value becomes a truck.
  return (
    <Screen>
      <AppHeader title={t('handover.add')} onBack={close} aboveSheet />
      <ContentSheet variant="sheet" keyboardAware>
        <HandoverForm unit={{ type: equipableType === 'trailer' ? 'trailer' : 'truck', ulid }} onSaved={close} />
      </ContentSheet>
    </Screen>
  );
}
