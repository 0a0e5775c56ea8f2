import { useRef, useState } from 'react';
import { showFailure } from '@/core/form/failures';
import { useOneAtATime } from '@/kit';
import { askDialog } from '@/platform/ui/dialogs';
import { useMoneyTexts } from '../../shared/useMoneyTexts';
import { useCategorize } from '../mutations';
import type { BankTransaction, Filing } from '../records';

/** The ways to file a transaction. `onSent` is called as the request leaves. */
export function useFiling(onSent: () => void) {
  const { t, dollars } = useMoneyTexts();
  const { mutateAsync: categorize } = useCategorize();
  const [failures, setFailures] = useState(0);
  // Prevents a second request for a transaction while one is running.
  const sending = useRef(new Set<string>());

  function file({ ulid }: BankTransaction, body: Filing) {
    if (sending.current.has(ulid)) return;
    sending.current.add(ulid);
    onSent();
    void categorize({ ulid, body })
      .catch((failure: unknown) => {
        setFailures((count) => count + 1);
        showFailure(failure, t);
      })
      .finally(() => sending.current.delete(ulid));
  }

  const fileExpense = useOneAtATime(async (transaction: BankTransaction, category: string) => {
    const twin = transaction.dedup_hint;
    if (!twin) return file(transaction, { action: 'expense', category });
    await askDialog({
      title: t('bank.dedupTitle'),
      message: t('bank.dedupBody', { description: twin.description, amount: dollars(twin.amount_cents) }),
      buttons: [
        { text: t('bank.dedupSame'), onPress: () => file(transaction, { action: 'ignore' }) },
        { text: t('bank.dedupNew'), onPress: () => file(transaction, { action: 'expense', category }) },
      ],
    });
  });

  return { file, fileExpense, failures };
}
