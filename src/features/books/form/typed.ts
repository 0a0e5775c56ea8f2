import { dollarsToCents, parseDecimal, parseMeasure, typedOr } from '@/kit';

/** Typed dollars in cents; 0 for what is no amount. */
export const centsIn = (text: string): number => dollarsToCents(text) ?? 0;

export const amountMistake = (text: string) => centsIn(text) < 1 && ('expenses.amountInvalid' as const);

/** The miles of a load. Null for a field that was left empty. */
export const milesIn = (text: string): number | null => typedOr(parseMeasure(text), null);

export const milesMistake = (text: string) => parseMeasure(text) === 'unreadable' && ('personal.milesInvalid' as const);

/** 0 for what is no quantity. */
export const gallonsIn = (text: string): number => typedOr(parseDecimal(text), 0);
