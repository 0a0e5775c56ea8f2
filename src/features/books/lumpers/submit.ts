import type { PickedImage } from '@/media/picked';
import { offlineQueue } from '@/outbox/offlineQueue';
import { useSubmitExpense } from '../expenses/submit';
import { type PaymentInput, paymentFields, receiptOf, type SpendingInput, spendingFields } from '../spending';
import { useLumperSource } from './queries';

export type LumperInput = Omit<SpendingInput, 'category'> &
  PaymentInput & { loadUlid: string | null; loadLabel: string | null; receipt: PickedImage };

/** The lumper is in the outbox at once. Resolves when its receipt is ready, and rejects when that can't be used. */
export function useSubmitLumper() {
  const source = useLumperSource();
  const { submit } = useSubmitExpense();
  return async ({ loadLabel, ...input }: LumperInput): Promise<void> => {
    const lumper = { ...input, category: 'lumper' };
    if (source === 'company') return submit({ ...lumper, loadNumber: loadLabel });
    const payload = { ...spendingFields(lumper), personal_load: input.loadUlid, ...paymentFields(input) };
    return offlineQueue.ready(offlineQueue.enqueuePersonalExpense({ payload, ...receiptOf(input.receipt) }));
  };
}
