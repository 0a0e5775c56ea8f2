/*
 * Frames the bank inbox with a titled header whose back button closes the screen; BankInbox gets
 * no props and sits directly in the screen, without a sheet.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { BankInbox } from '@/features/money/bank/inbox/BankInbox';
import { useTexts } from '@/i18n/i18n';
import { Screen } from '@/kit';

export default function BankInboxScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('bank.inboxTitle')} onBack={useCloseScreen()} />
      <BankInbox />
    </Screen>
  );
}
