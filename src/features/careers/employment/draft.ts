/*
 * Holds the employment form's starting values, its checks and the step from typed text to the
 * request body. Both the check and the sending go through inputOf, so what is judged is what is
 * sent.
 */
import type { FormErrors } from '@/core/form/failures';
import { checkDate } from '@/core/form/typedDate';
import type { Translate } from '@/i18n/i18n';

import type { EmploymentInput } from './employments';

/**
 * Text fields are strings here even where the request allows null, because an input needs a
 * string; only driver_type keeps its null.
 */
type EmploymentDraft = Record<Exclude<keyof EmploymentInput, 'driver_type'>, string> &
  Pick<EmploymentInput, 'driver_type'>;

export const EMPTY_DRAFT: EmploymentDraft = {
  company: '',
  position: '',
  driver_type: null,
  from_on: '',
  to_on: '',
  reason_for_leaving: '',
};

/**
 * Optional text of only spaces becomes null, while company and from_on become '' and are caught as
 * missing.
 */
export const inputOf = (draft: EmploymentDraft): EmploymentInput => ({
  company: draft.company.trim(),
  position: draft.position.trim() || null,
  driver_type: draft.driver_type,
  from_on: draft.from_on.trim(),
  to_on: draft.to_on.trim() || null,
  reason_for_leaving: draft.reason_for_leaving.trim() || null,
});

/** The order of the two days is the server's to judge. */
export function mistakesIn(draft: EmploymentDraft, t: Translate): FormErrors<keyof EmploymentDraft> | undefined {
  const input = inputOf(draft);
  const errors: FormErrors<keyof EmploymentDraft> = {};
  for (const name of ['company', 'from_on'] as const) if (!input[name]) errors[name] = t('employment.required');
  for (const name of ['from_on', 'to_on'] as const) {
    const day = input[name];
    // An empty day skips the date check, so a missing from_on keeps its "required" message and an
    // empty to_on passes.
    const mistake = day && checkDate(day);
    if (mistake) errors[name] = t(mistake);
  }
  return Object.keys(errors).length > 0 ? errors : undefined;
}
