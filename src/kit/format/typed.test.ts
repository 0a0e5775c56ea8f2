/*
 * Runs each typed text through all five parsers, because the same mark means thousands to one and
 * decimals to another. It then checks that the text an amount field starts with reads back as the
 * same cents.
 */
import { centsToDollarsInput } from './money';
import { dollarsToCents, parseAmount, parseDecimal, parseMeasure, parseRate, parseWhole, type Typed } from './typed';

const [EMPTY, BAD] = ['empty', 'unreadable'] as const;

// Amounts and rates are in cents.
test.each<[text: string, whole: Typed, miles: Typed, amount: Typed, decimal: Typed, rate: Typed]>([
  ['512900', 512_900, 512_900, 51_290_000, 512_900, 51_290_000],
  ['512.900', 512_900, 512_900, 51_290_000, 512.9, 51_290],
  ['512,900', 512_900, 512_900, 51_290_000, 512.9, 51_290],
  ['512 900', 512_900, 512_900, 51_290_000, BAD, BAD],
  ['512\u00a0900', 512_900, 512_900, 51_290_000, BAD, BAD],
  ["512'900", 512_900, 512_900, 51_290_000, BAD, BAD],
  ['1,512,900', 1_512_900, 1_512_900, 151_290_000, BAD, BAD],
  ['3.899', 3899, 3899, 389_900, 3.899, 389.9],
  ['8,075', 8075, 8075, 807_500, 8.075, 807.5],
  ['0,655', BAD, BAD, BAD, 0.655, 65.5],
  ['452.5', BAD, 452.5, 45_250, 452.5, 45_250],
  ['12,50', BAD, 12.5, 1250, 12.5, 1250],
  ['.5', BAD, 0.5, 50, 0.5, 50],
  ['1,234.5', BAD, 1234.5, 123_450, BAD, BAD],
  ['1.234,50', BAD, 1234.5, 123_450, BAD, BAD],
  ['1 234,50', BAD, 1234.5, 123_450, BAD, BAD],
  // Two marks: thousands, and then three digits that no dollars have.
  ['1,234.567', BAD, BAD, BAD, BAD, BAD],
  ['$1,234', BAD, BAD, 123_400, BAD, 123.4],
  ['3.5 %', BAD, BAD, BAD, BAD, 350],
  [' 0 ', 0, 0, 0, 0, 0],
  [' ', EMPTY, EMPTY, EMPTY, EMPTY, EMPTY],
  ['.', BAD, BAD, 0, BAD, BAD],
])('%j is %j whole, %j miles, an amount of %j, %j gallons, a rate of %j', (text, ...read) => {
  // The order must match the columns of the table. "8,075" is 8075 to the first two, 807500 cents
  // as an amount, 8.075 as a decimal and 807.5 cents as a rate.
  const parsers = [parseWhole, parseMeasure, parseAmount, parseDecimal, parseRate];
  expect(parsers.map((parse) => parse(text))).toEqual(read);
});

// A lone "$" is unreadable and not empty, so it can't clear a stored value. Seventeen nines exceed
// the largest safe integer.
test.each(['$', '-5', '12 mi', '1e5', 'five', '12 50', '1.2.3', '1234.567,8', '9'.repeat(17)])(
  '%j is no number',
  (text) => {
    for (const parse of [parseWhole, parseMeasure, parseAmount, parseDecimal, parseRate]) expect(parse(text)).toBe(BAD);
  },
);

test('a field that starts with an amount gives the same amount back', () => {
  // Fractions of a cent are cut off, and -0.5 leaves no sign behind.
  expect([1205, 100, 5, 0, -1205, 1205.9, -0.5].map(centsToDollarsInput)).toEqual([
    '12.05',
    '1',
    '0.05',
    '0',
    '-12.05',
    '12.05',
    '0',
  ]);
  // 997 shares no factor with 100, so the steps pass through every ending from 00 to 99, including
  // whole dollars written without decimals.
  for (let cents = 0; cents < 3_000_000; cents += 997) {
    expect(dollarsToCents(centsToDollarsInput(cents))).toBe(cents);
  }
});
