/** Where the server sends the browser once Google has answered. */
export const GOOGLE_RETURN_URL = 'tarvelo://auth/google';

const CODES = [
  'cancelled',
  'no_account',
  'unverified_email',
  'no_email',
  'not_configured',
  'rate_limited',
  'invalid_request',
  'state_mismatch',
  'failed',
] as const;

export type GoogleAuthCode = (typeof CODES)[number];

/** A sign-in that ended in the browser, before the app had anything to exchange. */
export class GoogleAuthError extends Error {
  override readonly name = 'GoogleAuthError';

  constructor(readonly code: GoogleAuthCode) {
    super(`Google sign-in: ${code}`);
  }
}

const LINK = /^[a-z][a-z\d+.-]*:\/\/\/?auth\/google(?:[/?#]|$)/i;
const PATH = /^\/?auth\/google(?:[/?#]|$)/;

/** The system hands the return link to the router too, as a whole or as a path. */
export const isGoogleReturnUrl = (url: string): boolean => LINK.test(url) || PATH.test(url);

const readable = (text: string) => decodeURIComponent(text.replaceAll('+', ' '));

function readQuery(url: string): Map<string, string> {
  const [beforeHash = ''] = url.split('#');
  const [, query = ''] = beforeHash.split('?');
  const pairs = query.split('&').map((piece): [string, string] => {
    const [name = '', value = ''] = piece.split('=');
    return [decodeURIComponent(name), readable(value)];
  });
  return new Map(pairs.filter(([name]) => name !== ''));
}

/** The one-time code that the link brings back. A link that this sign-in did not ask for is refused unread. */
export function parseGoogleReturn(url: string, state: string): string {
  const answer = readQuery(url);
  if (answer.get('state') !== state) throw new GoogleAuthError('state_mismatch');
  const error = answer.get('error');
  const code = answer.get('code');
  if (!error && code) return code;
  throw new GoogleAuthError(CODES.find((known) => known === error) ?? 'failed');
}
