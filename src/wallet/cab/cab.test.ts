/*
 * Checks how slots are worded, coloured, grouped and hidden, then how a cab is fetched, brought up
 * to date, and replaced by the wallet's papers. Dates that are compared with today are built
 * relative to it, so the expectations hold on whatever day the tests run.
 */
import { fakeNetwork } from '@/core/api/network.testing';
import { t } from '@/i18n/i18n';
import { toDateText } from '@/kit';
import { fetchCab } from './cab';
import type { CabSlot } from './records';
import { cabBadge, cabDetail, cabTone, groupSlots, showsBadge, visibleSlots } from './slots';
import { asOfToday, slotsInWallet } from './today';

const network = fakeNetwork();
const CAB = 'GET /api/v1/personal/cab';

/**
 * A required title without a document unless `more` says otherwise. The cast lets a test pass a
 * status that the type doesn't list.
 */
const slot = (status: string, more: Partial<CabSlot> = {}) =>
  ({ type: 'title', required: true, status, document: null, ...more }) as CabSlot;
/**
 * The id is made of type and expiry, so papers that differ in either have different ids.
 */
const paper = (expires_at: string | null = null, type = 'title') => ({
  ulid: `${type} ${expires_at}`,
  type,
  expires_at,
});

/**
 * Counts calendar days in local time. The Date constructor carries a day beyond the month's end
 * into the next month, and a change of the clocks can't shift the result as adding 24 hours could.
 */
const inDays = (days: number) => {
  const now = new Date();
  return toDateText(new Date(now.getFullYear(), now.getMonth(), now.getDate() + days));
};

// Without `days_left` an expiring paper counts 0 days. The unknown status `in_review` gets no tone
// and the text of a valid one, yet its badge is shown.
test.each([
  [slot('valid'), 'success', 'Valid', false],
  [slot('on_file'), 'success', 'Valid', false],
  [slot('expiring', { days_left: 1 }), 'warning', '1 day', true],
  [slot('expiring'), 'warning', '0 days', true],
  [slot('expired'), 'danger', 'Expired', true],
  [slot('missing'), 'warning', 'Missing', true],
  [slot('missing', { required: false }), 'neutral', 'Optional', false],
  [slot('in_review'), undefined, 'Valid', true],
])('%o', (given, tone, text, isShown) => {
  expect([cabTone(given), cabBadge(given, t), showsBadge(given)]).toEqual([tone, text, isShown]);
});

// The last slot is for a title but filled by a lease agreement, so the row names that paper before
// its expiry.
test('a row says what fills it', () => {
  const rows = [
    slot('missing'),
    slot('missing', { required: false }),
    slot('valid', { document: paper() }),
    slot('valid', { document: paper('2030-05-01', 'lease_agreement') }),
  ];
  expect(rows.map((row) => cabDetail(row, t, 'en'))).toEqual([
    'Required — tap to add',
    'Tap to add',
    'No expiry date',
    'Lease agreement · Expires May 1, 2030',
  ]);
});

// `permit` goes with the permits by its type, `ifta` only by its group. `irp` has neither and
// stays among the optional ones. The expected order is that of the keys `groupSlots` returns.
test('permits stand apart', () => {
  const slots = [
    slot('valid'),
    slot('valid', { type: 'permit' }),
    slot('valid', { type: 'irp', required: false }),
    slot('valid', { type: 'ifta', group: 'permits' }),
  ];
  const types = Object.values(groupSlots(slots)).map((group) => group.map(({ type }) => type));
  expect(types).toEqual([['title'], ['irp'], ['permit', 'ifta']]);
});

// An expired insurance is shown even if it is optional, a missing one only if it is required. The
// named ones are passed last, so the result can't come from merely taking the first three.
test('the insurance has a row only while Home names it', () => {
  const insurance = (status: string, required = true) => slot(status, { type: 'insurance', required });
  const named = [insurance('missing'), insurance('expired'), insurance('expired', false)];
  const others = [insurance('expiring'), insurance('valid'), insurance('on_file'), insurance('missing', false)];
  expect(visibleSlots([...others, ...named])).toEqual(named);
});

// The web page has to be rejected, while an empty object counts as a cab without slots. The `&` in
// the id must arrive as `%26`, or the id would add a second `equipable_type` to the query.
test('only an answer of the server makes a cab, and its ids stay values', async () => {
  network.answer(CAB, { text: '<html>Welcome</html>' }, { body: {} });
  await expect(fetchCab('truck', 'A&equipable_type=trailer')).rejects.toThrow();
  expect(network.sentTo(CAB)[0]?.query).toBe('?equipable_type=truck&equipable=A%26equipable_type%3Dtrailer');
  expect(await fetchCab('truck', 'A')).toMatchObject({ summary: { required_total: 0 }, slots: [] });
});

// The first paper ran out yesterday, so required papers in order fall from 2 to 1 and expired ones
// rise from 1 to 2. The second has exactly 30 days left, which still counts as expiring, and is
// counted although it is optional.
test('a cab that was kept for weeks is judged anew', () => {
  const slots = [
    slot('valid', { document: paper(inDays(-1)) }),
    slot('valid', { document: paper(inDays(30)), required: false }),
    slot('expired', { document: paper(inDays(-90)) }),
    slot('on_file', { document: paper() }),
    slot('missing'),
  ];
  const summary = { required_total: 4, required_ok: 2, missing: 1, expired: 1, expiring: 0 };
  const today = asOfToday({ summary, slots }, inDays(0));
  expect(today.summary).toEqual({ required_total: 4, required_ok: 1, missing: 1, expired: 2, expiring: 1 });
  expect(today.slots.map(({ status }) => status)).toEqual(['expired', 'expiring', 'expired', 'on_file', 'missing']);
  expect(today.slots[1]?.days_left).toBe(30);
});

// Of the three registrations the one that ran out gives way, and of the two with the same expiry
// the first in the list stays. Both permits remain, as one doesn't renew another. Papers of
// another truck or of no unit are left out.
test('without a cab the unit’s papers come from the wallet, each renewed one once', () => {
  const equipable = { type: 'truck', ulid: 'T1' };
  const items = [
    { ulid: 'old', type: 'registration', expires_at: inDays(-5), equipable },
    { ulid: 'new', type: 'registration', expires_at: inDays(360), equipable },
    { ulid: 'back', type: 'registration', expires_at: inDays(360), equipable },
    { ulid: 'a', type: 'permit', equipable },
    { ulid: 'b', type: 'permit', equipable },
    { ulid: 'other truck', type: 'title', equipable: { type: 'truck', ulid: 'T2' } },
    { ulid: 'own', type: 'cdl', equipable: null },
  ];
  expect(slotsInWallet(items, 'T1', inDays(0)).map(({ status, document }) => [document?.ulid, status])).toEqual([
    ['new', 'valid'],
    ['a', 'valid'],
    ['b', 'valid'],
  ]);
});
