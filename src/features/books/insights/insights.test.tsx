/*
 * Tests the insights figures from the read, through the rule for the finance card, to what the
 * screens show. The server is replaced by `network`, which each test that reads loads with answers
 * before it opens anything. Cents are chosen so that the expected text can be worked out by hand.
 */
import { act, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { openScreen } from '@/features/loads/screens.testing';
import { setLanguage } from '@/i18n/i18n';
import { openAs, pressLabel, wait } from '../books.testing';
import { fetchPersonalInsights } from '../own/api';
import type { PersonalInsights } from '../own/records';
import { FinanceSummaryCard } from './FinanceSummaryCard';
import { financeItems } from './financeItems';
import { MonthlyTrend } from './MonthlyTrend';

const network = fakeNetwork();
const READ = 'GET /api/v1/personal/insights';
/**
 * The margin is rpm less cpm: 200 - 212 = -12, shown as $0.12 a mile below break-even.
 */
const rates = { rpm_cents: 200, cpm_cents: 212, rpm_vs_cpm_cents: -12 };

test('a month without a gross takes that of its statements, else of its loads', async () => {
  // In order: a gross of 0 is known and stays; null statements-side gross with statements of 0
  // falls through to the loads, 7; statements of 9 win over loads of 7; an empty month ends at 0.
  const monthly = [
    { gross_cents: 0, loads_cents: 5 },
    { gross_cents: null, statements_cents: 0, loads_cents: 7 },
    { statements_cents: 9, loads_cents: 7 },
    {},
  ];
  network.answer(READ, { body: { monthly } });
  expect((await fetchPersonalInsights(2026)).monthly.map((month) => month.gross_cents)).toEqual([0, 7, 9, 0]);
});

// Gross is known in each case, so one more known item makes the card. Expenses of 0 count as
// known, but 0 miles do not. Rates count only with break-even on and a cpm other than 0. A profit
// counts only when its month is March, even if it is 0.
test.each<[Partial<PersonalInsights>, boolean, boolean]>([
  [{ gross_cents: 0, expenses_total_cents: 0 }, false, true],
  [{ gross_cents: 5, total_miles: 0 }, true, false],
  [{ gross_cents: 5, ...rates }, false, false],
  [{ gross_cents: 5, ...rates }, true, true],
  [{ gross_cents: 5, ...rates, cpm_cents: 0 }, true, false],
  [{ gross_cents: 5, monthly: [{ month: 2, gross_cents: 1, net_cents: 1 }] }, true, false],
  [{ gross_cents: 5, monthly: [{ month: 3, gross_cents: 1, net_cents: 0 }] }, true, true],
])('in March, %j with break-even %s makes a card: %s', (insights, showBreakeven, isCard) => {
  expect(financeItems({ monthly: [], ...insights }, 3, showBreakeven) !== null).toBe(isCard);
});

test('the finance card keeps its figures through a failed read and leads on', async () => {
  // Month n nets n times 1000 cents, so March gives $30.00 and December $120.00. That lets the
  // pattern below be built from the current month's number followed by `0.00`.
  const monthly = Array.from({ length: 12 }, (_, index) => ({ month: index + 1, net_cents: (index + 1) * 1000 }));
  const year = { gross_cents: 500, expenses_total_cents: 300, total_miles: 1234.5, monthly, ...rates };
  // The first read gets the year and the refetch gets the 429, after which the figures must still
  // be on screen.
  network.answer(READ, { body: year }, { status: 429 });
  const { app, queryClient } = await openScreen(network, 'card', () => <FinanceSummaryCard showBreakeven />, '');
  await screen.findByText('$0.12/mi below break-even');
  await act(() => queryClient.refetchQueries({ queryKey: ['personal'] }));
  await wait(10);
  screen.getByText('From loads');
  screen.getByText('1,234.5 mi');
  expect(screen.getByLabelText('Profit')).toHaveTextContent(new RegExp(`\\b${new Date().getMonth() + 1}0\\.00$`));
  // Each pass goes back after checking the address, because the next row can only be pressed on
  // the card's own screen.
  for (const [row, address] of Object.entries({
    Gross: '/(tabs)/activity',
    Expenses: '/(tabs)/activity',
    Profit: '/(tabs)/activity',
    RPM: '/calculator-settings',
  })) {
    pressLabel(row);
    expect(app.getPathname()).toBe(address);
    act(() => router.back());
    await wait(10);
  }
});

test('the panel shows a dash for what is missing, and the largest category first', async () => {
  // The total is left out, so net and the expenses head show dashes although categories are known.
  // Tolls of 0 get no row, and 900 comes before 100 whatever the order of the keys.
  const expenses_by_category = { food: 100, tolls: 0, truck_payment: 900 };
  network.answer(READ, {
    body: { gross_cents: 5000, expenses_by_category, expenses_fixed_cents: 900, expenses_fixed_pct: 40 },
  });
  await openAs(network, 'owner', '/activity', 'Tax package for accountant');
  expect(screen.getByTestId('insights-net')).toHaveTextContent('Net—');
  expect(screen.getByTestId('insights-categories')).toHaveTextContent(/Expenses—Truck payment\$9.00Food\$1.00$/);
  expect(screen.getByTestId('insights-split')).toHaveTextContent(/Fixed · 40%\$9.00Variable · 60%\$0.00$/);
  expect(screen.queryByText('Monthly gross vs expenses')).toBeNull();
});

test('the months have the letters of the language', async () => {
  await setLanguage('es');
  render(<MonthlyTrend months={[{ month: 1, gross_cents: 5000 }]} />);
  screen.getByText('E');
  // The language outlives the test, so it is put back to English here. The chart is still mounted
  // and renders again, hence `act`.
  await act(() => setLanguage('en'));
});
