import { numberFormat } from './formats';

const TWO_PLACES = { minimumFractionDigits: 2, maximumFractionDigits: 2 };

/**
 * Dollars have their sign in front in every language, as drivers see them on a receipt, and digits as the language
 * writes them. Ukrainian would write "1 234,50 USD".
 */
export function formatCents(cents: number, currency: string, language: string): string {
  // Adding 0 turns -0 into 0, which would read "-0.00".
  const amount = Math.round(cents) / 100 + 0;
  if (currency !== 'USD') return numberFormat(language, { style: 'currency', currency }).format(amount);
  return `${amount < 0 ? '-' : ''}$${numberFormat(language, TWO_PLACES).format(Math.abs(amount))}`;
}

/** A dash stands for an amount that nobody knows. */
export const amountOrDash = (cents: number | null | undefined, language: string): string =>
  cents == null ? '—' : formatCents(cents, 'USD', language);

/** The text that an amount field starts with. */
export function centsToDollarsInput(cents: number): string {
  const magnitude = Math.trunc(Math.abs(cents));
  const rest = magnitude % 100;
  const sign = cents < 0 && magnitude > 0 ? '-' : '';
  return `${sign}${Math.floor(magnitude / 100)}${rest ? `.${String(rest).padStart(2, '0')}` : ''}`;
}
