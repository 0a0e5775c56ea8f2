import type { Route } from '@playwright/test';

type Json = string | number | boolean | null | Json[] | { [member: string]: Json };

async function answerWith(route: Route, change: (body: string) => Json) {
  const response = await route.fetch();
  // A protected picture has no lists to change.
  if (!response.headers()['content-type']?.includes('json')) return route.fulfill({ response });
  const body = await response.text();
  await route.fulfill(body === '' ? { response } : { response, json: change(body) });
}

const withoutEntries = (body: string): Json => JSON.parse(body, (_, value) => (Array.isArray(value) ? [] : value));

/** A list for a record, and a record for a list. */
function otherKind(body: string): Json {
  const answer = JSON.parse(body);
  return { data: Array.isArray(answer?.data ?? answer) ? { message: 'Hello' } : [{ message: 'Hello' }] };
}

/** What the server does with everything that a screen asks of it. Null never answers. */
export const CONDITIONS: Record<string, ((route: Route) => Promise<void>) | null> = {
  'good answers': async (route) => route.fulfill({ response: await route.fetch() }),
  'empty lists': (route) => answerWith(route, withoutEntries),
  'error 500': (route) => route.fulfill({ status: 500, json: { message: 'Server error. Please try again later.' } }),
  'other answers than asked for': (route) => answerWith(route, otherKind),
  'no answer': null,
  'error 401': (route) => route.fulfill({ status: 401, json: { message: 'Unauthenticated.' } }),
};
