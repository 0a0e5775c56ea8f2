/*
 * Frames the bank verification card under a header that closes the screen. Its sheet is the
 * keyboard-aware one, unlike that of the accounts screen, and the card gets no callback to close
 * the screen with.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { VerifyCard } from '@/features/money/bank/verify/VerifyCard';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function BankVerifyScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('bank.verifyTitle')} onBack={useCloseScreen()} />
      <ContentSheet keyboardAware>
        <VerifyCard />
      </ContentSheet>
    </Screen>
  );
}
