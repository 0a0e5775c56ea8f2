/*
 * Pins down the wording of pay, places, conditions and photos, above all where a listing has gaps
 * or values that the app has no text for. The label functions are called directly, without a
 * screen.
 */
import { t } from '@/i18n/i18n';
import { conditionLabel, jobPayLabel, listingLocation, listingLocationWithCountry, listingPhotos } from './labels';
import { job, truck } from './market.testing';

// Covers the edges of a pay range: equal bounds merge into one amount, a missing bound leaves the
// other alone, zero counts as an amount, and no bounds at all give null. Percentages come in
// hundredths, so 1250 reads 12.5.
test.each([
  [70, 85, 'per_mile', '$0.70–$0.85 /mi'],
  [1250, 2500, 'percent', '12.5–25 %'],
  [7000, 7000, 'per_load', '$70.00 /load'],
  [120000, null, 'per_week', '$1,200.00 /wk'],
  [null, 2800, 'per_hour', '$28.00 /hr'],
  [null, 28_000, 'per_day', '$280.00 /day'],
  [0, 85, null, '$0.00–$0.85'],
  [null, null, 'per_mile', null],
])('pay from %s to %s %s reads %s', (pay_min_cents, pay_max_cents, pay_unit, text) => {
  expect(jobPayLabel(job('J', { pay_min_cents, pay_max_cents, pay_unit }), t, 'en')).toBe(text);
});

// Only the language differs from the first row's way of writing: the decimal mark becomes a comma.
test('pay is written as the language of the app writes money', () => {
  const row = job('J', { pay_min_cents: 70, pay_max_cents: null, pay_unit: null });
  expect(jobPayLabel(row, t, 'ru')).toBe('$0,70');
});

// An unknown country or condition must come out unchanged, not as an empty string or a text key.
test('what is missing is left out, and what is unknown is shown as it came', () => {
  expect([listingLocation({ city: 'Gary' }), listingLocation({})]).toEqual(['Gary', null]);
  expect(listingLocationWithCountry({ state: 'ON', country: 'CA' }, t)).toBe('ON, Canada');
  expect(listingLocationWithCountry({ country: 'BR' }, t)).toBe('BR');
  expect([conditionLabel('used', t), conditionLabel('rebuilt', t)]).toEqual(['Used', 'rebuilt']);
  expect(listingPhotos(truck('T', { photos: [], cover_url: 'cover' }))).toEqual(['cover']);
});
