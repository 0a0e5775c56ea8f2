import { PHOTO } from './support/phone';
import { expect, test } from './support/test';

test('an owner-operator adds a truck with a photo; one that doesn’t upload costs nothing else', async ({
  page,
  backEnd,
  openAs,
}) => {
  const trucks = '/api/v1/personal/trucks';
  await openAs('owner@tarvelo.example', '/equipment/new?type=truck');
  await page.getByTestId('unit-number').fill('77');
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('From gallery').click();
  await (await chooser).setFiles(PHOTO);
  await expect(page.getByLabel('Remove')).toBeVisible();

  backEnd.control.addFault({ path: trucks, method: 'POST', status: 422, body: { errors: { vin: ['VIN needed.'] } } });
  await page.getByTestId('unit-submit').click();
  await expect(page.getByText('VIN needed.')).toBeInViewport();

  backEnd.control.addFault({ path: `${trucks}/*`, method: 'POST', status: 500 });
  await page.getByTestId('unit-submit').click();
  await page.getByText("The unit is saved, but the photo didn't upload.").waitFor();
  await page.getByText('OK', { exact: true }).click();
  await expect(page).toHaveURL('/home');
  expect(backEnd.control.find(trucks).filter(({ method }) => method === 'POST')).toHaveLength(2);
});
