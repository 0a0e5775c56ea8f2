/*
 * Pins the pay wording and the defaults that normalizing gives a posting. The table drives
 * paySummary alone, and the last test runs whole postings through normalizeJob.
 */
import { normalizeJob, paySummary } from './normalize';

// In the percent row with 1234.4, rounding comes before the division: 1234 / 100 reads 12.34%.
// per_stop has no suffix, so its amounts stand alone.
test.each([
  ['per_mile', 70, 85, '$0.70–$0.85/mi'],
  ['per_mile', 100, 100, '$1.00/mi'],
  ['per_hour', 2450, 3000, '$24.50–$30/hr'],
  ['per_week', null, 150_000, '$1,500/wk'],
  ['per_year', 123_456_789, null, '$1,234,567.89/yr'],
  ['percent', 1450, 3000, '14.5%–30% of gross'],
  ['percent', 1234.4, null, '12.34% of gross'],
  ['per_stop', 0, 2500, '$0–$25'],
  ['per_mile', null, null, null],
])('pay %s from %s to %s reads %s', (pay_unit, pay_min_cents, pay_max_cents, text) => {
  expect(paySummary({ pay_unit, pay_min_cents, pay_max_cents })).toBe(text);
});

test("a posting gets its defaults, keeps the server's pay text, and lists its requirements in order", () => {
  const posting = { states: ['OK', 'TX'], pay_summary: 'Top pay', pay_min_cents: 70, min_experience_years: 3 };
  expect(normalizeJob({ ...posting, requirements: ['CDL', 'H'], endorsements: ['H'] })).toMatchObject({
    company: { name: '', verified: false },
    driver_type: 'company_driver',
    state: 'OK',
    pay_summary: 'Top pay',
    requirements: ['CDL', 'H', 'H', '3+ yr experience'],
  });
  // Zero years must add no "0+ yr experience" entry.
  expect(normalizeJob({ min_experience_years: 0 })).toMatchObject({ state: null, requirements: [] });
});
