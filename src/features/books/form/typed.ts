import { dollarsToCents, parseQuantity } from '@/kit';

/** Typed dollars in cents; 0 for what is no amount. */
export const centsIn = (text: string): number => dollarsToCents(text) ?? 0;

export const amountMistake = (text: string) => centsIn(text) < 1 && ('expenses.amountInvalid' as const);

/** Null for a field that was left empty. */
export function milesIn(text: string): number | null {
  const miles = parseQuantity(text);
  return typeof miles === 'number' ? miles : null;
}

export const milesMistake = (text: string) =>
  parseQuantity(text) === 'unreadable' && ('personal.milesInvalid' as const);

/** A pump shows thousandths and no tank holds thousands: "42,512" is 42.512. 0 for what is no quantity. */
export const gallonsIn = (text: string): number => milesIn(text.replace(',', '.')) ?? 0;
