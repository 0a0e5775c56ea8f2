/*
 * Renders cards through MarketItemCard, so the choice of card is tested along with its content.
 * The table compares the text of a whole card, and the last test checks which handler each tap
 * reaches.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { job, service, truck } from '../market.testing';
import type { MarketItem } from '../records';
import type { CardLayout } from './cardRules';
import { MarketItemCard } from './MarketItemCard';

const VEHICLE = { year: 2019, body_type: 'day_cab', condition: 'used', make: 'Mack', city: 'Gary', state: 'IN' };

// The texts of a card run together without spaces, in the order they are drawn: "ABSAl Bo" is the
// avatar's initials AB, the title S and the seller Al Bo. The rows cover edges such as a price and
// mileage of 0, a promotion that beats the featured flag, a grid service whose price stays hidden,
// and a featured job that gets no badge.
test.each<[MarketItem, CardLayout, string]>([
  [
    truck('T', { ...VEHICLE, mileage: 0, price_cents: 0, featured: true }),
    'list',
    'FEATUREDT$02019 · 0 mi · Day CabGary, IN',
  ],
  [
    truck('T', { ...VEHICLE, mileage: 120000, mileage_unit: 'km', price_cents: 95000, price_period: 'week' }),
    'grid',
    'T$950/wkGary, IN · 120,000 km',
  ],
  [truck('P', { ...VEHICLE, category_group: 'merch' }), 'list', 'PPrice on requestUsed · MackGary, IN'],
  [
    truck('P', { ...VEHICLE, category_group: 'parts', featured: true, promotion: 'premium', price_cents: 150 }),
    'grid',
    'PREMIUMP$1.50Used · MackGary, IN',
  ],
  [
    service('S', { seller_name: 'Al Bo', seller_verified: true, price_cents: 95000, price_period: 'day' }),
    'list',
    'ABSAl BoVerifiedNationwideFrom $950.00',
  ],
  [service('Tow', { price_cents: 95000 }), 'grid', 'TTowNationwide'],
  [job('J', { min_experience_years: 0, states: ['TX', 'OK'], home_time: 'Weekly' }), 'grid', 'JWeeklyTX, OK'],
  [
    { ...job('J', { min_experience_years: 1, state: 'IN', states: ['TX'] }), ...{ featured: true } },
    'list',
    'J1+ yearIN',
  ],
])('card %#', (item, layout, text) => {
  render(<MarketItemCard item={item} layout={layout} onPress={() => {}} />);
  expect(screen.getByTestId('market-card')).toHaveTextContent(text);
  // No row passes onToggleFavorite, so there must be no heart.
  expect(screen.queryByLabelText('Add to favorites')).toBeNull();
});

test('the heart and the small button act by themselves', () => {
  const calls: string[] = [];
  const note = (name: string) => () => calls.push(name);
  render(
    <MarketItemCard item={job('J')} onPress={note('open')} onAction={note('apply')} onToggleFavorite={note('save')} />,
  );
  // The heart and the button lie inside the card, which can be pressed itself.
  for (const target of [screen.getByLabelText('Add to favorites'), screen.getByText('Apply'), screen.getByText('J')]) {
    fireEvent.press(target);
  }
  // Exactly three calls: pressing an inner control must not open the card as well.
  expect(calls).toEqual(['save', 'apply', 'open']);
});
