/*
 * Puts the glossary under a header with a back button. It stands directly in the screen, without
 * the `ContentSheet` that the other academy pages use.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { Glossary } from '@/features/academy/glossary/Glossary';
import { useTexts } from '@/i18n/i18n';
import { Screen } from '@/kit';

export default function GlossaryScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  return (
    <Screen>
      <AppHeader title={t('academy.glossary')} onBack={close} />
      <Glossary />
    </Screen>
  );
}
