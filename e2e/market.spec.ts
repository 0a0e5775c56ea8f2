import { NO_SERVER } from './support/backEnd';
import { expect, test } from './support/test';

const DRIVER = 'driver@tarvelo.example';
const LISTINGS = '/api/v1/marketplace/listings';

test('a buyer filters, saves a truck and writes to its seller, through a refusal and a dead server', async ({
  page,
  backEnd,
  openAs,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await openAs(DRIVER, '/chats');
  await page.getByTestId('tab-market').click();
  await button('Filters').click();
  await page.getByRole('radio', { name: 'Trucks' }).click();
  await page.getByTestId('filter-make').click();
  await page.getByTestId('filter-make-opt-Volvo').click();
  // A list that closes hands the focus back to its field, and the browser scrolls there.
  await expect(page.getByTestId('filter-make')).toBeFocused();
  await page.getByTestId('filter-price_max').fill('90.000');
  await page.getByTestId('filter-city').scrollIntoViewIfNeeded();
  await page.getByTestId('filters-apply').click();
  await expect(page.getByText('Invalid amount')).toBeInViewport();

  const counted = page.waitForResponse(/price_max=9000000.*count=1/);
  await page.getByTestId('filter-price_max').fill('90,000');
  const { total } = await (await counted).json();
  await button(`Show ${total} results`).click();
  const cards = page.getByTestId('market-feed').getByTestId('market-card');
  await expect(cards).toHaveText(Array(total).fill(/Volvo/));

  const title = await cards.first().getByText(/Volvo/).innerText();
  backEnd.control.addFault({ path: `${LISTINGS}/*`, method: 'POST', status: 500 });
  await cards.first().getByLabel('Add to favorites').click();
  await button('OK').click();
  await cards.first().getByLabel('Add to favorites').click();
  await expect(cards.first().getByLabel('Remove from favorites')).toBeVisible();
  await cards.first().getByText(title).click();
  await expect(button('Remove from favorites')).toBeVisible();

  const text = page.getByTestId('compose-text');
  await button('Message').click();
  await text.fill('x'.repeat(2001));
  await button('Send').click();
  await expect(page.getByTestId('compose-sheet').getByText(/2,?000/)).toBeVisible();

  await text.fill('Is it still there?');
  backEnd.control.addFault(NO_SERVER);
  await button('Send').click();
  await button('OK').click();
  backEnd.control.clearFaults();
  await button('Message').click();
  await expect(text).toHaveValue('Is it still there?');
  await button('Send').click();
  await button('Open chat').click();
  await expect(page.getByText('Is it still there?')).toBeVisible();

  await page.goto('/market/favorites');
  await expect(page.getByTestId('market-card').first()).toContainText(title);
});

test('the chosen state narrows the market, and is still chosen after a restart without its server', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(DRIVER, '/market/feed?kind=equipment_sale');
  await page.getByTestId('market-location').click();
  await page.getByTestId('location-state').click();
  await page.getByTestId('location-state-opt-IL').click();
  const cards = page.getByTestId('market-card');
  await expect(cards.first()).toContainText(', IL');
  await expect(cards.filter({ hasNotText: ', IL' })).toHaveCount(0);

  backEnd.control.addFault({ path: '/api/v1/marketplace/*', status: 400, times: Number.POSITIVE_INFINITY });
  await page.reload();
  await expect(page.getByTestId('market-location')).toHaveText('Illinois');
  await page.getByText('Retry').waitFor();
  backEnd.control.clearFaults();
  await page.getByText('Retry').click();
  await expect(cards.first()).toContainText(', IL');
});

test('a muted buyer is told why nothing is sent, wherever the page was scrolled to', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(DRIVER, '/market/DMK1');
  await page.getByTestId('listing-report').scrollIntoViewIfNeeded();
  backEnd.control.addFault({ path: `${LISTINGS}/DMK1/leads`, status: 403 });
  await page.getByTestId('listing-call').click();
  await expect(page.getByText(/Your account is muted/)).toBeInViewport();
  await expect(page.getByTestId('listing-message')).toBeDisabled();
});
