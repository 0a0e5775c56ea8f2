/*
 * Checks how cost rows map to the editor's fixed slots and how they are worded. The tables build
 * rows, run them through the real functions, and compare positions, texts or request bodies. The
 * single tests follow a saved row back into its slot, and look for the stored row that a new
 * premium would renew. Amounts are in cents and dates are plain day strings.
 */
import { t } from '@/i18n/i18n';
import { customBody, slotBody } from './costBodies';
import { cost } from './costs.testing';
import { costUnitOf, rateText } from './costUnits';
import { dailyLine } from './perDay';
import { customRows, findRowToRenew, resolveSlots } from './slots';

const owner = { type: 'truck', ulid: 'ET1' } as const;

// "Airport" contains the letters "irp", yet must not count as plates: a second label match would
// leave the registration slot empty. Two insurance labels do just that in the first case, so both
// rows stay custom. In the last case the plain policy takes the slot although the damage policy
// comes first.
test.each([
  [['other: Insurance A', 'other: Insurance B'], {}, [0, 1]],
  [['other: IRP plates', 'other: Airport parking'], { registration: 0 }, [1]],
  [['other: HVUT insurance'], { hut_2290: 0 }, []],
  [['other: Insured cargo', 'insurance: First', 'insurance: Second'], { insurance: 1 }, [0, 2]],
  [['insurance: Physical damage insurance', 'insurance: Insurance'], { insurance: 1 }, [0]],
])('%j fill the slots %j and leave %j as the user’s own', (given, slots, custom) => {
  const rows = given.map((text) => text.split(': ')).map(([category = '', label = '']) => cost({ category, label }));
  // Looks rows up by identity, so this relies on resolveSlots returning the very objects it was
  // given, not copies.
  const places = Object.entries(resolveSlots(rows)).map(([slot, row]) => [slot, rows.indexOf(row)]);
  expect(Object.fromEntries(places)).toEqual(slots);
  expect(customRows(rows).map((row) => rows.indexOf(row))).toEqual(custom);
});

// Both end days count: 1 to 31 March is 31 days, and 3100 cents over them gives $1.00. A quarter
// counts as 91 days, so 9000 cents come to 98.9 cents a day, shown as $0.99.
test.each([
  [{ starts_on: '2025-01-01', ends_on: '2025-12-31', amount: 36_500 }, '≈ $1.00/day over 365 days'],
  [{ starts_on: '2026-03-01', ends_on: '2026-03-31', amount: 3100 }, '≈ $1.00/day over 31 days'],
  [{ frequency: 'monthly', starts_on: '2026-03-02', ends_on: '2026-03-01', amount: 9000 }, '≈ $3.00/day over 30 days'],
  [{ frequency: 'quarterly', amount: 9000 }, '≈ $0.99/day over 91 days'],
  [{ measure: 'per_mile_cents', amount: 5 }, undefined],
  [{ amount: 0 }, undefined],
] as const)('the daily line of %j', (row, line) => {
  expect(dailyLine(row, t, 'en')).toBe(line);
});

// The same 300 reads as $3.00 or as 3 %, depending on the measure. In the last case the per-mile
// measure decides the text although a frequency is set too.
test.each([
  [{ frequency: 'annual' }, '$3.00 $/yr'],
  [{ frequency: 'quarterly' }, '$3.00 $/qtr'],
  [{ measure: 'gross_bps' }, '3 % of gross'],
  [{ measure: 'per_mile_cents', frequency: 'monthly' }, '$3.00 $/mi'],
] as const)('a row of %j reads %s and stays so when its amount changes', (fields, text) => {
  const row = cost({ category: 'truck_payment', amount: 300, ...fields });
  expect(rateText(row, t, 'en')).toBe(text);
  // The unit read from the row goes back in with a new amount, so a unit that didn't survive the
  // round trip would show up as a changed measure or frequency.
  const body = customBody({ row, owner }, 'Loan', { unit: costUnitOf(row), amount: 400 });
  expect(body).toMatchObject({ category: 'truck_payment', amount: 400, ...fields });
});

test('a row that fills a slot by its label is still there after a save in another language', () => {
  const row = cost({ label: 'Cargo insurance' });
  const { category, label } = slotBody({ row, owner }, 'insurance', 'Seguro', { unit: 'per_week', amount: 100 });
  expect(resolveSlots([{ ...row, category, label }]).insurance).toBeDefined();
});

test('the premium of a new policy leaves an insurance among the user’s own expenses alone', async () => {
  // The row belongs to the same unit as the premium and its label speaks of insurance, so only its
  // category keeps it from being renewed.
  const row = cost({ category: 'other', label: 'Cargo insurance', equipable: owner });
  const premium = slotBody({ row: undefined, owner }, 'insurance', 'Insurance', { unit: 'per_year', amount: 100 });
  expect(await findRowToRenew(premium, async () => [row])).toBeUndefined();
  expect(await findRowToRenew(premium, async () => [row, { ...row, category: 'insurance' }])).toBeDefined();
});
