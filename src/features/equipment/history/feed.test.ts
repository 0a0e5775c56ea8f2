/*
 * Runs buildFeed once over a small set of records and checks the order, the months and the filters
 * on its result.
 */
import { buildFeed, type FeedSources, filterFeed, groupByMonth, monthTitle } from './feed';

const ours = { type: 'truck', ulid: 'ET1' };
/**
 * Four records must not come through: the undated maintenance, the reading taken at an inspection,
 * the paper without an expiry and the paper that belongs to no unit. The repeated ulid '1' shows
 * that the prefixes keep ids apart.
 */
const events = buildFeed('ET1', {
  maintenance: [{ ulid: '1', performed_on: '2026-03-05' }, { ulid: 'undated' }],
  inspections: [{ ulid: '1', inspected_on: '2026-03-05T07:00:00Z' }],
  readings: [
    { ulid: 'inspected', recorded_on: '2026-03-05', source: 'pti' },
    { ulid: '1', recorded_on: '2026-03-05' },
  ],
  handovers: [{ ulid: '1', handed_on: '2026-02-01' }],
  papers: [
    { ulid: '1', equipable: ours, expires_at: '2027-01-31' },
    { ulid: 'endless', equipable: ours },
    { ulid: 'licence', equipable: null, expires_at: '2027-01-31' },
  ],
} as FeedSources);

test('a unit’s records stand newest first, by month', () => {
  expect(groupByMonth(events).map(({ key, items }) => [monthTitle(key, 'en'), ...items.map(({ id }) => id)])).toEqual([
    ['January 2027', 'doc-1'],
    ['March 2026', 'pti-1', 'mn-1', 'od-1'],
    ['February 2026', 'ho-1'],
  ]);
  // What monthKey leaves of a text like 'last week'.
  expect(monthTitle('last we', 'en')).toBe('last we');
});

test.each([
  ['costs', ['mn-1']],
  ['service', ['pti-1', 'mn-1']],
  ['docs', ['doc-1']],
  ['inspections', ['pti-1', 'od-1']],
] as const)('the filter %s keeps %j', (filter, ids) => {
  expect(filterFeed(events, filter).map(({ id }) => id)).toEqual(ids);
});
