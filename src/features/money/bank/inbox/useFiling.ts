import { useRef } from 'react';
import { showFailure } from '@/core/form/failures';
import { useOneAtATime, useSecondTap } from '@/kit';
import { askDialog } from '@/platform/ui/dialogs';
import { useMoneyTexts } from '../../shared/useMoneyTexts';
import { useCategorize } from '../mutations';
import type { BankTransaction, Filing } from '../records';

type FilingEvents = {
  /** The request leaves. */
  onSent: () => void;
  /** It has failed, or the user has left the question about a duplicate. */
  onNotFiled: () => void;
};

/** The ways to file a transaction. */
export function useFiling({ onSent, onNotFiled }: FilingEvents) {
  const { t, dollars } = useMoneyTexts();
  const { mutateAsync: categorize } = useCategorize();
  // Prevents a second request for a transaction while one is running.
  const sending = useRef(new Set<string>());
  const tap = useSecondTap();

  function file({ ulid }: BankTransaction, body: Filing) {
    if (sending.current.has(ulid)) return;
    sending.current.add(ulid);
    tap.began();
    onSent();
    void categorize({ ulid, body })
      .catch((failure: unknown) => {
        tap.failed();
        onNotFiled();
        showFailure(failure);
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
      onLeave: onNotFiled,
    });
  });

  /** For a swipe: the second one of a hurried pair meets the next row, which has moved up, and must not file it. */
  const swipe = (fileRow: () => void) => (tap.isSecond() ? onNotFiled() : fileRow());

  return { file, fileExpense, swipe };
}
