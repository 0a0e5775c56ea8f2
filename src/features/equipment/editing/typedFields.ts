import type { FormErrors } from '@/core/form/failures';
import type { TextKey, Translate } from '@/i18n/i18n';
import { parseAmount, parseRate, parseWhole, typedOr } from '@/kit';

/** For a `TextField` that takes dollars. */
export const AMOUNT_INPUT = { keyboardType: 'decimal-pad', placeholder: '0.00' } as const;

/** What a field starts with for a number that is stored in hundredths. */
export const centsText = (cents: number | null | undefined): string =>
  cents && cents > 0 ? (cents / 100).toFixed(2) : '';

/** Whole miles, days or months. Null for an empty field, and for a text that is no whole number. */
export const quantityOf = (text: string): number | null => typedOr(parseWhole(text), null);

/** Whole cents a mile, or hundredths of a percent; null as above. */
export function roundedRate(text: string): number | null {
  const rate = parseRate(text);
  return typeof rate === 'number' ? Math.round(rate) : null;
}

/** Gives the text that says what is wrong. An empty field passes them all. */
type Check = (text: string) => TextKey | false;

export const checkAmount: Check = (text) => parseAmount(text) === 'unreadable' && 'expenses.amountInvalid';
export const checkRate: Check = (text) => parseRate(text) === 'unreadable' && 'personal.rateInvalid';
export const checkWhole: Check = (text) => parseWhole(text) === 'unreadable' && 'common.notWhole';
export const checkMiles: Check = (text) => checkWhole(text) && 'equipment.odo.invalid';

/** What is wrong with the fields that have a check; nothing when all pass. */
export function mistakesIn<Name extends string>(
  values: NoInfer<Record<Name, string>>,
  checks: { [Field in Name]?: Check | false },
  t: Translate,
): FormErrors<Name> | undefined {
  const errors: FormErrors<Name> = {};
  for (const name of Object.keys(checks) as Name[]) {
    const text = values[name].trim();
    const check = checks[name];
    const mistake = text !== '' && typeof check === 'function' && check(text);
    if (mistake) errors[name] = t(mistake);
  }
  return Object.keys(errors).length > 0 ? errors : undefined;
}

/** Whether nothing was typed or chosen but what was there. */
export const isUnchanged = <Values extends object>(values: Values, initial: Values): boolean =>
  (Object.keys(values) as (keyof Values)[]).every((name) => values[name] === initial[name]);

/** The fields whose values are no longer those that they began with. */
export const changedFields = <Values extends object>(values: Values, initial: Values) =>
  Object.fromEntries(
    Object.entries(values).filter(([name, value]) => value !== initial[name as keyof Values]),
  ) as Partial<Values>;
