/*
 * Runs the same check on three screens that show photos as tiles: three photos are added, and then
 * two are removed by touch. A tap on the photo itself must change nothing, and two quick taps on a
 * cross must remove one photo, not two.
 */
import { chooseFile } from './support/phone';
import { expect, test } from './support/test';

const PLACES = [
  ['an accident', 'driver', '/accident', 'accident-library-scene', 'Remove photo'],
  ['a defect', 'driver', '/dvir/new', /^dvir-zone-\w+-library$/, 'Remove'],
  ['a statement', 'owner', '/personal/statement-new', 'statement-add-page', 'Remove'],
] as const;

for (const [subject, who, address, add, label] of PLACES) {
  test(`a photo of ${subject} is lost by its cross alone, and one at a time`, async ({ page, openAs }) => {
    await openAs(`${who}@tarvelo.example`, address);
    // The accident form shows its photos after two steps, so these are passed first.
    if (address === '/accident') for (const _ of ['what', 'photos']) await page.getByTestId('accident-next').click();
    // The defect screen has several such buttons, so the pattern is turned into the id of the
    // first one.
    const button = (await page.getByTestId(add).first().getAttribute('data-testid')) ?? '';
    const crosses = page.getByLabel(label, { exact: true });
    for (const count of [1, 2, 3]) {
      await chooseFile(page, button);
      await expect(crosses).toHaveCount(count);
    }
    for (const [width, left] of [
      [412, 2],
      [360, 1],
    ] as const) {
      await page.setViewportSize({ width, height: 800 });
      const cross = crosses.first();
      await cross.scrollIntoViewIfNeeded();
      // Relies on the photo standing before its cross under the same parent element.
      const photo = await cross.locator('xpath=preceding-sibling::*').boundingBox();
      const area = await cross.boundingBox();
      if (!photo || !area) throw new Error('The photo is not to be seen');
      await page.touchscreen.tap(photo.x + photo.width / 2, photo.y + photo.height / 2);
      await expect(crosses).toHaveCount(left + 1);
      // The bins of a list that has just become shorter do nothing for half a second.
      await page.waitForTimeout(600);
      const [x, y] = [area.x + area.width / 2, area.y + area.height / 2];
      await page.touchscreen.tap(x, y);
      // The next photo may have moved under the finger by now, and this second tap must not take
      // it too.
      await page.touchscreen.tap(x, y);
      await expect(crosses).toHaveCount(left);
    }
  });
}
