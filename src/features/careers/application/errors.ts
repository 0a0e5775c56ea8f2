import { ApiError } from '@/core/api/errors';
import { failureText, refusalIn } from '@/core/form/failures';
import type { Translate } from '@/i18n/i18n';
import type { FieldErrors } from './form/schema';

const EXPERIENCE = 'experience.';

/**
 * The server's first message for each field. What the server calls "experience.dbl.miles" is the input "dbl.miles" in
 * the experience form, so that message stands under both names.
 */
export function errorsFrom(failure: unknown): FieldErrors {
  const errors: FieldErrors = {};
  for (const [key, [message]] of Object.entries(failure instanceof ApiError ? failure.fieldErrors : {})) {
    if (message === undefined) continue;
    errors[key] = message;
    if (key.startsWith(EXPERIENCE)) errors[key.slice(EXPERIENCE.length)] = message;
  }
  return errors;
}

/** What a form says by its button about a failure: whatever doesn't stand under one of the `shown` keys. */
export function unplacedFailure(failure: unknown, shown: string[], t: Translate): string | undefined {
  if (!failure) return undefined;
  const errors = errorsFrom(failure);
  const messages = Object.values(errors);
  if (messages.length === 0) return refusalIn(failure) ?? failureText(failure, t, 'application.saveFailed');
  const placed = new Set(shown.map((key) => errors[key]));
  return messages.find((message) => !placed.has(message));
}
