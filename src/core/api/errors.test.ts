/*
 * Pins down how a status, a body and a Retry-After header become an ApiError, and which of these
 * errors count as a refusal.
 */
import { apiErrorFromResponse, hasRefused } from './errors';

// 409 has no entry of its own and lies below 500, so it falls to "client".
test.each([
  [401, 'unauthorized', false],
  [403, 'forbidden', false],
  [404, 'not_found', false],
  [422, 'validation', false],
  [429, 'rate_limited', true],
  [503, 'server', true],
  [409, 'client', false],
])('%i is "%s", and has no words but the server’s', (status, kind, isRetriable) => {
  const wordless = { status, kind, words: undefined, isRetriable };
  expect(apiErrorFromResponse(status, { message: '' })).toMatchObject(wordless);
  expect(apiErrorFromResponse(status, { message: 'Closed.', code: 'closed' })).toMatchObject({
    words: 'Closed.',
    code: 'closed',
  });
});

test('the server has refused what it understood, and nothing else', () => {
  // 408 is of kind "client" as well, and only the check of its status keeps it out.
  const refused = [400, 401, 403, 404, 408, 409, 422, 429, 500, 503].filter((status) =>
    hasRefused(apiErrorFromResponse(status)),
  );
  expect(refused).toEqual([400, 403, 404, 409, 422]);
  expect(hasRefused(new TypeError())).toBe(false);
});

test('messages per field come from a validation error only, and only as texts', () => {
  // The 7 is filtered out of its list; age is dropped whole, being neither text nor list.
  const body = { errors: { email: ['Taken.', 7], name: 'Too short.', age: 3 } };
  const error = apiErrorFromResponse(422, body);
  expect(error.fieldErrors).toEqual({ email: ['Taken.'], name: ['Too short.'] });
  expect(error.fieldError('email')).toBe('Taken.');
  expect(error.fieldError('age')).toBeUndefined();
  expect(apiErrorFromResponse(400, body).fieldErrors).toEqual({});
});

// Parsing stops at the point, so 1.5 gives 1; a date begins with a letter and gives no number.
test.each([
  ['120', 120],
  ['1.5', 1],
  ['Wed, 21 Oct 2026 07:28:00 GMT', undefined],
  [null, undefined],
])('Retry-After %s gives %s', (header, seconds) => {
  expect(apiErrorFromResponse(429, undefined, header).retryAfterSeconds).toBe(seconds);
});
