/*
 * Pins down the figures and chips of the office dashboard and the choice of the announcement that
 * heads Home. The expected values sit on the edges: a null time, a zero total, halves that round
 * up, and an age of exactly 48 hours.
 */
import { t } from '@/i18n/i18n';
import { latestUrgent } from './announcements/latestUrgent';
import { attentionChips, idleTime, percentDone } from './dashboard/rules';

test('idle times and progress', () => {
  expect([null, 0, 59, 60, 125].map(idleTime)).toEqual(['', '0m', '59m', '1h 00m', '2h 05m']);
  const percent = (stops_done: number, stops_total: number) => percentDone({ stops_done, stops_total });
  // No stops gives 0, not NaN. 1 of 8 is 12.5 and rounds up to 13. 29 of 200 is 14.5, but dividing
  // first and then multiplying by 100 lands just below that in floating point and would round to
  // 14.
  expect([percent(0, 0), percent(2, 3), percent(1, 8), percent(29, 200)]).toEqual([0, 67, 13, 15]);
});

test('attention chips leave out zeros, and name what the app has no text for', () => {
  const items = [
    { key: 'documents_expired', count: 3, tone: 'red' },
    { key: 'insurance_lapsed', count: 2 },
  ];
  // The zero approvals leave no chip, and an item without a tone becomes a warning.
  expect(attentionChips({ approvals: 0, idle_trucks: 1, exceptions: 2, items }, t)).toEqual([
    { key: 'idle', text: '1 truck idle', tone: 'danger' },
    { key: 'exceptions', text: '2 damage / seal reports', tone: 'danger' },
    { key: 'documents_expired', text: 'Documents expired · 3', tone: 'danger' },
    { key: 'insurance_lapsed', text: 'Insurance lapsed · 2', tone: 'warning' },
  ]);
});

test('the first urgent announcement of less than 48 hours heads Home', () => {
  const sent = (ulid: string, created_at: string | null, urgent = true) => ({
    ulid,
    created_at,
    urgent,
    category: 'road',
    title: '',
    body: '',
  });
  // None of these may win: one is recent but not urgent, one has no time, one has a time that
  // can't be parsed, and the last is exactly 48 hours old at `now`.
  const never = [
    sent('calm', '2026-03-03T11:00:00Z', false),
    sent('a', null),
    sent('b', 'soon'),
    sent('c', '2026-03-01T12:00:00Z'),
  ];
  const now = Date.parse('2026-03-03T12:00:00Z');
  expect(latestUrgent(never, now)).toBeUndefined();
  const recent = [sent('first', '2026-03-01T12:00:01Z'), sent('newer', '2026-03-03T11:00:00Z')];
  // "first" is one second inside the limit and wins over the later "newer", so the order of the
  // list decides, not the time.
  expect(latestUrgent([...never, ...recent], now)?.ulid).toBe('first');
});
