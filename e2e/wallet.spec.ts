/*
 * Checks that personal papers can be shown without a server, and that sharing and deleting them
 * cope with failures. The offline tests first wait until `papersOnPhone` finds the files in local
 * storage, then cut the server off and open the app anew. `expectFullScreen` then looks at the
 * picture itself, while `countSpinners` proves that nothing was waited for on the way.
 */
import type { Page } from '@playwright/test';
import { NO_SERVER } from './support/backEnd';
import { expect, test } from './support/test';

/**
 * Gives the ids of the stored files, or an empty list while there is no cache yet.
 */
const papersOnPhone = (page: Page) =>
  page.evaluate(() => Object.keys(JSON.parse(localStorage.getItem('tarvelo.wallet_cache') ?? '{}').files ?? {}));

/** A picture that is really drawn, over the whole width of the screen. */
async function expectFullScreen(page: Page) {
  const picture = page.getByTestId('viewer-image').locator('img').first();
  await expect(picture).toBeVisible();
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(500);
  // 412 is the width of the viewport in the Playwright settings.
  expect((await picture.boundingBox())?.width).toBe(412);
  expect(await page.evaluate(() => window.tarvelo?.brightness)).toBe(1);
}

/** Counts every spinner and skeleton that is drawn from now on, for however short a time. */
const countSpinners = (page: Page) =>
  page.evaluateHandle(() => {
    const count = { seen: 0 };
    const spinners = () => document.querySelectorAll('[role=progressbar]:not([aria-valuenow]), [data-testid=skeleton]');
    // The tabs that aren't open wait for the server meanwhile.
    const notOnTheWay = '[aria-hidden=true]';
    // The observer runs after each batch of added or removed nodes and before the next drawing, so
    // a spinner shown for a single frame is caught. One that stays is counted again with each
    // batch: only zero has a clear meaning. Bars with `aria-valuenow` show real progress and are
    // left out.
    new MutationObserver(() => {
      count.seen += [...spinners()].filter((spinner) => !spinner.parentElement?.closest(notOnTheWay)).length;
    }).observe(document.body, { childList: true, subtree: true });
    return count;
  });

test('without signal the licence and the medical card are three taps away, full screen and bright', async ({
  page,
  backEnd,
  openAs,
}) => {
  // The papers come by themselves, before anybody has asked for one.
  await openAs('driver@tarvelo.example');
  await expect.poll(() => papersOnPhone(page)).toEqual(['DW1', 'DW2', 'DW3', 'DW4']);
  backEnd.control.addFault(NO_SERVER);

  for (const paper of ['DW1', 'DW3']) {
    await page.goto('/');
    await page.getByTestId('header-account').click();
    const spinners = await countSpinners(page);
    await page.getByTestId('open-documents').click();
    await page.getByTestId(`docs-show-${paper}`).click();
    await expectFullScreen(page);
    expect(await spinners.evaluate(({ seen }) => seen)).toBe(0);
  }
  expect(await page.evaluate(() => window.tarvelo?.captureBlockedBy)).toEqual(['wallet-viewer']);
  const shared = page.waitForEvent('download');
  await page.getByTestId('share-file').click();
  expect((await shared).suggestedFilename()).toBe('medical-card.jpg');
  await page.getByTestId('viewer-close').click();
  await expect(page.getByTestId('docs-required')).toBeVisible();
  // Closing the viewer has to undo both the brightness and the block on screen captures.
  expect(await page.evaluate(() => [window.tarvelo?.brightness, window.tarvelo?.captureBlockedBy])).toEqual([null, []]);
});

test('without signal the papers of the own truck are two taps away', async ({ page, backEnd, openAs }) => {
  await openAs('owner@tarvelo.example');
  await expect.poll(async () => (await papersOnPhone(page)).length).toBe(10);
  backEnd.control.addFault(NO_SERVER);
  await page.goto('/');
  await page.getByTestId('home-my-truck-cab').click();
  await page.getByTestId('cab-show-registration').click();
  await expectFullScreen(page);
});

test('a link that could not be revoked says so, and a licence goes with both of its sides', async ({
  page,
  backEnd,
  openAs,
}) => {
  const LICENCE = '/api/v1/personal/documents/DW1';
  await openAs('driver@tarvelo.example', '/wallet/DW1');
  await page.getByTestId('doc-share').click();
  backEnd.control.addFault({ path: `${LICENCE}/share`, status: 500 });
  await page.getByText('Revoke now').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  // The button must still be there after the failure, so that the user can try again.
  await page.getByText('Revoke now').click();
  await expect(page.getByText('Revoke now')).toBeHidden();
  const link = await page.evaluate(() => window.tarvelo?.sharedTexts?.[0]?.match(/http\S+/)?.[0]);
  // This fetch runs in the test process, outside the app and its session, as a stranger's would.
  await expect.poll(async () => (await fetch(String(link))).status).toBe(404);

  // The front is gone already: another phone was faster.
  backEnd.control.addFault({ path: LICENCE, method: 'DELETE', status: 404 });
  await page.getByTestId('doc-delete').click();
  await page.getByText('Delete', { exact: true }).last().click();
  await expect(page).toHaveURL('/home');
  // A 404 for the front counts as deleted, so the back, DW2, must still be removed.
  expect(backEnd.control.find('/api/v1/personal/documents/DW2').map(({ method }) => method)).toContain('DELETE');
});
