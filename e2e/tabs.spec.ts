import { expect, test } from './support/test';

test('a tab is still there after a count has changed while another screen lay above it', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example');
  // Drawn ahead of its opening, as the last of the tabs' own changes.
  await expect(page.getByTestId('loads-history')).toBeAttached();
  await page.getByTestId('home-documents').click();
  await expect(page.getByRole('heading', { name: 'My documents' })).toBeVisible();
  await page.evaluate(() => window.tarvelo?.receiveNotification?.({ data: { type: 'marketplace_lead' } }));
  await expect(page.getByTestId('tab-market')).toContainText('1');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('home-documents')).toBeVisible();
});

test('a double click opens one screen, and closes one', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example');
  // The second click would meet the emergency contacts, which stand in the same place.
  await page.getByTestId('home-documents').dblclick();
  await expect(page.getByRole('heading', { name: 'My documents' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).dblclick();
  await expect(page.getByTestId('home-documents')).toBeVisible();
  await expect(page).toHaveURL(/\/home$/);
});
