/*
 * Takes a load through its stops by swiping, with the server gone for part of the way, and checks
 * that the steps made meanwhile reach the back end complete and in order. Steps and papers wait on
 * the phone, survive a reload and are sent once the server is back. `handIn` covers the detour
 * through the uploader.
 */
import type { Page } from '@playwright/test';
import { NO_SERVER } from './support/backEnd';
import { back } from './support/find';
import { countWaiting, loadScanner, swipe } from './support/phone';
import { expect, test } from './support/test';

const LOAD = '/api/v1/driver/loads/CL1';

/** The uploader has opened with the scanner: its pages are handed in, whatever becomes of them, and the load is back. */
async function handIn(page: Page, file: string) {
  await expect(page.getByText(file)).toBeVisible();
  await page.getByTestId('upload-submit').click();
  await expect(page.getByText(file)).toBeHidden();
  await back(page);
  // The next swipe needs the load's screen, so this waits until the uploader is gone.
  await expect(page.getByTestId('upload-submit')).toBeHidden();
}

test('a load goes from dispatched to delivered, half the way without a server and with a restart', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/loads/CL1');
  await expect(page.getByTestId('next-action')).toBeVisible();
  await loadScanner(page);
  await swipe(page, 'Arrive · Stop 1');
  await expect(page.getByTestId('detention-1')).toContainText('On dock 0h 00m');

  backEnd.control.addFault(NO_SERVER);
  await page.getByTestId('checklist-trailer-1').click();
  // Spaces are dropped and letters raised: `v 531 20` becomes V53120, and `ab 4471` below becomes
  // AB4471.
  await page.getByTestId('checklist-trailer-input').fill('v 531 20');
  await page.getByTestId('checklist-trailer-save').click();
  await expect(page.getByTestId('checklist-trailer-1')).toContainText('Hooked · V53120');
  await page.getByTestId('checklist-seal-1').click();
  await page.getByTestId('checklist-seal-input').fill('ab 4471');
  await page.getByTestId('checklist-seal-save').click();

  // Without a paper this swipe leads to the offer to add a BOL. The same swipe is repeated once
  // the paper is waiting, and then the departure counts.
  await swipe(page, 'Depart · Stop 1');
  await page.getByText('Add BOL').click();
  await handIn(page, 'BOL_L-8000456221.pdf');
  await expect(page.getByTestId('checklist-paper-1')).toContainText('Waiting to send');
  await swipe(page, 'Depart · Stop 1');
  await expect(page.getByTestId('stop-recorded-1')).toHaveText('Hooked · V53120 · Seal AB4471');

  await page.reload();
  await expect(page.getByTestId('next-action')).toBeVisible();
  await loadScanner(page);
  await swipe(page, 'Arrive · Stop 2');
  // The seal number was entered at stop 1, so it has to survive the reload to be compared here.
  await page.getByTestId('checklist-seal-match-2').click();
  await expect(page.getByText('Seal AB4471 checked')).toBeVisible();

  backEnd.control.reset();
  await swipe(page, 'Deliver at stop 2');
  await page.getByText('Add POD photo').click();
  await handIn(page, 'POD_L-8000456221.pdf');
  await expect(page.getByTestId('load-status')).toHaveText('Delivered');
  await expect(page.getByTestId('next-action')).toBeHidden();

  await expect.poll(() => backEnd.control.find(`${LOAD}/documents`).length).toBe(2);
  // Papers are left out because their place among the steps isn't what is checked. The load's own
  // path is cut off, so `/api/v1/driver/loads/CL1/status` becomes `/status`.
  const heard = backEnd.control
    .find(`${LOAD}/*`)
    .filter(({ path }) => !path.endsWith('/documents'))
    .map(({ path, json }) => `${path.slice(LOAD.length)} ${JSON.stringify(json)}`);
  // Trailer and seal were saved separately but arrive as one change, ahead of the departure. The
  // arrival at stop 1 isn't listed, as it was sent before the reset.
  expect(heard).toEqual([
    '/stops/1 {"trailer_action":"hook","trailer_number":"V53120","seal_number":"AB4471"}',
    '/status {"action":"departed","stop_sequence":1}',
    '/status {"action":"arrived","stop_sequence":2}',
    '/stops/2 {"seal_number":"AB4471"}',
    '/status {"action":"delivered","stop_sequence":2}',
  ]);
});

test('a step that was sent stays through a restart, although the load could not be read since', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/loads/CL1');
  await expect(page.getByTestId('next-action')).toBeVisible();
  // The pattern ends at the load itself, so reading it fails while `/status` below it still gets
  // through. The route outlasts the reload, so the next step shown at the end must come from what
  // the phone has kept.
  await page.route(`**${LOAD}`, (route) => route.abort());
  await swipe(page, 'Arrive · Stop 1');
  await expect.poll(() => countWaiting(page)).toBe(0);
  expect(backEnd.control.find(`${LOAD}/status`)).toHaveLength(1);

  await page.reload();
  await expect(page.getByTestId('next-action')).toHaveText('Depart · Stop 1');
});
