/*
 * Checks amounts and miles as text, with patterns where a language's spaces or currency sign may
 * vary.
 */
import { formatCents } from './money';
import { formatMiles } from './quantities';

test('amounts follow the language, and Spanish takes the forms of the United States', () => {
  expect(formatCents(123456, 'USD', 'en')).toBe('$1,234.56');
  expect(formatCents(-123456, 'USD', 'en')).toBe('-$1,234.56');
  // A negative zero must lose its sign.
  expect(formatCents(-0, 'USD', 'en')).toBe('$0.00');
  expect(formatCents(24_209_816, 'USD', 'es')).toBe('$242,098.16');
  expect(formatCents(123456, 'USD', 'ru')).toMatch(/^1\s234,56\s\$$/);
  expect(formatCents(123456, 'USD', 'uk')).toMatch(/^1\s234,56\s(\$|USD)$/);
});

test('miles', () => {
  // Zero miles are a known distance; only null and undefined give a dash.
  expect([12345, 0, null, undefined].map((miles) => formatMiles(miles, 'en'))).toEqual(['12,345 mi', '0 mi', '—', '—']);
});
