/*
 * Runs the feed inside the signed-in app against a fake network, and judges it by the requests
 * sent, the route and what is on the screen. Each test sets its answers before it starts the app,
 * since the first requests leave during the start. Two themes run through the tests: the route and
 * the saved place shape the request, and paging goes on by itself but stops at a failure or a
 * repeated cursor.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import { job, M, page, pages, TREE, truck } from '../market.testing';

const network = fakeNetwork();
const [LISTINGS, FAVORITES] = [`GET ${M}/listings`, `GET ${M}/favorites`];
/**
 * The query string of the latest listings request, or undefined while none has been sent.
 */
const lastAsked = () => network.sentTo(LISTINGS).at(-1)?.query;
/**
 * Lets thirty seconds of fake time pass, so a request repeated on a timer within them would show
 * up in the counts.
 */
const aWhile = () => act(() => jest.advanceTimersByTimeAsync(30_000));
/**
 * Relies on the cursor standing last in the query. An empty cursor would match every request of
 * the route.
 */
const askedFor = (route: string, cursor: string) => network.sentTo(route).filter(({ query }) => query.endsWith(cursor));

beforeEach(() => network.answer(`GET ${M}/categories`, page(TREE)));
// Keeps what one test stored for the account from reaching the next.
afterEach(() => clearAccountData());

// Three sources meet in one request: `q` from the address, category 9 from the chip and the order
// from the sheet. The count of 2 is the category plus the sort; a search isn't counted as a
// filter.
test('search, chips and sort rewrite the route, and the list follows', async () => {
  network.answer(LISTINGS, page([truck('T1')]));
  const app = await startSignedIn(network, { address: '/market/feed?q=mack' });
  fireEvent.press(await screen.findByTestId('feed-chip-9'));
  fireEvent.press(screen.getByLabelText('Sort'));
  fireEvent.press(screen.getByText('Price ↑'));
  await waitFor(() => expect(lastAsked()).toBe('?kind=equipment&category_id=9&q=mack&sort=price_asc'));
  expect(screen.getByTestId('market-filter-count')).toHaveTextContent('2');

  // "Newest" is the default and so leaves the route, and the press on "Cancel" then takes the
  // search away. Category 9 is all that remains.
  fireEvent.press(screen.getByLabelText('Sort'));
  fireEvent.press(screen.getByText('Newest'));
  fireEvent.press(screen.getByLabelText('Cancel'));
  await waitFor(() => expect(lastAsked()).toBe('?kind=equipment&category_id=9'));
  expect(app.getSearchParams()).toEqual({ category: '9' });
});

// Texas reaches the request as country and state, yet the filters screen gets only `q` and
// `category`, because the place was never in the route. `layout` is no feed parameter and is left
// out as well.
test('the feed follows the saved place, and hands its own filter on to the filters', async () => {
  network.answer(`GET ${M}/location`, { body: { data: { mode: 'state', state: 'TX', label: 'Texas' } } });
  network.answer(LISTINGS, page([truck('T1')]));
  const app = await startSignedIn(network, { address: '/market/feed?q=mack&category=2&layout=grid' });
  await waitFor(() => expect(lastAsked()).toBe('?kind=equipment&category_id=2&q=mack&country=US&state=TX'));
  fireEvent.press(screen.getByLabelText('Filters'));
  expect([app.getPathname(), app.getSearchParams()]).toEqual(['/market/filters', { q: 'mack', category: '2' }]);
});

test('pages are read until eight jobs show; one that fails waits for the user', async () => {
  const jobs = (...ulids: string[]) => ulids.map((ulid) => job(ulid));
  // The first page yields one job, as the truck is filtered out. The second repeats J1 and adds
  // J2, which makes two, still under eight, so the third is asked for and fails.
  const first = {
    '': page([truck('T1'), job('J1')], 'two'),
    two: page(jobs('J1', 'J2'), 'three'),
    three: { status: 429 },
  };
  network.answer(LISTINGS, pages(first));
  await startSignedIn(network, { address: '/market/feed?segment=jobs' });
  await screen.findByText('Retry');
  await aWhile();
  expect(askedFor(LISTINGS, 'three')).toHaveLength(1);
  expect(screen.getAllByText(/^[JT]\d$/).map(({ props }) => props.children)).toEqual(['J1', 'J2']);

  // After the retry J1 to J8 make eight, so the minimum no longer calls for another page. The
  // cursor "four" has no answer here.
  network.answer(LISTINGS, pages({ ...first, three: page(jobs('J3', 'J4', 'J5', 'J6', 'J7', 'J8'), 'four') }));
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByText('J8');
});

// The first page of favourites is empty and T2 stands on the second, so its heart is right only if
// the favourites are read on without any scrolling.
test('a heart knows of a favourite on a later page, and a page that fails is not asked for again', async () => {
  network.answer(LISTINGS, page([truck('T1'), truck('T2')]));
  const two = page([{ listing: truck('T2') }], 'three');
  network.answer(FAVORITES, pages({ '': page([], 'two'), two, three: { status: 429 } }));
  await startSignedIn(network, { address: '/market/feed' });
  await screen.findByLabelText('Remove from favorites');
  await aWhile();
  expect(askedFor(FAVORITES, 'three')).toHaveLength(1);
});

// Every answer names the cursor "same". The first request has no cursor and the second sends
// "same"; its answer brings nothing new to follow, so the count stays at 2 although one item is
// far below the minimum.
test('a cursor that comes again ends the list', async () => {
  network.answer(LISTINGS, page([truck('T1')], 'same'));
  await startSignedIn(network, { address: '/market/feed' });
  await screen.findByText('T1');
  await aWhile();
  expect(network.sentTo(LISTINGS)).toHaveLength(2);
});
