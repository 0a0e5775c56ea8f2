import { useSession } from '@/core/session/useSession';
import type { PickedImage } from '@/media/picked';
import { offlineQueue } from '@/outbox/offlineQueue';
import { useSubmitExpense } from '../expenses/submit';
import { type PaymentInput, paymentFields, receiptOf, type SpendingInput, spendingFields } from '../spending';

export type LumperInput = Omit<SpendingInput, 'category'> &
  PaymentInput & {
    /** The one that pays it back, or null for an own one. */
    company: string | null;
    loadUlid: string | null;
    loadLabel: string | null;
    receipt: PickedImage;
  };

/** The lumper is in the outbox at once. Resolves when its receipt is ready, and rejects when that can't be used. */
export function useSubmitLumper() {
  const { submit } = useSubmitExpense();
  const { companies } = useSession();
  return async ({ company, loadLabel, ...input }: LumperInput): Promise<void> => {
    const lumper = { ...input, category: 'lumper' };
    // One that the driver has left would refuse it.
    if (company && companies.some(({ ulid }) => ulid === company))
      return submit({ ...lumper, company, loadNumber: loadLabel });
    const payload = {
      ...spendingFields(lumper),
      personal_load: company ? null : input.loadUlid,
      ...paymentFields(input),
    };
    return offlineQueue.ready(offlineQueue.enqueuePersonalExpense({ payload, ...receiptOf(input.receipt) }));
  };
}
