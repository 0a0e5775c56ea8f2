/*
 * Types known figures into the profit, forecast and axle tools and compares the exact results on
 * the screen, so a change in a formula or in its rounding shows here. The figures build on each
 * other: costs set up first go into the week and the load, and each axle step changes a few
 * weights or settings of the step before. Reloads and a silent server in between show what the
 * phone keeps by itself and what it must ask the account for.
 */
import type { Page } from '@playwright/test';
import { SAMPLE_PASSWORD } from '../server/account/people';
import { NO_SERVER } from './support/backEnd';
import { button, field, shown } from './support/find';
import { expect, test } from './support/test';

const OWNER = 'owner@tarvelo.example';

async function fill(page: Page, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields)) await field(page, name).fill(text);
}

async function addExpense(page: Page, card: string, preset: string, amount: string) {
  await page.getByTestId(`${card}-add`).click();
  await page.getByTestId('expense-type').click();
  await page.getByTestId(`expense-type-opt-${preset}`).click();
  await page.getByTestId('expense-amount').fill(amount);
}

test('an owner-operator sets up the costs, judges a week and a load, and finds it all again without signal', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(OWNER, '/more');
  await page.getByTestId('open-profit').click();
  await expect(page.getByTestId('profit-costs')).toContainText('Truck 801 · Trailer 5401');
  await page.getByLabel('Edit costs').click();
  await page.getByTestId('calc-truck').click();
  await page.getByTestId('cost-sheet').getByText('Credit · $1,850.00/mo').click();
  await page.getByTestId('calc-trailer').click();
  await button(page, 'None').click();
  await addExpense(page, 'calc-fixed', 'cargo_insurance', '400');
  await button(page, 'Done').click();
  await addExpense(page, 'calc-variable', 'dispatch', '10');
  // Playwright clicks the middle of an element unless told otherwise; this click lands near the
  // upper left corner of Close.
  await button(page, 'Close').click({ position: { x: 20, y: 20 } });
  await expect(page.getByTestId('calc-summary')).toContainText('Fixed / week$567.31');
  await page.getByLabel('Back').filter({ visible: true }).click();
  await expect(page.getByTestId('profit-costs')).toContainText(
    'Truck 801$567.31/week fixed · $0.66/mi running · 10% of gross',
  );

  // Commas in numbers are accepted. The week ends $883.31 short of the target: the rise from 2.50
  // to 2.93 over 2,300 miles, less the 10%, brings about $890.
  await fill(page, {
    'Rate per mile': '2.50',
    'Loaded miles': '2,000',
    'Empty miles': '300',
    'Target net / week': '4000',
  });
  await expect(page.getByTestId('week-net')).toHaveText('$3,116.69');
  await expect(page.getByTestId('week-target')).toHaveText('To clear $4,000.00 a week you need $2.93/mi');

  const verdict = page.getByTestId('load-verdict');
  await page.getByText('One load').click();
  await fill(page, { 'Load pay': '900', Days: '2', 'Loaded miles': '700', 'Deadhead miles': '100' });
  await expect(verdict).toHaveText('True netTake it$128.91$0.17/mi vs break-even');
  // The tolls come straight off the net: 128.91 - 200 = -71.09. Two of seven days carry 567.31 × 2
  // / 7 = 162.09 of the fixed costs, so $91.00 remains before them, and the verdict is that only
  // the direct costs are covered.
  await fill(page, { Tolls: '200' });
  await expect(verdict).toContainText('Covers only direct costs-$71.09');
  await expect(page.getByTestId('fixed-costs')).toContainText('This load carries $162.09 of them (2 d.)');

  // With no answer from the server, the week, the load and the costs behind them all come from the
  // phone.
  backEnd.control.addFault(NO_SERVER);
  await page.reload();
  await expect(page.getByTestId('week-net')).toHaveText('$3,116.69');
  await page.getByText('One load').click();
  await expect(verdict).toContainText('Covers only direct costs-$71.09');
  backEnd.control.clearFaults();
  await page.getByTestId('missing-truck-insurance').click();
  await expect(page).toHaveURL('/equipment/ET1');

  // The form and the expenses belong to the phone; the truck's costs stay with the account.
  await page.goto('/more');
  await page.getByTestId('log-out').click();
  await page.getByLabel('Log out?').getByRole('button', { name: 'Log out' }).click();
  await page.getByTestId('signin-email').fill('driver@tarvelo.example');
  await page.getByTestId('signin-password').fill(SAMPLE_PASSWORD);
  await page.getByTestId('signin-submit').click();
  await expect(page).toHaveURL('/home');
  backEnd.control.addFault(NO_SERVER);
  await page.goto('/tools/profit');
  await expect(page.getByTestId('profit-rpm')).toHaveValue('2.50');
  await expect(page.getByTestId('costs-unread')).toContainText('couldn’t be loaded');
  // No net is shown, rather than one that leaves out the costs.
  await expect(page.getByTestId('week-net')).toHaveCount(0);
});

test('a forecast becomes an actual, which shows its variance and is shared, copied and deleted', async ({
  page,
  backEnd,
  openAs,
}) => {
  const convert = '/api/v1/personal/calculations/CALC1/convert-to-actual';
  await openAs(OWNER, '/calculations');
  await page.getByTestId('calculation-CALC1').click();
  await button(page, 'Convert to actual').click();
  await expect(page.getByLabel('Gross revenue')).toHaveValue('6400.00');
  // 4,800 against 6,400 is -1,600, or -25%. The 1,000 miles fewer are 40% of 2,500, so the actual
  // has 1,500, of which 1,200 are loaded.
  await fill(page, { 'Gross revenue': '4,800', 'Loaded mi': '1,200' });
  await page.context().setOffline(true);
  await button(page, 'Convert').click();
  await expect(page.getByTestId('convert-form')).toContainText('No answer came');
  await page.context().setOffline(false);
  // The double click must send one request. The try without signal did not reach the server, so it
  // adds none to the count.
  await button(page, 'Convert').dblclick();
  await expect(shown(page, 'calculation-variance')).toContainText('Gross-$1,600.00 (-25%)Total miles-1,000 mi (-40%)');
  expect(backEnd.control.find(convert)).toHaveLength(1);

  await button(page, 'Share PDF').click();
  await expect
    .poll(() => page.evaluate(() => window.tarvelo?.sharedFiles))
    .toEqual([{ uri: expect.stringMatching(/calculation-.+\.pdf$/), mimeType: 'application/pdf' }]);

  // Delete below acts on the copy that is open, so the actual and the forecast are what remain.
  // The `$` in the patterns would not match a name that ends in (copy).
  await button(page, 'Duplicate').click();
  await expect(page.getByRole('heading', { name: /\(copy\)/ })).toBeVisible();
  await button(page, 'Delete').click();
  await page.getByLabel('Delete calculation?').getByRole('button', { name: 'Delete' }).click();
  await expect(page).toHaveURL('/calculations');
  await expect(page.getByText(/^Dallas – Atlanta round/)).toHaveText([/· Actual$/, /round$/]);
});

test('a driver enters a scale ticket and is told how to slide', async ({ page, openAs }) => {
  const fix = page.getByTestId('axle-fix');
  await openAs('driver@tarvelo.example', '/more');
  await page.getByTestId('open-axle').click();
  await page.getByText('Scale ticket', { exact: true }).click();
  await fill(page, { Steer: '11,500 lbs', Drives: '35000', Trailer: '32000' });
  await expect(page.getByTestId('axle-result')).toContainText('Not legal as loadedSteer11,500 / 12,000Drives35,000');
  // A slide shifts weight without changing the sum: 11,500 + 35,000 + 32,000 and 11,434 + 33,749 +
  // 33,317 are both 78,500. Three holes of 6 in make the 18 in.
  await expect(fix).toContainText('Slide tandems forward 3 hole(s) (18 in)');
  await expect(fix).toContainText('Then: steer 11,434 · drives 33,749 · trailer 33,317 lbs');

  await fill(page, { Steer: '12300', Drives: '33000' });
  await expect(fix).toContainText('No tandem or fifth-wheel setting makes it legal');
  await page.getByTestId('axle-setup').click();
  // With the bobtail weights given, the app can work out a fifth-wheel slide where it had none to
  // offer before.
  await fill(page, { 'Steer bobtail': '10000', 'Drives bobtail': '8000' });
  await expect(fix).toContainText('Slide fifth wheel back 2 notch(es) (4 in)');

  const holes = page.getByRole('textbox', { name: 'Hole spacing' });
  await holes.selectText();
  await holes.pressSequentially('4.5');
  await expect(page.getByText('Enter a whole number.')).toBeVisible();
  await expect(page.getByTestId('axle-prompt')).toContainText('Correct the marked field');
  // The tandem buttons still work while the field is marked; the step back is undone before the
  // spacing is put right.
  await page.getByLabel('One hole back').click();
  await expect(page.getByTestId('axle-weights')).toContainText(`40' 4"`);
  await page.getByLabel('One hole forward').click();
  await holes.fill('6');
  await expect(page.getByText('Enter a whole number.')).toBeHidden();

  // The absurd length is kept through the reload, so the screen must open with it and say what is
  // wrong.
  await fill(page, { 'Trailer length': '999999999' });
  await page.reload();
  await expect(page.getByTestId('axle-prompt')).toContainText('longer than 100 ft');
  await page.getByTestId('axle-setup').click();
  await fill(page, { 'Trailer length': '53', Steer: '11900' });
  await expect(page.getByTestId('axle-result')).toContainText('Legal on every axle group');
  await page.getByTestId('axle-rules').click();
  await page.getByTestId('axle-rules-opt-CA').click();
  // One hole back passes 40 feet, the limit shown for this state, and the advice is to undo that
  // same step.
  await page.getByLabel('One hole back').click();
  await expect(page.getByText(`Kingpin to rear axle over 40' 0" for this state`)).toBeVisible();
  await expect(fix).toContainText('Slide tandems forward 1 hole(s) (6 in)');
});
