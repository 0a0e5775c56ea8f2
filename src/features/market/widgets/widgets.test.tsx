/*
 * Tests the widgets by the text they draw, the requests they send and the presses they pass on.
 * The home blocks run against a fake network with a seeded cache and a router, while the slider
 * and the cards need only their props.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { fakeNetwork } from '@/core/api/network.testing';
import { Truck } from '@/kit';
import { marketKeys } from '../keys';
import type { MarketLocation } from '../location/location';
import { inCache, job, M, page, service, truck } from '../market.testing';
import { CategorySlider } from './CategorySlider';
import { HomeAds } from './HomeAds';
import { JobBoardCard } from './JobBoardCard';
import { ListingCard } from './ListingCard';

const network = fakeNetwork();
const LISTINGS = `GET ${M}/listings`;
const NEAR: MarketLocation = { mode: 'near', lat: 1, lng: 2, label: 'Gary', radius: 50 };
/**
 * `NEAR` as the listings request spells it: the coordinates have four decimals, and the label
 * isn't sent.
 */
const AROUND = 'lat=1.0000&lng=2.0000&radius=50';

// Each row holds a block, the one query it may send, and its whole text. The text runs together
// because the matcher joins the pieces without spaces.
test.each([
  ['featured', `?${AROUND}&promoted=1&sort=relevance`, 'Featured equipmentSPONSOREDSee allFEATUREDT2Price on request'],
  ['services', `?kind=service&${AROUND}&sort=relevance`, 'Services for truckersSee allSS1Nationwide'],
  ['jobs', '?kind=job', 'Companies hiringSee allTOPJ1Apply'],
] as const)('the block "%s" asks for %s', async (block, query, text) => {
  // Every block gets the same mixed page, so the text also proves the sifting: the featured block
  // must show T2 and none of the other three.
  network.answer(
    LISTINGS,
    page([truck('T1'), truck('T2', { featured: true }), service('S1'), job('J1', { promotion: 'top' })]),
  );
  const { client, wrapper } = inCache();
  // The place is in the cache before the first render, so the first request already carries it.
  // The last check allows no second request.
  client.setQueryData(marketKeys.location, NEAR);
  renderRouter({ index: () => <HomeAds block={block} /> }, { wrapper });
  await screen.findByText('See all');
  expect(screen.root).toHaveTextContent(text);
  expect(network.sentTo(LISTINGS).map((sent) => sent.query)).toEqual([query]);
});

// Four columns and two rows hold eight tiles, which is one page and needs no dots. The ninth tile
// starts a second page, and then each page has a dot.
test.each([
  [8, 0],
  [9, 2],
])('%i tiles have %i dots', (count, dots) => {
  const onPress = jest.fn();
  // The tiles share one mock, and "Tile 7" is the eighth, the last on the first page. One call
  // shows that a press reaches a single tile.
  const tiles = [...Array(count).keys()].map((at) => ({ key: `${at}`, label: `Tile ${at}`, icon: Truck, onPress }));
  render(<CategorySlider title="Browse" tiles={tiles} />);
  expect(screen.queryAllByTestId('pager-dot')).toHaveLength(dots);
  fireEvent.press(screen.getByLabelText('Tile 7'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the large card and the plain job card tell what is known', () => {
  const flags = { featured: true, seller_verified: true, has_video: true };
  // The price is in cents, so 95000 reads $ 950.00.
  const listing = truck('T', { ...flags, mileage: 120000, mileage_unit: 'km', country: 'CA', price_cents: 95000 });
  render(<ListingCard listing={listing} onPress={() => {}} onContact={() => {}} />);
  expect(screen.root).toHaveTextContent('FeaturedVerifiedVideoT$ 950.00120,000 km · CanadaMessage');

  const row = job('J', {
    company_name: 'Co',
    pay_max_cents: 85,
    driver_type: 'Solo',
    equipment: 'Reefer',
    states: ['TX', 'OK'],
  });
  render(<JobBoardCard row={row} onPress={() => {}} />);
  expect(screen.root).toHaveTextContent('JCo$0.85Solo · ReeferTX, OK');
});
