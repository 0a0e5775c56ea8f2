/*
 * Serves the choices a signed-in person picks from, and reads and stores the place they search in.
 * The constant lists go out as they are, while the category tree is rebuilt on each request
 * because its counts depend on what is published at that moment. The chosen place lives on the
 * buyer record that `buyerOf` keeps, so the PUT changes what the next GET answers.
 */
import type { FastifyInstance } from 'fastify';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { number, oneOf, readFields, text, whole } from '../http/fields';
import { CATEGORIES, type Category, liesIn } from './categories';
import { JOB_FILTERS } from './jobs';
import { DAYS_PUBLISHED } from './listing';
import { buyerOf, type Location, MARKET, publishedListings } from './market';
import { REGIONS } from './places';

/**
 * Prices are in cents, so 1900 is 19.00. The free plan takes its length from `DAYS_PUBLISHED` and
 * follows any change to it. A plan with `is_active: false` is still sent in the list.
 */
const PLANS = [
  { code: 'free', name: 'Free', tier: null, price_cents: 0, duration_days: DAYS_PUBLISHED, is_active: true },
  { code: 'top', name: 'TOP', tier: 'top', price_cents: 1900, duration_days: 7, is_active: true },
  { code: 'featured', name: 'Featured', tier: 'featured', price_cents: 4900, duration_days: 14, is_active: true },
  { code: 'premium', name: 'Premium', tier: 'premium', price_cents: 9900, duration_days: 30, is_active: false },
];

function readLocation(body: unknown): Location {
  // The mode is read on its own first because it decides which fields the second read asks for: a
  // nationwide body needs no state, label or radius.
  const { mode } = readFields(body, { mode: oneOf('nationwide', 'near', 'state') });
  if (mode === 'nationwide') return { mode };
  if (mode === 'state') return { mode, ...readFields(body, { state: text({ max: 3 }), label: text() }) };
  const point = { lat: number({ min: -90, max: 90 }), lng: number({ min: -180, max: 180 }) };
  return { mode, ...readFields(body, { ...point, label: text(), radius: whole({ min: 1 }) }) };
}

/** What there is to choose from, and the place that a person has chosen. */
export function choiceRoutes(app: FastifyInstance, { state }: RouteContext) {
  for (const [path, data] of Object.entries({ regions: REGIONS, plans: PLANS, 'job-filters': JOB_FILTERS })) {
    app.get(`${MARKET}/${path}`, async (request) => {
      signedIn(state, request);
      return { data };
    });
  }

  app.get(`${MARKET}/categories`, async (request) => {
    signedIn(state, request);
    // The header must begin with "uk" to give the Ukrainian names; "en-US,uk;q=0.8" gives the
    // English ones.
    const language = request.headers['accept-language']?.startsWith('uk') ? 'uk' : 'en';
    const listings = publishedListings(state);
    // `names` and `children` are taken out of the copied rest, so a record carries one name and
    // its children are converted by the same function. Each category runs its own count over the
    // published listings; a parent does not add up its children's numbers.
    const recordOf = ({ names, children, ...category }: Category): object => ({
      ...category,
      name: names[language],
      active_count: listings.filter(({ category_id }) => liesIn(category_id, category.id)).length,
      children: children.map(recordOf),
    });
    return { data: CATEGORIES.map(recordOf) };
  });

  app.get(`${MARKET}/location`, async (request) => ({ data: buyerOf(state, signedIn(state, request)).location }));

  app.put(`${MARKET}/location`, async (request) => {
    const buyer = buyerOf(state, signedIn(state, request));
    // The assignment runs after the body has been read, so a body that makes `readLocation` throw
    // leaves the old place as it was.
    buyer.location = readLocation(request.body);
    return { data: buyer.location };
  });
}
