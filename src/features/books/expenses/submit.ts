import { offlineQueue } from '@/outbox/offlineQueue';
import { type PaymentInput, paymentFields, prepareReceipt, type SpendingInput, spendingFields } from '../spending';

export type ExpenseInput = SpendingInput &
  PaymentInput & {
    loadUlid?: string | null;
    /** What the driver knows the load by, until the server names it. */
    loadNumber?: string | null;
    truckUlid?: string | null;
    /** Of the reading whose fields the form used. */
    extractionUlid?: string | null;
  };

/** Resolves once the expense is in the outbox, and rejects only when its receipt can't be prepared. */
async function submit(input: ExpenseInput): Promise<void> {
  const receipt = await prepareReceipt(input.receipt);
  const payload = {
    ...spendingFields(input),
    load: input.loadUlid ?? null,
    truck: input.truckUlid ?? null,
    ...paymentFields(input),
    extraction_ulid: input.extractionUlid ?? null,
  };
  offlineQueue.enqueueExpense({ payload, loadNumber: input.loadNumber ?? null, ...receipt });
}

export const useSubmitExpense = () => ({ submit });
