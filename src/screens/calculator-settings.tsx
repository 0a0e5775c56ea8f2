/*
 * Opens the calculator settings for editing, from a copy loaded when the screen mounts. If loading
 * gives nothing, a card offers another try, and a successful one brings up the editor in its
 * place. Changes made in the editor do not pass back through this screen's state.
 */
import { useState } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { loadCalcSettings } from '@/features/calculators/costs/calcSettings';
import { SettingsEditor } from '@/features/calculators/settings/SettingsEditor';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, layout, Screen } from '@/kit';

export default function CalculatorSettingsScreen() {
  const { t } = useTexts();
  // The function itself is passed, not its result, so React loads the settings on the first render
  // only.
  const [stored, setStored] = useState(loadCalcSettings);
  return (
    <Screen>
      <AppHeader title={t('calcSettings.title')} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={layout.stack}>
        {stored ? (
          <SettingsEditor stored={stored} />
        ) : (
          <Card>
            <FailedRead error={null} onRetry={() => setStored(loadCalcSettings())} />
          </Card>
        )}
      </ContentSheet>
    </Screen>
  );
}
