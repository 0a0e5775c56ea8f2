import { ApiError, hasRefused, isUnconfirmed } from '@/core/api/errors';
import { TOO_LARGE } from '@/core/api/json';
import { type TextKey, type Translate, t as translate } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';

/** Texts by the field that they stand under; `banner` stands over the form. */
export type FormErrors<Name extends string = string> = { [Key in Name | 'banner']?: string | undefined };

/**
 * The server's own words for a request that it has understood and refused; nothing for any other failure. A gateway
 * refuses a file that is too large without words: then ours.
 */
export function refusalIn(failure: unknown): string | undefined {
  if (!hasRefused(failure)) return undefined;
  const ours = failure.status === TOO_LARGE ? translate('offline.docConflictBody') : undefined;
  return Object.values(failure.fieldErrors).flat()[0] ?? failure.words ?? ours;
}

/**
 * The words for a failure that no field is to blame for. After a lost answer nobody knows what has become of a write: no
 * text claims that it has failed, or that another try is safe. A refusal shows the server's words, unless the caller
 * names its own text, `otherwise`, for all that isn't the connection's fault.
 */
export function failureText(failure: unknown, t: Translate, otherwise?: TextKey): string {
  if (isUnconfirmed(failure)) return t('common.unconfirmedBody');
  switch (failure instanceof ApiError ? failure.kind : null) {
    case 'network':
    case 'timeout':
      return t('common.networkError');
    case 'rate_limited':
      return t('auth.rateLimitedGeneric');
    default:
      return otherwise ? t(otherwise) : (refusalIn(failure) ?? t('common.error'));
  }
}

/** What to say under "Something went wrong"; nothing where no more is known. */
export function reasonFor(failure: unknown, t: Translate): string | undefined {
  const reason = failureText(failure, t);
  return reason === t('common.error') ? undefined : reason;
}

/** For a write that has no form to say it in, under a title that says what has failed, if it has. */
export function showFailedWrite(
  title: TextKey,
  failure: unknown,
  reason = reasonFor(failure, translate),
  quoted?: string,
): void {
  const isOpen = isUnconfirmed(failure);
  const said = isOpen ? failureText(failure, translate) : reason;
  const message = quoted ? `${said}\n\n${translate('common.quoted', { text: quoted })}` : said;
  showDialog({ title: translate(isOpen ? 'common.unconfirmed' : title), ...(message && { message }) });
}

/** The same where no title is needed. */
export const showFailure = (failure: unknown): void => showFailedWrite('common.error', failure);

/** The server's own words under the fields that it names, and ours for everything else. */
export function explainFailure<Name extends string>(failure: unknown, fields: Name[], t: Translate): FormErrors<Name> {
  const errors: FormErrors<Name> = {};
  for (const field of fields) {
    if (failure instanceof ApiError && failure.fieldError(field)) errors[field] = failure.fieldError(field);
  }
  if (Object.keys(errors).length === 0) errors.banner = failureText(failure, t);
  return errors;
}
