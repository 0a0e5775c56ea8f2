/*
 * Checks the filter form at two levels. The table feeds entries straight through the shape and the
 * reading step, while the other tests start the signed-in app on a fake network and work the real
 * screen. There the outcome is judged by the result count on the button, the error texts and the
 * route that is reached.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import type { MarketFeedParams } from '../feedParams';
import { M, page, TREE } from '../market.testing';
import { type FilterEntries, formShape, readEntries } from './filterForm';

const network = fakeNetwork();
const LISTINGS = `GET ${M}/listings`;

/**
 * Fills controls of goods and jobs at once, plus parameters that the reading step never picks,
 * such as `chip` and `pay_unit`, so each row shows what gets left out.
 */
const EVERYTHING: FilterEntries = {
  q: 'lt',
  promoted: '1',
  chip: 'x',
  pay_unit: 'percent',
  make: 'Mack',
  model: ' LT ',
  year_min: '2,019',
  condition: 'used',
  price_min: '$12,500.5',
  city: 'Gary ',
  home_time: 'daily',
  experience: '0',
};
/**
 * The typed "$12,500.5" becomes 1250050 cents, and "Gary " loses its trailing blank.
 */
const GOODS = { q: 'lt', price_min: '1250050', city: 'Gary' };
const PRODUCTS = { ...GOODS, segment: 'products' };

// An unknown category such as 999 is dropped, yet condition stays, because without a category the
// goods form still offers it. Bad text in a control that doesn't show, like the year under
// category 9 or the price under jobs, must not be reported.
test.each<[FilterEntries, MarketFeedParams]>([
  [{ category: '999' }, { ...PRODUCTS, condition: 'used' }],
  [
    { category: '200' },
    { ...PRODUCTS, category: '200', condition: 'used', make: 'Mack', model: 'LT', year_min: '2019' },
  ],
  [{ category: '4' }, { ...PRODUCTS, category: '4', condition: 'used', make: 'Mack' }],
  [
    { category: '9', year_min: 'soon' },
    { ...PRODUCTS, category: '9' },
  ],
  [
    { segment: 'services', kind: 'service', category: '2' },
    { ...GOODS, segment: 'services', kind: 'service' },
  ],
  [
    { segment: 'jobs', price_min: 'x' },
    { segment: 'jobs', kind: 'job', q: 'lt', home_time: 'daily', experience: '0' },
  ],
])('only the controls that show with %j count', (chosen, params) => {
  const entries = { ...EVERYTHING, ...chosen };
  expect(readEntries(entries, formShape(entries, TREE))).toEqual({ params, unreadable: [] });
});

test('the count follows the controls and the saved place; an unreadable number holds the screen', async () => {
  network.answer(`GET ${M}/categories`, page(TREE));
  network.answer(`GET ${M}/location`, { body: { data: { mode: 'state', state: 'TX', label: 'Texas' } } });
  // The total depends on the state in the request: 7 proves that the saved Texas was applied, and
  // 1 that another choice replaced it.
  network.answer(LISTINGS, ({ query }) => ({ body: { data: [], total: query.includes('state=TX') ? 7 : 1 } }));
  // The category is one that only the server's list knows, which is not there yet.
  const app = await startSignedIn(network, { address: '/market/filters?category=20&price_min=1250000&sort=distance' });
  await screen.findByText('Show 7 results');
  expect(screen.getByTestId('filter-price_min')).toHaveDisplayValue('12500');
  fireEvent.press(screen.getByTestId('filter-country-CA'));
  fireEvent.press(screen.getByTestId('filter-state'));
  fireEvent.press(screen.getByTestId('filter-state-opt-ON'));
  await screen.findByText('Show 1 result');

  // Neither text can be read, the first as an amount and the second as a whole number, so each
  // field gets its own message and the route stays put.
  fireEvent.changeText(screen.getByTestId('filter-price_max'), '12.3456');
  fireEvent.changeText(screen.getByTestId('filter-mileage_max'), '500k');
  fireEvent.press(screen.getByTestId('filters-apply'));
  screen.getByText('Invalid amount');
  screen.getByText('Enter a whole number.');
  expect(app.getPathname()).toBe('/market/filters');

  fireEvent.changeText(screen.getByTestId('filter-price_max'), '');
  fireEvent.changeText(screen.getByTestId('filter-mileage_max'), '500,000');
  fireEvent.changeText(screen.getByTestId('filter-vin'), '1fu');
  // Ontario was chosen above; switching the country must drop it, which is why no state is
  // expected below.
  fireEvent.press(screen.getByTestId('filter-country-MX'));
  fireEvent.press(screen.getByTestId('filters-apply'));
  await waitFor(() => expect(app.getPathname()).toBe('/market/feed'));
  expect(app.getSearchParams()).toEqual({
    segment: 'products',
    sort: 'distance',
    category: '20',
    price_min: '1250000',
    mileage_max: '500000',
    vin: '1FU',
    country: 'MX',
  });
});

// The search text and the sorting go, and the press leads straight to the feed without "Apply".
test('"Reset" leaves the segment alone', async () => {
  const app = await startSignedIn(network, { address: '/market/filters?segment=jobs&q=lt&sort=distance' });
  await screen.findByText('Apply');
  fireEvent.press(screen.getByText('Reset'));
  expect([app.getPathname(), app.getSearchParams()]).toEqual(['/market/feed', { segment: 'jobs' }]);
});
