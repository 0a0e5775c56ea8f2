import type { PickedImage } from '@/media/picked';
import { offlineQueue } from '@/outbox/offlineQueue';
import { useSubmitExpense } from '../expenses/submit';
import { type PaymentInput, paymentFields, prepareReceipt, type SpendingInput, spendingFields } from '../spending';
import { useLumperSource } from './queries';

export type LumperInput = Omit<SpendingInput, 'category'> &
  PaymentInput & { loadUlid: string | null; loadLabel: string | null; receipt: PickedImage };

/** Resolves once the lumper is in the outbox, and rejects only when its receipt can't be prepared. */
export function useSubmitLumper() {
  const source = useLumperSource();
  const { submit } = useSubmitExpense();
  return async ({ loadLabel, ...input }: LumperInput): Promise<void> => {
    const lumper = { ...input, category: 'lumper' };
    if (source === 'company') return submit({ ...lumper, loadNumber: loadLabel });
    const receipt = await prepareReceipt(input.receipt);
    const payload = { ...spendingFields(lumper), personal_load: input.loadUlid, ...paymentFields(input) };
    offlineQueue.enqueuePersonalExpense({ payload, ...receipt });
  };
}
