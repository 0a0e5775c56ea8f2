import { expect, type Page } from '@playwright/test';

/** A picture for tests to which it doesn't matter what it shows. */
export const PHOTO = 'server/public/files/photo.jpg';

/** Clicks what opens the camera, the library or the file picker, and gives it this file. */
export async function chooseFile(page: Page, button: string, file = PHOTO) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId(button).click();
  await (await chooser).setFiles(file);
}

/** Puts a paper of two pages under the scanner, once the app has started. */
export const loadScanner = (page: Page) =>
  page.evaluate(() => Object.assign(window.tarvelo ?? {}, { scannerPages: ['/files/photo.jpg', '/files/photo.jpg'] }));

/** Slides the bar at the lower end of the screen, which names the next step, all the way. */
export async function swipe(page: Page, step: string) {
  const bar = page.getByTestId('next-action');
  await expect(bar).toHaveText(step);
  await expect(bar).toBeEnabled();
  const box = await bar.boundingBox();
  if (!box) throw new Error('The bar is not to be seen');
  const y = box.y + box.height / 2;
  await page.mouse.move(box.x + 25, y);
  await page.mouse.down();
  await page.mouse.move(box.x + box.width - 10, y, { steps: 8 });
  await page.mouse.up();
}

/** How many entries have yet to be sent. */
export const countWaiting = (page: Page) =>
  page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith('tarvelo.offline_queue')).length);

/** Opens a screen without starting the app anew, so that all that it holds in memory stays. */
export const openLink = (page: Page, address: string) =>
  page.evaluate((path) => window.tarvelo?.openLink?.(path), address);
