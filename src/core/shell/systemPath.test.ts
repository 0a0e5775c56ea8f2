import { API_BASE_URL } from '@/core/api/address';
import { redirectSystemPath } from './systemPath';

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
])('%s opens "%s" at start and "%s" while the app runs', (path, atStart, running) => {
  expect(redirectSystemPath({ path, initial: true })).toBe(atStart);
  expect(redirectSystemPath({ path, initial: false })).toBe(running);
});
