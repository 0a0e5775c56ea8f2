import { NO_SERVER } from './support/backEnd';
import { back } from './support/find';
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
  await page.getByTestId('filter-price_max').fill('90k');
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

test('a list stands where it was when the product that was opened from it closes', async ({ page, openAs }) => {
  await openAs(DRIVER, '/market/feed?segment=products');
  const feed = page.getByTestId('market-feed');
  const place = () => feed.evaluate(({ scrollTop }) => scrollTop);
  await feed.getByTestId('market-card').first().hover();
  // Into the second page.
  for (const depth of [1000, 2000, 3000]) {
    await page.mouse.wheel(0, 1000);
    await expect.poll(place).toBe(depth);
  }
  await page.mouse.click(200, 500);
  await expect(page).toHaveURL(/market\/\w+$/);
  await back(page);
  await expect(feed).toBeVisible();
  expect(await place()).toBe(3000);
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

test('a job opens from the tab, the feed, the favourites and its company, and its heart goes along', async ({
  page,
  openAs,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const shown = (testID: string) => page.getByTestId(testID).filter({ visible: true });
  const job = shown('market-card').filter({ hasText: 'Local flatbed driver' }).first();
  const openJob = async () => {
    await job.getByText('Apply', { exact: true }).click();
    await expect(shown('job-hero')).toContainText('Local flatbed driver');
  };
  await openAs(DRIVER, '/market');
  await openJob();
  await button('Back').click();

  await button('Jobs').click();
  await expect(shown('resume-card')).toHaveCount(1);
  await openJob();
  await shown('job-favorite').click();
  await shown('job-company').click();
  await page.getByRole('radio', { name: /^Jobs/ }).click();
  await expect(job.getByLabel('Remove from favorites')).toBeVisible();
  await openJob();
  for (let screens = 0; screens < 3; screens += 1) await button('Back').click();
  await expect(job.getByLabel('Remove from favorites')).toBeVisible();

  await button('Back').click();
  await button('Favorites').click();
  await page.getByText('Jobs', { exact: true }).filter({ visible: true }).click();
  await openJob();
  await shown('job-favorite').click();
  await button('Back').click();
  await expect(shown('job-hero')).toHaveCount(0);
  await expect(job).toHaveCount(0);
});

test('a résumé that was begun among the jobs is still there after a look far down the list', async ({
  page,
  openAs,
}) => {
  const data = Array.from({ length: 60 }, (_, at) => ({ ulid: `J${at}`, kind: 'job', title: `Job ${at}` }));
  await page.route(`**${LISTINGS}?kind=job`, (route) => route.fulfill({ json: { data } }));
  const scrollTo = (title: string, step: number) =>
    expect(async () => {
      await page.mouse.wheel(0, step);
      await expect(page.getByText(title, { exact: true })).toBeInViewport({ timeout: 200 });
    }).toPass({ intervals: [0] });

  await openAs(DRIVER, '/market/feed?segment=jobs');
  const headline = page.getByTestId('resume-card-headline');
  await headline.fill('CDL-A, reefer');
  await headline.hover();
  await scrollTo('Job 59', 1500);
  await scrollTo('Job 0', -1500);
  await expect(headline).toHaveValue('CDL-A, reefer');
});
