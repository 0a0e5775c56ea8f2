/*
 * Calls `redirectSystemPath` directly with addresses as the system may hand them over and compares
 * the result, at start and while the app runs; no app is drawn.
 */
import { API_BASE_URL } from '@/core/api/address';
import { redirectSystemPath } from './systemPath';

// Near misses stand beside the hits: `/auth/googlemaps` and `/plaid/oauthority` only begin like a
// return address, and `/plaid/oauth` on another site isn’t ours, so they pass unchanged.
test.each([
  ['tarvelo://auth/google?code=1', '/', ''],
  ['tarvelo:///AUTH/google', '/', ''],
  ['/auth/google#x', '/', ''],
  ['/auth/googlemaps', '/auth/googlemaps', '/auth/googlemaps'],
  ['plaid/oauth?state=1', '/bank', ''],
  [`${API_BASE_URL}/plaid/oauth`, '/bank', ''],
  [
    'https://elsewhere.example/plaid/oauth',
    'https://elsewhere.example/plaid/oauth',
    'https://elsewhere.example/plaid/oauth',
  ],
  ['/plaid/oauthority', '/plaid/oauthority', '/plaid/oauthority'],
  ['tarvelo://loads/01J', 'tarvelo://loads/01J', 'tarvelo://loads/01J'],
  ['tarvelo://chats?tab=market&q=A%26B', '/chats?tab=market&q=A%26B', '/chats?tab=market&q=A%26B'],
])('%s opens "%s" at start and "%s" while the app runs', (path, atStart, running) => {
  expect(redirectSystemPath({ path, initial: true })).toBe(atStart);
  expect(redirectSystemPath({ path, initial: false })).toBe(running);
});

// Only `type`, `name` and `mc` are left. `%70hone` is `phone` with an encoded letter, so it has to
// go as well.
test.each([
  'tarvelo://reviews?type=broker&name=Halden&phone=1&ext=2&email=a@b.example&contact=Eve&mc=7',
  'tarvelo:///reviews?type=broker&name=Halden&%70hone=1&phone=2&mc=7',
  'https://www.tarvelo.example/i/../reviews?type=broker&name=Halden&phone=1&mc=7',
  '/reviews?type=broker&name=Halden&phone=1&mc=7',
])('a stranger’s link shows no contact of its own on a broker’s page: %s', (path) =>
  expect(redirectSystemPath({ path, initial: true })).toBe('/reviews?type=broker&name=Halden&mc=7'),
);

test('a link names no screen inside another one, which the router would open blank', () =>
  expect(redirectSystemPath({ path: 'tarvelo://market/cars?state=TX&screen=parking', initial: true })).toBe(
    '/market/cars?state=TX',
  ));
