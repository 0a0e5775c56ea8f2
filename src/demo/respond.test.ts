/*
 * Puts requests to the table of sample answers through demoRespond and checks which row replies,
 * what an unknown id gets and how changes carry over to later requests. The first table is made
 * from the routes themselves, so a new row is tested without being listed here. Trucks, trailers,
 * the user type and the voice chat live in shared state, which is why it is reset before each
 * test.
 */
import { demoRespond } from './respond';
import { routes } from './routes';
import { resetDemoState } from './state';

beforeEach(resetDemoState);

const ask = (method: string, path: string, body?: unknown) => demoRespond(`/api/v1${path}`, method, body);

/** A request path that a row's pattern is meant for, with the id of a record that exists. */
const exampleOf = (re: RegExp) =>
  re.source
    .replaceAll('\\/', '/')
    .replace(/\(\\\?\|\$\)|\$$/g, '')
    .replace(/\(?\[\^[^\]]+\]\+\)?/g, 'CAR1')
    .replace(/\((\w+)\|[^)]+\)/g, '$1')
    .replace('\\?.*', '?')
    .replace(/^(\/api)?(\/v1)?/, '/api/v1');

// No row is for DELETE alone, so it stands for "any method".
test.each(routes.map((row) => ({ row, path: exampleOf(row.re), method: row.method ?? 'DELETE' })))(
  '$method $path reaches its own row and answers with plain JSON',
  ({ row, path, method }) => {
    // toBe asks for this very row. If a wider pattern stood above, as loads by id above
    // loads/metrics, find would return that one instead.
    expect(routes.find(({ re, method: only }) => (only ?? method) === method && re.test(path))).toBe(row);
    const answer = demoRespond(path, method);
    const sent = JSON.stringify(answer);
    // An answer of undefined fails here, because JSON.stringify gives no text to parse. NaN fails
    // too, as it is sent as null; an undefined member passes, since toEqual ignores it.
    expect(JSON.parse(sent)).toEqual(answer);
    // Catches text that was put together from a missing value: a label with "undefined" in it
    // survives the comparison above.
    expect(sent).not.toMatch(/NaN|undefined|\[object/);
  },
);

// toMatchObject lets an answer hold more members than listed, but lists must have the same length.
// CL5 is answered with the record CL1, while POL9 gets an answer under the id asked for.
test.each<[method: string, path: string, answer: object]>([
  ['PUT', '/training/lessons/01JTRAINLESSON000000000RG1/progress', { data: { percent: 33 } }],
  ['GET', '/training/lessons/01JTRAINLESSON000000000RG1/progress', { data: { key: 'regulatory-1' } }],
  ['GET', '/training/lessons/01JTRAINLESSON00000000DLG1', { data: { key: 'dot-inspection-1' } }],
  ['GET', '/training/lessons/01JTRAINLESSON000000000EQ3', { data: { key: 'equipment-2' } }],
  ['GET', '/driver/loads/metrics', { period: 'week', trips: 3 }],
  ['GET', '/driver/loads/metrics?period=month', { period: 'month', trips: 4, week_number: null }],
  ['GET', '/driver/loads/CL2', { ulid: 'CL2', broker: { phone_ext: '204' } }],
  ['GET', '/driver/loads/CL5', { ulid: 'CL1', broker: { phone_ext: '204' } }],
  ['GET', '/personal/service-schedules/due?limit=5', { data: [{ ulid: 'SS1' }, { ulid: 'SS3' }] }],
  [
    'GET',
    '/personal/service-schedules?equipable=ET1',
    { data: { items: ['SS3', 'SS1', 'SS4', 'SS2', 'SS5'].map((ulid) => ({ ulid })) } },
  ],
  ['POST', '/personal/service-schedules', { data: { ulid: 'SS2' } }],
  ['GET', '/personal/carriers/CAR1/policies/POL2?from=list', { data: { ulid: 'POL2', needs_acknowledgment: true } }],
  ['GET', '/personal/carriers/CAR1/policies/POL9', { data: { ulid: 'POL9', needs_acknowledgment: false } }],
  ['GET', '/personal/carriers/CAR2', { data: { company_documents: [{ ulid: 'CDOC4006', status: 'active' }] } }],
  ['GET', '/community/forum/posts/FP2', { ulid: 'FP2', following: true }],
  ['GET', '/community/forum/posts/FP4', { ulid: 'FP4', following: false }],
  ['GET', '/driver/expenses/summary?category=lumper', { data: { count: 1, total_cents: 18500, approved_cents: 0 } }],
  ['GET', '/driver/expenses?year=1999', { data: [] }],
  ['GET', '/marketplace/listings?kind=service&count=1', { total: 5 }],
  ['GET', '/marketplace/listings?kind=service', { next_cursor: null }],
  ['GET', '/marketplace/my/listings?status=draft', { counts: { all: 2 } }],
])('%s %s is answered by the narrowest row', (method, path, answer) => {
  expect(ask(method, path)).toMatchObject(answer);
});

test.each([
  ['/driver/chats/CT_DISP/messages', { body: 'On my way' }],
  ['/community/reviews', { rating: 2, text: 'Paid late' }],
])('what is posted to %s comes back as a record, not as the list', (path, sent) => {
  // The sent members come back unchanged beside a new id. The POST rows must stand above the ones
  // without a method, which would give the list.
  expect(ask('POST', path, sent)).toMatchObject({ data: { ...sent, ulid: expect.any(String), mine: true } });
});

test('a request that no row knows gets nothing', () => {
  expect(ask('POST', '/auth/login', { email: 'a@b.c' })).toBeUndefined();
  expect(ask('DELETE', '/community/roulette')).toBeUndefined();
});

// Inherited names such as "constructor" would find something in a plain lookup. The second policy
// in the query checks that the id is taken from the path.
test.each(['__proto__', 'constructor', 'toString', '%2e%2e', '%00', 'x'.repeat(5000)])(
  'no record is called %.20s',
  (id) => {
    expect(ask('GET', `/personal/carriers/${id}`)).toBeUndefined();
    expect(ask('GET', `/driver/chats/${id}/messages`)).toEqual({ data: [] });
    expect(ask('GET', `/driver/loads/${id}`)).toMatchObject({ ulid: 'CL1' });
    expect(ask('GET', `/personal/carriers/CAR1/policies/${id}?a=/policies/POL2`)).toMatchObject({ data: { ulid: id } });
  },
);

test('the chosen user type stays, and nothing else of the profile does', () => {
  ask('PATCH', '/me', { user_type: 'driver', name: 'Somebody Else' });
  // None of these bodies may throw or replace the type kept before.
  for (const body of [{ user_type: 'admin' }, 'driver', null, undefined]) ask('PATCH', '/me', body);
  expect(ask('GET', '/me')).toMatchObject({ user_type: 'driver', name: 'Marcus Whitfield' });
});

// The count runs on over both kinds: the truck takes 1 as DNT1, the trailer 2 as DNR2. The id sent
// along is dropped, the status sent along is kept.
test('created trucks and trailers join their lists and share one count', () => {
  const truck = ask('POST', '/personal/trucks', { unit_number: '900', ulid: 'MINE', status: 'sold' });
  expect(truck).toMatchObject({
    data: { ulid: 'DNT1', unit_number: '900', status: 'sold', vin: null, odometer: null },
  });
  expect(ask('POST', '/personal/trailers')).toMatchObject({ data: { ulid: 'DNR2', status: 'active', plate: null } });

  expect(ask('GET', '/personal/trucks?sort=unit')).toMatchObject({ data: [{ ulid: 'ET1' }, { ulid: 'DNT1' }] });
  expect(ask('GET', '/personal/trailers')).toMatchObject({ data: [{ ulid: 'ER1' }, { ulid: 'DNR2' }] });
  expect(ask('GET', '/personal/trucks?archived=1')).toEqual({ data: [], next_cursor: null, prev_cursor: null });
  // The detail row has one record for every id, so a created truck opens as ET1.
  expect(ask('GET', '/personal/trucks/DNT1')).toMatchObject({ data: { ulid: 'ET1' } });
});

test('the voice chat is joined and left', () => {
  const status = () => ask('GET', '/community/roulette?poll=1');
  expect(status()).toMatchObject({ status: 'idle', session: null });
  for (const [enter, leave] of [
    ['join', 'leave'],
    ['next', 'block'],
  ]) {
    expect(ask('POST', `/community/roulette/${enter}`)).toMatchObject({ status: 'chatting' });
    // A report is answered but leaves the conversation open.
    expect(ask('POST', '/community/roulette/report')).toEqual({ message: 'Report received.' });
    expect(status()).toMatchObject({ status: 'chatting', session: { partner: { level: 4 } } });
    expect(ask('POST', `/community/roulette/${leave}`)).toMatchObject({ status: 'idle' });
    expect(status()).toMatchObject({ status: 'idle', session: null });
  }
});
