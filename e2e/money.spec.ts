/*
 * Drives the driver's money screens in a real browser against a back end that the tests can make
 * fail. The first test follows a settlement from the activity page to its shared PDF and then
 * saves a weekly goal. The second links three bank accounts, each with a different proof, and
 * files transactions by swiping. Faults are queued before the press that is to meet them, and the
 * requests that the back end has recorded show afterwards what the app really sent.
 */
import type { Locator, Page } from '@playwright/test';
import { EMAIL_CODE } from '../server/account/people';
import { NO_SERVER } from './support/backEnd';
import { back, button } from './support/find';
import { expect, test } from './support/test';

const BANK = '/api/v1/personal/bank';

/**
 * Drags a row sideways from its middle by the given number of pixels, to the left when the number
 * is negative. Hovering comes first because it scrolls the row into view and puts the pointer on
 * its middle; a box measured earlier could be out of date.
 */
async function swipe(row: Locator, by: number) {
  await row.hover();
  const box = await row.boundingBox();
  if (!box) throw new Error('The row is not on the screen.');
  const { mouse } = row.page();
  await mouse.down();
  // The eight steps give the page a series of move events, as a finger would, where a single jump
  // would give it one.
  await mouse.move(box.x + box.width / 2 + by, box.y + box.height / 2, { steps: 8 });
  await mouse.up();
}

/** Gives the browser a fingerprint reader that always recognises its user. */
async function addAuthenticator(page: Page) {
  const browser = await page.context().newCDPSession(page);
  await browser.send('WebAuthn.enable');
  const abilities = { hasResidentKey: true, hasUserVerification: true, isUserVerified: true };
  await browser.send('WebAuthn.addVirtualAuthenticator', {
    options: { protocol: 'ctap2', transport: 'internal', ...abilities },
  });
}

test('a driver goes from the year’s net to one settlement, shares it, and sets a weekly goal', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/activity');
  await button(page, /^\d+ settlements?$/).click();
  await button(page, /^Week \d+/)
    .first()
    .click();
  await expect(page).toHaveURL('/statements/DST1');
  await expect(page.getByText('TONU')).toBeVisible();
  await expect(page.getByText('Released by the office, payment is on its way.')).toBeVisible();

  // Nothing clears this fault before the second press, so the test counts on it to spoil one
  // request and let the next through.
  backEnd.control.addFault({ path: '/api/v1/driver/settlements/DST1/pdf', status: 500 });
  await button(page, 'Share PDF').click();
  await expect(page.getByText('Couldn’t share')).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'Share PDF').click();
  await expect
    .poll(() => page.evaluate(() => window.tarvelo?.sharedFiles))
    .toEqual([{ uri: expect.stringMatching(/statement-DST1\.pdf$/), mimeType: 'application/pdf' }]);

  await back(page);
  await page.getByTestId('header-account').filter({ visible: true }).click();
  await page.getByText('Weekly goal').click();
  const goal = page.getByLabel('Weekly goal ($)');
  await expect(goal).toHaveValue('3000');
  // Typed with a sign and a comma, the goal must still be read as 2750, which the button further
  // down shows as $2,750.00.
  await goal.fill('$2,750');
  backEnd.control.addFault(NO_SERVER);
  await button(page, 'Save').click();
  await expect(page.getByText(/^No answer came/)).toBeVisible();
  backEnd.control.clearFaults();
  await button(page, 'Save').click();
  await expect(page).toHaveURL('/more');
  // Loading the page anew drops what the app held in memory, so the amount shown has to come from
  // what was saved.
  await page.goto('/weekly-goal');
  await expect(button(page, 'Remove goal ($2,750.00)')).toBeVisible();
});

test('a driver links a bank by e-mail code, adds a passkey, proves it, and files by swipe', async ({
  page,
  backEnd,
  openAs,
}) => {
  // The reader has to be in place before a passkey is created or asked for.
  await addAuthenticator(page);
  await openAs('driver@tarvelo.example', '/activity');
  await page.getByRole('tab', { name: 'Transactions' }).click();
  await button(page, 'Connect bank').click();
  const code = page.getByLabel('Verification code');
  await code.fill('111111');
  await button(page, 'Continue to bank').click();
  await expect(page.getByText('The code is invalid or expired.')).toBeVisible();
  await code.fill(EMAIL_CODE);
  await code.press('Enter');
  // Each linked account has one Disconnect button, so their number, 1, 2 and then 3, tells that a
  // link went through.
  await expect(button(page, 'Disconnect')).toHaveCount(1);

  await back(page);
  await button(page, 'Add account').click();
  await code.fill(EMAIL_CODE);
  await button(page, 'Create passkey').click();
  await expect(button(page, 'Disconnect')).toHaveCount(2);

  await page.goto('/activity');
  await page.getByRole('tab', { name: 'Transactions' }).click();
  // The right passkey on a challenge that the server never gave opens nothing.
  const options = { challenge: 'bWFkZS11cC1jaGFsbGVuZ2U', userVerification: 'required' };
  // The reader signs this challenge willingly, and it is the server that turns the signature down.
  // The next attempt gets real options.
  backEnd.control.addFault({ path: `${BANK}/passkey/options`, status: 200, body: { options } });
  await button(page, 'Add account').click();
  await expect(page.getByText('The passkey could not be verified.')).toBeVisible();
  await button(page, 'Confirm with Face ID / fingerprint').click();
  await expect(button(page, 'Disconnect')).toHaveCount(3);
  // One refused proof and one accepted; creating the passkey didn't use this address.
  expect(backEnd.control.find(`${BANK}/passkey/verify`)).toHaveLength(2);

  await button(page, 'Review 5 transactions').last().click();
  const fuel = page.getByTestId('transaction-BA1-T1');
  const filing = `${BANK}/transactions/BA1-T1/categorize`;
  // The first filing fails, so the row must stay and allow a second swipe. Both attempts are
  // recorded, which is why fuel stands twice in the list below.
  backEnd.control.addFault({ path: filing, status: 500, delayMs: 200 });
  await swipe(fuel, -140);
  await button(page, 'OK').click();
  await swipe(fuel, -140);
  await expect(fuel).toBeHidden();

  // Without a suggested category the swipe opens the sheet; leaving that closes the row again.
  const market = page.getByTestId('transaction-BA1-T2');
  const closedAt = (await market.boundingBox())?.x;
  await swipe(market, -140);
  await button(page, 'Cancel').click();
  // The next swipe starts from the row's measured place, so it has to wait until the row has slid
  // back.
  await expect.poll(async () => (await market.boundingBox())?.x).toBe(closedAt);
  await swipe(market, 140);
  await expect(market).toBeHidden();
  await expect(page.getByTestId('filing-sheet')).toBeHidden();
  // The cancelled sheet adds no entry here: two attempts for fuel and one for the swipe to the
  // right are all that was sent.
  await expect
    .poll(() => backEnd.control.find(`${BANK}/transactions/*`).map(({ json }) => json))
    .toEqual([
      { action: 'expense', category: 'fuel' },
      { action: 'expense', category: 'fuel' },
      { action: 'personal' },
    ]);

  await back(page);
  // Of the five transactions two are filed by now, which leaves three.
  await expect(button(page, 'Review 3 transactions').last()).toBeVisible();
  await back(page);
  await expect(page.getByTestId('bank-transaction').first()).toContainText('Red Barn Travel PlazaFuel−$420.00');
});
