/*
 * Runs the Market tab inside the signed-in app against a fake network, and checks what the user
 * sees and where a press leads. Each test sets its answers before it opens the app, because the
 * blocks read as soon as they appear. The cases cover the blocks around a saved place, a failed
 * read with its retry, the category tiles without server data, and the way through the category
 * tree.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { job, M, page, service, TREE, truck } from '../market.testing';

const network = fakeNetwork();
/**
 * One route serves all the feed blocks, so an answer can tell them apart only by the query.
 */
const LISTINGS = `GET ${M}/listings`;
const openTab = () => startSignedIn(network, { address: '/market' });

// Items come back only for a query with both the state and a kind. The feed of latest listings
// asks without a kind, gets nothing and shows the hint for a place. The same mixed list goes to
// every block, so each has to pick out its own kind; J4 is missing because the jobs stop at three,
// and a count of 100 reads "99+".
test('every block follows the saved place and takes its own kind', async () => {
  network.answer(`GET ${M}/location`, { body: { data: { mode: 'state', state: 'TX', label: 'Texas' } } });
  network.answer(`GET ${M}/recommended`, { body: { data: [truck('Pick')], basis: 'location' } });
  network.answer(`GET ${M}/favorites/count`, { body: { total: 100 } });
  const items = [truck('Sale'), service('Tow'), ...['J1', 'J2', 'J3', 'J4'].map((ulid) => job(ulid))];
  network.answer(LISTINGS, ({ query }) =>
    page(query.includes('country=US&state=TX') && query.includes('kind') ? items : []),
  );
  const app = await openTab();
  for (const text of ['Near you', 'Sale', 'Tow', 'J3', '99+', /^Nothing here near you yet/])
    await screen.findByText(text);
  expect(screen.queryByText('J4')).toBeNull();
  fireEvent.press(screen.getByText('Contact'));
  expect(app.getPathname()).toBe('/market/Tow');
});

// The listings have no answer at first, so their reads fail, and the pick stays hidden because its
// basis is "none". The single retry has to reach the other blocks too: once a job is there, both
// the block of jobs and the latest listings appear.
test('a marketplace that can’t be read is not an empty one', async () => {
  network.answer(`GET ${M}/recommended`, { body: { data: [truck('Pick')], basis: 'none' } });
  await openTab();
  await screen.findByText("Couldn't load the marketplace");
  expect(screen.queryByText(/Nothing here yet|Pick/)).toBeNull();
  network.answer(LISTINGS, page([job('J1')]));
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByText('Hiring now');
  await screen.findByText('Show all listings');
});

// No categories are answered here, so the tiles have to bring their own params.
test.each([
  ['Trucks', { segment: 'products', kind: 'equipment_sale', category: '2' }],
  ['Repairs', { segment: 'services', kind: 'service' }],
  ['For rent', { segment: 'products', kind: 'equipment_rent' }],
])('without the server’s categories the tile %s opens %j', async (tile, params) => {
  const app = await openTab();
  fireEvent.press(await screen.findByLabelText(tile));
  expect([app.getPathname(), app.getSearchParams()]).toEqual(['/market/feed', params]);
});

// The section in the address decides the kind: "rent" ends as equipment_rent, although neither
// press mentions it. The first press only opens the level below; the second goes to the feed with
// that category's id.
test('the categories lead one level down, and then to the feed of their section', async () => {
  network.answer(`GET ${M}/categories`, page(TREE));
  const app = await startSignedIn(network, { address: '/market/categories?section=rent' });
  fireEvent.press(await screen.findByText('12 listings'));
  await screen.findByText('All in Trucks');
  fireEvent.press(screen.getByText('1 listing'));
  expect(app.getSearchParams()).toEqual({ segment: 'products', kind: 'equipment_rent', category: '20' });
});
