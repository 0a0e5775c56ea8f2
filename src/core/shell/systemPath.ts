import { isApiAddress } from '@/core/api/address';
import { outsideAddress } from '@/core/links/outsideAddress';
import { isGoogleReturnUrl } from '@/core/session/signIn/googleReturn';

const SCHEME_OR_SITE = /^https?:\/\/[^/?#]*|^[a-z][a-z\d+.-]*:/i;
const BANK_RETURN = /^\/?plaid\/oauth(?:[/?]|$)/;

/** The bank sends the user back by a web address of ours, or by a path of the app. */
const isBankReturn = (path: string): boolean => BANK_RETURN.test(isApiAddress(path) ? new URL(path).pathname : path);

/**
 * Rewrites an address that the system hands to the app. The ways back from a sign-in or a bank are for
 * the code that is waiting for them, not for the router: while the app runs they open nothing (''),
 * and when one of them started the app, the app opens where that errand began.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string {
  if (isGoogleReturnUrl(path)) return initial ? '/' : '';
  if (isBankReturn(path)) return initial ? '/bank' : '';
  // With a scheme the router would decode the parameters twice: a `name` could carry a `phone` past `outsideAddress`.
  return path.includes('?') ? outsideAddress(path.replace(SCHEME_OR_SITE, '')) : path;
}
