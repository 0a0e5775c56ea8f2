/*
 * Plays both sides of a company at once, with the office and a driver signed in on separate phones
 * that share one back end. Requests and announcements made on one side have to show up on the
 * other, including the office's reasons. The tests wait for the sender's part to be finished
 * before they look at the receiver, since the two pages know nothing of each other. A last, short
 * test makes sure that the office can get to its account menu.
 */
import { NO_SERVER } from './support/backEnd';
import { chooseFile } from './support/phone';
import { test } from './support/secondPhone';
import { expect } from './support/test';

test('a driver’s expense and advance reach the office, and its decisions reach the driver', async ({
  page,
  backEnd,
  openAs,
  openOther,
}) => {
  await openAs('driver@tarvelo.example', '/expenses');
  await page.getByTestId('expenses-add').click();
  await page.getByRole('textbox', { name: 'Vendor (optional)' }).fill('Midnight Diesel');
  await chooseFile(page, 'receipt-camera');
  // The amount isn't typed: it has to come from the receipt that was just photographed.
  await expect(page.getByRole('textbox', { name: 'Amount', exact: true })).toHaveValue('412.86');
  // Set up before the press and awaited before the page is left, so that the expense is with the
  // server when the office looks.
  const arrived = page.waitForResponse(
    (answer) => answer.url().endsWith('/driver/expenses') && answer.status() === 201,
  );
  await page.getByTestId('expense-submit').click();
  await arrived;
  await page.goto('/advance');
  await page.getByRole('textbox', { name: 'Amount, $' }).fill('250');
  await page.getByRole('button', { name: 'Send request' }).click();
  await page.getByText('Waiting', { exact: true }).waitFor();

  const office = await openOther('boss@tarvelo.example');
  await office.getByTestId('office-chip-approvals').getByText('6 to approve').click();
  const expense = office.getByTestId(/^approval-expense-/).filter({ hasText: 'Midnight Diesel' });
  const advance = office.getByTestId(/^approval-advance-/).filter({ hasText: '$250.00' });
  await expect(expense.locator('img')).toBeVisible();

  backEnd.control.addFault(NO_SERVER);
  await expense.getByRole('button', { name: 'Approve' }).click();
  await office.getByText('Not confirmed').waitFor();
  await office.getByText('OK', { exact: true }).click();
  // Besides lifting the fault this empties the recorded requests, so the failed approval isn't
  // counted below.
  backEnd.control.reset();
  // A double click must still give one decision. Together with the declined advance that makes
  // two, and the six open items become four.
  await expense.getByRole('button', { name: 'Approve' }).dblclick();
  await advance.getByRole('button', { name: 'Decline' }).click();
  await office.getByTestId('approval-decline-note').fill('Ask again after Friday');
  await office.getByTestId('approval-decline-confirm').click();
  await office.getByTestId('tab-home').click();
  await expect(office.getByTestId('office-chip-approvals')).toHaveText('4 to approve');
  expect(backEnd.control.requests.filter(({ path }) => path.endsWith('/decision'))).toHaveLength(2);

  await page.reload();
  await expect(page.getByText('Ask again after Friday')).toBeVisible();
  await page.goto('/expenses');
  await expect(page.getByTestId('expense-card').filter({ hasText: 'Midnight Diesel' })).toContainText('Approved');
});

test('an urgent announcement heads the driver’s Home', async ({ page, backEnd, openAs, openOther }) => {
  const driver = await openOther('driver@tarvelo.example');
  // The driver's first reading of the announcements has to be over, or the new one could arrive
  // with it and the notification would prove nothing.
  await expect.poll(() => backEnd.control.find('/api/v1/driver/announcements').length).toBe(1);
  await openAs('office@tarvelo.example');
  // Waiting for the week comes first, because a page that is still empty has no revenue on it
  // either.
  await page.getByTestId('office-week').waitFor();
  await expect(page.getByTestId('office-revenue')).toHaveCount(0);
  await page.getByTestId('office-tile-announce').click();
  await page.getByTestId('announce-title').fill('Ice on I-80');
  await page.getByTestId('announce-body').fill('Park until the salt trucks are through.');
  await page.getByTestId('announce-urgent').click();
  await page.getByTestId('announce-send').click();
  await page.getByText('Send to all drivers?').waitFor();
  // The exact text leaves out the question above, which differs by its question mark.
  await page.getByText('Send to all drivers', { exact: true }).last().click();
  await page.getByText('3 drivers notified.').waitFor();
  await expect(page.getByText('Ice on I-80')).toBeVisible();

  // Hands the app a notification as the phone would; this is what makes the open page fetch the
  // announcement.
  await driver.evaluate(() => window.tarvelo?.receiveNotification?.({ data: { type: 'company_announcement' } }));
  const banner = driver.getByTestId('home-announcement');
  await expect(banner).toBeInViewport();
  await banner.getByText('Ice on I-80').click();
  await expect(driver.getByTestId(/^announcement-/).first()).toContainText('Ice on I-80');
});

test('the office reaches its account menu, which its own tabs have no button for', async ({ page, openAs }) => {
  await openAs('office@tarvelo.example');
  await page.getByTestId('tab-market').click();
  // A tab that is built ahead has one, too, for a moment.
  await page.getByTestId('header-account').filter({ visible: true }).click();
  await expect(page.getByText('Message to drivers')).toBeVisible();
  await expect(page.getByText('Log out')).toBeVisible();
});
