/*
 * Checks which text each kind of failure gets, and at which field or in which banner. The helpers
 * build errors from a status and a body as the API layer does, and the tables feed them to the
 * functions for sign-in, sign-up, verification, recovery, Google and Apple. The expected texts are
 * partly written out and partly looked up by key.
 */
import { ApiError, apiErrorFromResponse } from '@/core/api/errors';
import { AppleAuthError } from '@/core/session/signIn/apple';
import { GoogleAuthError } from '@/core/session/signIn/googleReturn';
import { t } from '@/i18n/i18n';
import {
  appleErrorMessage,
  googleErrorMessage,
  mapLoginError,
  mapRecoveryError,
  mapRegisterError,
  mapVerifyError,
} from './messages';

const refused = (errors: Record<string, string[]>) => apiErrorFromResponse(422, { errors });
const coded = (code: string) => apiErrorFromResponse(422, { code, message: 'No.' });
/**
 * The seconds come as a string, or as null when the server names no time.
 */
const tooMany = (seconds: string | null) => apiErrorFromResponse(429, {}, seconds);
const offline = new ApiError({ kind: 'network', status: 0 });
/**
 * Not an `ApiError`, so it stands for anything unforeseen that is thrown.
 */
const oddAnswer = new TypeError('Odd answer');

const WAIT = 'Too many attempts. Please wait a moment and try again.';
const NETWORK = 'Network error. Check your connection.';
const SIGN_IN = 'Couldn’t sign in. Please try again.';
const SIGN_UP = 'Couldn’t create your account. Please try again.';
const CREDENTIALS = { password: 'Incorrect email or password.' };

// A refused e-mail address counts as wrong credentials even when another field is listed before
// it. A wait of 0 seconds gets the general text, since "try again in 0s" would help nobody.
test.each<[string, unknown, object]>([
  ['an odd answer', oddAnswer, { banner: SIGN_IN }],
  ['a wrong code', coded('two_factor_invalid'), { code: t('auth.twoFactorInvalid') }],
  ['a wrong password', apiErrorFromResponse(401), CREDENTIALS],
  ['a refused address', refused({ device_name: ['Too long.'], email: ['Unknown.'] }), CREDENTIALS],
  ['another refused field', refused({ device_name: ['Too long.', 'Odd.'] }), { banner: 'Too long.' }],
  ['a field refused without a word', refused({ device_name: [] }), { banner: SIGN_IN }],
  ['a refusal without fields', apiErrorFromResponse(422, { message: 'Locked.' }), { banner: 'Locked.' }],
  ['a wait', tooMany('30'), { banner: 'Too many attempts. Try again in 30s.' }],
  ['a wait of no time', tooMany('0'), { banner: WAIT }],
  ['no signal', offline, { banner: NETWORK }],
  ['a broken server', apiErrorFromResponse(500), { banner: SIGN_IN }],
])('sign-in explains %s', (_, error, errors) => {
  expect(mapLoginError(error, t)).toEqual(errors);
});

// The optional fourth entry is the address as typed. It decides whether a refused e-mail is called
// taken or invalid: `dana@tarvelo` is only half an address.
test.each<[string, unknown, object, string?]>([
  ['an odd answer', oddAnswer, { banner: SIGN_UP }],
  ['a taken address', refused({ password: ['Weak.'], email: ['Taken.'] }), { email: t('auth.emailTaken') }],
  ['half an address', refused({ email: ['Invalid.'] }), { email: t('auth.emailInvalid') }, 'dana@tarvelo'],
  ['a weak password', refused({ password: ['Weak.'] }), { password: t('auth.passwordWeak') }],
  ['another refused field', refused({ first_name: ['Odd.'] }), { banner: SIGN_UP }],
  ['a wait', tooMany('7'), { banner: 'Too many attempts. Try again in 7s.' }],
  ['no signal', offline, { banner: NETWORK }],
])('sign-up explains %s', (_, error, errors, email = 'dana@tarvelo.test') => {
  expect(mapRegisterError(error, t, email)).toEqual(errors);
});

// Both functions use the general text for a wait, so the 30 seconds don't appear.
test.each([
  ['a refusal', refused({ code: ['Wrong.'] }), t('auth.codeInvalid'), t('auth.emailInvalid')],
  ['a wait', tooMany('30'), WAIT, WAIT],
  ['no signal', offline, NETWORK, NETWORK],
  ['an odd answer', oddAnswer, SIGN_IN, t('auth.recoveryError')],
])('verification and recovery explain %s', (_, error, verification, recovery) => {
  expect(mapVerifyError(error, t)).toBe(verification);
  // Compares the text alone, as a refusal lands at the e-mail field and the other failures in the
  // banner. It also proves that there is just one entry.
  expect(Object.values(mapRecoveryError(error, t))).toEqual([recovery]);
});

// Google's own errors and those of the server come in different classes, and both are covered
// here.
test.each([
  ['nothing after a closed page', new GoogleAuthError('cancelled'), undefined],
  ['too many attempts', new GoogleAuthError('rate_limited'), WAIT],
  ['an expired sign-in', coded('google_code_invalid'), t('auth.google.expired')],
  ['a blocked account', coded('account_banned'), t('auth.google.banned')],
  ['no signal', offline, NETWORK],
  ['the rest', new GoogleAuthError('invalid_request'), t('auth.google.failed')],
  ['an odd answer', oddAnswer, t('auth.google.failed')],
])('sign-in with Google explains %s', (_, error, text) => {
  expect(googleErrorMessage(error, t)).toBe(text);
});

// `constructor` is a name that every plain object inherits. Looked up in such an object it would
// give a function instead of a text key, so this row guards the use of a `Map`.
test.each([
  ['nothing after a change of mind', new AppleAuthError('cancelled'), undefined],
  ['a missing address', coded('no_email'), t('auth.apple.noEmail')],
  ['a blocked account', coded('account_banned'), t('auth.google.banned')],
  ['too many attempts', tooMany(null), WAIT],
  ['the rest', new AppleAuthError('unavailable'), t('auth.apple.failed')],
  ['a code that nobody knows', coded('constructor'), t('auth.apple.failed')],
])('sign-in with Apple explains %s', (_, error, text) => {
  expect(appleErrorMessage(error, t)).toBe(text);
});
