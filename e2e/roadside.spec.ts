/*
 * Follows a driver from the roadside page to the nearest repair shop and on to the whole category
 * on the Market. The browser's position is fixed, so the search sent to the server and the first
 * result can be checked exactly.
 */
import { expect, test } from './support/test';

test.use({ geolocation: { latitude: 41.5934, longitude: -87.3464 }, permissions: ['geolocation'] });

test('a broken-down driver finds the nearest repair shop on the Market, and the others of its kind', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/roadside');
  const searches = () => backEnd.control.find('/api/v1/marketplace/listings').map(({ query }) => query);
  await expect
    .poll(searches)
    .toContain('kind=service&category_id=18&lat=41.5934&lng=-87.3464&radius=150&sort=distance');
  const nearest = page.getByTestId('roadside-nearby').getByRole('button').first();
  await expect(nearest).toContainText('Gary, IN');
  // The first line of the entry is its title, kept to recognise the same shop on the next two
  // pages.
  const [title = ''] = (await nearest.innerText()).split('\n');
  await nearest.click();
  await expect(page).toHaveURL(/\/market\/\w+$/);
  await expect(page.getByText(title).filter({ visible: true }).first()).toBeVisible();

  await page.goBack();
  await page.getByText('More services on the Market').click();
  await expect(page).toHaveURL(/\/market\/feed\?.*category=18/);
  await expect(page.getByText(title).filter({ visible: true }).first()).toBeVisible();
});
