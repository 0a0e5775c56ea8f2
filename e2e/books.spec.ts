/*
 * Takes receipts, lumper payments, pay statements, away days and the tax package through their
 * forms, and checks both the screen and the requests that the server received. The connection
 * breaks in different ways: the phone is offline, the server gives no answer, or the answer is
 * lost after the server took the request. An entry made through such a break must be there once,
 * neither lost nor doubled. What the app hands to the phone, such as shared files and opened
 * addresses, is read from `window.tarvelo`.
 */
import type { Page } from '@playwright/test';
import { day } from '@/demo/dates';
import { textsOf } from '../server/http/received';
import { type BackEnd, NO_SERVER } from './support/backEnd';
import { button, field } from './support/find';
import { chooseFile, countWaiting } from './support/phone';
import { expect, test } from './support/test';

const DRIVER = 'driver@tarvelo.example';
const OWNER = 'owner@tarvelo.example';
const EXPENSES = '/api/v1/driver/expenses';
const STATEMENTS = '/api/v1/personal/statements';

const posted = ({ control }: BackEnd, path: string) => control.find(path).filter(({ method }) => method === 'POST');
/**
 * Several buttons can bear one name; the last in the document is taken.
 */
const press = (page: Page, name: string) => button(page, name).last().click();

test('a receipt fills the untouched fields, is sent without signal, outlives the app and arrives once', async ({
  page,
  context,
  backEnd,
  openAs,
}) => {
  await openAs(DRIVER, '/expenses');
  await page.getByTestId('expenses-add').click();
  await page.getByTestId('expense-submit').click();
  await expect(page.getByText('Add a photo of the receipt.')).toBeInViewport();

  // Typed before the photo, so the reading of the receipt must leave it alone while it fills the
  // untouched amount.
  await field(page, 'Vendor (optional)').fill('Midnight Diesel');
  await chooseFile(page, 'receipt-camera');
  await expect(page.getByText('Filled from the receipt')).toBeVisible();
  await expect(field(page, 'Amount')).toHaveValue('412.86');
  await expect(field(page, 'Vendor (optional)')).toHaveValue('Midnight Diesel');

  await context.setOffline(true);
  await press(page, 'Send $412.86 for approval');
  await expect(page.getByTestId('expense-card').filter({ hasText: /Pending.*Midnight Diesel/ })).toBeVisible();
  // The page closes but its context stays, and with it the storage where the unsent expense lies.
  await page.close();

  // The fault comes before the signal, so the app can load but the expense cannot leave. The
  // single card seen next therefore comes from the phone.
  backEnd.control.addFault(NO_SERVER);
  await context.setOffline(false);
  const opened = await context.newPage();
  await opened.goto('/expenses');
  const cards = opened.getByTestId('expense-card');
  await expect(cards).toHaveText([/Pending.*Midnight Diesel/]);

  backEnd.control.clearFaults();
  await opened.reload();
  // Nothing may be left waiting before the cards are counted, or the new one could still be on its
  // way.
  await expect.poll(() => countWaiting(opened)).toBe(0);
  await expect(cards).toHaveCount(8);
  await expect(cards.filter({ hasText: 'Midnight Diesel' })).toHaveCount(1);

  const parts = posted(backEnd, EXPENSES).at(-1)?.parts ?? [];
  // `toEqual` also fails on an extra field. The amount travels in cents, 412.86 as 41286, and the
  // vendor is the typed one.
  expect(textsOf(parts)).toEqual({
    category: 'fuel',
    amount_cents: '41286',
    expense_date: day(-1),
    truck: 'DT1',
    vendor: 'Midnight Diesel',
    notes: '108.4 gal diesel',
    extraction_ulid: expect.any(String),
  });
  const photos = parts.flatMap((part) => ('file' in part ? [[part.name, part.file.bytes.toString('hex', 0, 2)]] : []));
  expect(photos).toEqual([['receipt', 'ffd8']]);
});

test('Home and a load lead to the forms, and a lumper goes with its load and place', async ({
  page,
  context,
  backEnd,
  openAs,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 41.5934, longitude: -87.3464 });
  await openAs(DRIVER);
  await page.getByTestId('quick-expense').click();
  await expect(page.getByTestId('expense-load')).toContainText('General business expense');

  await page.goto('/loads/CL1');
  await page.getByTestId('chip-add-expense').click();
  await expect(page.getByTestId('expense-load')).toContainText('L-8000456221');
  await page.getByLabel('Back').last().click();
  await page.getByTestId('row-lumper').click();
  await field(page, 'Amount paid').fill('150');
  await field(page, 'BOL / PO #').fill('90417');
  await press(page, 'Save lumper');
  await expect(page.getByText('Add a photo of the receipt.')).toBeInViewport();
  await chooseFile(page, 'receipt-library');
  await page.getByTestId('receipt-0').waitFor();
  // The browser's own Back, which ends nowhere: the question holds it up.
  void page.goBack().catch(() => {});
  // The form must be as it was after this, since it is saved next without being filled again.
  await press(page, 'Keep editing');
  await press(page, 'Save lumper');
  await expect(page).toHaveURL('/loads/CL1');
  await expect.poll(() => posted(backEnd, EXPENSES).length).toBe(1);
  expect(textsOf(posted(backEnd, EXPENSES)[0]?.parts ?? [])).toMatchObject({ load: 'CL1', location_lat: '41.5934' });

  await page.goto('/lumpers');
  await page.getByTestId('lumper-row').filter({ hasText: 'BOL 90417' }).click();
  await press(page, 'Send PDF receipt');
  await expect.poll(() => page.evaluate(() => window.tarvelo?.sharedFiles?.[0]?.uri)).toContain('lumper-receipt-');
});

test('without signal, the forms that a load opens still name that load', async ({ page, backEnd, openAs }) => {
  await openAs(DRIVER, '/loads/CL1');
  // The load has to be on the screen before the server goes silent; the forms then take its number
  // from what the app already has.
  await page.getByTestId('row-lumper').waitFor();
  backEnd.control.addFault(NO_SERVER);
  for (const opener of ['chip-add-expense', 'row-lumper']) {
    await page.getByTestId(opener).click();
    await expect(page.getByTestId('expense-load')).toContainText('L-8000456221');
    await page.getByLabel('Back').last().click();
  }
});

test('an owner-operator has a statement of two pages read, corrects a line and saves it', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(OWNER, '/personal/statement-new');
  for (const pages of [1, 2]) {
    await chooseFile(page, 'statement-add-page');
    // Each page must be listed before the next is chosen.
    await expect(page.getByTestId(/^statement-page-/)).toHaveCount(pages);
  }
  await press(page, 'Read automatically');
  await expect(page.getByText('off by $90.00')).toBeVisible();
  await expect(page.getByText('9 of 10 readings left')).toBeVisible();
  expect(posted(backEnd, `${STATEMENTS}/extract`)[0]?.parts.map(({ name }) => name)).toEqual(['files[]', 'files[]']);
  await field(page, 'Fuel advance').fill('500');
  await expect(page.getByText('off by')).toBeHidden();

  // The server takes it, and the signal is gone before it can say so.
  backEnd.control.addFault({ path: STATEMENTS, method: 'POST', drop: 'answer', times: Number.POSITIVE_INFINITY });
  // The statement is stored though the app is not told so. Saving again must not make a second
  // one, which the single Tulsa to Denver choice at the end confirms.
  await press(page, 'Save statement');
  await page.getByText('Not confirmed').waitFor();
  await press(page, 'OK');
  backEnd.control.clearFaults();
  await press(page, 'Save statement');
  await expect(page).toHaveURL('/home');
  expect(posted(backEnd, STATEMENTS).at(-1)?.json).toMatchObject({
    net_cents: 391_500,
    lines: [{ origin: 'Tulsa, OK' }, {}, { label: 'Fuel advance', amount_cents: 50_000 }, {}, {}],
  });

  await page.goto('/personal/expense-new');
  await expect(page.getByRole('radio', { name: 'Tulsa, OK → Denver, CO' })).toHaveCount(1);
});

test('an owner-operator marks a week away, orders the tax package and gets it', async ({ page, backEnd, openAs }) => {
  await openAs(OWNER, '/activity');
  await page.getByText('Per diem deductions accrued').click();
  const accrued = page.getByTestId('per-diem');
  const week = page.getByLabel('Toggle whole week').nth(1);
  await week.waitFor();
  const before = await accrued.innerText();
  await week.click();
  await expect(week).toBeChecked();
  // The text before was read as `innerText`, so it is compared as such; the default text content
  // could differ without any change in the sum.
  await expect(accrued).not.toHaveText(before, { useInnerText: true });
  // One request with seven days: `length` is matched as a property of the array.
  expect(posted(backEnd, '/api/v1/personal/away-days')).toMatchObject([{ json: { days: { length: 7 } } }]);

  await page.getByLabel('Back').last().click();
  await press(page, 'Tax package for accountant');
  await press(page, 'Generate package');
  await expect(page.getByText('Generating… this can take a minute.')).toBeVisible();
  await page.getByTestId('tax-share').click({ timeout: 15_000 });
  const opened = await page.evaluate(() => window.tarvelo?.openedAddresses?.at(-1));
  // The test fetches the address itself, so the link must work outside the page. With no address,
  // `fetch` throws and the test fails.
  expect((await fetch(opened ?? '')).headers.get('content-type')).toContain('zip');
});
