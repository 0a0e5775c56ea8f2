/*
 * Pins down the pure rules behind the chat screens: emoji counting, grouping of messages, tile
 * sizes, durations, the wallpaper and the routes of market items. The functions are called
 * directly with fixed input, without rendering anything.
 */
import { t } from '@/i18n/i18n';
import { itemRoute } from './market/ItemCard';
import { emojiOnlyCount, threadRow, tileSize } from './team/threadRules';
import { wallpaperCells, wallpaperOutline } from './thread/wallpaperPattern';
import { durationText } from './voice/durationText';

// The count is of emoji code points, not of visible pictures: the joined family counts 3 and the
// flag 2, while a skin tone adds nothing. Text, a blank or more than three emoji give 0.
test.each([
  ['👍', 1],
  ['👍 👍 👍', 3],
  ['👍👍👍👍', 0],
  ['ok👍', 0],
  ['⏰', 0],
  ['❤️', 1],
  ['👍🏽', 1],
  ['👨‍👩‍👧', 3],
  ['🇺🇸', 2],
  ['1️⃣', 0],
  [' ', 0],
])('%s counts %i emoji', (text, count) => expect(emojiOnlyCount(text)).toBe(count));

test('messages are grouped by side and by the calendar day here', () => {
  // Months count from 0, so 2 is March. The date is built in local time and then written as UTC,
  // which keeps the expected days the same in any time zone.
  const at = (day: number, hour: number, minute = 0) => new Date(2026, 2, day, hour, minute).toISOString();
  const sent: [string, boolean][] = [
    ['some day', false],
    [at(7, 23, 59), false],
    [at(8, 0, 1), false],
    [at(8, 23, 30), false],
    [at(8, 23, 40), true],
    [at(9, 0, 5), true],
  ];
  const messages = sent.map(([sent_at, mine]) => ({ ulid: sent_at, sent_at, mine, read: false }));
  // Today is fixed at March 9, which makes the 8th "Yesterday". The message of 23:30 follows one
  // of the same side and day, so it has no label and isn't first; the next one is from the other
  // side, so it is a tail.
  const rows = messages.map((message, index) =>
    threadRow({ message, previous: messages[index - 1], next: messages[index + 1] }, t, 'en', '2026-03-09'),
  );
  expect(rows.map(({ dayLabel, first, tail }) => [dayLabel, first, tail])).toEqual([
    ['some day', true, true],
    ['Mar 7, 2026', true, true],
    ['Yesterday', true, false],
    [null, false, true],
    [null, true, true],
    ['Today', true, true],
  ]);
  // Some runtimes put a narrow no-break space before AM and PM, hence the replacement.
  expect(rows.map(({ time }) => time.replace(/\s/, ' '))).toEqual([
    '',
    '11:59 PM',
    '12:01 AM',
    '11:30 PM',
    '11:40 PM',
    '12:05 AM',
  ]);
});

// Missing or zero dimensions fall back to a height of 165. Durations round to the nearest second:
// 499 ms gives 0:00, 500 ms gives 0:01, and 65,400 ms is 65 seconds, so 1:05.
test('tiles and lengths', () => {
  const sizes = [{}, { width: 0, height: 5 }, { width: 9, height: 16 }, { width: 4, height: 1 }];
  expect(sizes.map((size) => tileSize(size).height)).toEqual([165, 165, 280, 120]);
  expect([null, -900, 499, 500, 65_400, 720_000].map(durationText)).toEqual([
    '0:00',
    '0:00',
    '0:00',
    '0:01',
    '1:05',
    '12:00',
  ]);
});

test('the wallpaper covers the window', () => {
  const cells = wallpaperCells(390, 844);
  expect(cells).toHaveLength(120);
  expect([cells[0], cells[1], cells[8]]).toMatchObject([
    { glyph: 0, turn: -25, x: 0, y: 0 },
    { glyph: 5, turn: 12 },
    { glyph: 1, turn: 21, x: 32, y: 64 },
  ]);
  // The arrow of cell 1: its tip, at 9 and -9 from its centre, is turned by 12 degrees.
  expect(wallpaperOutline(390, 844)).toContain('L74.67,-6.93 ');
});

test.each([
  ['driver', null, '/resume'],
  ['job', 'J1', { pathname: '/jobs/[ulid]', params: { ulid: 'J1' } }],
  ['job', null, null],
  ['listing', '../new', { pathname: '/market/[ulid]', params: { ulid: '../new' } }],
])('a chat about a %s with the id %s leads to %j', (kind, item_ulid, route) =>
  expect(itemRoute({ kind, item_ulid })).toEqual(route),
);
