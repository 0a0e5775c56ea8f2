/*
 * Checks that the home page shows the right loads, in the right order and place, while data is
 * late, missing or changed by the office. Playwright routes alter or hold single answers, while
 * backEnd.control makes the whole server unreachable; both are lifted again where a test goes on
 * to need the real answer. The tests without signal first open the app with a connection, because
 * what is shown later has to come from that visit. Positions are measured from bounding boxes,
 * since a card can be in the document without being in view or at rest.
 */
import type { Page } from '@playwright/test';
import { NO_SERVER } from './support/backEnd';
import { expect, test } from './support/test';

const DRIVER = 'driver@tarvelo.example';
/**
 * The pattern ends with the path, so an address with a query, such as a further page of loads, is
 * not caught.
 */
const LOADS = '**/api/v1/driver/loads';

/** Pushes the cards a good half of their width to the left: they must come to rest on the next one by themselves. */
async function swipeOn(page: Page, card: string) {
  await page.getByTestId('hero-carousel').hover();
  await page.mouse.wheel(260, 0);
  await expectInView(page, card);
}

/**
 * A card at rest has its left edge 16 pixels from the side. Polling waits for the scrolling to
 * settle, and a card that stops halfway fails.
 */
const expectInView = (page: Page, card: string) =>
  expect.poll(async () => (await page.getByTestId(card).boundingBox())?.x).toBe(16);

async function expectUploadFor(page: Page, loadUlid: string) {
  await page.getByTestId('quick-upload').click();
  // The ampersand closes the id, so CL1 is not mistaken for an id that merely begins that way.
  await expect(page).toHaveURL(new RegExp(`/upload\\?loadUlid=${loadUlid}&`));
  await page.goBack();
}

test('the shortcuts act on the card in view, also when a load before it has gone', async ({ page, openAs }) => {
  await openAs(DRIVER);
  await expect(page.getByTestId('current-trip')).toContainText(/Reno, NV.*Salt Lake City, UT.*518 mi.*\$2,450\.00/);
  await swipeOn(page, 'current-trip-CL1');
  await expectUploadFor(page, 'CL1');
  await swipeOn(page, 'current-trip-trip-CT1');
  // This card stands for a trip, CT1, but the upload has to name a load, CL6.
  await expectUploadFor(page, 'CL6');
  await page.getByTestId('hero-carousel').hover();
  await page.mouse.wheel(-260, 0);
  await expectInView(page, 'current-trip-CL1');

  // The office takes the first load back.
  await page.route(LOADS, async (route) => {
    // Gets the real answer and drops its first load, leaving the rest of the list as the server
    // sent it.
    const list = await (await route.fetch()).json();
    await route.fulfill({ json: { ...list, data: list.data.slice(1) } });
  });
  await page.getByTestId('home-schedule').click();
  await page.getByTestId('tab-home').click();
  await expect(page.getByTestId('current-trip')).toContainText('L-8000456221');
  // The card in view was current-trip-CL1. With the load before it gone it is the first and bears
  // the plain id, yet it must still be the one in view and the one the shortcut uses.
  await expectInView(page, 'current-trip');
  await expectUploadFor(page, 'CL1');
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('the trip stands as soon as the first page of loads is there, whatever else is late', async ({ page, openAs }) => {
  const asked: string[] = [];
  // Listening begins before the app opens, so the earliest requests are counted too.
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  await page.route(
    ({ pathname, search }) =>
      pathname.startsWith('/api/') && !/^\/api\/v1\/(me|driver\/loads)$/.test(pathname + search),
    () => {},
  );
  await openAs(DRIVER);
  await expect(page.getByTestId('current-trip')).toContainText('L-8000456222');
  await expect(page.getByTestId('home-quick-actions')).toBeInViewport();
  // A phone sends five requests at a time: a later one would wait for the others' answers.
  const reads = asked.filter((path) => path.startsWith('/api/') && path !== '/api/v1/me');
  // The account request takes one of the five places, which leaves four for the reads; the loads
  // have to be among them.
  expect(reads.slice(0, 4)).toContain('/api/v1/driver/loads');
});

for (const [email, card] of [
  [DRIVER, 'home-year-money'],
  ['owner@tarvelo.example', 'home-finance'],
] as const) {
  test(`one opening asks no address twice for ${email}`, async ({ page, backEnd, openAs }) => {
    await openAs(email);
    // Waiting for these cards, and then for a quiet network, gives the page's parts time to ask
    // before the requests are counted.
    for (const shown of [card, 'live-earnings', 'home-academy', 'home-stop-reviews', 'loads-history']) {
      await expect(page.getByTestId(shown)).toBeAttached();
    }
    await page.waitForLoadState('networkidle');
    const asked = backEnd.control.find('/api/*').map(({ method, path, query }) => `${method} ${path}?${query}`);
    // Keeps each address that has already occurred earlier in the list: a, b, a leaves one a. An
    // empty result means that nothing was asked twice.
    expect(asked.filter((address, index) => asked.indexOf(address) !== index)).toEqual([]);
  });
}

/**
 * For each page, late matches the requests to hold back, comes names the cards that depend on
 * them, and stands the cards whose position must not change when they arrive.
 */
const PAGES = [
  {
    email: DRIVER,
    address: '/home',
    late: /\/driver\/(loads|announcements|earnings)$/,
    comes: ['current-trip', 'home-year-money'],
    stands: ['home-drug-test', 'home-breakdown', 'home-schedule', 'home-community'],
  },
  {
    email: DRIVER,
    address: '/market',
    late: /\/marketplace\/(listings|recommended)/,
    comes: ['market-for-sale'],
    stands: ['market-latest'],
  },
  {
    email: 'boss@tarvelo.example',
    address: '/home',
    late: /\/office\/dashboard$/,
    comes: ['office-week', 'office-renewals'],
    stands: ['office-tile-trips', 'office-account'],
  },
];

for (const { email, address, late, comes, stands } of PAGES) {
  test(`what comes late has its place on ${address} for ${email}, and moves nothing`, async ({ page, openAs }) => {
    const arrived = async () => {
      for (const card of comes) await expect(page.getByTestId(card)).toBeAttached();
    };
    await openAs(email, address);
    await arrived();
    await page.waitForLoadState('networkidle');
    let answer = () => {};
    // The promise runs its function at once, so answer already releases the held requests by the
    // time the route is set up.
    const answered = new Promise<void>((resolve) => {
      answer = resolve;
    });
    await page.route(late, async (route) => {
      await answered;
      await route.continue();
    });
    // Without animations the positions measured are final ones and not a moment in a movement.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.reload();
    const tops = () => Promise.all(stands.map(async (card) => (await page.getByTestId(card).boundingBox())?.y ?? 0));
    await expect(page.getByTestId(stands[0] ?? '')).toBeAttached();
    // Makes sure that the first late card is really missing, as otherwise the positions taken next
    // would already include it.
    await expect(page.getByTestId(comes[0] ?? '')).toHaveCount(0);
    const before = await tops();
    answer();
    await arrived();
    // The phone keeps heights in whole points.
    const moved = (await tops()).map((top, index) => Math.abs(top - (before[index] ?? 0)));
    expect(Math.max(...moved)).toBeLessThan(2);
  });
}

test('once the signal is back, the loads of a start without it are there by themselves', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(DRIVER);
  await expect(page.getByTestId('current-trip')).toBeVisible();
  backEnd.control.addFault(NO_SERVER);
  // The page is reloaded before the browser goes offline, because it could not be loaded at all
  // afterwards; until then the fault keeps the loads away.
  await page.reload();
  await page.context().setOffline(true);
  await expect(page.getByTestId('home-loads-failure')).toBeVisible({ timeout: 30_000 });
  // The server has to be reachable before the connection returns, since coming online is the
  // signal on which the app must fetch the loads by itself.
  backEnd.control.clearFaults();
  await page.context().setOffline(false);
  await expect(page.getByTestId('current-trip')).toBeVisible();
  await expect(page.getByTestId('home-loads-failure')).toBeHidden();
});

test('after a restart without signal the opened load and the truck are still there', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(DRIVER);
  await expect(page.getByTestId('home-company-truck')).toContainText('Truck 2478');
  // Opening the load here is what lets its next step be shown later without signal.
  await page.getByTestId('current-trip').click();
  await expect(page.getByTestId('next-action')).toBeVisible();

  backEnd.control.addFault(NO_SERVER);
  await page.goto('/');
  await expect(page.getByTestId('current-trip')).toContainText(/L-8000456222.*Reno, NV.*Salt Lake City, UT/);
  await expect(page.getByTestId('home-company-truck')).toContainText('Truck 2478');
  await page.getByTestId('current-trip').click();
  await expect(page.getByTestId('next-action')).toHaveText('Depart · Stop 1');
});

test('a restart without signal keeps the order of the loads, and brings back none that the office took away', async ({
  page,
  backEnd,
  openAs,
}) => {
  // Matches the cards but not the dots below them, whose id starts the same way.
  const trips = page.getByTestId(/^current-trip(?!-dots)/);
  async function open(ulid: string) {
    await page.goto(`/loads/${ulid}`);
    await expect(page.getByTestId('next-action')).toBeVisible();
  }
  await openAs(DRIVER);
  await expect(trips).toHaveCount(3);
  // Opens the loads in an order other than the list's. After the restart the order must be that of
  // the list, and the first load must stay away although it has been opened on this phone.
  for (const ulid of ['CL2', 'CL6', 'CL1']) await open(ulid);

  await page.route(LOADS, async (route) => {
    const list = await (await route.fetch()).json();
    await route.fulfill({ json: { ...list, data: list.data.slice(1) } });
  });
  await page.goto('/');
  await expect(trips).toHaveCount(2);
  // The shortened list has to be fully received before the route is lifted and the server goes
  // away.
  await page.waitForLoadState('networkidle');
  await page.unrouteAll({ behavior: 'ignoreErrors' });

  backEnd.control.addFault(NO_SERVER);
  await page.reload();
  await expect(trips.first()).toContainText('L-8000456221');
  await expect(trips).toHaveCount(2);
});

test('the header gives way to scrolling, and a vote for a review lasts', async ({ page, openAs }) => {
  await openAs(DRIVER);
  const band = page.getByTestId('band-cover').first();
  const top = (await band.boundingBox())?.y ?? 0;
  const vote = page.getByTestId(/^review-helpful-/).first();
  const score = Number(await vote.textContent());
  const counted = page.waitForResponse(/\/vote$/);
  // Playwright scrolls the review into view to click it, and that scrolling is what moves the
  // header. The band may give way by 8 pixels and no more, however far the page has moved.
  await vote.click();
  await expect(vote).toHaveText(String(score + 1));
  await expect.poll(async () => (await band.boundingBox())?.y).toBe(top - 8);
  await expect(page).toHaveURL('/home');

  // Reloading before the server has answered could break off the vote, and the score after it
  // would say nothing about whether votes last.
  await counted;
  await page.reload();
  await expect(vote).toHaveText(String(score + 1));
  await expect(vote).toHaveAttribute('aria-pressed', 'true');
});
