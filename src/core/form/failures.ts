import { ApiError, hasRefused, isUnanswered } from '@/core/api/errors';
import { type TextKey, type Translate, t as translate } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';

/** Texts by the field that they stand under; `banner` stands over the form. */
export type FormErrors<Name extends string = string> = { [Key in Name | 'banner']?: string | undefined };

/** The server's own words for a request that it has understood and refused; nothing for any other failure. */
export function refusalIn(failure: unknown): string | undefined {
  if (!hasRefused(failure)) return undefined;
  return Object.values(failure.fieldErrors).flat()[0] ?? failure.message;
}

/**
 * Words for a failure that no field is to blame for. A refusal shows the server's words, unless the caller names its
 * own text, `otherwise`, for all that isn't the connection's fault.
 */
export function failureText(failure: unknown, t: Translate, otherwise?: TextKey): string {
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

/**
 * For a write that has no form to say it in, under a title that says what has failed. After a lost answer nobody knows
 * whether it has, and no text claims it then. What is sent again as it was doesn't count twice: see `underRepeatKey`.
 */
export function showFailedWrite(
  title: TextKey,
  failure: unknown,
  reason = reasonFor(failure, translate),
  quoted?: string,
): void {
  const isKnown = !isUnanswered(failure);
  const said = isKnown ? reason : translate('common.unconfirmedBody');
  const message = quoted ? `${said}\n\n“${quoted}”` : said;
  showDialog({ title: translate(isKnown ? title : 'common.unconfirmed'), ...(message && { message }) });
}

/** The same where no title is needed. */
export const showFailure = (failure: unknown): void => showFailedWrite('common.error', failure);

/** The same in one line of a form. */
export const failedWriteText = (failure: unknown, t: Translate, otherwise?: TextKey): string =>
  isUnanswered(failure) ? t('common.unconfirmedBody') : failureText(failure, t, otherwise);

/** After a lost answer, where trying again would count as something new: no promise that nothing is sent twice. */
export const showUnconfirmed = (): void =>
  showDialog({ title: translate('common.unconfirmed'), message: translate('common.unconfirmedAnew') });

export const showPhoneFull = (): void =>
  showDialog({ title: translate('offline.noRoomTitle'), message: translate('upload.noRoomBody') });

/** For a form that says in a dialog what no field is to blame for. */
export function explainInDialog<Name extends string>(
  failure: unknown,
  fields: Name[],
  t: Translate,
  title: TextKey = 'common.error',
): FormErrors<Name> {
  const errors = explainFailure(failure, fields, t);
  if (!errors.banner) return errors;
  showFailedWrite(title, failure);
  return {};
}

/** The server's own words under the fields that it names, and ours for everything else. */
export function explainFailure<Name extends string>(failure: unknown, fields: Name[], t: Translate): FormErrors<Name> {
  const errors: FormErrors<Name> = {};
  for (const field of fields) {
    if (failure instanceof ApiError && failure.fieldError(field)) errors[field] = failure.fieldError(field);
  }
  if (Object.keys(errors).length === 0) errors.banner = failedWriteText(failure, t);
  return errors;
}
