import { API_BASE_URL } from '@/core/api/client';
import { isGoogleReturnUrl } from '@/core/session/googleReturn';

const apiOrigin = /^https?:\/\/[^/]+/.exec(API_BASE_URL)?.[0];
const BANK_RETURN = /^\/?plaid\/oauth(?:[/?]|$)/;

function isBankReturn(path: string): boolean {
  const fromWeb = apiOrigin !== undefined && path.startsWith(`${apiOrigin}/`);
  return BANK_RETURN.test(fromWeb ? path.slice(apiOrigin.length) : path);
}

/**
 * Rewrites an address that the system hands to the app. The ways back from a sign-in or a bank are for
 * the code that is waiting for them, not for the router: while the app runs they open nothing (''),
 * and when one of them started the app, the app opens where that errand began.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string {
  if (isGoogleReturnUrl(path)) return initial ? '/' : '';
  if (isBankReturn(path)) return initial ? '/bank' : '';
  return path;
}
