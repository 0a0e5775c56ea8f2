/*
 * Takes an owner-operator's trucks and trailers through adding, costs, photos, papers and
 * handovers. The recurring question is what survives when one step fails: a photo that isn't
 * uploaded, a lost answer or a missing connection must not cost the rest of what was entered.
 * Faults without a times value serve for one request here, so the repeated attempt succeeds
 * without clearing them. Amounts are checked as the page shows them, and the handover also by the
 * form parts that reached the back end.
 */
import { readFile } from 'node:fs/promises';
import { chooseFile, PHOTO } from './support/phone';
import { expect, test } from './support/test';

test('an owner-operator adds a truck with a photo; one that doesn’t upload costs nothing else', async ({
  page,
  backEnd,
  openAs,
}) => {
  const trucks = '/api/v1/personal/trucks';
  await openAs('owner@tarvelo.example', '/equipment/new?type=truck');
  await page.getByTestId('unit-number').fill('77');
  // The wait for the file dialog starts before the click that opens it, otherwise the event could
  // be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('From gallery').click();
  await (await chooser).setFiles(PHOTO);
  await expect(page.getByLabel('Remove')).toBeVisible();

  backEnd.control.addFault({ path: trucks, method: 'POST', status: 422, body: { errors: { vin: ['VIN needed.'] } } });
  await page.getByTestId('unit-submit').click();
  await expect(page.getByText('VIN needed.')).toBeInViewport();

  // The pattern covers addresses below the list of trucks, which is where the photo goes. Creating
  // the truck itself therefore succeeds, and the upload after it fails.
  backEnd.control.addFault({ path: `${trucks}/*`, method: 'POST', status: 500 });
  await page.getByTestId('unit-submit').click();
  await page.getByText("The unit is saved, but the photo didn't upload.").waitFor();
  await page.getByText('OK', { exact: true }).click();
  await expect(page).toHaveURL('/home');
  // One request was refused for the VIN and one created the truck. A third would mean that the
  // failed photo had caused the truck to be created again.
  expect(backEnd.control.find(trucks).filter(({ method }) => method === 'POST')).toHaveLength(2);
});

test('an owner-operator enters a truck’s loan and insurance and sees its weekly cost', async ({
  page,
  backEnd,
  openAs,
}) => {
  const costs = '/api/v1/personal/costs';
  const sheet = page.getByTestId('cost-sheet');
  const done = page.getByTestId('cost-sheet-done');
  const caption = page.getByTestId('finance-caption');
  await openAs('owner@tarvelo.example', '/equipment');
  await page.getByTestId('equipment-add').click();
  await page.getByRole('button', { name: 'Trucks' }).click();
  await page.getByTestId('unit-number').fill('902');
  await page.getByTestId('unit-submit').click();
  await page.getByTestId('equipment-trucks').getByText('902', { exact: true }).click();

  await page.getByTestId('tile-costs-toggle').click();
  await page.getByTestId('economics-edit').click();
  await page.getByTestId('economics-ownership-loan').click();
  await sheet.getByLabel('Purchase price').fill('100,000');
  await sheet.getByLabel('Loan balance').fill('75000');
  await sheet.getByLabel('Monthly payment').fill('1950');
  // Saving without a connection must keep the sheet and its amounts, so that the second press on
  // done can save them as they stand.
  await page.context().setOffline(true);
  await done.click();
  await page.getByText('OK', { exact: true }).click();
  await expect(sheet.getByLabel('Monthly payment')).toHaveValue('1950');
  await page.context().setOffline(false);
  await done.click();
  // Paid is the part of the price no longer owed: 100,000 less 75,000 is 25,000, or 25%. The
  // weekly figure below spreads twelve payments over 52 weeks: 1,950 times 12 is 23,400, which
  // gives 450.
  await expect(page.getByTestId('finance-loan')).toHaveText('Loan · $1,950.00/moPaid 25%');
  await expect(caption).toHaveText('$450.00/wk fixed · $0.00/mi variable');

  // The server takes the first premium, but its answer is lost, and then the owner corrects the amount.
  backEnd.control.addFault({ path: costs, method: 'POST', drop: 'answer', times: 50 });
  await page.getByTestId('cost-slot-insurance').click();
  await page.getByTestId('cost-amount').fill('1040');
  // Leaving the field is what saves the amount; done is not pressed here.
  await page.getByTestId('cost-amount').blur();
  await expect(sheet.getByText(/^No answer came/)).toBeVisible();
  backEnd.control.clearFaults();
  await page.getByTestId('cost-amount').fill('10400');
  await done.click();
  // The correction has to replace the first premium: 10,400 over 52 weeks is 200, and with the
  // loan's 450 makes 650. Had the 1,040 stayed as a second cost, another 20 a week would bring it
  // to 670.
  await expect(caption).toHaveText('$650.00/wk fixed · $0.00/mi variable');

  await page.reload();
  await expect(caption).toHaveText('$650.00/wk fixed · $0.00/mi variable');
  await page.getByTestId('tile-costs-toggle').click();
  // 10,400 divided by 365 days is 28.49.
  await expect(page.getByTestId('cost-slot-insurance')).toContainText('≈ $28.49/day over 365 days');
});

test('what is typed and picked on a unit’s page stays with that unit', async ({ page, backEnd, openAs }) => {
  await openAs('owner@tarvelo.example', '/equipment/ER1?type=trailer&section=depreciation');
  // Fails the first upload alone; choosing the photo again then goes through.
  backEnd.control.addFault({ path: '/api/v1/personal/trailers/ER1/photo', method: 'POST', status: 500 });
  await chooseFile(page, 'unit-page-ER1');
  await page.getByText('Not confirmed').waitFor();
  await page.getByText('OK', { exact: true }).click();
  await expect(page.getByTestId('unit-main-photo')).toHaveCount(0);
  await chooseFile(page, 'unit-page-ER1');
  await expect(page.getByTestId('tile-photos-subtitle')).toHaveText('1 photo');

  const photo = page.getByTestId('unit-main-photo').locator('img').last();
  // The address of the picture is read after the upload has ended, because it may still change
  // until then and the comparison after replacing would prove nothing.
  await expect(page.getByTestId('unit-page-ER1').getByRole('progressbar')).toHaveCount(0);
  const first = await photo.getAttribute('src');
  await chooseFile(page, 'tile-photos-add', 'server/public/files/pod-columbus.jpg');
  await page.getByRole('button', { name: 'Replace' }).click();
  await expect(photo).not.toHaveAttribute('src', first ?? '');

  await page.getByTestId('depreciation-edit').click();
  await page.getByLabel('Purchase price ($)').fill('64000');
  await page.getByTestId('unit-pager').hover();
  // Scrolls the pager sideways to the next trailer while the price is still unsaved. Neither the
  // photo nor the 64000 may turn up there.
  await page.mouse.wheel(400, 0);
  await expect(page.getByRole('heading', { name: 'Trailer 5318' })).toBeVisible();
  await expect(page.getByTestId('tile-photos-subtitle')).toHaveText('No photos yet');
  await page.getByTestId('depreciation-edit').click();
  await expect(page.getByLabel('Purchase price ($)')).toHaveValue('');
});

test('a unit’s papers are shared as files, also without signal', async ({ page, backEnd, openAs }) => {
  const share = async () => {
    await page.getByTestId('unit-actions').click();
    await page.getByText('Share documents').click();
  };
  await openAs('owner@tarvelo.example', '/equipment/ER2?type=trailer');
  await share();
  await expect(page.getByText('No documents to share')).toBeVisible();

  await page.goto('/equipment/ET1?type=truck');
  // On a busy machine the network is idle for a while before the app fetches the last paper.
  await expect.poll(() => backEnd.control.find('/api/v1/personal/documents/CB6/file').length).toBeGreaterThan(0);
  // The remaining papers must have arrived before the connection is cut, as sharing can then draw
  // on nothing but what the phone holds.
  await page.waitForLoadState('networkidle');
  await page.context().setOffline(true);
  const download = page.waitForEvent('download');
  await share();
  const archive = await readFile(await (await download).path());
  expect(archive.includes('registration.jpg')).toBe(true);
  // Looks for the paper's bytes as one unbroken run, so the archive has to hold the file
  // uncompressed and whole.
  expect(archive.includes(await readFile('server/public/files/papers/registration.jpg'))).toBe(true);
});

test('a handover arrives with its photos and items, and shows in the unit’s history', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('owner@tarvelo.example', '/equipment/handover-new?equipable=ER1&equipableType=trailer');
  await page.getByLabel('Driver').fill(' Sam Ortiz ');
  // February has no 30th, so this first attempt must be stopped by the form.
  await page.getByLabel('Handed on').fill('2026-02-30');
  await chooseFile(page, 'handover-library');
  // The photo moves the fields below it.
  await expect(page.getByLabel('Remove')).toBeVisible();
  // The third item has a blank name and must be left out of what is sent. Each new row comes last,
  // which is why the name goes into the last field.
  for (const name of ['Straps', 'Load bar', ' ']) {
    await page.getByText('Add item').click();
    await page.getByLabel('Name').last().fill(name);
  }
  // The second row, the load bar, gets an amount with too many decimals. Removing the first row
  // then moves it to the top, and the error has to show on it there.
  await page.getByLabel('Value').nth(1).fill('12.3456');
  await page.getByTestId('handover-item').first().getByLabel('Remove').click();
  await page.getByTestId('handover-save').click();
  await expect(page.getByText('That month has no such day.')).toBeVisible();
  await expect(page.getByTestId('handover-item').first()).toContainText('Enter a valid amount.');

  await page.getByLabel('Handed on').fill('2026-02-27');
  await page.getByLabel('Value').first().fill('12.5');
  await page.getByTestId('handover-save').click();
  await expect(page).toHaveURL('/home');
  // Collects the parts of all handover requests, so the exact list below also shows that the
  // stopped attempt sent nothing. Files have no value and are compared by name. The name arrives
  // trimmed, 12.5 as 1250 cents, and the remaining item is numbered from 0.
  const sent = backEnd.control.find('/api/v1/personal/handovers').flatMap(({ parts }) => parts);
  expect(sent.map((part) => ('value' in part ? `${part.name}=${part.value}` : part.name))).toEqual([
    'equipable_type=trailer',
    'equipable=ER1',
    'driver_name=Sam Ortiz',
    'handed_on=2026-02-27',
    'photos[]',
    'items[0][name]=Load bar',
    'items[0][cost_cents]=1250',
    'items[0][condition]=used',
  ]);
  await page.goto('/equipment/ER1?type=trailer');
  await page.getByTestId('tile-history-toggle').click();
  await expect(page.getByText('Feb 27, 2026 · Sam Ortiz')).toBeVisible();
});

test.describe('where the clocks change', () => {
  // In Chicago the clocks go forward on March 8, 2026, so that March is an hour short of 31 full
  // days. Rounding elapsed hours down to days would give 30.
  test.use({ timezoneId: 'America/Chicago' });

  test('a cost for March covers 31 days', async ({ page, openAs }) => {
    // 3100 cents over the 31 days covered are 100 cents a day, even though the frequency says
    // annual.
    const march = { starts_on: '2026-03-01', ends_on: '2026-03-31', amount: 3100, frequency: 'annual' };
    const row = { ...march, ulid: 'C1', category: 'insurance', equipable: { type: 'truck', ulid: 'ET1' } };
    await page.route('**/personal/costs', (route) => route.fulfill({ json: { data: [row] } }));
    await openAs('owner@tarvelo.example', '/equipment/ET1?type=truck&section=depreciation');
    await expect(page.getByTestId('cost-slot-insurance')).toContainText('≈ $1.00/day over 31 days');
  });
});
