/*
 * Checks what ties a driver to other people: the carrier's papers and reviews, a public resume,
 * invitations, recommendations and chats. Each test opens the app as a signed-in driver and works
 * through the screens by their test ids. Where a lost connection matters, the test adds a fault,
 * sees the failure reported, clears the fault and presses again. What leaves the app, such as a
 * shared link or a text message, is read from window.tarvelo, which a page load starts afresh.
 */
import type { Page } from '@playwright/test';
import { NO_SERVER } from './support/backEnd';
import { expect, test } from './support/test';

const DRIVER = 'driver@tarvelo.example';

/**
 * Waits for the message before pressing OK, so that a dialog with another text makes the test fail
 * instead of being closed unnoticed. A part of the message is enough.
 */
async function dismiss(page: Page, text: string) {
  await page.getByText(text).waitFor();
  await page.getByText('OK', { exact: true }).click();
}

test('a driver acknowledges a policy’s new version, opens a paper and reviews the carrier', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(DRIVER, '/carriers');
  await page.getByText('Northline Freight', { exact: true }).click();
  const policy = page.getByTestId('carrier-policy-POL3');
  await policy.click();
  await page.getByTestId('policy-review-current').click();
  await page.getByText('One passenger of 12 years').waitFor();
  // The acknowledgment must not count as given while the server can't be reached; the dialog has
  // to be closed before the second try.
  backEnd.control.addFault(NO_SERVER);
  await page.getByTestId('policy-acknowledge').click();
  await dismiss(page, 'Not confirmed');
  backEnd.control.clearFaults();
  await page.getByTestId('policy-acknowledge').click();
  await dismiss(page, 'Your carrier now sees your acknowledgment.');
  await expect(policy).toContainText('Version 2 · acknowledged');
  await expect(policy).not.toContainText('Needs acknowledgment');

  // Listening starts before the click, as a quick download could otherwise be over before anyone
  // waits for it.
  const download = page.waitForEvent('download');
  await page.getByText('Certificate of insurance').click();
  expect((await download).suggestedFilename()).toBe('coi_insurance-CDOC02.pdf');

  await page.getByTestId('carrier-review-rate').click();
  await page.getByTestId('review-rating-4').click();
  await page.getByTestId('review-text').fill('Paid on time, and home every weekend.');
  await page.getByTestId('review-save').click();
  await dismiss(page, 'Thanks — your review');
  await page.reload();
  await expect(page.getByTestId('carrier-review')).toContainText('home every weekend');
});

test('a driver publishes the profile from among the jobs, fills it and takes its link back', async ({
  page,
  openAs,
}) => {
  await openAs(DRIVER, '/market/feed?segment=jobs');
  // The markup in the headline is there to show, further down, that the public page prints it as
  // text.
  await page.getByTestId('resume-card-headline').fill('CDL-A <b>reefer</b>');
  // No state is chosen yet, so the first attempt has to stop at the required field.
  await page.getByTestId('resume-card-publish').click();
  await page.getByText('Required', { exact: true }).waitFor();
  await page.getByTestId('resume-card-state').click();
  await page.getByTestId('resume-card-state-opt-AZ').click();
  await page.getByTestId('resume-card-publish').click();
  await dismiss(page, 'Your resume is live');
  await page.getByTestId('resume-card-share').click();
  const sharedLink = () => page.evaluate(() => window.tarvelo?.sharedTexts?.[0] ?? '');
  await expect.poll(sharedLink).toContain('/drivers/');
  const link = await sharedLink();
  // This request comes from the test and not from the page, so it carries no session: the link has
  // to work for anyone who holds it.
  expect(await (await fetch(link)).text()).toContain('CDL-A &lt;b&gt;reefer');

  await page.getByTestId('resume-card-edit').click();
  const chips = ['reefer', 'flatbed', 'tanker'].map((value) => page.getByTestId(`resume-equipment-${value}`));
  // The chips are pressed in a row without waiting for the result of each, and no press may undo
  // another. They are checked at once and again after the reload.
  for (const chip of chips) await chip.click();
  for (const chip of chips) await expect(chip).toBeChecked();
  await page.getByTestId('resume-regenerate').click();
  // The variable still holds the old address, which has to stop working once a new link is made.
  await expect.poll(async () => (await fetch(link)).status).toBe(404);
  await page.reload();
  for (const chip of chips) await expect(chip).toBeChecked();
});

test('a driver finds one friend among 2,000 and texts the link; a stranger finds its code in the sign-up form', async ({
  page,
  openAs,
}) => {
  // The script runs ahead of the app's own code at each page load, so it must be registered before
  // the app is opened.
  await page.addInitScript(() => {
    const contacts = Array.from({ length: 2000 }, (_, n) => ({ name: `Friend ${n}`, phones: [`(555) 01${n}`] }));
    window.tarvelo = { contacts };
  });
  await openAs(DRIVER, '/invite');
  await page.getByTestId('invite-allow').click();
  await page.getByTestId('invite-btn-1').waitFor();
  // Two thousand friends may not mean two thousand buttons: the list draws just a part of them at
  // a time.
  expect(await page.getByTestId(/^invite-btn-/).count()).toBeLessThan(60);
  // Friends are numbered from 0 and rows from 1, so Friend 1999 sits in row 2000 and has the
  // number (555) 011999.
  await page.getByTestId('invite-search').fill('friend 1999');
  await expect(page.getByTestId('invite-2000')).toBeInViewport();
  await page.getByTestId('invite-btn-2000').click();
  await page.getByTestId('invited-2000').waitFor();
  const sms = decodeURIComponent(await page.evaluate(() => window.tarvelo?.openedAddresses?.[0] ?? ''));
  // Checks the recipient and takes the code from the end of the message. Without a match the code
  // is empty, and the invitation below isn't found.
  const [, code = ''] = /^sms:\(555\) 011999\?body=.*\/i\/(\w+)$/.exec(sms) ?? [];

  // The session token lies in this storage, so clearing it turns the driver into a stranger.
  await page.evaluate(() => localStorage.clear());
  // The code is given in small letters, yet the form has to show it as it was issued.
  await page.goto(`/i/${code.toLowerCase()}`);
  await page.getByText('Dana Rivers invited you to Tarvelo').waitFor();
  await page.getByTestId('landing-get-started').click();
  await expect(page.getByTestId('signup-invite-code')).toHaveValue(code);
});

test('a member who follows an invite link without signal accepts it at the second try', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(DRIVER, '/i/TRV00002');
  await page.getByText('Owen Marsh invited you to Tarvelo').waitFor();
  backEnd.control.addFault(NO_SERVER);
  await page.getByTestId('landing-accept').click();
  await page.getByText(/^No answer came/).waitFor();
  backEnd.control.clearFaults();
  await page.getByTestId('landing-accept').click();
  await expect(page.getByTestId('landing-done')).toHaveText('Done — Owen Marsh will see that you joined.');
  await page.getByTestId('landing-continue').click();
  await expect(page).toHaveURL(/\/home$/);
});

test('a driver recommends a connection and opens their chat', async ({ page, openAs }) => {
  await openAs(DRIVER, '/connections');
  await page.getByTestId('recommend-U_CONN').click();
  await page.getByTestId('recommend-text').fill('Never late, and never a scratch.');
  await page.getByTestId('recommend-save').click();
  await dismiss(page, 'Thanks — your recommendation');
  await page.getByTestId('message-U_CONN').click();
  await expect(page).toHaveURL(/chats\/market\//);
  // Counting visible matches keeps a copy of the name on a hidden screen from disturbing the
  // check.
  await expect(page.getByText('Andre Fontaine').filter({ visible: true })).toHaveCount(1);
});
