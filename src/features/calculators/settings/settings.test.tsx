/*
 * Drives the settings and profit calculator screens against a fake network and the local store.
 * The first part covers typed amounts, the ways of closing the expense sheet and the choice of a
 * truck. The rest covers what the calculator shows while equipment or its costs can't be read,
 * where the fuel fields stand, and when the form is written. Answers and stored values have to be
 * set before a screen opens, since it reads them then.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { press, pressLabel, type, typedIn } from '@/features/books/books.testing';
import { truck } from '@/features/equipment/units.testing';
import { openScreen } from '@/features/loads/screens.testing';
import { t } from '@/i18n/i18n';
import { dayHere } from '@/kit';
import { kv } from '@/platform/storage/kv';
import CalculatorSettingsScreen from '@/screens/calculator-settings';
import ProfitCalculatorScreen from '@/screens/tools/profit';
import { type CalcExpense, defaultCalcSettings, loadCalcSettings, saveCalcSettings } from '../costs/calcSettings';
import { draftOf, expenseOf } from './expenseDraft';

const network = fakeNetwork();
const TRUCKS = 'GET /api/v1/personal/trucks';
/**
 * ELD is also the label of a preset, so this one opens without a name field. Yard matches no
 * preset and opens as custom.
 */
const eld: CalcExpense = { id: 'a', label: 'ELD', kind: 'weekly', amount: 1500 };
const yard: CalcExpense = { id: 'b', label: 'Yard', kind: 'monthly', amount: 40_000 };

// Each test starts with no units and no costs; a test that needs others answers the same route
// again.
beforeEach(() => {
  network.answer(TRUCKS, { body: { data: [] } });
  network.answer('GET /api/v1/personal/trailers', { body: { data: [] } });
  network.answer('GET /api/v1/personal/costs', { body: { data: [] } });
  network.answer('GET /api/v1/personal/costs/summary', { body: { units: [] } });
});
afterEach(() => jest.restoreAllMocks());

/**
 * Saves before opening, because the screen starts from what is stored.
 */
async function openSettings(...expenses: CalcExpense[]) {
  saveCalcSettings({ ...defaultCalcSettings(), expenses });
  return openScreen(network, 'settings', CalculatorSettingsScreen, '');
}

// Typed text against the stored whole number; undefined means that nothing would be saved. A comma
// can mark decimals, as in 8,5, or thousands, as in 1,250. 1.005 per cent is 100.5 hundredths and
// rounds up to 101. A zero is readable but is no amount.
test.each([
  ['gross_pct', '8,5', 850],
  ['gross_pct', '1.005', 101],
  ['gross_pct', '8%', 800],
  ['gross_pct', '-2', undefined],
  ['weekly', '1,250', 125_000],
  ['weekly', '12.3456', undefined],
  ['per_mile', '0', undefined],
  ['per_mile', '0,655', 66],
] as const)('%s typed as %s is %s', (kind, amount, saved) => {
  // Only kind and amount are replaced, so the name is always there and the amount alone decides.
  expect(expenseOf({ ...draftOf(eld, 'weekly', t), kind, amount })?.amount).toBe(saved);
});

test.each([
  ['Done', () => press('Done')],
  ['the backdrop', () => pressLabel('Close')],
  [
    'the back key',
    () => {
      // A sheet that has just opened doesn't take it.
      act(() => jest.advanceTimersByTime(400));
      fireEvent(screen.UNSAFE_getAllByType(Modal)[0] ?? screen.root, 'requestClose');
    },
  ],
])('%s saves an edited expense in its place', async (_, close) => {
  await openSettings(eld, yard);
  press('ELD');
  expect(typedIn('Amount')).toBe('15.00');
  // The type was recognised as a preset, so there is no name to type.
  expect(screen.queryByLabelText('Expense name')).toBeNull();
  type('Amount', '65');
  // Only the kind changes; the typed 65 stays and is saved as 6500 cents.
  press('mo');
  close();
  expect(screen.queryByTestId('cost-sheet')).toBeNull();
  expect(loadCalcSettings()?.expenses).toEqual([{ ...eld, kind: 'monthly', amount: 6500 }, yard]);
  // The two monthly expenses make $465.00. Times 12 and divided by 52 that is $107.31 a week,
  // rounded, and turning the rounded week back into a month gives $465.01.
  expect(screen.getByTestId('calc-summary')).toHaveTextContent(/week\$107\.31Fixed \/ month\$465\.01.*\$0\.00\/mi$/);
});

test('a missing name, an unreadable amount or a full store keeps the sheet open, and Remove removes', async () => {
  await openSettings(eld, yard);
  press('Yard');
  type('Amount', '12.3456');
  press('Done');
  screen.getByText('Enter a valid amount.');
  type('Amount', '12');
  // Fails once only, so the store works again for the removal further down.
  jest.spyOn(kv, 'set').mockImplementationOnce(() => {
    throw new Error('Disk full');
  });
  press('Done');
  // A blank counts as no name, because the draft is trimmed.
  type('Expense name', ' ');
  press('Done');
  screen.getByText('Required');
  press('Discard changes');
  // Neither the failed saving nor the discarded changes have touched the stored list.
  expect(loadCalcSettings()?.expenses).toEqual([eld, yard]);
  press('ELD');
  press('Remove');
  expect(loadCalcSettings()?.expenses).toEqual([yard]);
});

test('an amount for which no expense was chosen keeps the sheet open', async () => {
  await openSettings();
  // The last add button is the one of the variable card.
  fireEvent.press(screen.getAllByText('Add').at(-1) ?? screen.root);
  type('Amount', '45');
  press('Done');
  expect(typedIn('Amount')).toBe('45');
  // The same words are the field's placeholder and its error, so two matches prove that the error
  // is shown.
  expect(screen.getAllByText('Choose an expense')).toHaveLength(2);
});

// The first truck has no rates and shows the hint to enter them. The second has only a loaded
// rate, and being owned it has no payment line.
test('the second truck is chosen, and its loaded rate stands in for the empty one', async () => {
  const second = truck({ ulid: 'ET2', unit_number: '902', ownership: 'owned', fuel_loaded_per_mile_cents: 60 });
  network.answer(TRUCKS, { body: { data: [truck(), second] } });
  await openSettings();
  await screen.findByText(/No fuel\/maintenance rates yet/);
  press('Truck 801');
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent('Truck 801Credit · $100.00/mo');
  press('Truck 902');
  expect(loadCalcSettings()).toMatchObject({ selectedTruckUlid: 'ET2', selectedTrailerUlid: null });
  expect(screen.getByTestId('calc-variable')).toHaveTextContent(/Empty miles\$0\.60\/miMaintenance\$0\.00\/mi/);
  expect(screen.queryByText('Payment / mo')).toBeNull();
});

// The first request fails and the next one, after Retry, brings an empty list. The three claims
// may appear only then, when it is known that there are no trucks.
test('the calculator doesn’t take trucks that it couldn’t read for no trucks', async () => {
  network.answer(TRUCKS, { status: 429 }, { body: { data: [] } });
  await openScreen(network, 'profit', ProfitCalculatorScreen, '');
  await screen.findByText(/couldn’t be loaded/);
  const claims = [/No truck selected/, /Add your costs/, /No fuel cost on the truck/];
  for (const claim of claims) expect(screen.queryByText(claim)).toBeNull();
  press('Retry');
  for (const claim of claims) await screen.findByText(claim);
  expect(screen.queryByTestId('costs-unread')).toBeNull();
});

/** The fuel card and the result, from top to bottom. */
const orderWith = (result: string) =>
  screen.getAllByTestId(new RegExp(`^(profit-fuel|${result})$`)).map(({ props }) => props.testID);

const withFuelCost = (fuel_loaded_per_mile_cents: number) => ({
  body: { data: [truck({ fuel_loaded_per_mile_cents })] },
});

/**
 * Fills in both the week's and the single load's fields, so that either result can be shown, and
 * waits until the week's is there.
 */
async function openFilledCalculator() {
  const typed = { rpm: '2', loadedMiles: '100', rate: '300', loadLoaded: '100', diesel: '4', mpg: '6' };
  kv.set('profit.form.v1', JSON.stringify(typed));
  const opened = await openScreen(network, 'profit', ProfitCalculatorScreen, '');
  await screen.findByTestId('week-net');
  return opened;
}

test('a fuel cost that the truck lacks is asked for before the result, also once the answer is typed', async () => {
  // A cost of 0 counts as lacking here, just like none at all.
  network.answer(TRUCKS, withFuelCost(0));
  await openFilledCalculator();
  expect(orderWith('week-net')).toEqual(['profit-fuel', 'week-net']);
  press('One load');
  expect(orderWith('load-verdict')).toEqual(['profit-fuel', 'load-verdict']);
});

// The fuel card starts below the result, rises above it when the truck's cost goes missing, and
// stays there when the cost returns.
test('the fields for the fuel cost outlive whatever becomes of the truck’s own, and never move down', async () => {
  network.answer(TRUCKS, withFuelCost(60));
  const { queryClient } = await openFilledCalculator();
  expect(orderWith('week-net')).toEqual(['week-net', 'profit-fuel']);
  const field = screen.getByTestId('profit-diesel');
  for (const [answer, text] of [
    [withFuelCost(0), /No fuel cost on the truck/],
    [withFuelCost(60), /comes from the truck/],
  ] as const) {
    network.answer(TRUCKS, answer);
    await act(() => queryClient.refetchQueries());
    await screen.findByText(text);
    expect(orderWith('week-net')).toEqual(['profit-fuel', 'week-net']);
    // The very same element means that the field wasn't mounted anew, which could lose the focus
    // while someone is typing.
    expect(screen.getByTestId('profit-diesel') === field).toBe(true);
  }
  network.answer(TRUCKS, { status: 403 });
  // Not awaited: the clock is moved on by ten seconds instead, which gives the failing request
  // time to be given up.
  void queryClient.refetchQueries();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  screen.getByTestId('costs-unread');
  expect(screen.getByTestId('profit-diesel') === field).toBe(true);
});

// The trucks load but their costs don't. A verdict or weekly sum would then leave out an unknown
// part, so neither may appear until Retry brings the costs.
test('no load is judged, and no sum is made, without the costs of the equipment', async () => {
  const costs = 'GET /api/v1/personal/costs';
  network.answer(TRUCKS, { body: { data: [truck()] } });
  network.answer(costs, { status: 500 });
  kv.set('profit.form.v1', '{"rpm":"2","loadedMiles":"100","rate":"300","loadLoaded":"100"}');
  await openScreen(network, 'profit', ProfitCalculatorScreen, '');
  // Waits longer than the library's usual second.
  await screen.findByText(/couldn’t be loaded/, {}, { timeout: 2500 });
  press('One load');
  for (const sum of ['load-verdict', 'fixed-costs']) expect(screen.queryByTestId(sum)).toBeNull();
  expect(screen.getByTestId('profit-costs')).not.toHaveTextContent(/\/week/);
  network.answer(costs, { body: { data: [] } });
  press('Retry');
  await screen.findByTestId('load-verdict');
});

test('on the morning after its last payment a loan costs nothing, also where the calculator was left open', async () => {
  // $2,600.00 a month, times 12 and divided by 52, is the $600.00 a week expected below. The last
  // payment falls on today, which still counts.
  network.answer(TRUCKS, {
    body: { data: [truck({ loan_monthly_payment_cents: 260_000, loan_payoff_on: dayHere(Date.now()) })] },
  });
  await openScreen(network, 'profit', ProfitCalculatorScreen, '');
  await screen.findByText(/^\$600\.00\/week/);
  // Six o’clock, however many hours the night has.
  jest.setSystemTime(new Date().setHours(24 + 6));
  // Nothing is pressed or reopened: a minute on the clock has to be enough for the open screen to
  // notice the new day.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(screen.getByTestId('profit-costs')).not.toHaveTextContent(/\$600\.00/);
});

test('the calculator writes its form only on a change, and carries unknown fields along', async () => {
  // Here days is a number rather than text and is written back as '1', while the unknown field
  // "later" has to survive.
  const stored = '{"rpm":"2","loadedMiles":"100","days":3,"later":"x"}';
  kv.set('profit.form.v1', stored);
  await openScreen(network, 'profit', ProfitCalculatorScreen, '');
  await screen.findByText('No truck selected');
  // 100 miles at $2 with no costs to take off.
  expect(screen.getByTestId('week-net')).toHaveTextContent('$200.00');
  // Opening alone must not write, not even to put days right.
  expect(kv.get('profit.form.v1')).toBe(stored);
  type('Empty miles', '12.5');
  screen.getByText('Enter a whole number.');
  screen.getByText('Correct the marked field to see the result.');
  expect(screen.queryByTestId('week-net')).toBeNull();
  // The entry is stored as typed although it is marked as wrong and no result is shown for it.
  expect(JSON.parse(kv.get('profit.form.v1') ?? '')).toMatchObject({ emptyMiles: '12.5', days: '1', later: 'x' });
});
