import type { Translate } from '@/i18n/i18n';
import { parseAmount, parseRate } from '@/kit';
import type { Frequency, Measure } from './costRecords';

export function measureSymbol(measure: Measure): string {
  if (measure === 'gross_bps') return '%';
  return measure === 'per_mile_cents' ? '$/mi' : '$';
}

export const frequencyShort = (frequency: Frequency, t: Translate) => t(`equipment.freqShort.${frequency}`);

/** The text that an amount field starts with. */
export function amountToInput(amount: number, measure: Measure): string {
  if (amount === 0) return '';
  return measure === 'gross_bps' ? String(amount / 100) : (amount / 100).toFixed(2);
}

/** A typed amount the way costs store it; null when it is none. */
export function inputToAmount(text: string, measure: Measure): number | null {
  const typed = (measure === 'gross_bps' || measure === 'per_mile_cents' ? parseRate : parseAmount)(text);
  if (typed === 'empty') return 0;
  if (typed === 'unreadable') return null;
  return Math.round(typed);
}
