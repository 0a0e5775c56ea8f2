/** @jest-environment node */
import { formOf, startServer } from '../testing/startServer';

const api = startServer();
const MARKET = '/api/v1/marketplace';
/**
 * Filled again before each test. `call` looks the token up when it runs, so it picks up the new
 * value.
 */
const tokens = { owner: '', driver: '' };

/**
 * Looser than the real data: `cover_url`, `promotion` and `price_cents` can be null and a job has
 * no price, which is why some checks below test for that.
 */
type Row = Record<
  'ulid' | 'kind' | 'title' | 'state' | 'city' | 'cover_url' | 'category_group' | 'make' | 'promotion',
  string
> &
  Record<'price_cents' | 'year' | 'min_experience_years', number>;

/**
 * Replaces the first space alone, so "GET /listings" becomes "GET /api/v1/marketplace/listings".
 * Entries in `more` are spread last and could replace the token.
 */
const call = (who: keyof typeof tokens, request: string, more: object = {}) =>
  api.call(request.replace(' ', ` ${MARKET}`), { token: tokens[who], ...more });

async function feed(query: string): Promise<Row[]> {
  const rows: Row[] = [];
  // An empty cursor asks for the first page, and null ends the loop. The rows stay in the order in
  // which the server sent them.
  for (let cursor = ''; cursor !== null; ) {
    const { body } = await call('driver', `GET /listings?${query}&cursor=${cursor}`);
    rows.push(...body.data);
    cursor = body.next_cursor;
  }
  return rows;
}

/**
 * A body that is accepted as it stands, so a test that changes one field knows what caused the
 * refusal.
 */
const trailer = {
  kind: 'equipment_sale',
  category_id: 3,
  title: 'Dry van',
  city: 'Waco',
  state: 'TX',
  allow_calls: true,
};

// The reset comes before the sign-ins so that the tokens belong to the fresh state, and no test
// sees what another one changed.
beforeEach(async () => {
  await api.call('POST /__test/reset');
  Object.assign(tokens, { owner: await api.signIn('owner'), driver: await api.signIn('driver') });
});
// An open server would keep the test process from ending.
afterAll(() => api.server.close());

// Each predicate restates its query in plain code. The price one checks for a number first,
// because `null <= 100000` is true in JavaScript and would let listings without a price through.
test.each<[string, (row: Row) => boolean]>([
  ['kind=all', () => true],
  ['kind=equipment&state=TX', (row) => row.kind.startsWith('equipment_') && row.state === 'TX'],
  ['category_id=4', (row) => row.category_group === 'parts'],
  ['q=volvo+VNL', (row) => row.title.includes('Volvo VNL')],
  ['make=mack&year_min=2018', (row) => row.make === 'Mack' && row.year >= 2018],
  ['price_min=0&price_max=100000', (row) => typeof row.price_cents === 'number' && row.price_cents <= 100000],
  ['promoted=1', (row) => row.promotion !== null],
  ['experience=0', (row) => row.min_experience_years === 0],
  ['lat=41.88&lng=-87.63&radius=50', (row) => ['Chicago', 'Joliet', 'Gary'].includes(row.city)],
])('%s gives all that fits over its pages, and counts it', async (query, fits) => {
  const found = await feed(query);
  // Without this, a filter that finds nothing could agree with a predicate that fits nothing.
  expect(found.length).toBeGreaterThan(0);
  // Comparing with the filtered full feed checks the order too, and shows that paging neither
  // loses nor repeats a row.
  expect(found).toEqual((await feed('')).filter(fits));
  expect((await call('driver', `GET /listings?${query}&count=1`)).body).toEqual({ total: found.length });
});

test('prices sort with "on request" last, and repair shops by their distance', async () => {
  // Minus one stands for a missing price, below any real one, so those rows must come at the end.
  const prices = (await feed('kind=equipment&sort=price_desc')).map(({ price_cents }) => price_cents ?? -1);
  // `sort` works in place, so it is given a copy; otherwise the array would be compared with
  // itself.
  expect(prices).toEqual([...prices].sort((a, b) => b - a));
  const { data } = (await call('driver', 'GET /categories')).body;
  const { id } = data.find(({ slug }: { slug: string }) => slug === 'repair-services');
  const shops = await feed(`kind=service&category_id=${id}&lat=41.6&lng=-87.3&radius=150&sort=distance`);
  // A set keeps the order of first appearance, so several shops in one city collapse into one
  // entry and the cities remain in order of distance.
  expect([...new Set(shops.map(({ city }) => city))]).toEqual(['Gary', 'Chicago', 'Joliet', 'Indianapolis']);
});

test('every cover is served, and every own listing can be saved as it is', async () => {
  for (const { cover_url } of await feed('')) {
    // Listings without a picture are skipped. Taking the pathname drops the host, so the request
    // goes to the server under test.
    if (cover_url) expect((await api.call(`GET ${new URL(cover_url).pathname}`)).status).toBe(200);
  }
  const { data, counts } = (await call('owner', 'GET /my/listings')).body;
  // A smallest count of exactly 1 means that no counted group is empty.
  expect(Math.min(...Object.values<number>(counts))).toBe(1);
  for (const json of data) {
    // Sends back the whole record as it was read, so the output of the list must be valid input
    // for the update. An archived listing is the exception and is refused.
    const { status } = await call('owner', `PUT /my/listings/${json.ulid}`, { json });
    expect(status).toBe(json.status === 'archived' ? 422 : 200);
  }
});

// The second case fails because category 3 does not take services, and the third because TX is not
// a state of CA.
test.each([
  [{ title: '' }, 'title'],
  [{ kind: 'service' }, 'category_id'],
  [{ country: 'CA' }, 'state'],
  [{ attributes: { length_ft: 'long' } }, 'attributes.length_ft'],
])('a listing with %j is refused for %s', async (changes, field) => {
  const { body } = await call('owner', 'POST /my/listings', { json: { ...trailer, ...changes } });
  // The exact list of keys also shows that one bad field does not bring up errors for others.
  expect(Object.keys(body.errors)).toEqual([field]);
});

test('a draft is its seller’s alone, and its photos take the order that names them all', async () => {
  const { ulid } = (await call('owner', 'POST /my/listings', { json: trailer })).body.data;
  for (const request of [`GET /listings/${ulid}`, `GET /my/listings/${ulid}`, `DELETE /my/listings/${ulid}`]) {
    // The answer is 404, as for an id that does not exist, so the driver cannot tell that the
    // draft is there.
    expect((await call('driver', request)).status).toBe(404);
  }
  const form = () => formOf({ photo: new File(['picture'], 'photo.jpg', { type: 'image/jpeg' }) });
  const add = async () => (await call('owner', `POST /my/listings/${ulid}/photos`, { form: form() })).body.data.id;
  // The awaits in the array run one after the other, so `first` really is the earlier photo.
  const [first, second] = [await add(), await add()];
  const sort = (...order: number[]) => call('owner', `POST /my/listings/${ulid}/photos/sort`, { json: { order } });
  // The order has the right length but repeats one photo and omits the other, so a check of the
  // length alone would let it pass.
  expect((await sort(second, second)).status).toBe(422);
  // `toMatchObject` compares the listed keys and the length of the array, so the other photo
  // fields may hold anything.
  expect((await sort(second, first)).body.data).toMatchObject([{ id: second, sort: 0 }, { id: first }]);
  // A draft is not on the market, so there is nothing to close.
  expect((await call('owner', `POST /my/listings/${ulid}/close`)).status).toBe(422);
});

test('a paused listing leaves the feed and stays among the favourites as gone', async () => {
  // Saved twice on purpose: the last expectation allows exactly one matching row.
  for (const _ of ['once', 'twice']) await call('driver', 'POST /listings/DML1/favorite');
  await call('owner', 'POST /my/listings/DML1/close');
  expect((await feed('')).map(({ ulid }) => ulid)).not.toContain('DML1');
  const { data } = (await call('driver', 'GET /favorites')).body;
  expect(data.filter(({ listing }: { listing: Row }) => listing.ulid === 'DML1')).toMatchObject([{ available: false }]);
});

test('only a lead reveals the phone, a message opens a chat, and a seller is no buyer of their own listing', async () => {
  const lead = (who: keyof typeof tokens, json: object) => call(who, 'POST /listings/DML1/leads', { json });
  // Searching the whole body as text finds the number however deeply it is nested.
  expect(JSON.stringify((await call('driver', 'GET /listings/DML1')).body)).not.toContain('555-');
  expect((await lead('driver', { type: 'phone_reveal' })).body.phone).toBe('(214) 555-0177');
  // The owner is refused even for the type that has just worked for the driver.
  expect((await lead('owner', { type: 'phone_reveal' })).status).toBe(422);
  await lead('driver', { type: 'message', message: 'Still there?' });
  // The newest lead comes first, so the message stands before the phone request. It is unread
  // because this is the first time the list is handed out.
  expect((await call('owner', 'GET /my/leads')).body.data[0]).toMatchObject({
    buyer: 'Dana Rivers',
    message: 'Still there?',
    unread: true,
  });
  // Sending leads does not make them the driver's own; the list holds those on the caller's
  // listings.
  expect((await call('driver', 'GET /my/leads')).body.data).toEqual([]);
  expect((await call('owner', 'GET /chats')).body.data[0]).toMatchObject({ last_message: 'Still there?' });
});
