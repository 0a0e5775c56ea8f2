/*
 * Files one accident report while the signal goes and comes, and follows it from the form to the
 * request that the server gets. The draft has to outlive a reload in the middle, and the finished
 * report waits on the phone until the server can be reached. Faults and the offline switch take
 * turns, so that the page can load while the API stays silent.
 */
import { NO_SERVER } from './support/backEnd';
import { chooseFile } from './support/phone';
import { expect, test } from './support/test';

const ACCIDENTS = '/api/v1/driver/accidents';

test.use({ geolocation: { latitude: 41.87811, longitude: -87.6298 }, permissions: ['geolocation'] });

test('a report entered without signal survives a restart in the middle and arrives once, with its photos', async ({
  page,
  context,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/accident');
  const next = page.getByTestId('accident-next');
  await expect(page.getByText('Step 1 of 7 · Safety first')).toBeVisible();
  await expect(page.getByTestId('call-911')).toBeVisible();
  await context.setOffline(true);
  await next.click();

  await expect(page.getByText('41.87811, -87.62980')).toBeVisible();
  await page.getByTestId('accident-description').fill('A car merged into my lane');
  await page.getByTestId('accident-injuries').fill('2');
  await page.getByRole('switch', { name: 'A vehicle had to be towed' }).press('Space');
  await next.click();
  await chooseFile(page, 'accident-shoot-damage');
  await expect(page.getByLabel('Remove photo')).toHaveCount(1);
  await chooseFile(page, 'accident-library-scene');
  await expect(page.getByLabel('Remove photo')).toHaveCount(2);
  await next.click();
  await page.getByTestId('accident-other-name').fill('Pat Doe');
  await page.getByTestId('accident-other-plate').fill('ab 123');

  // The app ends and starts again; the page itself has to come from somewhere, the API still answers nothing.
  backEnd.control.addFault(NO_SERVER);
  await context.setOffline(false);
  await page.reload();
  await expect(page.getByText('Step 4 of 7')).toBeVisible();
  await context.setOffline(true);
  // Typed as `ab 123`: the plate is in capitals after the restart.
  await expect(page.getByTestId('accident-other-plate')).toHaveValue('AB 123');

  await next.click();
  await page.getByTestId('accident-police-number').fill('HX-1');
  await next.click();
  await page.getByText('I called the insurance company').click();
  await next.click();
  const review = page.getByTestId('accident-review');
  for (const value of ['A car merged into my lane', '2 · A vehicle had to be towed', 'Pat Doe · AB 123', 'Notified']) {
    await expect(review.getByText(value, { exact: true })).toBeVisible();
  }
  // The second tap of the double click must not make a second report.
  await page.getByTestId('accident-send').dblclick();
  await expect(page.getByText('Report saved on this phone')).toBeVisible();

  // The fault goes while the phone is still offline, so the first attempt after the signal returns
  // finds a working server.
  backEnd.control.reset();
  await context.setOffline(false);
  await expect(page.getByText('Report sent')).toBeVisible();
  const requests = backEnd.control.find(ACCIDENTS);
  expect(requests).toHaveLength(1);
  const parts = requests[0]?.parts.map((part) => [part.name, 'value' in part ? part.value : part.file.type]) ?? [];
  // An object keeps the last of several parts with one name, so the two `photos[]` are checked
  // further down in the list itself.
  expect(Object.fromEntries(parts)).toMatchObject({
    description: 'A car merged into my lane',
    lat: '41.87811',
    injuries: '2',
    fatalities: '0',
    tow_away: '1',
    police_report_number: 'HX-1',
    witnesses: '[]',
  });
  // Each photo is followed by its kind, and the index in `photo_kinds` counts the photos from 0 in
  // the order they were added.
  expect(parts.slice(-4)).toEqual([
    ['photos[]', 'image/jpeg'],
    ['photo_kinds[0]', 'damage'],
    ['photos[]', 'image/jpeg'],
    ['photo_kinds[1]', 'scene'],
  ]);

  await page.getByTestId('accident-done').click();
  await page.goto('/accident');
  await expect(page.getByText('Step 1 of 7 · Safety first')).toBeVisible();
});
