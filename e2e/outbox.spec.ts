/*
 * Puts uploads through lost signal, lost answers, closed pages and refusals, and checks that each
 * arrives once. The app stores what it can't send and shows it at /queue, from where it is tried
 * again. Tests therefore look at both ends: the queue for what the driver sees, the recorded
 * requests for what the server got. Most faults are set before the app gets a chance to send,
 * since it also sends without being asked.
 */
import { NO_SERVER } from './support/backEnd';
import { chooseFile } from './support/phone';
import { expect, test } from './support/test';

const EMAIL = 'driver@tarvelo.example';
const DOCUMENTS = '/api/v1/driver/loads/CL1/documents';
const UPLOAD = '/upload?loadUlid=CL1&loadNumber=L-1&defaultType=photo&lockType=1&photoStage=pickup';

test('a photo sent without signal outlives the app, and arrives once although an answer is lost', async ({
  page,
  context,
  backEnd,
  openAs,
}) => {
  await openAs(EMAIL, UPLOAD);
  await expect(page.getByTestId('upload-library')).toBeVisible();
  await context.setOffline(true);
  await chooseFile(page, 'upload-library');
  await page.getByTestId('upload-submit').click();
  await expect(page.getByTestId('upload-status')).toContainText('your files are saved');
  await page.close();

  // Set before the signal returns, so that the queue can't empty itself before its entry has been
  // seen.
  backEnd.control.addFault(NO_SERVER);
  await context.setOffline(false);
  const opened = await context.newPage();
  await opened.goto('/queue');
  await expect(opened.getByText('Upload · Photo · L-1')).toBeVisible();

  // The server takes the photo, and the signal is gone again before it can say so.
  backEnd.control.clearFaults();
  // Every attempt loses its answer until the faults are cleared, however often the app repeats the
  // upload.
  backEnd.control.addFault({ path: DOCUMENTS, drop: 'answer', times: Number.POSITIVE_INFINITY });
  await opened.getByText('Retry all').click();
  // The server must have the photo before the faults go; otherwise the retry below would be a
  // first delivery and not a repeat.
  await expect.poll(() => backEnd.control.find(DOCUMENTS).length).toBeGreaterThan(0);
  await expect(opened.getByText('Not sent yet — will retry')).toBeVisible();
  backEnd.control.clearFaults();
  await opened.getByText('Retry all').click();
  await expect(opened.getByText('All actions are sent.')).toBeVisible();

  // Asks the server itself, with the token that the app keeps in the browser, what the load now
  // holds.
  const documents = await opened.evaluate(async () => {
    const headers = { Authorization: `Bearer ${localStorage.getItem('secret:tarvelo.auth_token')}` };
    return (await (await fetch('/api/v1/driver/loads/CL1', { headers })).json()).documents;
  });
  // The list must have exactly one entry, although the same photo was sent more than once.
  expect(documents).toEqual([expect.objectContaining({ type: 'photo', photo_stage: 'pickup' })]);
  // Fetching the file as well shows that its contents were stored, not just the record of it.
  const photo = Buffer.from(await (await fetch(documents[0].url)).arrayBuffer());
  expect(photo.subarray(0, 2).toString('hex')).toBe('ffd8');
});

test('photos from two windows of the browser both arrive, each once', async ({ page, context, backEnd, openAs }) => {
  await openAs(EMAIL, UPLOAD);
  const other = await context.newPage();
  await other.goto(UPLOAD);
  for (const window of [page, other]) await expect(window.getByTestId('upload-library')).toBeVisible();
  backEnd.control.addFault(NO_SERVER);
  // Both uploads have to fail first, so that two entries from different windows wait in the same
  // browser's storage.
  for (const window of [page, other]) {
    await chooseFile(window, 'upload-library');
    await window.getByTestId('upload-submit').click();
    await expect(window.getByTestId('upload-status')).toContainText('Upload failed');
  }
  backEnd.control.reset();
  await other.goto('/queue');
  await expect(other.getByText('All actions are sent.')).toBeVisible();
  // A request that the change of address has cut off is repeated under its key, by which the server knows it.
  const keys = backEnd.control.find(DOCUMENTS).map(({ headers }) => headers['idempotency-key']);
  // Requests may outnumber the photos, but the keys may not: two photos, two keys.
  expect(new Set(keys).size).toBe(2);
});

test('what was handed over in the moment in which the app ended arrives by itself', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(EMAIL, UPLOAD);
  await chooseFile(page, 'upload-library');
  await expect(page.getByText('Added files (1)')).toBeVisible();
  // Click and reload run in one go inside the page. As two separate steps they would leave the app
  // time to finish its work in between.
  const endWith = (button: string) =>
    page.getByTestId(button).evaluate((element: HTMLElement) => {
      element.click();
      location.reload();
    });
  await endWith('upload-submit');
  await expect.poll(() => backEnd.control.find(DOCUMENTS).length).toBe(1);

  await page.goto('/expenses/new');
  await chooseFile(page, 'receipt-camera');
  await expect(page.getByText('Filled from the receipt')).toBeVisible();
  await endWith('expense-submit');
  // The list of expenses is read from the same address, so the method has to tell a sent one
  // apart.
  const sent = () => backEnd.control.find('/api/v1/driver/expenses').filter(({ method }) => method === 'POST');
  await expect.poll(() => sent().length).toBe(1);
  expect(sent()[0]?.parts).toContainEqual(expect.objectContaining({ name: 'receipt' }));
});

test('a photo that the server refuses stays, with the reason, until it is tried again', async ({
  page,
  backEnd,
  openAs,
}) => {
  const body = { message: 'The given data was invalid.', errors: { file: ['This load is closed.'] } };
  // The fault is spent on the first upload, which is why the later retry succeeds without its
  // being cleared.
  backEnd.control.addFault({ path: DOCUMENTS, status: 422, body });
  await openAs(EMAIL, UPLOAD);
  await chooseFile(page, 'upload-library');
  await page.getByTestId('upload-submit').click();
  await expect(
    page.getByText(/Upload\s· Photo\s· L-1\s+The given data was invalid\.\s+This load is closed\./),
  ).toBeVisible();
  // The refusal and its reason have to be stored with the entry to survive this.
  await page.reload();
  await page.goto('/queue');
  await expect(page.getByText('Not accepted')).toBeVisible();
  await expect(page.getByText('This load is closed.')).toBeVisible();
  // Still one request after the reload and the visit to the queue: a refused upload isn't repeated
  // until the driver asks.
  expect(backEnd.control.find(DOCUMENTS)).toHaveLength(1);
  await page.getByText('Retry', { exact: true }).click();
  await expect(page.getByText('All actions are sent.')).toBeVisible();
  expect(backEnd.control.find(DOCUMENTS)).toHaveLength(2);
});
