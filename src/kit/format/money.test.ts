import { centsToDollarsInput, dollarsToCents, formatCents, parseAmount } from './money';
import { formatMiles, parseQuantity } from './quantities';

test.each([
  ['$1,234.5', 123450],
  ['.5', 50],
  ['12.', 1200],
  ['.', 0],
  ['1 000', 100000],
  ['12,50', 1250],
  [',5', 50],
  ['1 234,50', 123450],
  ['1,234', 123400],
  ['1,234,567.89', 123456789],
  ['1.15', 115],
  ['90071992547409.91', 9007199254740991],
  ['90071992547409.92', null],
  ['1.234', null],
  ['1.234,50', null],
  ['-5', null],
  ['five', null],
  ['$', null],
  ['  ', null],
])('the typed amount %j is %j cents', (text, cents) => {
  expect(dollarsToCents(text)).toBe(cents);
});

test('only a blank amount is empty', () => {
  expect(['', ' ', '$', ',', '0'].map(parseAmount)).toEqual(['empty', 'empty', 'unreadable', 'unreadable', 0]);
});

test('a field that starts with an amount gives the same amount back', () => {
  expect([1205, 100, 5, 0, -1205, 1205.9, -0.5].map(centsToDollarsInput)).toEqual([
    '12.05',
    '1',
    '0.05',
    '0',
    '-12.05',
    '12.05',
    '0',
  ]);
  for (let cents = 0; cents < 3_000_000; cents += 997) {
    expect(dollarsToCents(centsToDollarsInput(cents))).toBe(cents);
  }
});

test('amounts follow the language', () => {
  expect(formatCents(123456, 'USD', 'en')).toBe('$1,234.56');
  expect(formatCents(-123456, 'USD', 'en')).toBe('-$1,234.56');
  expect(formatCents(-0, 'USD', 'en')).toBe('$0.00');
  expect(formatCents(123456, 'USD', 'ru')).toMatch(/^1\s234,56\s\$$/);
});

test.each([
  ['1,234', 1234],
  ['1 234', 1234],
  ['512,340', 512340],
  ['1,234.5', 1234.5],
  ['12,5', 12.5],
  ['0,125', 0.125],
  ['112.345', 112.345],
  ['.5', 0.5],
  ['7.', 7],
  ['0', 0],
  [' ', 'empty'],
  ['.', 'unreadable'],
  ['1,234,5', 'unreadable'],
  ['1.2.3', 'unreadable'],
  ['-5', 'unreadable'],
  ['12 mi', 'unreadable'],
  ['1e5', 'unreadable'],
])('the typed quantity %j is %j', (text, value) => {
  expect(parseQuantity(text)).toBe(value);
});

test('miles', () => {
  expect([12345, 0, null, undefined].map((miles) => formatMiles(miles, 'en'))).toEqual(['12,345 mi', '0 mi', '—', '—']);
});
