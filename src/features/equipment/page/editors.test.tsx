/*
 * Drives the editors of the unit page against a fake network: ownership, costs, rates,
 * depreciation and the odometer. Most checks compare the writes that went out with what was typed,
 * dollars on the screen against cents in the request. Answers set before openTruck serve the first
 * load, and those set after it serve what the editors cause. Where reads are made to fail after
 * the load, the screen has to get by without a fresh copy from the server.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { cost } from '../costs/costs.testing';
import { press, type } from '../service/screens.testing';
import { truck } from '../units.testing';
import { COSTS, openTruck, TRUCK, writesOn } from './page.testing';

const network = fakeNetwork();
const PROFILES = '/api/v1/personal/depreciation';
const profile = {
  ulid: 'P1',
  method: 'straight_line',
  purchase_price_cents: 1200,
  useful_life_months: 60,
  include_in_economic: true,
};

/**
 * Pressing Done returns before the sheet is gone, so a test awaits this before it counts writes or
 * opens the next editor.
 */
const sheetCloses = () => waitFor(() => expect(screen.queryAllByTestId('cost-sheet').length).toBe(0));
const done = () => {
  press('cost-sheet-done');
  return sheetCloses();
};

test('looking into every editor sends nothing', async () => {
  network.answer(`GET ${PROFILES}`, { body: { data: [profile] } });
  const costs = [
    cost({ ulid: 'C1', label: 'Permits', amount: 5000, frequency: 'annual' }),
    cost({ ulid: 'C2', category: 'depreciation', amount: 9000 }),
    cost({ ulid: 'C3', category: 'insurance', amount: 65_000, frequency: 'monthly' }),
  ];
  await openTruck(network, { costs });
  await screen.findByText('Straight-line');
  // Marks the end of loading, so that only requests caused by the editors are judged.
  const before = network.requests.length;
  for (const row of [
    'economics-edit',
    'cost-slot-insurance',
    'cost-slot-registration',
    'cost-slot-depreciation',
    'cost-custom-C1',
    'cost-rates',
    'costs-fixed-add',
  ]) {
    press(row);
    // A blur is what stores a typed amount, so each amount is blurred unchanged to show that this
    // alone sends nothing.
    for (const amount of screen.queryAllByTestId('cost-amount')) fireEvent(amount, 'blur');
    await done();
  }
  press('odometer-cell');
  // Saves the odometer as it was found, which must close the editor without a write.
  press('odometer-save');
  await screen.findByTestId('odometer-cell');
  press('depreciation-edit');
  fireEvent.press(screen.getByText('Cancel'));
  expect(network.requests.slice(before).filter(({ method }) => method !== 'GET')).toEqual([]);
});

test('a weekly lease opens again as the month that was stored', async () => {
  await openTruck(network, { unit: truck({ ownership: 'lease' }) });
  // From here on the truck can't be read again, so the caption and the reopened sheet must show
  // the month without a fresh read.
  network.answer(`GET ${TRUCK}`, { status: 429 });
  press('economics-edit');
  press('economics-billed');
  press('economics-billed-opt-per_week');
  await done();
  // A weekly amount counts 52 times a year, spread over 12 months: 100.00 a week gives 100 × 52 /
  // 12 = 433.33 a month.
  await screen.findByText('Loan · $433.33/mo');
  press('economics-edit');
  expect(screen.getByTestId('economics-loan_monthly_payment_cents').props.value).toBe('433.33');
  expect(screen.getByTestId('economics-billed')).toHaveTextContent('$/mo');
  await done();
  // Still one write: closing the reopened sheet must not convert the amount a second time or send
  // it again.
  expect(writesOn(network)).toHaveLength(1);
});

test('a refused save stays open with the server’s words, and can be discarded', async () => {
  await openTruck(network);
  // The refusal names the field, and its words have to appear in the open sheet.
  network.answer(`PUT ${TRUCK}`, { status: 422, body: { errors: { lienholder: ['That name is too long.'] } } });
  press('economics-edit');
  type('economics-lienholder', 'First Bank');
  press('cost-sheet-done');
  await screen.findByText('That name is too long.');
  expect(screen.getByTestId('economics-lienholder').props.value).toBe('First Bank');
  press('cost-sheet-discard');
  await sheetCloses();
  // Discarding makes no second attempt, so the refused PUT stays the only write.
  expect(writesOn(network)).toHaveLength(1);
});

test('a unit that is picked after a refusal waits with the amount that is being typed anew', async () => {
  await openTruck(network, { costs: [cost({ category: 'depreciation', amount: 9000 })] });
  network.answer(`PUT ${COSTS}/C1`, { status: 422, body: { errors: { amount: ['Too much.'] } } });
  press('cost-slot-depreciation');
  type('cost-amount', '99999');
  fireEvent(screen.getByTestId('cost-amount'), 'blur');
  await screen.findByText('Too much.');
  type('cost-amount', '');
  press('cost-unit');
  // At this moment the field is empty and the last amount was refused. Picking a unit must send
  // neither of them, and an empty field must not be taken as a wish to delete the row.
  press('cost-unit-opt-per_month');
  press('cost-sheet-discard');
  await sheetCloses();
  expect(writesOn(network)).toMatchObject([{ method: 'PUT' }]);
});

test('a slot that is left and closed before its first answer makes one row, with the newest amount', async () => {
  // Holds back the answer to the POST until give is called, so the second amount is typed while
  // the new row's ulid is still unknown.
  const created = lateAnswer();
  const row = cost({ category: 'insurance', amount: 10_000, frequency: 'annual' });
  network.answer(`POST ${COSTS}`, created.answer);
  network.answer(`PUT ${COSTS}/C1`, { body: { data: { ...row, amount: 36_500 } } });
  await openTruck(network);
  network.answer(`GET ${COSTS}`, { status: 429 });
  press('cost-slot-insurance');
  type('cost-amount', '100');
  fireEvent(screen.getByTestId('cost-amount'), 'blur');
  await waitFor(() => expect(writesOn(network)).toHaveLength(1));
  type('cost-amount', '365');
  press('cost-sheet-done');
  await act(async () => created.give({ status: 201, body: { data: row } }));
  await sheetCloses();
  // The second amount has to wait for the ulid and then go to C1 as a PUT. A second POST would
  // leave two insurance rows.
  expect(writesOn(network)).toMatchObject([
    { method: 'POST', json: { category: 'insurance', amount: 10_000, frequency: 'annual', equipable: 'ET1' } },
    { method: 'PUT', json: { amount: 36_500 } },
  ]);
  // 36,500 cents over 365 days make 100 cents a day. The costs can't be read again here, so this
  // can't come from a new list.
  await screen.findByText('≈ $1.00/day over 365 days');
});

test('an unreadable depreciation deletes nothing; an emptied one deletes its row once', async () => {
  network.answer(`DELETE ${COSTS}/C1`, { status: 204 });
  await openTruck(network, { costs: [cost({ category: 'depreciation', amount: 9000 })] });
  press('cost-slot-depreciation');
  // This can't be read as an amount here. Neither the blur nor Done may treat it like an emptied
  // field, since that would delete the row.
  type('cost-amount', '9.9999');
  fireEvent(screen.getByTestId('cost-amount'), 'blur');
  press('cost-sheet-done');
  await screen.findByText('Enter a valid amount.');
  expect(writesOn(network)).toEqual([]);
  press('cost-sheet-discard');

  press('cost-slot-depreciation');
  type('cost-amount', '');
  fireEvent(screen.getByTestId('cost-amount'), 'blur');
  await done();
  // Both the blur and Done see the emptied field, yet only one DELETE may go out.
  expect(writesOn(network)).toMatchObject([{ method: 'DELETE' }]);
});

test('a depreciation profile can be added only once it is known that there is none, and is then updated', async () => {
  // These answers are used in turn: a refusal on load, an empty list after Retry, and then
  // failures, so that the saved profile must be known without another read.
  network.answer(
    `GET ${PROFILES}`,
    { status: 422, body: { message: 'Not now.' } },
    { body: { data: [] } },
    { status: 429 },
  );
  network.answer(`POST ${PROFILES}`, { status: 201, body: { data: profile } });
  network.answer(`PUT ${PROFILES}/P1`, { body: { data: { ...profile, method: 'per_mile' } } });
  await openTruck(network);
  await screen.findByText('Not now.');
  // A failed read doesn't tell whether there is a profile, so adding one isn't offered yet.
  expect(screen.queryByTestId('depreciation-edit')).toBeNull();
  fireEvent.press(screen.getByText('Retry'));

  fireEvent.press(await screen.findByTestId('depreciation-edit'));
  const card = within(screen.getByTestId('depreciation'));
  fireEvent.changeText(card.getByLabelText('Purchase price ($)'), '1,200');
  fireEvent.changeText(card.getByLabelText('Useful life (months)'), '60');
  press('depreciation-save');
  fireEvent.press(await screen.findByTestId('depreciation-edit'));
  press('depreciation-method-per_mile');
  fireEvent.changeText(card.getByLabelText('Lifetime miles'), '900,000');
  press('depreciation-save');
  await screen.findByTestId('depreciation-edit');
  // 1,200 dollars go out as 120,000 cents, and the untouched residual value as 0. The change to
  // per mile is a PUT to P1 that clears the months with an explicit null, so no life in months
  // stays behind.
  expect(writesOn(network)).toMatchObject([
    { method: 'POST', json: { purchase_price_cents: 120_000, residual_value_cents: 0, useful_life_months: 60 } },
    { method: 'PUT', json: { method: 'per_mile', useful_life_months: null, lifetime_miles: 900_000 } },
  ]);
});

test('a truck’s weekly cost holds its depreciation for as long as there is one', async () => {
  let profiles: object[] = [];
  // Makes an answer that swaps the stored profiles when its request arrives. The reads below look
  // at profiles at the time they are asked, so they follow each save and delete.
  const store = (next: object[]) => () => {
    profiles = next;
    return { body: { data: profile } };
  };
  network.answer(`GET ${PROFILES}`, () => ({ body: { data: profiles } }));
  network.answer(`POST ${PROFILES}`, store([profile]));
  network.answer(`DELETE ${PROFILES}/P1`, store([]));
  await openTruck(network, { unit: truck({ ownership: 'owned' }) });
  // While there is a profile, the costs and the summary hold one charge of 2,000 cents a week,
  // shown as $20.00; without one both are empty. The caption can follow only if the page reads
  // them again after a profile is saved or deleted.
  const charged = { category: 'depreciation', weekly_cents: 2000 };
  network.answer(`GET ${COSTS}`, () => ({ body: { data: profiles.map(() => cost(charged)) } }));
  const bucket = { ulid: 'ET1', fixed_weekly_cents: 2000 };
  network.answer(`GET ${COSTS}/summary`, () => ({ body: { units: profiles.map(() => bucket) } }));

  fireEvent.press(await screen.findByTestId('depreciation-edit'));
  press('depreciation-save');
  expect(await screen.findByTestId('finance-caption')).toHaveTextContent(/^\$20\.00\/wk/);
  fireEvent.press(await screen.findByTestId('depreciation-edit'));
  fireEvent.press(screen.getByText('Delete depreciation'));
  await waitFor(() => expect(screen.queryByTestId('finance-caption')).toBeNull());
});

test('a depreciation that is still being saved when its card is opened again is not offered a second time', async () => {
  const saved = lateAnswer();
  network.answer(`GET ${PROFILES}`, { body: { data: [] } }, { body: { data: [profile] } });
  network.answer(`POST ${PROFILES}`, saved.answer);
  await openTruck(network);
  fireEvent.press(await screen.findByTestId('depreciation-edit'));
  press('depreciation-save');
  await waitFor(() => expect(writesOn(network)).toHaveLength(1));
  // The two presses close the card and open it again while the POST is unanswered. The list that
  // was read is still empty, so going by it alone would offer to add a second profile.
  press('tile-costs-toggle');
  press('tile-costs-toggle');
  await screen.findByTestId('costs-fixed');
  expect(screen.queryByTestId('depreciation-edit')).toBeNull();
  await act(async () => saved.give({ status: 201, body: { data: profile } }));
  // The word Edit shows that the button now stands for the stored profile.
  expect(await screen.findByTestId('depreciation-edit')).toHaveTextContent('Edit');
});

test('a slot that is entered again after a lost answer and a discard keeps its one row', async () => {
  const row = cost({ category: 'insurance', amount: 10_000, frequency: 'annual' });
  // The POST fails on this side although the row was stored, as the second list below shows.
  network.answer(`POST ${COSTS}`, 'offline');
  network.answer(`PUT ${COSTS}/C1`, { body: { data: { ...row, amount: 36_500 } } });
  await openTruck(network);
  network.answer(`GET ${COSTS}`, { status: 429 }, { body: { data: [row] } });
  press('cost-slot-insurance');
  type('cost-amount', '100');
  fireEvent(screen.getByTestId('cost-amount'), 'blur');
  fireEvent.press(await screen.findByTestId('cost-sheet-discard'));
  await sheetCloses();

  press('cost-slot-insurance');
  type('cost-amount', '365');
  await done();
  // The sheet entered anew must find C1 and correct it, even though the first read after the loss
  // is refused. Another POST would double the insurance.
  expect(writesOn(network)).toMatchObject([{ method: 'POST' }, { method: 'PUT', json: { amount: 36_500 } }]);
});

test('a profile whose answer was lost shows after a cancel, and no second one is offered', async () => {
  const reread = lateAnswer();
  // The second read is held back, which lets the test look at the page while it is unknown whether
  // the profile was stored.
  network.answer(`GET ${PROFILES}`, { body: { data: [] } }, reread.answer);
  network.answer(`POST ${PROFILES}`, 'offline');
  await openTruck(network);
  fireEvent.press(await screen.findByTestId('depreciation-edit'));
  press('depreciation-save');
  await screen.findByText(/^No answer came/);
  fireEvent.press(screen.getByText('Cancel'));
  // The cancel alone must not bring the button back: the old empty list no longer proves that
  // there is no profile.
  expect(screen.queryByTestId('depreciation-edit')).toBeNull();
  await act(async () => reread.give({ body: { data: [profile] } }));
  expect(await screen.findByTestId('depreciation-edit')).toHaveTextContent('Edit');
});

test('each of a truck’s rates goes under its own name, and one of 0 stays', async () => {
  await openTruck(network, { unit: truck({ fuel_empty_per_mile_cents: 49, maintenance_per_mile_cents: 0 }) });
  press('cost-rates');
  // The comma is read as a decimal sign: 0,655 dollars are 65.5 cents, rounded to 66.
  fireEvent.changeText(screen.getByLabelText('Fuel loaded ($/mi)'), '0,655');
  fireEvent.changeText(screen.getByLabelText('Fuel empty ($/mi)'), '');
  await done();
  // An emptied rate goes out as null and a rate of 0 as 0, which is why the caption shows a dash
  // for one and $0.00 for the other.
  expect(writesOn(network).map(({ json }) => json)).toEqual([
    {
      unit_number: '801',
      fuel_loaded_per_mile_cents: 66,
      fuel_empty_per_mile_cents: null,
      maintenance_per_mile_cents: 0,
    },
  ]);
  await screen.findByText('$0.66 · — · $0.00/mi');
});

test.each([
  ['economics-edit', 'Loan balance', 'loan_balance_cents'],
  ['cost-rates', 'Fuel loaded ($/mi)', 'fuel_loaded_per_mile_cents'],
])('%s sends no old value back over a newer one', async (opens, label, field) => {
  // This object plays the server's record: openTruck gets it, the assignment below changes it
  // behind the page's back, and the last check reads the saved result from it.
  const unit = truck();
  await openTruck(network, { unit });
  press(opens);
  const newer = { unit_number: '802', lienholder: 'Second Bank', maintenance_per_mile_cents: 17 };
  Object.assign(unit, newer);
  fireEvent.changeText(screen.getByLabelText(label), '0.70');
  // Moves the clock a minute ahead during the save, so the truck that the page has read is that
  // much out of date. The clock is restored even when the sheet doesn't close.
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  await done().finally(() => later.mockRestore());
  expect(unit).toMatchObject({ ...newer, [field]: 70 });
});

test.each([
  ['per_day', '12', { measure: 'per_calendar_day', amount: 1200 }],
  ['per_mile', '0,655', { measure: 'per_mile_cents', amount: 66 }],
])('a new expense is saved in the unit that was chosen for it: %s', async (unit, typed, saved) => {
  network.answer(`POST ${COSTS}`, { status: 201, body: { data: cost() } });
  await openTruck(network);
  press('costs-variable-add');
  type('cost-name', ' Parking ');
  type('cost-amount', typed);
  // The unit is picked after the amount was typed, so the same text must end up under the measure
  // chosen last: 12 a day as 1,200 cents, 0,655 a mile as 66.
  press('cost-unit');
  press(`cost-unit-opt-${unit}`);
  await done();
  expect(writesOn(network)).toMatchObject([
    { json: { category: 'other', label: 'Parking', ...saved, equipable: 'ET1' } },
  ]);
});

test('an expense without a name or an amount says what is missing, and an untouched one just closes', async () => {
  network.answer(`POST ${COSTS}`, { status: 201, body: { data: cost() } });
  await openTruck(network);
  press('costs-variable-add');
  await done();

  press('costs-variable-add');
  type('cost-amount', '12');
  press('cost-sheet-done');
  // getByText throws when the text isn't there, so the bare call is a check, and it expects the
  // message right after the press.
  screen.getByText('Required');
  type('cost-name', 'Parking');
  type('cost-amount', '');
  press('cost-sheet-done');
  screen.getByText('Enter a valid amount.');
  expect(writesOn(network)).toEqual([]);
  type('cost-amount', '12');
  await done();
  expect(writesOn(network)).toMatchObject([{ json: { label: 'Parking', amount: 1200 } }]);
});

test('a sheet reads nothing by itself: it stays open also while a gateway refuses the costs', async () => {
  await openTruck(network, { costs: [cost({ ulid: 'C9', category: 'insurance', label: 'Insurance', amount: 5000 })] });
  // Lets the costs from the first load age, so that a sheet which read them on opening would run
  // into the 404 set next.
  await act(() => jest.advanceTimersByTimeAsync(40_000));
  network.answer(`GET ${COSTS}`, { status: 404, text: '' });
  press('cost-slot-insurance');
  // Gives such a read time to come back before the sheet is looked for.
  await act(() => jest.advanceTimersByTimeAsync(2000));
  screen.getByTestId('cost-sheet');
});
