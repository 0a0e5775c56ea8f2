import { numberFormat } from './formats';

export function formatCents(cents: number, currency: string, language: string): string {
  // Adding 0 turns -0 into 0, which would read "-$0.00".
  return numberFormat(language, { style: 'currency', currency }).format(Math.round(cents) / 100 + 0);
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
