/*
 * Follows a listing through the eight-step wizard, from draft to published advertisement to a
 * buyer's message, and then through an edit of a rejected one. The first test is one long chain:
 * the draft has to outlive a reload, the submission has to outlive a lost answer, and the driver's
 * visit has to show up in the owner's figures. Faults are set and reset through `backEnd.control`
 * between the stages, so the order of the stages matters. The second test starts from a listing
 * that the sample data already holds.
 */
import type { Page } from '@playwright/test';
import { NO_SERVER } from './support/backEnd';
import { button, choose } from './support/find';
import { chooseFile } from './support/phone';
import { expect, test } from './support/test';

const OWN = '/api/v1/marketplace/my/listings';
const TITLE = '2019 PETERBILT 389';
/** Each has a shape of its own, by which it is known again after it was compressed. */
const PHOTOS = ['/files/photo.jpg', '/files/pod-columbus.jpg', '/files/papers/licence-front.jpg'];

/**
 * Clicks Next until the wanted step shows, and not at all if it shows already. `isVisible` answers
 * at once without waiting, hence the loop. It can't go backwards: asked for an earlier step, it
 * would not find it.
 */
async function goOnTo(page: Page, step: number) {
  while (!(await page.getByText(`Step ${step} of 8`).isVisible())) await page.getByTestId('wizard-next').click();
}

/**
 * Loads each picture inside the page and gives its width divided by its height, to two decimals:
 * 1600 by 1200 becomes "1.33". `Promise.all` keeps the order of `urls`, so the result also tells
 * the order of the photos.
 */
const shapesOf = (page: Page, urls: string[]) =>
  page.evaluate(
    (all) =>
      Promise.all(
        all.map(async (url) => {
          const { width, height } = await createImageBitmap(await (await fetch(url)).blob());
          return (width / height).toFixed(2);
        }),
      ),
    urls,
  );

test('a listing survives a restart and is published; a buyer finds it, saves it and writes; the seller sees the lead', async ({
  page,
  backEnd,
  openAs,
}) => {
  // Triples the time limit, as the test goes through the wizard, two restarts of the session and a
  // delayed upload.
  test.slow();
  await openAs('owner@tarvelo.example', '/market');
  await button(page, 'Post a listing').last().click();
  await page.getByTestId('wizard-category-trucks').click();
  await goOnTo(page, 2);
  await choose(page, 'wizard-body-type', 'sleeper');
  await choose(page, 'wizard-make', 'Peterbilt');
  await choose(page, 'wizard-model', '389');
  await choose(page, 'wizard-year', '2019');
  await page.getByTestId('wizard-mileage').fill('412,000');
  await choose(page, 'wizard-state', 'TX');
  await page.getByTestId('wizard-city').fill('Waco');
  await page.getByTestId('wizard-price').fill('$71,333');
  await goOnTo(page, 3);
  await choose(page, 'wizard-color', 'red');
  await page.getByTestId('wizard-attribute-horsepower').fill('565');
  await goOnTo(page, 4);
  // The wait begins before the click, or the event could pass before anybody listens.
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('wizard-add-photo').click();
  await (await chooser).setFiles(PHOTOS.map((photo) => `server/public${photo}`));
  await expect(page.getByText('3 / 40')).toBeVisible();
  // Reads the storage anew at each call, so that it can be polled.
  const storedDraft = () => page.evaluate(() => localStorage.getItem('tarvelo.market_listing_draft'));
  const asPicked = await storedDraft();
  // Swaps the first two photos. The draft has to differ in storage before the reload below, or the
  // new order could be lost with the page.
  await button(page, 'Move right').first().click();
  await expect.poll(storedDraft).not.toBe(asPicked);

  // The app ends in the middle and starts again without signal.
  backEnd.control.addFault(NO_SERVER);
  await page.reload();
  await expect(page.getByText('Step 1 of 8')).toBeVisible();
  await goOnTo(page, 2);
  // Nobody typed this title: it has to come from the year, make and model chosen before the
  // reload.
  await expect(page.getByTestId('wizard-title')).toHaveValue(TITLE);
  await goOnTo(page, 5);
  await page.getByTestId('wizard-video-link').fill('https://youtu.be/walkaround');
  await goOnTo(page, 8);
  await expect(page.getByText('3 photos · Video')).toBeVisible();
  await page.getByTestId('wizard-submit').click();
  await expect(page.getByText('Not confirmed')).toBeVisible();
  await button(page, 'OK').click();

  // The server takes the listing, and its answer is lost.
  backEnd.control.reset();
  // Here the request gets through and only the answer is dropped, unlike the fault before, which
  // cuts off the API altogether. The listing therefore exists on the server while the seller is
  // still told to try again.
  backEnd.control.addFault({ path: OWN, method: 'POST', drop: 'answer', times: 99 });
  await page.getByTestId('wizard-submit').click();
  await button(page, 'OK').click();

  // The first photo to leave is the last to arrive.
  backEnd.control.reset();
  let isFirst = true;
  await page.route('**/photos', async (route) => {
    // The flag is read and cleared before the first `await`, so an upload that comes in meanwhile
    // already finds it false. Only one upload waits the second.
    const waits = isFirst;
    isFirst = false;
    if (waits) await page.waitForTimeout(1000);
    await route.continue();
  });
  // A double click must not send the listing twice, which the list of POST requests below shows.
  await page.getByTestId('wizard-submit').dblclick();
  await expect(page.getByText('Sent for review')).toBeVisible();
  await expect(page).toHaveURL('/market/my');
  const created = backEnd.control.find(OWN).filter(({ method }) => method === 'POST');
  // An array has to match in length too, so one POST is expected since the last reset. The typed
  // "$71,333" has become 7,133,300 cents and "412,000" the number 412,000.
  expect(created.map(({ json }) => json)).toMatchObject([{ title: TITLE, price_cents: 7_133_300, mileage: 412_000 }]);

  // Requests made through `page.request` don't pass through the app's code, so they borrow the
  // token that the app sent with its own POST.
  const headers = { authorization: String(created[0]?.headers.authorization) };
  const newest = async () => (await (await page.request.get(OWN, { headers })).json()).data[0];
  await expect.poll(async () => (await newest()).status).toBe('published');
  const { data: own } = await (await page.request.get(OWN, { headers })).json();
  // The server had already taken the listing when its answer was lost, and then got it again: both
  // must have ended as one.
  expect(own.filter(({ title }: { title: string }) => title === TITLE)).toHaveLength(1);
  const [first, second, third] = await shapesOf(page, PHOTOS);
  const urls = (await newest()).photos.map(({ url }: { url: string }) => url);
  // The expected order is that of the draft after "Move right", second, first, third, and not the
  // order in which the uploads arrived.
  expect(await shapesOf(page, urls)).toEqual([second, first, third]);
  // With the listing sent, a new one starts empty, and Next stays disabled until something is
  // chosen.
  await page.goto('/market/my/new');
  await expect(page.getByTestId('wizard-next')).toBeDisabled();

  await openAs('driver@tarvelo.example', '/market/feed');
  await button(page, /^Filters/).click();
  await page.getByPlaceholder('e.g. Dallas').fill('Waco');
  await button(page, 'Show 1 result').click();
  await page.getByText(TITLE).filter({ visible: true }).click();
  await expect(page.getByTestId('listing-key-specs')).toContainText('412,000');
  await button(page, 'Add to favorites').filter({ visible: true }).first().click();
  await page.getByTestId('listing-message').click();
  await page.getByTestId('compose-text').fill('Can I see it on Friday?');
  await button(page, 'Send').click();
  await expect(page.getByText('Message sent')).toBeVisible();
  await page.goto('/market/favorites');
  await expect(page.getByText(TITLE)).toBeVisible();

  await openAs('owner@tarvelo.example', '/market/my');
  const card = page.getByTestId(/^my-listing-/).filter({ hasText: TITLE });
  // One visit, one favorite and one message by the driver above make each figure exactly 1.
  for (const figure of ['Views: 1', 'Saved: 1', 'Messages: 1']) await expect(card.getByLabel(figure)).toBeVisible();
  await button(page, 'My leads').click();
  const lead = page.getByTestId('lead').filter({ hasText: 'Can I see it on Friday?' });
  await expect(lead).toContainText('Dana Rivers');
  await expect(lead).toContainText(TITLE);
  await expect(lead.getByTestId('lead-unread')).toBeVisible();
});

test('an edit changes photos at once and fields at Save, and a refusal leads to its field', async ({
  page,
  openAs,
}) => {
  await openAs('owner@tarvelo.example', '/market/my');
  await page.getByRole('tab', { name: 'Rejected' }).click();
  await expect(page.getByTestId(/^my-listing-/).filter({ visible: true })).toHaveCount(1);
  await button(page, 'Edit').click();
  await goOnTo(page, 2);
  // 30 characters, where the server allows 17. The wizard lets them pass until Save.
  await page.getByTestId('wizard-vin').fill('this is far too long for a vin');
  await goOnTo(page, 4);
  await chooseFile(page, 'wizard-add-photo');
  // The listing came with four photos: one more makes five, and the removal below makes four
  // again. Save has not been pressed yet.
  await expect(page.getByText('5 / 40')).toBeVisible();
  await button(page, 'Remove photo').first().click();
  await expect(page.getByText('4 / 40')).toBeVisible();
  await goOnTo(page, 8);
  await button(page, 'Save').click();
  await button(page, 'OK').click();
  // After the refusal is dismissed, the wizard has gone back by itself from step 8 to the step
  // with the field, and scrolled to it.
  await expect(page.getByTestId('wizard-step').getByText('must not be longer than 17')).toBeInViewport();

  await page.getByTestId('wizard-vin').fill('');
  await page.getByTestId('wizard-title').fill('Drop deck, new photos');
  await goOnTo(page, 8);
  await button(page, 'Save').click();
  // Saving takes the listing out of the rejected ones. It was the only one there, so the tab is
  // now empty.
  await expect(page.getByText('Nothing in this tab')).toBeVisible();
  await page.getByRole('tab', { name: 'All' }).click();
  await expect(page.getByTestId('my-listing-DML7')).toContainText('Drop deck, new photos');
});
