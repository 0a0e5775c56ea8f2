import { apiErrorFromResponse, hasRefused } from './errors';

test.each([
  [401, 'unauthorized', 'Unauthenticated.', false],
  [403, 'forbidden', 'This action is not allowed.', false],
  [404, 'not_found', 'Not found.', false],
  [422, 'validation', 'The given data was invalid.', false],
  [429, 'rate_limited', 'Too many attempts. Please wait and try again.', true],
  [503, 'server', 'Server error. Please try again later.', true],
  [409, 'client', 'Request failed (409).', false],
])('%i is "%s"', (status, kind, message, isRetriable) => {
  expect(apiErrorFromResponse(status, { message: '' })).toMatchObject({ status, kind, message, isRetriable });
  expect(apiErrorFromResponse(status, { message: 'Closed.', code: 'closed' })).toMatchObject({
    message: 'Closed.',
    code: 'closed',
  });
});

test('the server has refused what it understood, and nothing else', () => {
  const refused = [400, 401, 403, 404, 408, 409, 422, 429, 500, 503].filter((status) =>
    hasRefused(apiErrorFromResponse(status)),
  );
  expect(refused).toEqual([400, 403, 404, 409, 422]);
  expect(hasRefused(new TypeError())).toBe(false);
});

test('messages per field come from a validation error only, and only as texts', () => {
  const body = { errors: { email: ['Taken.', 7], name: 'Too short.', age: 3 } };
  const error = apiErrorFromResponse(422, body);
  expect(error.fieldErrors).toEqual({ email: ['Taken.'], name: ['Too short.'] });
  expect(error.fieldError('email')).toBe('Taken.');
  expect(error.fieldError('age')).toBeUndefined();
  expect(apiErrorFromResponse(400, body).fieldErrors).toEqual({});
});

test.each([
  ['120', 120],
  ['1.5', 1],
  ['Wed, 21 Oct 2026 07:28:00 GMT', undefined],
  [null, undefined],
])('Retry-After %s gives %s', (header, seconds) => {
  expect(apiErrorFromResponse(429, undefined, header).retryAfterSeconds).toBe(seconds);
});
