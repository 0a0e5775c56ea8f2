/*
 * Shows the form for a new PTI on one unit, which the route names by `equipable` and
 * `equipableType`. The back button and a finished save both close the screen.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { PtiForm } from '@/features/equipment/pti/PtiForm';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function PtiNewScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { equipable: ulid, equipableType } = useTextParams('equipable', 'equipableType');
  // Only the exact text 'trailer' makes the unit a trailer; a missing or unknown type is taken as
  // a truck.
  return (
    <Screen>
      <AppHeader title={t('pti.add')} onBack={close} aboveSheet />
      <ContentSheet variant="sheet" keyboardAware>
        <PtiForm unit={{ type: equipableType === 'trailer' ? 'trailer' : 'truck', ulid }} onSaved={close} />
      </ContentSheet>
    </Screen>
  );
}
