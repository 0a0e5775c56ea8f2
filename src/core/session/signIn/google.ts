/*
 * Takes a Google sign-in from the start URL through the browser to the server's token. The state
 * and verifier made for the URL stay in memory: the state is compared with the one in the return
 * link, and the verifier goes out with the code in the exchange. Only the verifier's hash is in
 * the URL.
 */
import { API_BASE_URL, query } from '@/core/api/address';
import { openAuthSession } from '@/platform/sharing/browser';
import { requestToken } from '../account';
import { GOOGLE_RETURN_URL, GoogleAuthError, parseGoogleReturn } from './googleReturn';
import { codeChallenge, createCodeVerifier, randomHex } from './pkce';
import type { SecondFactor } from './secondFactor';

export type SignInIntent = 'signin' | 'signup';

export async function buildGoogleStart(intent: SignInIntent, invite?: string, locale?: string) {
  const verifier = createCodeVerifier();
  const state = randomHex();
  const parameters = query({
    state,
    code_challenge: await codeChallenge(verifier),
    code_challenge_method: 'S256',
    intent,
    invite: invite || undefined,
    locale,
  });
  return { url: `${API_BASE_URL}/auth/google/mobile${parameters}`, state, verifier };
}

/** Lets the user choose a Google account in the browser; gives what the server exchanges for a token. */
export async function runGoogleBrowser(intent: SignInIntent, invite?: string, locale?: string) {
  if (API_BASE_URL === '') throw new GoogleAuthError('not_configured');
  const { url, state, verifier } = await buildGoogleStart(intent, invite, locale);
  const result = await openAuthSession(url, GOOGLE_RETURN_URL);
  // Every result without a return link counts as cancelled, a dismissed browser included.
  if (result.type !== 'success') throw new GoogleAuthError('cancelled');
  // Throws on a foreign state or a reported error, so a caller gets a verifier only together with
  // a usable code.
  return { code: parseGoogleReturn(result.url, state), verifier };
}

export type GoogleExchange = { code: string; code_verifier: string };

export const exchangeGoogleCode = (body: GoogleExchange & SecondFactor & { device_name: string }): Promise<string> =>
  requestToken('/api/v1/auth/google/exchange', body);
