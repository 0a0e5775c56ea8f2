/*
 * Checks which pages are shown together as one paper, which of them are deleted together, and when
 * an expired paper counts as renewed. The first table runs over one fixed wallet; the second
 * builds a pair of papers for each row and holds them against a fixed day.
 */
import type { WalletDocument } from '../records';
import { isRenewed, pagesOf, pagesUploadedWith } from './pages';

const truck = { type: 'truck', ulid: 'T1' };
/**
 * Each entry differs from a neighbour in one respect that matters. "carrier" has the dates of
 * "front" but another source, so it is shown with it and not deleted with it; "unit" has the type
 * of "own" but belongs to a truck, so the two are never shown together.
 */
const items: WalletDocument[] = [
  { ulid: 'front', type: 'cdl', expires_at: '2030-01-01' },
  { ulid: 'back', type: 'cdl', expires_at: '2030-01-01' },
  { ulid: 'older', type: 'cdl', expires_at: '2026-01-01' },
  { ulid: 'carrier', type: 'cdl', expires_at: '2030-01-01', source: 'dqf' },
  { ulid: 'own', type: 'insurance' },
  { ulid: 'unit', type: 'insurance', equipable: truck },
  { ulid: 'permit-1', type: 'permit', equipable: truck },
  { ulid: 'permit-2', type: 'permit', equipable: truck },
];

// The columns are the page opened, the pages shown and the pages deleted. An unknown ulid gives
// neither.
test.each([
  ['back', ['front', 'back', 'older', 'carrier'], ['front', 'back']],
  ['older', ['front', 'back', 'older', 'carrier'], ['older']],
  ['own', ['own'], ['own']],
  ['permit-2', ['permit-1', 'permit-2'], ['permit-2']],
  ['nowhere', [], []],
])('%s is shown with %j and deleted with %j', (ulid, shown, deleted) => {
  const pages = pagesOf(items, ulid);
  const page = pages.find((item) => item.ulid === ulid);
  expect(pages.map((item) => item.ulid)).toEqual(shown);
  expect((page ? pagesUploadedWith(page, pages) : []).map((item) => item.ulid)).toEqual(deleted);
});

// The columns after the name are the type, the unit of the expired paper, that of the other one,
// the other's last day and whether the first is renewed. Today is 2026-03-07, so a successor
// ending that day still counts and one ending the day before doesn't.
test.each([
  ['a licence', 'cdl', null, null, '2030-01-01', true],
  ['a licence whose successor ends today', 'cdl', null, null, '2026-03-07', true],
  ['a licence whose successor has expired, too', 'cdl', null, null, '2026-03-06', false],
  ['a truck’s registration', 'registration', 'T1', 'T1', '2030-01-01', true],
  ['a registration of which only another unit has a valid one', 'registration', 'T1', 'T2', '2030-01-01', false],
  ['a cargo policy beside that for the liability', 'insurance', 'T1', 'T1', '2030-01-01', false],
  ['one permit of two', 'permit', 'T1', 'T1', '2030-01-01', false],
  ['a paper without a type', null, null, null, '2030-01-01', false],
])('%s counts as renewed or not', (_, type, unit, otherUnit, expires_at, expected) => {
  // Without a ulid this spreads nothing into the paper, which makes it the driver's own.
  const of = (ulid: string | null) => ulid && { equipable: { type: 'truck', ulid } };
  const expired = { type, ...of(unit), expires_at: '2026-03-05' };
  expect(isRenewed(expired, [expired, { type, ...of(otherUnit), expires_at }], '2026-03-07')).toBe(expected);
});
