/*
 * Turns failures of signing in, signing up, verifying and recovering into translated texts, placed
 * at a form field or in a banner. The functions look for the cases they know, by code, kind or
 * refused field, and leave the rest to `failureText` with a fallback of their own. Sign-in and
 * sign-up go through `attemptText` first, which can name the time to wait. For Google and Apple,
 * errors of the partner's own class are told apart from answers of the server.
 */
import { ApiError } from '@/core/api/errors';
import { type FormErrors, failureText } from '@/core/form/failures';
import { AppleAuthError } from '@/core/session/signIn/apple';
import { type GoogleAuthCode, GoogleAuthError } from '@/core/session/signIn/googleReturn';
import type { TextKey, Translate } from '@/i18n/i18n';
import { isEmail } from '@/kit';

/** As `failureText`, but it also says how long to wait where the server does. */
function attemptText(error: unknown, t: Translate, otherwise: TextKey): string {
  // False, missing or 0 all lead to the general text; 30 gives "Try again in 30s."
  const seconds = error instanceof ApiError && error.kind === 'rate_limited' && error.retryAfterSeconds;
  return seconds ? t('auth.rateLimited', { seconds }) : failureText(error, t, otherwise);
}

export function mapLoginError(error: unknown, t: Translate): FormErrors<'password' | 'code'> {
  const banner = attemptText(error, t, 'auth.genericError');
  if (!(error instanceof ApiError)) return { banner };
  // Must come before the check for `validation`: a wrong code arrives as a 422 too and would end
  // up in the banner.
  if (error.code === 'two_factor_invalid') return { code: t('auth.twoFactorInvalid') };
  if (error.kind === 'unauthorized') return { password: t('auth.invalidCredentials') };
  if (error.kind !== 'validation') return { banner };
  const { email, password, ...others } = error.fieldErrors;
  // Being listed is enough, even with no message. The text doesn't tell which of the two was
  // wrong.
  if (email || password) return { password: t('auth.invalidCredentials') };
  // `{ device_name: ['Too long.', 'Odd.'] }` gives "Too long.", and an empty list gives the
  // general banner. With no field at all, the server's own words are used if there are some.
  const [first] = Object.values(others);
  return { banner: first ? (first[0] ?? banner) : (error.words ?? banner) };
}

/** `email` is the address as it was typed. */
export function mapRegisterError(error: unknown, t: Translate, email: string): FormErrors<'email' | 'password'> {
  // Checked before the password, so when both are refused the address is explained first.
  if (error instanceof ApiError && error.fieldError('email')) {
    return { email: t(isEmail(email) ? 'auth.emailTaken' : 'auth.emailInvalid') };
  }
  if (error instanceof ApiError && error.fieldError('password')) return { password: t('auth.passwordWeak') };
  return { banner: attemptText(error, t, 'auth.genericSignUpError') };
}

export function mapVerifyError(error: unknown, t: Translate): string {
  const isRefused = error instanceof ApiError && error.kind === 'validation';
  return isRefused ? t('auth.codeInvalid') : failureText(error, t, 'auth.genericError');
}

export function mapRecoveryError(error: unknown, t: Translate): FormErrors<'email'> {
  const isRefused = error instanceof ApiError && error.kind === 'validation';
  return isRefused ? { email: t('auth.emailInvalid') } : { banner: failureText(error, t, 'auth.recoveryError') };
}

/**
 * Codes without an entry, such as `invalid_request`, get the general text for a failed sign-in.
 */
const GOOGLE_TEXTS: Partial<Record<GoogleAuthCode, TextKey>> = {
  no_account: 'auth.google.noAccount',
  unverified_email: 'auth.google.unverifiedEmail',
  no_email: 'auth.google.noEmail',
  not_configured: 'auth.google.notConfigured',
  rate_limited: 'auth.rateLimitedGeneric',
  state_mismatch: 'auth.google.expired',
};

/**
 * The key type admits undefined because an `ApiError` may carry no code; the lookup then finds
 * nothing and the fallback applies.
 */
const GOOGLE_SERVER_TEXTS = new Map<string | undefined, TextKey>([
  ['google_code_invalid', 'auth.google.expired'],
  ['account_banned', 'auth.google.banned'],
]);

const APPLE_SERVER_TEXTS = new Map<string | undefined, TextKey>([
  ['no_account', 'auth.apple.noAccount'],
  ['no_email', 'auth.apple.noEmail'],
  ['apple_token_invalid', 'auth.apple.expired'],
  ['account_banned', 'auth.google.banned'],
]);

/** Nothing for somebody who has changed their mind. */
export function googleErrorMessage(error: unknown, t: Translate): string | undefined {
  if (!(error instanceof GoogleAuthError)) return serverText(error, t, GOOGLE_SERVER_TEXTS, 'auth.google.failed');
  return error.code === 'cancelled' ? undefined : t(GOOGLE_TEXTS[error.code] ?? 'auth.google.failed');
}

export function appleErrorMessage(error: unknown, t: Translate): string | undefined {
  if (!(error instanceof AppleAuthError)) return serverText(error, t, APPLE_SERVER_TEXTS, 'auth.apple.failed');
  return error.code === 'cancelled' ? undefined : t('auth.apple.failed');
}

/**
 * A known code wins over the kind of the error; without one, `failureText` still tells a lost
 * connection or too many attempts from the rest.
 */
function serverText(error: unknown, t: Translate, texts: typeof GOOGLE_SERVER_TEXTS, otherwise: TextKey): string {
  const key = error instanceof ApiError ? texts.get(error.code) : undefined;
  return key ? t(key) : failureText(error, t, otherwise);
}
