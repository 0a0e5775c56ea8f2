/*
 * Pins down how return links are read and recognised, with "s" as the expected state.
 */
import { isGoogleReturnUrl, parseGoogleReturn } from './googleReturn';

const back = (query: string) => `tarvelo://auth/google?${query}`;

// The last code wins over earlier ones and the hash is cut off; an empty error counts as none, and
// a=b is cut at its second equals sign.
test.each([
  ['state=s&code=a%2Fb+c', 'a/b c'],
  ['code=old&state=s&code=new#code=hash', 'new'],
  ['state=s&error=&&=x&code=a=b', 'a'],
])('%s brings a code', (query, code) => {
  expect(parseGoogleReturn(back(query), 's')).toBe(code);
});

// The state is checked first, so a foreign link's no_account is not reported.
test.each([
  ['state=s&error=no_account&code=a', 'no_account'],
  ['state=s&error=toString', 'failed'],
  ['state=s&code=', 'failed'],
  ['state=other&error=no_account', 'state_mismatch'],
  ['code=a', 'state_mismatch'],
])('%s fails with "%s"', (query, code) => {
  expect(() => parseGoogleReturn(back(query), 's')).toThrow(expect.objectContaining({ name: 'GoogleAuthError', code }));
});

// Case is ignored only in links with a scheme.
test('the return link is known in every form in which the system hands it over', () => {
  const links = ['tarvelo://auth/google?code=1', 'tarvelo:///Auth/Google', 'auth/google#x', '/auth/google/'];
  expect(links.filter(isGoogleReturnUrl)).toEqual(links);
  const others = ['/auth/googlemaps', '/AUTH/google', 'tarvelo://x/auth/google', '//auth/google'];
  expect(others.filter(isGoogleReturnUrl)).toEqual([]);
});
