import { expect, test } from './support/test';

test('a tab is still there after a count has changed while another screen lay above it', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example');
  // Drawn ahead of its opening, as the last of the tabs' own changes.
  await expect(page.getByTestId('loads-history')).toBeAttached();
  await page.getByTestId('quick-ratecon').click();
  await expect(page.getByRole('heading', { name: 'Rate con check' })).toBeVisible();
  await page.evaluate(() => window.tarvelo?.receiveNotification?.({ data: { type: 'marketplace_lead' } }));
  await expect(page.getByTestId('tab-market')).toContainText('1');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('quick-ratecon')).toBeVisible();
});

test('a double click opens one screen, and closes one', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example');
  await page.getByTestId('header-account').click();
  // The second click would meet the row of a missing paper, which stands in the same place.
  await page.getByTestId('open-documents').dblclick();
  await expect(page.getByRole('heading', { name: 'My documents' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).dblclick();
  await expect(page.getByTestId('open-documents')).toBeVisible();
  await expect(page).toHaveURL(/\/more$/);
});
