import { ApiError } from '@/core/api/errors';
import type { TextKey, Translate } from '@/i18n/i18n';

/** Texts by the field that they stand under; `banner` stands over the form. */
export type FormErrors<Name extends string = string> = { [Key in Name | 'banner']?: string | undefined };

/** Words for a failure that no field is to blame for. `otherwise` is the form's own text for all the rest. */
export function failureText(failure: unknown, t: Translate, otherwise: TextKey = 'common.error'): string {
  switch (failure instanceof ApiError ? failure.kind : null) {
    case 'network':
    case 'timeout':
      return t('common.networkError');
    case 'rate_limited':
      return t('auth.rateLimitedGeneric');
    default:
      return t(otherwise);
  }
}

/** The server's own words under the fields that it names, and ours for everything else. */
export function explainFailure<Name extends string>(failure: unknown, fields: Name[], t: Translate): FormErrors<Name> {
  const errors: FormErrors<Name> = {};
  for (const field of fields) {
    if (failure instanceof ApiError && failure.fieldError(field)) errors[field] = failure.fieldError(field);
  }
  if (Object.keys(errors).length === 0) errors.banner = failureText(failure, t);
  return errors;
}
