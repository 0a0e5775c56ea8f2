/*
 * Lays out the sample groups in one long scrolling sheet, with a language switch in the header.
 * The samples take no props from here, so each group can be added, moved or removed on its own.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { ChartSamples } from '@/features/playground/ChartSamples';
import { ControlSamples } from '@/features/playground/ControlSamples';
import { FieldSamples } from '@/features/playground/FieldSamples';
import { LoadingSamples } from '@/features/playground/LoadingSamples';
import { MoneySamples } from '@/features/playground/MoneySamples';
import { ScreenSamples } from '@/features/playground/ScreenSamples';
import { SheetSamples } from '@/features/playground/SheetSamples';
import { TextSamples } from '@/features/playground/TextSamples';
import { setLanguage, useTexts } from '@/i18n/i18n';
import { Button, ContentSheet, Screen, spacing } from '@/kit';

/** Every component of the kit with sample data. For developers: no screen leads here. */
export default function Playground() {
  // Reading `language` from the hook, and not once at load, lets the button's label follow a
  // switch.
  const { t, language } = useTexts();
  // The label shows the current language, not the one a press leads to: with "uk" active it reads
  // "UK" and a press selects "en". Any language other than "uk" switches to "uk".
  return (
    <Screen>
      <AppHeader
        title={t('playground.title')}
        onBack={useCloseScreen()}
        style={{ paddingBottom: spacing.md }}
        right={
          <Button
            label={language.toUpperCase()}
            onPress={() => setLanguage(language === 'uk' ? 'en' : 'uk')}
            variant="secondary"
            fullWidth={false}
            testID="playground-language"
          />
        }
      />
      <ContentSheet variant="flat" contentStyle={{ gap: spacing.xl, paddingTop: spacing.screen }} keyboardAware>
        <ScreenSamples />
        <TextSamples />
        <MoneySamples />
        <ChartSamples />
        <ControlSamples />
        <FieldSamples />
        <SheetSamples />
        <LoadingSamples />
      </ContentSheet>
    </Screen>
  );
}
