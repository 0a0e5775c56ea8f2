/*
 * Deletes the given pages after the user has confirmed it, and reports whether that is under way.
 * The caller's onDeleted runs only when all pages are gone; a failure is shown instead.
 */
import { useState } from 'react';
import { ApiError } from '@/core/api/errors';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { deleteDocument } from '../api';
import { useInvalidateWallet } from '../queries';
import type { WalletDocument } from '../records';

/** Whether pages are being deleted, and the press that does it once the user has agreed. */
export function useDeletePaper(
  pages: WalletDocument[],
  onDeleted: () => void,
): [isDeleting: boolean, press: () => void] {
  const { t } = useTexts();
  const [isDeleting, setIsDeleting] = useState(false);
  const invalidateWallet = useInvalidateWallet();
  const press = useOneAtATime(async () => {
    const question = { title: t('wallet.deleteTitle'), message: t('wallet.deleteBody'), action: t('wallet.delete') };
    if (!(await askToConfirm(question))) return;
    setIsDeleting(true);
    try {
      // One after the other, and the first failure ends the loop. Pages deleted before it stay
      // deleted; a second try passes over them, since "not found" counts as success.
      for (const { ulid } of pages) if (ulid) await deletePage(ulid);
      onDeleted();
    } catch (error) {
      showFailure(error);
    }
    setIsDeleting(false);
    // Also after a failure, because some of the pages may be gone by then.
    invalidateWallet();
  });
  return [isDeleting, press];
}

/** One that is gone already is as good as deleted. */
async function deletePage(ulid: string): Promise<void> {
  try {
    await deleteDocument(ulid);
  } catch (error) {
    if (!(error instanceof ApiError && error.kind === 'not_found')) throw error;
  }
}
