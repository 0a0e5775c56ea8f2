/*
 * Checks the pure rules of the feed without drawing anything: how items become rows, where the
 * interstitial goes, and which chips and title follow from the route's parameters. Rows and chips
 * are first turned into short strings, so that a whole result can be compared at a glance.
 */
import { t } from '@/i18n/i18n';
import type { MarketFeedParams } from '../feedParams';
import { job, service, TREE, truck } from '../market.testing';
import { feedRows, rowKey, withInterstitial } from './feedRows';
import { categoryChips, feedTitle, jobChips, type QuickChip } from './quickChips';

/**
 * A chip that is on stands in brackets, as in "Any [Solo] Daily".
 */
const shown = (chips: QuickChip[]) => chips.map(({ label, isOn }) => (isOn ? `[${label}]` : label)).join(' ');

// The service leaves c alone, and d can't reach back over it to pair up. Seven items thus give six
// rows in a grid and seven in a list.
test('photo cards pair up in a grid, and anything else breaks the pairing', () => {
  const items = [truck('a'), truck('b'), truck('c'), service('s'), truck('d'), job('j'), truck('e')];
  expect(feedRows(items, 'grid').map(rowKey)).toEqual(['a-b', 'c', 's', 'd', 'j', 'e']);
  expect(feedRows(items, 'list')).toHaveLength(7);
});

// With two rows the interstitial comes last, with five it follows the third, and with none it is
// left out.
test.each([
  ['', ''],
  ['ab', 'a b interstitial'],
  ['abcde', 'a b c interstitial d e'],
])('the interstitial among the rows "%s"', (ulids, keys) => {
  const rows = [...ulids].map((ulid) => [job(ulid)]);
  expect(withInterstitial(rows, 3).map(rowKey).join(' ')).toBe(keys);
});

// Category 200 lies below Tractors, so the chips of Trucks appear with none on. The unknown 999
// gives no chips, and the title falls back to the segment. A category wins over a search in the
// title.
test.each<[MarketFeedParams, string, string]>([
  [{}, '[Any] Trucks Parts Businesses', 'Products'],
  [{ kind: 'equipment_rent', q: 'lt' }, '', 'Search: lt'],
  [{ category: '2', q: 'lt' }, '[All in Trucks] Tractors', 'Trucks'],
  [{ category: '20' }, 'All in Trucks [Tractors]', 'Tractors'],
  [{ category: '200' }, 'All in Trucks Tractors', 'heavy'],
  [{ category: '4' }, '', 'Parts'],
  [{ segment: 'services', category: '999' }, '', 'Services'],
])('the feed %j has the chips "%s" and is called %s', (params, chips, title) => {
  expect([shown(categoryChips(params, TREE, t)), feedTitle(params, TREE, t)]).toEqual([chips, title]);
});

// The strict comparison matters: a key holding undefined removes a parameter, while a missing key
// leaves it alone, and `toEqual` would treat both alike.
test('a job chip that is on takes its filter away, and "Any" takes both', () => {
  const [driver_type, home_time] = [[{ value: 'solo', label: 'Solo' }], [{ value: 'daily', label: 'Daily' }]];
  const chips = jobChips({ driver_type: 'solo' }, { driver_type, home_time, employment_type: [], pay_unit: [] }, t);
  expect(shown(chips)).toBe('Any [Solo] Daily');
  expect(chips.map(({ change }) => change)).toStrictEqual([
    { driver_type: undefined, home_time: undefined },
    { driver_type: undefined },
    { home_time: 'daily' },
  ]);
});
