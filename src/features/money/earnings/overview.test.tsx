/*
 * Runs the money screen as a signed-in driver against a fake network, from picking a year to
 * retrying a failed read. Most tests set the answers first, then start the app at `/activity` and
 * check the texts on screen. Some also check which requests were sent, since a wrong year in a
 * query could go unnoticed in the texts alone.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { RefreshControl, ScrollView } from 'react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { earningsFixture } from '@/demo/fixtures/earnings';
import { settlementsFixture } from '@/demo/fixtures/settlements';
import { kv } from '@/platform/storage/kv';
import { press } from '../money.testing';

const network = fakeNetwork();
const EARNINGS = 'GET /api/v1/driver/earnings';
const SETTLEMENTS = 'GET /api/v1/driver/settlements';

/**
 * Opens the screen on 2025 with 2024 to choose from. `changes` is spread last, so it can replace
 * any field, and the earlier year inherits it too.
 */
async function openOverview(changes: object = {}) {
  const current = { ...earningsFixture, year: 2025, years: [2025, 2024], ...changes };
  // The count of 9 differs from the fixture's on purpose: a row about the present that followed
  // the picked year would show 9 trips instead of 3.
  const earlier = { ...current, year: 2024, unsettled: { count: 9, gross_cents: 1 } };
  // Only the exact query for 2024 gets the earlier year; any other, also one without a year, gets
  // the current one.
  network.answer(EARNINGS, ({ query }) => ({ body: query === '?year=2024' ? earlier : current }));
  await startSignedIn(network, { address: '/activity' });
  await screen.findByText('Net in 2025');
}

test('a picked year holds in both segments, while the rows about the present stay', async () => {
  await openOverview();
  press('Net in 2025');
  press('2024');
  await screen.findByText('Net in 2024');
  screen.getByText('3 trips delivered, not settled yet');

  network.answer(SETTLEMENTS, { body: { ...settlementsFixture, year: 2024, rows: [] } });
  press('10 settlements');
  await screen.findByText('No settlements for 2024 yet');
  screen.getByText('Form 1099-NEC');
  // A single request, already for 2024, shows that the segment took over the picked year instead
  // of loading a default first.
  expect(network.sentTo(SETTLEMENTS).map(({ query }) => query)).toEqual(['?year=2024']);
});

// Each case names the tab, the path that goes offline and a text that is there only while a year
// is loaded.
test.each([
  ['Overview', EARNINGS, 'After settlement deductions'],
  ['Settlements', SETTLEMENTS, 'Paid out'],
])('%s: a year that fails to load can be left for the one that was there, without signal', async (tab, path, shown) => {
  network.answer(SETTLEMENTS, { body: { ...settlementsFixture, year: 2025, years: [2025, 2024] } });
  await openOverview();
  press(tab);
  await screen.findByText(shown);
  // The path goes offline only after 2025 has loaded, so there is a year to return to.
  network.answer(path, 'offline');
  press('Net in 2025');
  press('2024');
  // Ten seconds of fake time let the read give up before the button is looked for.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  screen.getByText('Retry');
  expect(screen.queryByText(shown)).toBeNull();

  // The picker must still name 2024 although that year never loaded, or there would be no way
  // back.
  press('Net in 2024');
  press('2025');
  // Checked without waiting, so the year must be shown at once, and again ten seconds later, when
  // the path is still offline and no new answer can have helped.
  screen.getByText(shown);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  screen.getByText(shown);
  expect(network.sentTo(path).map(({ query }) => query)).toContain('?year=2025');
});

// Nothing is laid out in a test, so both events are fired by hand, in the order the chart relies
// on: the width first, then the content's size.
test('eight weeks fill the chart, it opens at the newest, and no week is dimmed until one is chosen', async () => {
  await openOverview();
  fireEvent(screen.getByTestId('net-trend-scroll'), 'layout', { nativeEvent: { layout: { width: 320 } } });
  expect(screen.getByTestId('net-trend-weeks')).toHaveStyle({ width: 400 });
  expect(screen.getByTestId('net-trend-scroll')).toHaveStyle({ opacity: 0 });
  fireEvent(screen.getByTestId('net-trend-scroll'), 'contentSizeChange', 400, 160);
  expect(screen.getByTestId('net-trend-scroll')).not.toHaveStyle({ opacity: 0 });
  expect(ScrollView.prototype.scrollToEnd).toHaveBeenCalledWith({ animated: false });
  // With nothing chosen the newest week's details are shown, but its selection isn't passed off as
  // a choice: no bar is dimmed.
  screen.getByText(/^Week 41 · /);
  expect(screen.getByLabelText('Next week')).toBeDisabled();
  expect(screen.getByTestId('bar-group-0')).not.toHaveStyle({ opacity: 0.35 });

  fireEvent.press(screen.getByLabelText('Previous week'));
  screen.getByText(/^Week 40 · /);
  // One step back from the last of ten weeks chooses index 8, so index 9 is dimmed and 8 is not.
  expect(screen.getByTestId('bar-group-9')).toHaveStyle({ opacity: 0.35 });
  expect(screen.getByTestId('bar-group-8')).not.toHaveStyle({ opacity: 0.35 });
});

// The answer is built so that parts of the cards have nothing to show: an advice key without a
// text, a carrier fee of 0 and payments of 0.
test('the cards show only what the year has', async () => {
  await openOverview({
    advice: [{ key: 'unheard_of', tone: 'good', params: {} }],
    owner_costs: { owner_operator: true, total_cents: 0, lines: [], depreciation: { units: [], needs_setup: true } },
    pnl: {
      revenue_basis: '1099',
      revenue_cents: 1000,
      gross_cents: 1000,
      carrier_fee_cents: 0,
      groups: ['equipment', 'depreciation'].map((group) => ({ group, cents: 500 })),
      expenses: [
        { group: 'equipment', key: 'chains', cents: 123 },
        { group: 'depreciation', key: 'truck', cents: 456 },
      ],
      profit_cents: 0,
      margin_pct: 0,
      payments_cents: 0,
    },
  });
  for (const text of ['Set up depreciation', '1099 compensation', 'chains', '−$1.23', '0% margin']) {
    screen.getByText(text);
  }
  // The depreciation expense of 456 cents must not get a line of its own, whereas the equipment
  // expense of 123 cents does, as −$1.23.
  for (const text of ['Tips', /carrier fee/, '−$4.56', 'Cash after truck payments']) {
    expect(screen.queryByText(text)).toBeNull();
  }
});

test('whoever has no settlement yet finds the way to the own expenses', async () => {
  // Only the count is set to 0 while the other totals and the weeks stay, so it's the count that
  // leads to the empty state.
  network.answer(EARNINGS, { body: { ...earningsFixture, totals: { ...earningsFixture.totals, count: 0 } } });
  const app = await startSignedIn(network, { address: '/activity' });
  await screen.findByText('No settlements yet');
  press('My expenses');
  expect(app.getPathname()).toBe('/expenses');
});

test('a failed read can be retried, and a failed refresh leaves the year in view', async () => {
  // The answers are used in this order: the first read fails, the retry succeeds and the refresh
  // fails.
  network.answer(EARNINGS, { status: 429 }, { body: earningsFixture }, { status: 429 });
  await startSignedIn(network, { address: '/activity' });
  fireEvent.press(await screen.findByText('Retry'));
  await screen.findByText('After settlement deductions');
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  // The spinner has to stop after a failure as well.
  await waitFor(() => expect(screen.UNSAFE_getByType(RefreshControl).props.refreshing).toBe(false));
  // Exactly three requests also means that a 429 isn't repeated automatically.
  expect(network.sentTo(EARNINGS)).toHaveLength(3);
  screen.getByText('After settlement deductions');
});

test('without a company to drive for there are the insights and the bank', async () => {
  kv.set('tarvelo.onboarding_seen', '1');
  await startSignedIn(network, { address: '/activity', me: { data: { ...driver.data, memberships: [] } } });
  await screen.findByRole('tab', { name: 'Insights', selected: true });
  expect(screen.queryByText('Overview')).toBeNull();
  // The earnings query is disabled outside company mode, so no request may go out at all.
  expect(network.sentTo(EARNINGS)).toEqual([]);
});
