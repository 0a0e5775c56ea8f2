import { useQueryClient } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { ApiError, isUnanswered } from '@/core/api/errors';
import { refreshRecords } from '@/core/api/refreshRecords';
import { whileSignedIn } from '@/core/api/signIn';
import { failureText, showFailure } from '@/core/form/failures';
import { useRouter } from '@/core/screen/useRouter';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { linkBank } from '@/platform/security/bankLink';
import { showDialog } from '@/platform/ui/dialogs';
import { exchangePublicToken, fetchLinkToken } from './api';
import { bankKeys } from './queries';

/**
 * `connect` gives true when an account was linked, and fails with its first failed step. It gives false when the user left,
 * and after a lost answer, when nobody knows yet.
 */
export function useConnectBank() {
  const client = useQueryClient();
  const navigation = useNavigation();

  async function connect(): Promise<boolean> {
    const { link_token } = await fetchLinkToken();
    // The bank's sign-in must not open over another screen.
    if (!navigation.isFocused()) return false;
    // Or the next user's account would get this bank.
    const publicToken = await whileSignedIn(linkBank(link_token));
    if (publicToken === null) return false;
    const isLinked = await exchangePublicToken(publicToken).then(
      () => true,
      (failure: unknown) => {
        if (!isUnanswered(failure)) throw failure;
        showFailure(failure);
        return false;
      },
    );
    void refreshRecords(client, bankKeys.transactions);
    await client.invalidateQueries({ queryKey: bankKeys.accounts });
    return isLinked;
  }
  return { connect };
}

/**
 * For a button: connects, or leads to the check that the server wants first. `notShown` says that the bank's sign-in
 * didn't open.
 */
export function useConnectPress(notShown: TextKey): () => Promise<unknown> {
  const { t } = useTexts();
  const router = useRouter();
  const { connect } = useConnectBank();
  return () =>
    connect().catch((failure: unknown) => {
      const isRequest = failure instanceof ApiError;
      if (isRequest && failure.code === 'bank_verification_required') return router.push('/bank/verify');
      showDialog({ title: t('bank.connectFailedTitle'), message: isRequest ? failureText(failure, t) : t(notShown) });
    });
}
