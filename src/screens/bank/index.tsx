/*
 * Frames the bank accounts in a stacked sheet under a header that closes the screen; nothing is
 * read here or passed down, so this screen has no loading or error state.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { BankAccounts } from '@/features/money/bank/accounts/BankAccounts';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function BankScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('bank.title')} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={layout.stack}>
        <BankAccounts />
      </ContentSheet>
    </Screen>
  );
}
