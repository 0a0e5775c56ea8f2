/*
 * Tests the form for a new paper, from the photo to the fields that reach the server. The helpers
 * photograph a side, pick a date and turn the recorded uploads into plain objects, so that a test
 * can compare whole pages. Four cases are covered: a half-finished upload, a refusal by the
 * server, an app that ends while the camera is open, and an insurance premium that replaces
 * another. The last one also reads the truck's weekly cost, because the uploads alone don't show
 * which premium counts.
 */
import type { Page } from '@playwright/test';
import type { Part } from '../server/http/form';
import { type BackEnd, NO_SERVER } from './support/backEnd';
import { choose } from './support/find';
import { chooseFile } from './support/phone';
import { expect, test } from './support/test';

const DOCUMENTS = '/api/v1/personal/documents';
const PAPERS = 'server/public/files/papers';

/**
 * Returns once the form shows the side as filled, so that a save right afterwards can't miss the
 * photo.
 */
async function photograph(page: Page, side: 'front' | 'back', file: string) {
  await chooseFile(page, `doc-scan-${side}`, `${PAPERS}/${file}`);
  await expect(page.getByTestId(`doc-scan-${side}-filled`)).toBeVisible();
}

/**
 * Takes the date as year, month and day, and confirms it in the picker that belongs to the same
 * field.
 */
async function pickDate(page: Page, field: 'issued' | 'expires', date: string) {
  await page.getByTestId(`doc-${field}`).click();
  const picker = page.getByTestId(`doc-${field}-picker`);
  await picker.locator('input').fill(date);
  await picker.getByText('OK').click();
}

const save = (page: Page) => page.getByTestId('doc-submit-button').click();

/** A browser ends the lines of a form in its own way. */
const contentOf = (part: Part) => ('value' in part ? part.value.replaceAll('\r', '') : part.file.bytes.length);

/** The fields and the file's size of each page that the app has sent. */
const sentTo = ({ control }: BackEnd) =>
  control.find(DOCUMENTS).map(({ parts }) => Object.fromEntries(parts.map((part) => [part.name, contentOf(part)])));

test('a licence whose back didn’t get through is completed without its front', async ({ page, backEnd, openAs }) => {
  await openAs('driver@tarvelo.example', '/wallet/new');
  // Saving the empty form has to bring the request for a photo into view, and not merely put it
  // somewhere on the page.
  await save(page);
  await expect(page.getByText('Take a photo or pick a file first.')).toBeInViewport();
  await photograph(page, 'front', 'licence-front.jpg');
  await photograph(page, 'back', 'licence-back.jpg');
  await page.getByTestId('doc-field-number').fill('D1234567');
  await choose(page, 'doc-field-class', 'A');
  await choose(page, 'doc-field-state', 'TX');
  await page.getByTestId('doc-endorse-N').click();
  await page.getByTestId('doc-endorse-H').click();
  await pickDate(page, 'expires', '2031-05-01');

  // The order of the two faults matters: the front page is let through, 300 ms late, and the back
  // page then meets a dead connection.
  backEnd.control.addFault({ path: DOCUMENTS, delayMs: 300 });
  backEnd.control.addFault(NO_SERVER);
  await save(page);
  await expect(page.getByText('Not confirmed')).toBeVisible();
  // Has to be read before the reset, which also empties the list of recorded requests.
  const [front] = sentTo(backEnd);
  backEnd.control.reset();
  await page.getByText('OK', { exact: true }).click();
  await save(page);
  await expect(page).toHaveURL('/home');

  const notes = 'Number: D1234567\nClass: A\nState: TX\nEndorsements: N,H';
  expect(front).toMatchObject({ type: 'cdl', expires_at: '2031-05-01', notes });
  // After the second save exactly one page may have gone out, since the server already has the
  // front.
  const [back, ...more] = sentTo(backEnd);
  expect(more).toEqual([]);
  // The sizes are levelled to 0 to compare all other fields, which both pages must share. The next
  // check then shows by its different size that the file is the back and not the front again.
  expect({ ...back, file: 0 }).toEqual({ ...front, file: 0 });
  expect(back?.file).not.toBe(front?.file);
});

test('a medical card is refused with a reason, and one for more than two years asks first', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/wallet/new?type=medical_card');
  await photograph(page, 'front', 'medical-card.jpg');
  await page.getByTestId('doc-field-examinerName').fill('Dr. R. Example');
  await page.getByTestId('doc-field-registryNumber').fill('No. 012-345-6789');
  await page.getByTestId('doc-check-restrictions-hearing_aid').click();
  await pickDate(page, 'issued', '2026-01-15');
  // From 15 January 2026 to 16 January 2028 is two years and a day, so the form asks. One day less
  // is exactly two years and passes without a question.
  await pickDate(page, 'expires', '2028-01-16');
  await save(page);
  await page.getByText('Cancel', { exact: true }).click();
  await pickDate(page, 'expires', '2028-01-15');

  // The app has to show the reason given for the field, not just that saving failed.
  const errors = { issued_at: ['The exam lies in the future.'] };
  backEnd.control.addFault({ path: DOCUMENTS, status: 422, body: { errors } });
  await save(page);
  await page.getByText('The exam lies in the future.').waitFor();
  await page.getByText('OK', { exact: true }).click();
  // Moving the exam back by a day makes the span two years and a day again, hence the question
  // that is answered with "Save anyway".
  await pickDate(page, 'issued', '2026-01-14');
  await save(page);
  await page.getByText('Save anyway').click();
  await expect(page).toHaveURL('/home');

  const sent = sentTo(backEnd);
  // Two requests, the refused and the accepted one: the save that was cancelled at the question
  // sent nothing.
  expect(sent.map(({ issued_at }) => issued_at)).toEqual(['2026-01-15', '2026-01-14']);
  // The registry number loses its letters and dashes but stays text, which keeps the zero at its
  // start.
  expect(JSON.parse(String(sent[1]?.details))).toEqual({
    examiner: 'Dr. R. Example',
    registry: '0123456789',
    restrictions: ['hearing_aid'],
  });
});

test("a truck's registration is still there when the camera has ended the app", async ({ page, backEnd, openAs }) => {
  await openAs('owner@tarvelo.example', '/wallet/new?equipable=ET1&type=registration');
  await page.getByTestId('doc-field-plateNumber').fill('R123456');
  await choose(page, 'doc-field-state', 'TX');
  await pickDate(page, 'issued', '2026-01-01');
  await pickDate(page, 'expires', '2026-12-31');
  // The chooser is opened and left without a file; the reload then stands for the phone ending the
  // app behind its camera.
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('doc-scan-front').click();
  await chooser;
  await page.reload();
  await expect(page.getByTestId('doc-field-plateNumber')).toHaveValue('R123456');
  await photograph(page, 'front', 'registration.jpg');
  await save(page);
  await expect(page).toHaveURL('/home');
  // State and dates weren't entered again after the reload, so their presence here shows that they
  // were kept along with the plate.
  expect(sentTo(backEnd)).toMatchObject([
    {
      type: 'registration',
      issued_at: '2026-01-01',
      expires_at: '2026-12-31',
      notes: 'Plate number: R123456\nState: TX',
      equipable_type: 'truck',
      equipable: 'ET1',
    },
  ]);
});

test('a new premium replaces the one that the owner names, and no other, also when an answer is lost', async ({
  page,
  backEnd,
  openAs,
}) => {
  const COSTS = '/api/v1/personal/costs';
  const question = page.getByText('Which premium does this one replace?');
  const press = (text: string) => page.getByText(text, { exact: true }).click();
  // Opens a fresh form each time and uses the same insurer, policy number and dates, so that the
  // premium is all that tells one paper from the next.
  const fillIn = async (premium: string) => {
    await page.goto('/wallet/new?equipable=ET1&type=insurance');
    await photograph(page, 'front', 'registration.jpg');
    await page.getByTestId('doc-field-insurer').fill('Example Mutual');
    await page.getByTestId('doc-field-policyNumber').fill('P1');
    await pickDate(page, 'issued', '2026-01-01');
    await pickDate(page, 'expires', '2026-12-31');
    await page.getByTestId('doc-insurance-value').fill(premium);
  };
  // The figure in front of the slash is read as a number, so "$1,234/wk fixed" gives 1234.
  const caption = page.getByTestId('finance-caption');
  /** What the truck costs a week. */
  const weekly = async () => Number((await caption.textContent())?.replace(/[$,]/g, '').split('/')[0]);
  // Waits for the home page first, because that is where a finished save leads, and leaving
  // earlier could cut it off.
  const openTruck = async () => {
    await expect(page).toHaveURL('/home');
    await page.goto('/equipment/ET1?type=truck');
    await expect(caption).toContainText('/wk fixed');
  };
  await openAs('owner@tarvelo.example', '/home');
  await openTruck();
  // Later figures are compared with this one, which keeps the truck's other costs out of the sums.
  const before = await weekly();
  // There is nothing to replace yet, so no question comes. Spread over 52 weeks, 5200 adds 100 a
  // week.
  await fillIn('5200');
  await save(page);
  await expect(page).toHaveURL('/home');

  // Nothing goes out before the owner has answered, and nobody can be asked while the costs can't be read.
  await fillIn('2600');
  const { length: pages } = sentTo(backEnd);
  // The high count makes repeated attempts to read the costs fail as well, until the faults are
  // cleared.
  backEnd.control.addFault({ path: COSTS, status: 500, times: 50 });
  await save(page);
  await page.getByText('Couldn’t upload').waitFor();
  backEnd.control.clearFaults();
  await press('OK');
  await save(page);
  await question.waitFor();
  // Closing the question without an answer must leave the form filled in and send nothing.
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();
  await expect(page.getByTestId('doc-insurance-value')).toHaveValue('2600');
  expect(sentTo(backEnd)).toHaveLength(pages);

  // The server records the premium of 2600, but the app never hears of it and has to treat the
  // save as unconfirmed.
  backEnd.control.addFault({ path: COSTS, method: 'POST', drop: 'answer', times: 50 });
  await save(page);
  await press('None, it’s another policy');
  await page.getByText('Not confirmed').waitFor();
  backEnd.control.clearFaults();
  await press('OK');
  await page.getByTestId('doc-insurance-value').fill('1560');
  // The question isn't answered a second time here; the choice made before the lost answer still
  // holds.
  await save(page);
  await openTruck();
  // 5200 and 1560 a year make 100 + 30 a week. Had the unconfirmed 2600 been left standing beside
  // them, the sum would be 180.
  await expect.poll(async () => (await weekly()) - before).toBe(130);

  await fillIn('10400');
  await save(page);
  await press('$5,200.00');
  await openTruck();
  // 10400 takes the place of 5200 and the other policy stays: 200 + 30.
  await expect.poll(async () => (await weekly()) - before).toBe(230);
});
