import { taxSummaryFixture } from '@/demo/fixtures/taxSummary';
import { swipe } from './support/phone';
import { expect, test } from './support/test';

// To a browser's page a smaller window is what larger text is to a phone's: less room for the same words.

test('a yearly amount shrinks with its cents instead of being cut off', async ({ page, backEnd, openAs }) => {
  await page.setViewportSize({ width: 300, height: 640 });
  // In January the real year’s amounts are small, and those of the year before have more room.
  const forms = taxSummaryFixture.forms.map((form) => ({ ...form, box1_cents: 12_345_678 }));
  backEnd.control.addFault({ path: '/api/v1/driver/1099', body: { ...taxSummaryFixture, forms } });
  await openAs('driver@tarvelo.example', '/form-1099');
  const amount = page.getByLabel('$123,456.78');
  await expect(amount).toBeVisible();
  const sizes = () =>
    amount.evaluate((element) =>
      [element, element.lastElementChild ?? element].map((part) => Number.parseFloat(getComputedStyle(part).fontSize)),
    );
  await expect.poll(async () => (await sizes())[0]).toBeLessThan(14);
  const [dollars = 0, cents = 0] = await sizes();
  expect(cents).toBeLessThan(dollars);
  expect(await amount.evaluate((element) => element.scrollWidth - element.clientWidth)).toBeLessThanOrEqual(0);
});

test('the buttons of an inspected part go under its name', async ({ page, openAs }) => {
  await page.setViewportSize({ width: 300, height: 640 });
  await openAs('driver@tarvelo.example', '/dvir/new');
  const part = page.getByRole('group', { name: 'Emergency equipment' });
  const name = await part.getByText('Emergency equipment').boundingBox();
  const buttons = await part.getByRole('radiogroup').boundingBox();
  const card = await part.boundingBox();
  if (!name || !buttons || !card) throw new Error('The part is not to be seen');
  expect(name.y + name.height).toBeLessThanOrEqual(buttons.y);
  expect(buttons.x + buttons.width).toBeLessThanOrEqual(card.x + card.width);
});

test('a trailer can be saved while the keyboard leaves its sheet little room', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/loads/CL1');
  await swipe(page, 'Arrive · Stop 1');
  await page.getByTestId('checklist-trailer-1').click();
  await page.setViewportSize({ width: 360, height: 300 });
  await page.getByTestId('checklist-trailer-input').fill('V53120');
  // Without a scrolling sheet the button lies below the window, and no click gets there.
  await page.getByTestId('checklist-trailer-save').click();
  await expect(page.getByTestId('checklist-trailer-1')).toContainText('V53120');
});
