/*
 * Shows the rate confirmation check for one document of a load. `load` and `doc` go to the check,
 * which does the work, while `loadNumber` serves the title alone.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { LoadCheck } from '@/features/loads/ratecon/LoadCheck';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

/** Opened with `load`, `doc` and `loadNumber`. */
export default function LoadRateConCheckScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { load, doc, loadNumber } = useTextParams('load', 'doc', 'loadNumber');
  // Without a load number the header shows the general title, and the check runs just the same.
  return (
    <Screen>
      <AppHeader
        title={loadNumber ? t('ratecon.forLoad', { number: loadNumber }) : t('ratecon.title')}
        onBack={close}
        aboveSheet
      />
      <ContentSheet variant="sheet" contentStyle={layout.stack}>
        <LoadCheck load={load} document={doc} />
      </ContentSheet>
    </Screen>
  );
}
