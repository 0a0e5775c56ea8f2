import { type Translate, textOr, useTexts } from '@/i18n/i18n';
import { amountOrDash, distanceText, formatDate } from '@/kit';

/** The texts, and amounts, days and miles as the app's language writes them. */
export function useMoneyTexts() {
  const { t, language } = useTexts();
  const dollars = (cents: number | null | undefined) => amountOrDash(cents, language);
  return {
    t,
    language,
    dollars,
    /** What was taken off, sent as a positive amount. */
    minus: (cents: number) => `−${dollars(Math.abs(cents))}`,
    day: (date: string | null | undefined) => formatDate(date, language),
    miles: (miles: number) => distanceText(miles, t, language),
  };
}

/** The text for a value that the server chose, or the value itself when the app doesn't know it. */
export function labelOf(prefix: string, value: string, t: Translate, unknown = value): string {
  return textOr(`${prefix}.${value}`, unknown, t);
}
