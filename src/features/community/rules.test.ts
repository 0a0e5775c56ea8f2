/*
 * Checks the plain functions behind the community screens, without rendering or network: ages and
 * call lengths, topic order, merged pages, slugs, labels, review bodies and poll intervals. Times
 * are counted back from a fixed `NOW`, so the results don't depend on the clock.
 */
import { t } from '@/i18n/i18n';
import { categoryLabel, formatRating, parkingLabel, parkingTone } from './facilities/labels';
import { bodyOf, entriesOf } from './facilities/reviewEntries';
import { rowsOf, sortTopics, timeAgo } from './forum/rules';
import { placeSlug } from './reviews/placeSlug';
import { callTime } from './roulette/callTime';
import { pollInterval } from './roulette/queries';

const NOW = Date.parse('2026-03-01T12:00:00Z');
const ago = (seconds: number) => new Date(NOW - seconds * 1000).toISOString();

test('the age of a post and the length of a call', () => {
  // Pairs on both sides of each change of unit: 59 and 60 seconds, 3599 and 3600, 86,340 and
  // 86,400. The 49 hours of 176,400 are cut to two days, -500 lies in the future, and "soon" is no
  // date.
  const times = [...[-500, 59, 60, 3599, 3600, 86_340, 86_400, 176_400].map(ago), 'soon'];
  expect(times.map((time) => timeAgo(time, NOW, t))).toEqual(['now', 'now', '1m', '59m', '1h', '23h', '1d', '2d', '']);
  const starts = [ago(75), ago(3600), ago(-5), null];
  expect(starts.map((start) => callTime(start, NOW))).toEqual(['1:15', '60:00', '0:00', '0:00']);
});

test('pinned topics come first, and a row that two pages hold shows once', () => {
  // B and D, at the odd places, are pinned. Both groups keep their own order, which gives BDAC.
  const topics = [...'ABCD'].map((ulid, place) => ({ ulid, is_pinned: place % 2 === 1 }));
  expect(sortTopics(topics).map(({ ulid }) => ulid)).toEqual([...'BDAC']);
  const pages = ['AX', 'BX'].map((ulids) => ({ data: [...ulids].map((ulid) => ({ ulid })), next_cursor: null }));
  expect(rowsOf(pages).map(({ ulid }) => ulid)).toEqual([...'ABX']);
});

test('slugs and labels of places', () => {
  expect(placeSlug('Dock 7 – North', 'Springfield, IL')).toBe('dock-7-north-springfield-il');
  // An accented letter is dropped, not replaced by its plain form. A null part leaves no stray
  // hyphen, and a name without usable characters gives an empty slug.
  expect([placeSlug('Gate 3 Café'), placeSlug(null, '12 Main St.'), placeSlug('??')]).toEqual([
    'gate-3-caf',
    '12-main-st',
    '',
  ]);
  // 1.45 is stored as slightly less than that and so rounds down to 1.4, while 3.25 is stored
  // exactly and rounds up.
  expect([null, 4, 3.25, 1.45, 4.96].map(formatRating)).toEqual(['—', '4.0', '3.3', '1.4', '5.0']);
  // Plain objects inherit `constructor`, so a bare lookup by that name would find a function where
  // the neutral tone is expected.
  expect([parkingLabel(null, t), parkingTone('constructor'), categoryLabel(null, t)]).toEqual(['—', 'neutral', '']);
});

test('a facility review leaves out what was not answered, but not "No wait"', () => {
  const starsOnly = { rating: 4, overnight: false, restroom: false };
  expect(bodyOf(entriesOf({ rating: 4, text: '  ' }))).toStrictEqual(starsOnly);
  // Zero minutes is an answer. A truthiness check would drop it along with the blank text above.
  expect(bodyOf(entriesOf({ rating: 4, wait_minutes: 0 }))).toStrictEqual({ ...starsOnly, wait_minutes: 0 });
});

test.each([
  ['waiting', 500, 1000],
  ['chatting', 5000, 5000],
  ['ended', 5000, false],
  ['idle', 5000, false],
] as const)('%s with %i ms is polled at %s', (status, poll_ms, interval) => {
  expect(pollInterval({ status, poll_ms })).toBe(interval);
});
