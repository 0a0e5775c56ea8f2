/*
 * Drives two upkeep journeys through the app in a browser against a sample back end: a truck's
 * service plan with a logged oil change, and a driver's inspection report. Both lose an answer
 * after the request has arrived, then check that the retry counts as the same record. `openAs`
 * opens the app as a given user, while `backEnd.control` injects faults and returns the requests
 * that came in. The steps build on each other's numbers and stored data, so their order matters.
 */
import { NO_SERVER } from './support/backEnd';
import { chooseFile } from './support/phone';
import { expect, test } from './support/test';

const MAINTENANCE = '/api/v1/personal/maintenance';
const DVIRS = '/api/v1/driver/dvirs';

test('an owner-operator plans an oil change, logs it with an invoice, and the plan moves on', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('owner@tarvelo.example', '/equipment/service?ulid=ET1&type=truck&unit=801');
  const oilChange = page.getByTestId('service-row-oil_change');
  await oilChange.click();
  await page.getByTestId('service-edit-remove').click();
  await page.getByRole('button', { name: 'Remove from plan' }).last().click();
  await expect(oilChange).toBeHidden();

  await page.getByTestId('service-add').click();
  await page.getByTestId('service-add-oil_change').click();
  await page.getByTestId('service-add-miles').fill('10,000');
  await page.getByTestId('service-add-save').click();
  // With an interval of 10,000 miles, 7,660 left means 2,340 driven since the last change. At
  // 521,900 the same plan is 1,900 overdue, so it was due at 520,000, last done at 510,000, and
  // the odometer stood at 512,340.
  await expect(oilChange).toContainText('7,660 mi left');

  await page.getByTestId('service-update-odometer').click();
  await page.getByTestId('service-odometer-input').fill('521900');
  await page.getByTestId('service-odometer-save').click();
  await expect(oilChange).toContainText('1,900 mi overdue');

  await oilChange.click();
  await page.getByTestId('service-log').click();
  await expect(page.getByTestId('mn-odometer')).toHaveValue('521900');
  await page.getByTestId('mn-cost').fill('$412.50');
  await chooseFile(page, 'mn-add-file', 'server/public/files/statement.pdf');
  await expect(page.getByTestId('mn-file-0')).toContainText('statement.pdf');

  // The record arrives, but its answer is lost: the second try must be known as the same one.
  backEnd.control.addFault({ ...NO_SERVER, path: MAINTENANCE, drop: 'answer' });
  await page.getByTestId('mn-save').click();
  await expect(page.getByText('Not confirmed')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();
  backEnd.control.clearFaults();
  await page.getByTestId('mn-save').click();

  await expect(oilChange).toContainText('On track');
  await expect(oilChange).toContainText('10,000 mi left');
  await expect(oilChange).toContainText('Due at 531,900 mi');
  const tries = backEnd.control.find(MAINTENANCE).filter(({ method }) => method === 'POST');
  // A Set folds equal keys into one, so this holds only if the tries share a single key. A try
  // without the header would add `undefined`, which `expect.any(String)` refuses.
  expect(new Set(tries.map(({ headers }) => headers['idempotency-key']))).toEqual(new Set([expect.any(String)]));
  // The typed `$412.50` travels as whole cents.
  expect(tries.at(-1)?.parts).toContainEqual({ name: 'cost_cents', value: '41250' });
  expect(tries.at(-1)?.parts.at(-1)).toMatchObject({ name: 'files[]', file: { name: 'statement.pdf' } });
});

test('a company driver’s inspection with a defect and a photo, filed without signal, arrives once', async ({
  page,
  backEnd,
  openAs,
}) => {
  // Home has read the assigned truck; then the app starts anew in a yard where the server can't be reached.
  await openAs('driver@tarvelo.example');
  // This key shows that the equipment answer has reached the phone's storage. If the server went
  // away earlier, the form might not know unit 2478.
  await page.waitForFunction(() => Object.keys(localStorage).some((key) => key.includes('["driver","equipment"')));
  backEnd.control.addFault(NO_SERVER);
  await page.goto('/dvir');
  await page.getByTestId('dvir-new').click();

  await expect(page.getByTestId('dvir-unit')).toContainText('2478');
  await page.getByTestId('dvir-odometer').fill('284,512');
  await page.getByTestId('dvir-zone-brakes-defect').click();
  await page.getByTestId('dvir-zone-brakes-major').click();
  await page.getByTestId('dvir-zone-brakes-note').fill('Air leak at the rear axle');
  await chooseFile(page, 'dvir-zone-brakes-camera');
  await expect(page.getByTestId('dvir-zone-brakes-photo-0')).toBeVisible();
  await page.getByTestId('dvir-attest').click();
  await page.getByTestId('dvir-submit').click();

  const waiting = page.getByRole('button', { name: /2478 · Pre-trip.*Waiting to send.*1 open/ });
  await expect(waiting).toBeVisible();
  // The browser's address follows the screen a moment later.
  await expect(page).toHaveURL('/dvir');
  // The fault is still in force, so the report can now come only from what the phone has kept.
  await page.reload();
  await expect(waiting).toBeVisible();

  // The signal comes back, and the first answer is lost on the way.
  backEnd.control.clearFaults();
  backEnd.control.addFault({ path: DVIRS, method: 'POST', drop: 'answer' });
  await page.reload();
  await expect(page.getByTestId('dvir-DV4')).toBeVisible();
  await expect(waiting).toBeHidden({ timeout: 20_000 });
  const reports = page.getByRole('button', { name: /2478 · Pre-trip/ });
  // A retry stored as a second report would make four rows.
  await expect(reports).toHaveCount(3);

  // A list that has changed no longer has its rows in the page in their order.
  await page.reload();
  await reports.first().click();
  await expect(page.getByTestId('dvir-summary')).toContainText('284,512');
  // The text of neighbouring elements is joined without spaces: zone, note, severity.
  await expect(page.getByTestId('dvir-defects')).toContainText('BrakesAir leak at the rear axleMajor');
  const photos = page.getByTestId('dvir-photo-group');
  await expect(photos).toHaveText('Brakes');
  // An image element exists before its bytes arrive, and one that fails to load has a natural
  // width of 0. Polling waits until the photo can really be drawn.
  await expect
    .poll(() => photos.locator('img').evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
});
