/*
 * Shows one rate confirmation check, or the state of its read while there is no check to show. The
 * route's `id` selects the check, and the broker's name becomes the title once it is known, with
 * the general title standing in for a missing or empty name.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { CheckState } from '@/features/loads/ratecon/CheckState';
import { PersonalCheckReport } from '@/features/loads/ratecon/PersonalCheckReport';
import { usePersonalCheck } from '@/features/loads/ratecon/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function RateConCheckScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { id } = useTextParams('id');
  const read = usePersonalCheck(id);
  // The report gets `close` as its onDeleted, so a deleted check leads off this screen.
  const check = read.data;
  return (
    <Screen>
      <AppHeader title={check?.broker || t('ratecon.title')} onBack={close} aboveSheet />
      <ContentSheet variant="sheet" contentStyle={layout.stack}>
        {check ? <PersonalCheckReport check={check} onDeleted={close} /> : <CheckState read={read} />}
      </ContentSheet>
    </Screen>
  );
}
