/*
 * Carries the figures of a conversion between a forecast, the form's texts and the request.
 * `startConvert` fills the form, `checkActuals` refuses what can't be read, and `convertBody`
 * makes the numbers to send. The last relies on the check having passed.
 */
import type { FormErrors } from '@/core/form/failures';
import type { Translate } from '@/i18n/i18n';
import { parseAmount, parseWhole } from '@/kit';
import { type Calculation, type ConvertToActualBody, numberOr } from './records';

/** The real figures as they are typed, under the server's names: its refusals then find their fields. */
type Actuals = Record<'gross_cents' | 'loaded_miles' | 'empty_miles', string>;

/** The form begins with what was planned. */
export function startConvert({ input_payload: planned }: Calculation): Actuals {
  // Cents become a decimal text, 123_450 giving "1234.50". A gross of zero leaves the field blank,
  // whereas planned miles of 0 are kept as "0".
  const gross = numberOr(planned?.gross_cents, 0);
  return {
    gross_cents: gross > 0 ? (gross / 100).toFixed(2) : '',
    loaded_miles: String(planned?.loaded_miles ?? ''),
    empty_miles: String(planned?.empty_miles ?? ''),
  };
}

/**
 * Returns undefined, not an empty object, when there is nothing to correct. An empty field passes.
 */
export function checkActuals(actuals: Actuals, t: Translate): FormErrors<keyof Actuals> | undefined {
  const errors: FormErrors<keyof Actuals> = {};
  if (parseAmount(actuals.gross_cents) === 'unreadable') errors.gross_cents = t('expenses.amountInvalid');
  for (const miles of ['loaded_miles', 'empty_miles'] as const) {
    if (parseWhole(actuals[miles]) === 'unreadable') errors[miles] = t('common.notWhole');
  }
  return Object.keys(errors).length > 0 ? errors : undefined;
}

/** An empty field is sent as 0. */
export function convertBody(forecast: Calculation, actuals: Actuals, t: Translate): ConvertToActualBody {
  // The dates use `||`, so an empty text falls back to the period just as null does. The working
  // days aren't asked for in the form and come from the plan.
  const planned = forecast.input_payload;
  return {
    name: `${forecast.name ?? ''} · ${t('calculations.kind.actual')}`,
    kind: 'actual',
    start: String(planned?.start || (forecast.period_start ?? '')),
    end: String(planned?.end || (forecast.period_end ?? '')),
    gross_cents: numberOr(parseAmount(actuals.gross_cents), 0),
    loaded_miles: numberOr(parseWhole(actuals.loaded_miles), 0),
    empty_miles: numberOr(parseWhole(actuals.empty_miles), 0),
    working_days: numberOr(planned?.working_days, 0),
  };
}
