/*
 * Covers the settlement screens in two ways: the functions that build a line of text are called
 * directly with tables of values, and the statement and 1099 screens are driven through the
 * signed-in app against a fake network. Each screen test registers its answers before it opens the
 * address, because the screen asks for its record as it loads. The checks then read texts, labels
 * and colours, and the requests that the fake network kept.
 */
import { screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { settlementDetailFixture } from '@/demo/fixtures/settlements';
import { taxSummaryFixture } from '@/demo/fixtures/taxSummary';
import { colors } from '@/kit';
import { colorOf, press } from '../money.testing';
import { deductionBasis, milesLine } from './lines';

const network = fakeNetwork();
const STATEMENT = '/api/v1/driver/settlements/S1';

/**
 * `changes` replaces whole top-level fields of the fixture, so a list passed here takes the place
 * of the fixture's list. Waiting for "Net pay" lets a test look things up synchronously
 * afterwards.
 */
async function openStatement(changes: object = {}) {
  network.answer(`GET ${STATEMENT}`, { body: { ...settlementDetailFixture, ...changes } });
  await startSignedIn(network, { address: '/statements/S1' });
  await screen.findByText('Net pay');
}

// Miles decide whether there is a line at all: 0 or null gives null even with a rate. A null rate
// drops only its own part, while a rate of 0 is still written.
test.each([
  [1549, 266, '1,549 mi · $2.66/mi'],
  [1000, null, '1,000 mi'],
  [10, 0, '10 mi · $0.00/mi'],
  [0, 266, null],
  [null, 266, null],
])('%s miles at %s read %s', (miles, rpm, line) => expect(milesLine(miles, rpm, 'en')).toBe(line));

// A count of fill-ups is left out, whatever its case or hyphen, and an empty note adds no line.
// Another basis, such as a percentage, stands before the note.
test.each([
  ['2 fill-ups', 'Card 12', ['Card 12']],
  ['1 FILLUP', '', []],
  ['10% of gross', 'Agreed', ['10% of gross', 'Agreed']],
])('the basis "%s" with the note "%s"', (inline, note, lines) =>
  expect(deductionBasis({ inline, note })).toEqual(lines),
);

test('without trips the earnings come from the items, and each section has its own sign rule', async () => {
  // The id joins section and amount, so two items of one section need different amounts here, or
  // their row keys would collide.
  const item = (section: string, amount_cents: number) => ({
    id: `${section}${amount_cents}`,
    section,
    description: `Some ${section}`,
    amount_cents,
  });
  await openStatement({
    trips: null,
    deductions_cents: 0,
    items: [
      item('earnings', 900),
      { ...item('earnings', 50), route: 'Reno → Elko' },
      item('deductions', 100),
      item('adjustments', -300),
      item('adjustments', 400),
    ],
  });
  // The description stands in for a route only.
  screen.getByText('Some earnings');
  screen.getByText('Reno → Elko');
  // The summary's zero has no sign; the section's always has one.
  expect([screen.getAllByLabelText('$0.00').length, screen.getAllByLabelText('−$0.00').length]).toEqual([1, 1]);
  // The deduction is sent as +100 and still reads −$1.00. Adjustments keep the sign they came
  // with, which also picks their colour.
  const amounts = ['−$1.00', '−$3.00', '$4.00'].map((amount) => colorOf(screen.getByLabelText(amount)));
  expect(amounts).toEqual([colors.danger, colors.danger, colors.success]);
  // Rules out both places for this word: the summary's metric and the section of items.
  expect(screen.queryByText('Reimbursements')).toBeNull();
});

test('an empty list of trips is not filled from the items, and payouts take the place of the paid date', async () => {
  // `paid_at` is set beside the payout on purpose: without it, the missing "Paid on" would prove
  // nothing.
  await openStatement({ trips: [], paid_at: '2025-03-01', payouts: [{ date: '2025-03-02', amount_cents: 5 }] });
  screen.getByText('No paid loads in this week.');
  screen.getByText('Bank transfer Mar 2, 2025');
  expect(screen.queryByText(/Paid on/)).toBeNull();
});

test.each([
  [{ body: { sent_to: 'a@b.test' } }, 'The statement PDF was sent to a@b.test.'],
  [{ status: 202, text: 'Accepted' }, 'Sent'],
  [{ status: 422 }, 'There’s no email address on your profile.'],
  [{ status: 429 }, 'Too many requests — try again in a minute.'],
  ['offline' as const, 'Not confirmed'],
])('the e-mail is asked for once, and its outcome is told: %j', async (answer, text) => {
  await openStatement();
  network.answer(`POST ${STATEMENT}/email`, answer);
  press('Send to my email');
  // This press comes before the answer. The button may have swapped its label for a spinner by
  // then, hence the query that doesn't throw.
  if (screen.queryByText('Send to my email')) press('Send to my email');
  await screen.findByText(text);
  // One entry means one request, and its `undefined` means that no JSON body went with it.
  expect(network.sentTo(`POST ${STATEMENT}/email`).map(({ json }) => json)).toEqual([undefined]);
  press('OK');
});

test('each 1099 form says what keeps it from being issued, unless it is exempt', async () => {
  const [form] = taxSummaryFixture.forms;
  // 59,999 cents is one cent short of the $600.00 in the expected sentence. The exempt form
  // carries an issue of its own, which would show as "• a TIN" if the exemption didn't hide it.
  const forms = [
    { ...form, box1_cents: 59_999, tin_type: null, issues: ['no_w9', 'no_state'] },
    { ...form, payee: 'dispatcher', box1_cents: 1, exempt: true, issues: ['no_tin'] },
  ];
  const employee = { year: 2020, is_current: false, is_contractor: false, employment_type: null };
  // The answers are used in order: the first for the opening request, the second for the one that
  // choosing 2020 sends.
  network.answer(
    'GET /api/v1/driver/1099',
    { body: { ...taxSummaryFixture, year: 2021, years: [2021, 2020], elapsed_share: '0.285', forms } },
    { body: { ...taxSummaryFixture, ...employee } },
  );
  await startSignedIn(network, { address: '/form-1099' });
  await screen.findByText('As dispatcher');
  for (const text of ['•••4821', '• a W-9', '• no_state', /reach \$600\.00/, /29% of the year/]) screen.getByText(text);
  expect(screen.queryByText('• a TIN')).toBeNull();

  press('2020');
  await screen.findByText('Paid to you in 2020: $6,285.00 across 2 statements.');
  screen.getByText(/ask the office to update/);
  screen.getByText('Closed tax year 2020.');
  expect(network.sentTo('GET /api/v1/driver/1099').map(({ query }) => query)).toEqual(['', '?year=2020']);
});
