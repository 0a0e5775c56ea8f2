/*
 * Checks how addresses of the API are put together and which of them may carry the token. Values
 * must not break out of their path segment or query pair, and the headers must go to the API's own
 * origin only.
 */
import { API_BASE_URL, apiPath, authHeaders, isApiAddress, protectedSource, query } from './address';
import { clearAuthStorage, setActiveCompanyId, setToken } from './credentials';

test('an id out of a link stays one segment of its path', () => {
  expect(apiPath`/api/v1/loads/${'01J?x=1/../../me#a'}/stops/${3}`).toBe(
    '/api/v1/loads/01J%3Fx%3D1%2F..%2F..%2Fme%23a/stops/3',
  );
  // Percent-encoding leaves dots as they are, so these can't be made harmless by it and have to
  // fail.
  for (const id of ['', '.', '..']) {
    expect(() => apiPath`/api/v1/loads/${id}`).toThrow(expect.objectContaining({ kind: 'not_found' }));
  }
});

test('a query leaves out what has no value', () => {
  // Zero and false are values and stay; only null and undefined drop out.
  expect(query({ q: 'a&b=c d', page: 0, open: false, city: null, state: undefined })).toBe(
    '?q=a%26b%3Dc%20d&page=0&open=false',
  );
  expect(query({ city: null })).toBe('');
});

test('the token goes to the API and to nobody else', async () => {
  await setToken('secret');
  await setActiveCompanyId('company-1');
  const headers = { Authorization: 'Bearer secret', 'X-Company-Id': 'company-1' };
  expect(protectedSource('/files/1')).toEqual({ uri: `${API_BASE_URL}/files/1`, headers });
  expect(protectedSource(`${API_BASE_URL}/files/1`).headers).toEqual(headers);
  // The first runs the API's host on into a longer name, the second pushes it behind a "#", and
  // the third changes the scheme.
  for (const address of [
    `${API_BASE_URL}.evil.example/files/1`,
    API_BASE_URL.replace('://', '://evil.example#'),
    API_BASE_URL.replace('https', 'http'),
    // A browser takes the backslash for the end of the host's name, and Android for a part of the user's.
    `${API_BASE_URL}\\@evil.example/files/1`,
    'file:///document/1.jpg',
  ]) {
    expect(isApiAddress(address)).toBe(false);
    expect(protectedSource(address)).toEqual({ uri: address, headers: {} });
  }
  // 443 is the default port of https, which URL drops from the origin.
  expect(isApiAddress(`${API_BASE_URL}:443/files/1`)).toBe(true);
  await clearAuthStorage();
  expect(authHeaders()).toEqual({});
});
