import type { Page } from '@playwright/test';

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
