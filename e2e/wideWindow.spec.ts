/*
 * Opens the app in a laptop-sized window, where it runs in a frame 412 pixels wide, and checks
 * that the outer window's address follows the screens inside.
 */
import { expect, test } from './support/test';

test.use({ viewport: { width: 1440, height: 900 } });

test('on a laptop the app has the width of a phone, and the window its address, history and console', async ({
  page,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/profile?a=1&copy=2');
  const app = page.frameLocator('iframe');
  await expect(app.getByRole('heading', { name: 'Personal info' })).toBeVisible();
  expect(await app.locator('#root').evaluate(({ clientWidth }) => clientWidth)).toBe(412);
  await expect(page).toHaveURL(/\/profile\?a=1&copy=2$/);

  await page.evaluate(() => window.tarvelo?.openLink?.('/home'));
  await app.getByTestId('header-account').filter({ visible: true }).click();
  await expect(page).toHaveURL(/\/more$/);
  await page.reload();
  await expect(app.getByTestId('open-documents')).toBeVisible();
  // The reload comes between the two screens, so going back relies on history that outlived the
  // page.
  await page.goBack();
  await expect(page).toHaveURL(/\/home$/);
  await expect(app.getByTestId('quick-ratecon')).toBeVisible();
});
