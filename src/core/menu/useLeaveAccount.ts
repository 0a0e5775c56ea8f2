/*
 * Asks before it signs the user out or deletes the account, and reports a deletion that failed.
 * Both actions are handed out wrapped in useOneAtATime, while isDeleting lets the menu show
 * progress on its row.
 */
import { useState } from 'react';
import { ApiError } from '@/core/api/errors';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailedWrite } from '@/core/form/failures';
import { DATA_DELETION_URL } from '@/core/session/legalPages';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { openPage } from '@/platform/sharing/browser';
import { askDialog } from '@/platform/ui/dialogs';

/** Signing out and deleting the account, each after a question. */
export function useLeaveAccount() {
  const { t } = useTexts();
  const { signOut, deleteAccount } = useSession();
  const [isDeleting, setIsDeleting] = useState(false);

  const logOut = async () => {
    const question = { title: t('auth.logoutConfirmTitle'), message: t('auth.logoutConfirmBody') };
    if (await askToConfirm({ ...question, action: t('more.logout') })) await signOut();
  };

  const remove = async () => {
    setIsDeleting(true);
    try {
      await deleteAccount();
    } catch (failure) {
      // A validation error is taken to mean that the account can't be deleted as things stand,
      // which gets its own explanation; any other failure gets the general one.
      const isOnlyOwner = failure instanceof ApiError && failure.kind === 'validation';
      const reason = t(isOnlyOwner ? 'more.deleteAccountBlocked' : 'common.error');
      showFailedWrite('more.deleteAccountFailedTitle', failure, reason);
      // Reset only after a failure, so that the user can try again; after a success the flag stays
      // set.
      setIsDeleting(false);
    }
  };

  const askToDelete = async () => {
    const answer = await askDialog({
      title: t('more.deleteAccountConfirmTitle'),
      message: t('more.deleteAccountConfirmBody'),
      buttons: [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('more.deleteAccountLearnMore') },
        { text: t('more.deleteAccount'), style: 'destructive' },
      ],
    });
    // The answer is the index in the buttons above: 0 cancels and does nothing, 1 opens the page,
    // 2 deletes. Reordering the buttons means changing these numbers.
    if (answer === 1) await openPage(DATA_DELETION_URL);
    if (answer === 2) await remove();
  };

  return { isDeleting, logOut: useOneAtATime(logOut), askToDelete: useOneAtATime(askToDelete) };
}
