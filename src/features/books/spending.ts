import type { PickedImage } from '@/media/picked';
import { unprepared } from '@/outbox/items';
import { trimmedOrNull } from './texts';

/** What a form hands over for any expense, with its texts as they were typed. */
export type SpendingInput = {
  category: string;
  amountCents: number;
  expenseDate: string;
  vendor: string;
  notes: string;
  receipt: PickedImage | null;
};

/** What only a lumper's payment has. */
export type PaymentInput = {
  referenceNumber: string;
  paymentMethod: string | null;
  locationAddress: string;
  locationLat: number | null;
  locationLng: number | null;
};

export const spendingFields = (input: SpendingInput) => ({
  category: input.category,
  amount_cents: input.amountCents,
  expense_date: input.expenseDate,
  vendor: trimmedOrNull(input.vendor),
  notes: trimmedOrNull(input.notes),
});

export const paymentFields = (input: Partial<PaymentInput>) => ({
  reference_number: trimmedOrNull(input.referenceNumber),
  payment_method: input.paymentMethod ?? null,
  location_address: trimmedOrNull(input.locationAddress),
  location_lat: input.locationLat ?? null,
  location_lng: input.locationLng ?? null,
});

/** A receipt's photo as the outbox takes it. */
export const receiptOf = (photo: PickedImage | null | undefined) => unprepared(photo ? [photo] : []);
