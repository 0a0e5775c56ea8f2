/*
 * Turns the input of the forms for own loads and own expenses into payloads with the server's
 * field names and hands them to the offline queue. Nothing here sends a request or waits for the
 * server. Blank texts and missing links go out as null.
 */
import { offlineQueue } from '@/outbox/offlineQueue';
import { receiptOf, type SpendingInput, spendingFields } from '../spending';
import { fromTo, trimmedOrNull } from '../texts';
import type { LoadStatus } from './records';

export type PersonalLoadInput = {
  loadDate: string;
  origin: string;
  destination: string;
  brokerOrCarrier: string;
  rateCents: number;
  totalMiles: number | null;
  deadheadMiles: number | null;
  status: LoadStatus;
  notes: string;
};

export type PersonalExpenseInput = SpendingInput & {
  personalLoadUlid: string | null;
  truckUlid: string | null;
  trailerUlid: string | null;
};

/**
 * Returns nothing to wait for, unlike an expense, because a load has no receipt to prepare.
 */
function submitLoad(input: PersonalLoadInput): void {
  const payload = {
    load_date: input.loadDate,
    origin: trimmedOrNull(input.origin),
    destination: trimmedOrNull(input.destination),
    broker_or_carrier: trimmedOrNull(input.brokerOrCarrier),
    rate_cents: input.rateCents,
    total_miles: input.totalMiles ?? null,
    deadhead_miles: input.deadheadMiles ?? null,
    status: input.status ?? 'delivered',
    notes: trimmedOrNull(input.notes),
  };
  // The label is built from the trimmed places: with no origin and " Reno " as destination it is
  // "Reno". With neither place it falls back to a dash.
  offlineQueue.enqueuePersonalLoad({ payload, label: fromTo(payload.origin, payload.destination) || '—' });
}

/** The expense is in the outbox at once. Resolves when its receipt is ready, and rejects when that can't be used. */
function submitExpense(input: PersonalExpenseInput): Promise<void> {
  const payload = {
    ...spendingFields(input),
    personal_load: input.personalLoadUlid ?? null,
    truck: input.truckUlid ?? null,
    trailer: input.trailerUlid ?? null,
  };
  // Queues first and waits after: a rejection concerns the receipt, when the entry has already
  // been enqueued.
  return offlineQueue.ready(offlineQueue.enqueuePersonalExpense({ payload, ...receiptOf(input.receipt) }));
}

export const useSubmitPersonalLoad = () => ({ submit: submitLoad });

export const useSubmitPersonalExpense = () => ({ submit: submitExpense });
