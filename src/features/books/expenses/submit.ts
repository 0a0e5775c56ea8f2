import { offlineQueue } from '@/outbox/offlineQueue';
import type { ExpensePayload } from '@/outbox/payloads';
import { type PaymentInput, paymentFields, receiptOf, type SpendingInput, spendingFields } from '../spending';

export type ExpenseInput = SpendingInput &
  Partial<PaymentInput> & {
    /** The one that approves it. */
    company: string | null;
    loadUlid?: string | null;
    /** What the driver knows the load by, until the server names it. */
    loadNumber?: string | null;
    truckUlid?: string | null;
    /** Of the reading whose fields the form used. */
    extractionUlid?: string | null;
  };

/** The expense is in the outbox at once. Resolves when its receipt is ready, and rejects when that can't be used. */
function submit(input: ExpenseInput): Promise<void> {
  const payload: Required<ExpensePayload> = {
    ...spendingFields(input),
    load: input.loadUlid ?? null,
    truck: input.truckUlid ?? null,
    ...paymentFields(input),
    extraction_ulid: input.extractionUlid ?? null,
  };
  const { company, loadNumber = null, receipt } = input;
  return offlineQueue.ready(
    offlineQueue.enqueueExpense({ payload, loadNumber, ...(company && { company }), ...receiptOf(receipt) }),
  );
}

export const useSubmitExpense = () => ({ submit });
