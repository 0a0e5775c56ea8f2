/*
 * Checks that papers handed in on the upload screen reach the load's documents once, through a
 * dead server, a restart in the middle of preparation, and a user who has moved on. The tests add
 * files by scanner, file chooser or photo library, submit them, and then count and inspect the
 * POST bodies that the back end recorded. To stop the app at an exact moment, two of them replace
 * the page's `createImageBitmap`, which the app needs to make pictures ready.
 */
import { NO_SERVER } from './support/backEnd';
import { back } from './support/find';
import { chooseFile, countWaiting, loadScanner, PHOTO } from './support/phone';
import { expect, test } from './support/test';

const DOCUMENTS = '/api/v1/driver/loads/CL1/documents';
const RATE_CONFIRMATION = 'server/public/files/statement.pdf';

test('papers added while the server is down arrive after a restart, each once', async ({ page, backEnd, openAs }) => {
  await openAs('driver@tarvelo.example', '/upload?loadUlid=CL1&loadNumber=812&defaultType=bol&lockType=1');
  await expect(page.getByText('Add BOL')).toBeVisible();
  await loadScanner(page);
  await page.getByTestId('upload-scan').click();
  await expect(page.getByText('BOL_812.pdf')).toBeVisible();
  await chooseFile(page, 'upload-file', RATE_CONFIRMATION);
  await expect(page.getByText('Added files (2)')).toBeVisible();

  backEnd.control.addFault(NO_SERVER);
  await page.getByTestId('upload-submit').click();
  await expect(page.getByText('Upload failed. Check your connection and try again.')).toBeVisible();
  await expect(page.getByText('2 files are saved on your phone until they have been sent.')).toBeVisible();

  backEnd.control.reset();
  await page.reload();
  await expect.poll(() => backEnd.control.find(DOCUMENTS).length).toBe(2);
  // Reduces each request to what matters here. `type` stays a list, so a repeated field would
  // show. Latin-1 gives one character per byte, which lets a binary PDF be searched as text.
  const papers = backEnd.control.find(DOCUMENTS).map(({ parts }) => ({
    type: parts.flatMap((part) => ('value' in part && part.name === 'type' ? part.value : [])),
    content: parts.flatMap((part) => ('file' in part ? part.file.bytes.toString('latin1') : [])).join(),
  }));
  // In either order: the server may be back between their first attempts.
  const pages = papers.map(({ content }) => content.match(/\/Type \/Page\b/g)?.length ?? 0);
  // The `\b` keeps `/Type /Pages`, the page tree, from being counted as a page. A paper without a
  // match gives null and so counts 0. The default sort compares as text, which is fine for single
  // digits.
  expect(pages.sort()).toEqual([0, 2]);
  for (const paper of papers) expect(paper).toEqual({ type: ['bol'], content: expect.stringMatching(/^%PDF/) });

  await page.reload();
  await expect(page.getByText('No files added yet')).toBeVisible();
  // The poll above ends as soon as two have arrived. Counting again after another restart catches
  // a paper that is sent a second time.
  expect(backEnd.control.find(DOCUMENTS)).toHaveLength(2);
});

test('pages that were being made ready when the app ended arrive, and aren’t offered again', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/upload?loadUlid=CL1&loadNumber=812&defaultType=bol&lockType=1');
  await expect(page.getByText('Add BOL')).toBeVisible();
  await loadScanner(page);
  await page.getByTestId('upload-scan').click();
  await expect(page.getByText('BOL_812.pdf')).toBeVisible();
  // A promise that never settles keeps the pages in preparation until the app ends. The
  // replacement lives in this document only, so the reload brings the real function back and the
  // work can finish.
  await page.evaluate(() => {
    window.createImageBitmap = () => new Promise(() => {});
  });
  await page.getByTestId('upload-submit').click();
  await expect.poll(() => countWaiting(page)).toBe(1);
  await page.reload();
  await expect.poll(() => backEnd.control.find(DOCUMENTS).length).toBe(1);
  await expect(page.getByText('No files added yet')).toBeVisible();
});

test('who leaves while a photo is made ready, and opens something else meanwhile, isn’t led away from that', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/loads/CL1');
  await page.getByTestId('chip-add-expense').waitFor();
  // Opens a link inside the running app. `page.goto` would load the page anew and lose both the
  // replaced function below and the upload in progress.
  const tap = (link: string) =>
    page.evaluate((to) => window.tarvelo?.tapNotification?.({ data: { link: to } }), `tarvelo://${link}`);
  await tap('upload?loadUlid=CL1&loadNumber=812&defaultType=photo&lockType=1');
  await chooseFile(page, 'upload-library');
  await expect(page.getByText('Added files (1)')).toBeVisible();
  await page.evaluate(() => {
    // The original is taken out before it is replaced; otherwise the new function would call
    // itself without end. The listener is registered at once, so the event is heard even if no
    // picture is waiting yet.
    const { createImageBitmap } = window;
    const opened = new Promise((resolve) => addEventListener('photo-ready', resolve));
    window.createImageBitmap = async (source: ImageBitmapSource) => {
      await opened;
      return createImageBitmap(source);
    };
  });
  await page.getByTestId('upload-submit').click();
  await expect.poll(() => countWaiting(page)).toBe(1);
  await back(page);
  await tap('loads/CL2');
  await expect(page).toHaveURL('/loads/CL2');
  await page.evaluate(() => dispatchEvent(new Event('photo-ready')));
  await expect.poll(() => backEnd.control.find(DOCUMENTS).length).toBe(1);
  await expect(page.getByTestId('upload-submit')).toHaveCount(0);
  await expect(page).toHaveURL('/loads/CL2');
});

test('the screen stays after an upload while a chosen file or photo is still on its way', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/upload?loadUlid=CL1&loadNumber=812&defaultType=bol&lockType=1');
  await expect(page.getByText('Add BOL')).toBeVisible();
  await loadScanner(page);
  await page.getByTestId('upload-scan').click();
  // Each round uploads the one file that is listed while a chooser is still open. The file picked
  // at the end of the first round is what the second round uploads, and the one picked last is
  // checked after the loop.
  for (const source of ['upload-file', 'upload-library']) {
    await expect(page.getByText('Added files (1)')).toBeVisible();
    // The wait starts before the tap, or the chooser's event could be missed.
    const chooser = page.waitForEvent('filechooser');
    await page.getByTestId(source).click();
    const chosen = await chooser;
    await page.getByTestId('upload-submit').click();
    await expect(page.getByText('Documents uploaded successfully')).toBeVisible();
    await expect(page.getByText('No files added yet')).toBeHidden();
    // It would close by itself after a second.
    await page.waitForTimeout(2000);
    await chosen.setFiles(PHOTO);
  }
  await expect(page.getByText('Added files (1)')).toBeVisible();
});
