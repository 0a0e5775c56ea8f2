/*
 * Follows posts, reviews, tips and the facility directory through the app, with a second account
 * wherever one driver has to see what another did. The tests run from writing to reading back:
 * something is entered, the server accepts, refuses or misses it, and the page is checked for the
 * text, the count or the average that must result. Faults are cleared before the step that is to
 * succeed. The two helpers at the top deal with texts that occur more than once in the page.
 */
import type { Page } from '@playwright/test';
import { NO_SERVER } from './support/backEnd';
import { chooseFile } from './support/phone';
import { test } from './support/secondPhone';
import { expect } from './support/test';

/**
 * Takes the last match, because a dialog or menu repeats words of the page it covers and comes
 * after it in the document. Unblock, for example, stands both on the list and in the question that
 * follows.
 */
const press = (page: Page, text: string) => page.getByText(text, { exact: true }).last().click();
/**
 * Leaves out matches that are in the document but hidden, so a count of 0 means that the text
 * can't be seen.
 */
const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true });

test('one driver posts, another votes and comments, the first blocks and unblocks them', async ({
  page,
  backEnd,
  openAs,
  openOther,
}) => {
  await openAs('driver@tarvelo.example');
  await page.getByTestId('home-community').getByRole('button', { name: 'Community', exact: true }).click();
  await page.getByTestId('forum-compose-fab').click();
  await page.getByTestId('compose-title').fill('Chains on Donner');
  await page.getByTestId('compose-body').fill('Required since noon.');
  await page.getByTestId('compose-topic').click();
  await page.getByText('🛡️ Safety').last().click();
  await page.getByTestId('compose-submit').click();
  // The form goes away once the post is accepted; the second driver looks for the post only after
  // that.
  await expect(page.getByTestId('compose-submit')).toHaveCount(0);

  const other = await openOther('owner@tarvelo.example', '/community');
  await other.getByText('Chains on Donner').click();
  const vote = other.getByTestId('forum-post').getByLabel('Upvote');
  await vote.click();
  await expect(vote).toHaveText('1');
  await other.getByText('No comments yet').waitFor();
  backEnd.control.addFault(NO_SERVER);
  await other.getByTestId('forum-comment-input').fill('Lifted at four');
  await other.getByTestId('forum-comment-send').click();
  await other.getByText('Not confirmed').waitFor();
  await press(other, 'OK');
  await expect(other.getByTestId('forum-comment-input')).toHaveValue('Lifted at four');
  backEnd.control.clearFaults();
  await other.getByTestId('forum-comment-send').click();
  // Waits for a comment whose id doesn't start with temp: comment-temp1 would not match,
  // comment-C9 would. The text alone could already be showing under a temporary id, before the
  // server has stored it.
  await other.getByTestId(/^comment-(?!temp)/).waitFor();

  await page.getByText('Chains on Donner').click();
  await expect(page.getByTestId('forum-post').getByLabel('Upvote')).toHaveText('1');
  // Holding the button down for 900 ms makes this a long press, which opens the menu; a plain
  // click would not ask for it.
  await page.getByText('Lifted at four').click({ delay: 900 });
  await press(page, 'Block author');
  await press(page, 'Block');
  await page.getByText('Author blocked.').waitFor();
  await press(page, 'OK');
  // The blocked driver wrote the sole comment, so the thread must read as empty afterwards.
  await page.getByText('No comments yet').waitFor();

  // The address is kept because the next step leaves the post, and the same post has to be opened
  // again after unblocking.
  const post = page.url();
  await page.goto('/blocked');
  await expect(page.getByTestId('blocked-list')).toContainText('Owen Marsh');
  await press(page, 'Unblock');
  await page.getByText('Unblock Owen Marsh?').waitFor();
  await press(page, 'Unblock');
  await page.getByText("You haven't blocked anyone.").waitFor();
  await page.goto(post);
  await page.getByText('Lifted at four').waitFor();
  // The same long press on the driver's own post must lead to deleting, not to blocking.
  await page.getByText('Required since noon.').click({ delay: 900 });
  await page.getByText('Delete this post?').waitFor();
});

test('a broker is reviewed from a load; a refused review comes back to the form', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/loads/CL1');
  await expect(page.getByTestId('broker-row')).toContainText('4.5');
  await page.getByTestId('broker-row').click();
  await page.getByTestId('star-1').click();
  // One character over the limit of 2,000. The refusal must leave the text in the form and the
  // count at two reviews.
  await page.getByTestId('review-text').fill('x'.repeat(2001));
  await page.getByTestId('review-submit').click();
  await page.getByText('must not be longer than 2000').waitFor();
  await expect(page.getByTestId('review-text')).toHaveValue('x'.repeat(2001));
  await expect(page.getByTestId('review-summary')).toContainText('2 reviews');

  await page.getByTestId('review-text').fill('Never paid the detention');
  await page.getByTestId('review-submit').click();
  await expect(page.getByTestId('review-summary')).toContainText('3 reviews');
  await page.goBack();
  // Two reviews averaging 4.5 make 9 stars; with the new single star that is 10 over 3 reviews,
  // shown as 3.3. Going back, the load must show the new average and not the 4.5 it had before.
  await expect(page.getByTestId('broker-row')).toContainText('3.3');
});

test('a review with a photo waits on the phone through a reload, and is sent with the next read', async ({
  page,
  backEnd,
  openAs,
  openOther,
}) => {
  const place = '/reviews?type=place&id=dock-7&name=Dock';
  await openAs('driver@tarvelo.example', place);
  await page.getByText('No reviews yet').waitFor();
  backEnd.control.addFault(NO_SERVER);
  await page.getByTestId('star-4').click();
  await page.getByTestId('review-text').fill('Tight but quick');
  await chooseFile(page, 'review-add-photo');
  // The photo must have been taken into the form before the review is submitted, or the review
  // would go without it.
  await page.getByTestId('review-photo-remove').waitFor();
  await page.getByTestId('review-submit').click();
  await page.getByText('not sent yet').waitFor();

  // The fault goes before the reload, since the reload's first read is what sends the waiting
  // review. Nobody presses submit again.
  backEnd.control.clearFaults();
  await page.reload();
  await page.getByText('Tight but quick').waitFor();
  await expect(page.getByText('not sent yet')).toHaveCount(0);
  const other = await openOther('owner@tarvelo.example', place);
  await other.getByText('Tight but quick').waitFor();
  // The pattern asks for eight hex digits after the prefix, which passes over the form's own ids
  // such as review-text. A natural width other than 0 proves that the second driver's browser
  // could load the photo, not merely that an image element is there.
  await expect(other.getByTestId(/^review-[\da-f]{8}/).locator('img')).not.toHaveJSProperty('naturalWidth', 0);
});

test('from a stop’s tips to the facility: a tip is added and a review saved and deleted', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/loads/CL2');
  await page.getByTestId('note-helpful-FAC3N1').click();
  await page.getByText('Helpful · 7').waitFor();
  await page.getByTestId('stop-notes-1-all').click();
  await page.getByTestId('facility-notes-add').click();
  await page.getByTestId('note-body').fill(' Gate opens at five ');
  await page.getByTestId('note-save').click();
  // The label speaks of the driver's own tip, so the click hits the one just added.
  await page.getByTestId('facility-notes').getByLabel('Delete my tip').click();
  await expect(shown(page, 'Gate opens at five')).toHaveCount(0);

  await page.getByTestId('review-stars-5').click();
  await page.getByTestId('review-wait-0').click();
  await page.getByTestId('review-submit').click();
  // With five stars added, an average of 4.0 over two reviews means the other one gave three: 3
  // plus 5, divided by 2.
  await expect(page.getByTestId('facility-aggregates')).toContainText(/4\.0.*2 reviews.*~45m wait/);
  await page.getByTestId('review-delete').click();
  await page.getByText('Rate this facility').waitFor();
  // After the review is deleted the form returns with the chosen waiting time still set.
  await expect(page.getByTestId('review-wait-0')).toBeChecked();
});

test('"Near me" narrows the directory to the phone’s state until something is typed', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/facilities');
  // Permission and position are set before the button is pressed, which is when the app needs
  // them.
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 32.75, longitude: -97.33 });
  await page.getByTestId('facilities-search').fill('barn');
  // Sets the region that the page is to find for the position. Passed as a string, the code runs
  // in the page without being type-checked here.
  await page.evaluate("window.tarvelo.place = { region: 'Texas' }");
  await page.getByTestId('facilities-near-me').click();
  await page.getByText('Near you · Texas').waitFor();
  // A list of patterns demands exactly these two entries in this order, so a third facility would
  // fail the test.
  await expect(page.getByTestId(/^facility-/)).toHaveText([/Amarillo/, /Fort Worth/]);
  await page.getByTestId('facilities-search').fill('tvp');
  // Reno lies outside Texas; finding it shows that typing has lifted the limit to the state.
  await expect(page.getByTestId(/^facility-/)).toHaveText([/Reno/]);
  await expect(page.getByText('Near you')).toHaveCount(0);
});
