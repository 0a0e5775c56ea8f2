/*
 * Tests saved calculations at two levels: the formatters and form helpers directly, and the list,
 * detail and conversion screens through the opened app with a fake network. The answers for a
 * route are given in the order in which they are to be used, so a failure followed by a success
 * plays out a retry. Components that no route shows are rendered on their own.
 */
import { render, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { openAs, press, type, typedIn, wait } from '@/features/books/books.testing';
import { answerDialog } from '@/features/equipment/service/screens.testing';
import { t } from '@/i18n/i18n';
import { colors } from '@/kit';
import { convertBody, startConvert } from './actuals';
import { FinancialSummary } from './FinancialSummary';
import { formatPerMile, formatVariance, varianceColor } from './figures';
import type { Calculation } from './records';
import { WarningBanners } from './WarningBanners';

const network = fakeNetwork();
const PATH = '/api/v1/personal/calculations';
/**
 * The gaps are deliberate inputs for the helpers: an empty end date, a gross of 0 and no
 * `empty_miles` at all.
 */
const forecast: Calculation = {
  ulid: 'F1',
  name: 'March',
  kind: 'forecast',
  formula_version: 'v3',
  period_start: '2026-03-01',
  period_end: '2026-03-31',
  input_payload: { start: '2026-03-02', end: '', gross_cents: 0, loaded_miles: 0, working_days: 20 },
};

// The negative half shows the direction: -1500 is -1.5 cents, which goes up to -1. Null stays null
// and doesn't become "$0.00".
test('rates are rounded to cents, halves upwards', () => {
  const written = [null, 0, 1500, 2500, 250_000, -1500].map((milli) => formatPerMile(milli, 'en'));
  expect(written).toEqual([null, '$0.00', '$0.02', '$0.03', '$2.50', '-$0.01']);
});

// The columns are metric, amount, percentage, expected text and expected colour. A null percentage
// drops the brackets while 0 keeps them, and the cost row stays in plain ink although its amount
// is positive.
test.each([
  ['gross_cents', 0, null, '+$0.00', colors.success],
  ['gross_cents', -1234, -5, '-$12.34 (-5%)', colors.danger2],
  ['total_miles', 1205, 0, '+1,205 mi (0%)', colors.success],
  ['cash_cost_cents', 5000, 2, '+$50.00 (2%)', colors.ink],
])('a variance of %s by %d', (metric, variance_amount, variance_percent, text, color) => {
  const row = { metric, variance_amount, variance_percent };
  expect([formatVariance(row, 'en'), varianceColor(row)]).toEqual([text, color]);
});

// The three fields start differently: a gross of 0 is blank, miles of 0 are "0", and missing miles
// are blank. All of them are sent as 0. The empty end date takes the period's end, while the start
// keeps the planned date, which differs from the period's.
test('an untouched form sends zeros, and the period stands in for a missing date', () => {
  expect(startConvert(forecast)).toEqual({ gross_cents: '', loaded_miles: '0', empty_miles: '' });
  expect(convertBody(forecast, startConvert(forecast), t)).toEqual({
    name: 'March · Actual',
    kind: 'actual',
    start: '2026-03-02',
    end: '2026-03-31',
    gross_cents: 0,
    loaded_miles: 0,
    empty_miles: 0,
    working_days: 20,
  });
});

test('a conversion sends nothing unreadable, keeps what was typed through a refusal, and opens the actual', async () => {
  const CONVERT = `POST ${PATH}/F1/convert-to-actual`;
  // A ulid of its own lets the path show which record was opened.
  const actual = { ...forecast, ulid: 'A1', kind: 'actual', source_ulid: 'F1' };
  network.answer(`GET ${PATH}/F1`, { body: { data: forecast } });
  network.answer(`GET ${PATH}/A1`, { body: { data: actual } });
  // This metric has no wording, so its own name must appear as the label.
  const rows = [{ metric: 'tips', variance_amount: -1, variance_percent: null }];
  // The first variance read fails and the second succeeds, which is what the retry below needs.
  network.answer(`GET ${PATH}/A1/variance`, { status: 429 }, { body: { data: rows } });
  // The refusal uses the server's field name, which is also the form's, so the message finds its
  // field.
  const refusal = { status: 422, body: { errors: { loaded_miles: ['Too far.'] } } };
  network.answer(CONVERT, refusal, { body: { data: actual } });
  const app = await openAs(network, 'owner', '/calculations/F1', 'v3');
  press('Convert to actual');
  // An amount with four decimals can't be read as money.
  type('Gross revenue', '100.1255');
  type('Loaded mi', '1,200');
  type('Empty mi', '150');
  press('Convert');
  // Looked up without waiting, because the form's own check answers before any request.
  screen.getByText('Enter a valid amount.');
  type('Gross revenue', '1,234.50');
  press('Convert');
  await screen.findByText('Too far.');
  expect(typedIn('Loaded mi')).toBe('1,200');
  const sent = { gross_cents: 123_450, loaded_miles: 1200, empty_miles: 150 };
  // The array must match in length too, so the single entry proves that the unreadable attempt
  // sent nothing. It also shows "1,234.50" going out as 123_450 cents.
  expect(network.sentTo(CONVERT).map(({ json }) => json)).toMatchObject([sent]);

  // The same form is sent again without retyping, and this time the second answer accepts it.
  press('Convert');
  await screen.findByText('Retry');
  expect(app.getPathname()).toBe('/calculations/A1');
  press('Retry');
  expect(await screen.findByText('-$0.01')).toHaveStyle({ color: colors.danger2 });
  screen.getByText('tips');
  // A forecast has no source, so its screen must not have asked for a variance.
  expect(network.sentTo(`GET ${PATH}/F1/variance`)).toEqual([]);
});

test('a list that failed doesn’t look empty, and a record without a kind is a forecast that can’t be converted', async () => {
  // The least a record can hold here: no kind, no name, no payloads and an empty end date.
  const bare = { ulid: 'B1', name: null, period_start: '2026-03-01', period_end: '' };
  network.answer(`GET ${PATH}`, { status: 429 }, { body: { data: [bare] } });
  network.answer(`GET ${PATH}/B1`, { body: { data: bare } });
  network.answer(`POST ${PATH}/B1/duplicate`, { status: 422, body: { message: 'Too many copies.' } });
  network.answer('GET /api/v1/personal/calculation-templates', { status: 429 }, { body: { data: [{ key: 'k' }] } });
  network.answer(`DELETE ${PATH}/B1`, 'offline');
  const app = await openAs(network, 'owner', '/calculations', 'Retry');
  // `queryByText` looks once and doesn't wait, so the pause gives a wrongly drawn empty state time
  // to appear.
  await wait(10);
  expect(screen.queryByText('No saved calculations yet.')).toBeNull();
  press('Retry');
  // One press of retry is followed by both the templates and the list. The template has no costs,
  // hence the 0.
  await screen.findByText('0 cost rows');
  await screen.findByText('Mar 1, 2026 — —');
  press('Forecast');
  // The two revenue rates are missing; the missing money amounts read as zero and add nothing to
  // this count.
  expect(await screen.findAllByText('N/A')).toHaveLength(2);
  expect(screen.queryByText('Convert to actual')).toBeNull();
  press('Duplicate');
  await screen.findByText('Too many copies.');
  press('OK');

  // With the network offline the delete is not confirmed, so the screen must not close.
  press('Delete');
  await answerDialog('Delete calculation?', 'Delete');
  await answerDialog('Not confirmed');
  expect(app.getPathname()).toBe('/calculations/B1');
});

// The last column counts the figures shown as not available. Break-even and target are null in
// both cases; a gross of 0 adds the margin's two places, making four.
test.each([
  [30_000, ['33.3% margin', '33.3%'], 2],
  [0, [], 4],
])('the summary of a gross of %d', (grossCents, margins, unknown) => {
  // Each view gets a different profit, so "$100.00" can only come from the cash view.
  const view = (profitCents: number) => ({ profitCents, cpmMilli: 120_000, breakevenRpmMilli: null });
  const rates = { rpmAllMilesMilli: 250_000, rpmLoadedMilli: 270_000 };
  const result = { grossCents, ...rates, operating: view(1), cash: view(10_000), economic: view(2) };
  const onViewChange = jest.fn();
  render(<FinancialSummary result={result} view="cash" onViewChange={onViewChange} targetRpmMilli={null} />);
  for (const text of ['$100.00', '$1.20', ...margins]) screen.getByText(text);
  expect(screen.getAllByText('N/A')).toHaveLength(unknown);
  // The view is held by the parent, so the press is checked through the callback and not through
  // new figures.
  press('Economic');
  expect(onViewChange).toHaveBeenCalledWith('economic');
});

test('warnings are worded and tinted', () => {
  render(<WarningBanners warnings={[{ code: 'negative_amount', severity: 'error' }]} />);
  expect(screen.getByText('An amount is below zero.')).toHaveStyle({ color: colors.danger2 });
});
