import { NO_SERVER } from './support/backEnd';
import { back, choose, shown } from './support/find';
import { chooseFile } from './support/phone';
import { expect, test } from './support/test';

const DRIVER = 'driver@tarvelo.example';
const DOSSIER = '/api/v1/personal/dossier';
const ONBOARDINGS = '/api/v1/personal/onboardings';
const UNCONFIRMED = 'No answer came. Check your connection, and whether it has gone through, before you try again.';

test('a driver finds a job and applies with chosen documents, which the next application offers again', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(DRIVER, '/jobs');
  await expect(page.getByTestId('job-DJ2')).toBeVisible();
  await page.getByTestId('jobs-state').pressSequentially('tx');
  await page.getByTestId('jobs-type-company_driver').click();
  await expect(page.getByTestId('job-DJ2')).toBeHidden();
  await page.getByTestId('jobs-save-search').click();
  await expect(page.getByText('Search saved')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();

  await page.getByTestId('job-DJ1').click();
  await expect(page.getByTestId('job-hero')).toContainText('$0.70–$0.85/mi');
  await page.getByTestId('job-apply').click();
  await page.getByTestId('share-cdl_copy').click();
  await page.getByTestId('share-psp').click();
  await page.getByTestId('apply-message').fill(' I can start on Monday. ');

  backEnd.control.addFault(NO_SERVER);
  await page.getByTestId('apply-submit').click();
  await expect(page.getByText('Not confirmed')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();
  backEnd.control.clearFaults();
  await page.getByTestId('apply-submit').click();
  await page.getByRole('button', { name: 'Done' }).click();
  expect(backEnd.control.requests.findLast(({ path }) => path.endsWith('/DJ1/apply'))?.json).toEqual({
    message: 'I can start on Monday.',
    shared_document_types: ['medical_card', 'mvr', 'psp'],
  });

  await expect(page.getByTestId('apply-hero')).toBeHidden();
  await back(page);
  await page.getByText('My applications').click();
  await expect(page.getByTestId('hired-banner')).toContainText('Copper Ridge Logistics wants to hire you!');
  await expect(page.getByTestId(/^application-/).first()).toContainText(/OTR reefer driver.*Submitted/);
  await page.getByText('Alerts').click();
  await expect(page.getByText('TX · Company driver', { exact: true })).toBeVisible();
  await page.getByTestId('alert-delete-DAL1').click();
  await expect(page.getByText('2 saved searches')).toBeVisible();

  await page.goto('/jobs/apply?ulid=DJ1');
  await expect(page.getByTestId('share-psp')).toBeChecked();
  await expect(page.getByTestId('share-cdl_copy')).not.toBeChecked();
  await expect(page.getByTestId('apply-hero')).toContainText('OTR reefer driver');
  await page.getByText('Apply — one tap').click();
  await expect(page.getByText('You have already applied to this job.')).toBeVisible();
});

test('a message about a job is found among the chats', async ({ page, openAs }) => {
  await openAs(DRIVER, '/jobs/DJ4');
  await page.getByTestId('job-message').click();
  await page.getByTestId('job-message-input').fill('Is the Phoenix lane still open?');
  await page.getByTestId('job-message-send').click();
  await page.getByTestId('job-open-chat').click();
  await expect(page.getByText('Is the Phoenix lane still open?')).toBeVisible();
});

test("the server's error stands under its own row, in view, and goes when it is corrected", async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs(DRIVER, '/application');
  await expect(page.getByTestId('application-progress')).toContainText('75% complete');
  await page.getByTestId('application-section-addresses').click();
  for (let rows = 0; rows < 4; rows += 1) await page.getByTestId('group-addresses-add').click();
  const row = (index: number) => page.getByTestId(`group-addresses-row-${index}`);

  // The empty rows around it are not sent, so the server calls the second row its first.
  await row(1).getByTestId('field-street').fill('12 Mill Lane');
  await row(1).getByTestId('field-state').click();
  await page.getByTestId('field-state-search').fill('indi');
  await page.getByTestId('field-state-opt-IN').click();
  await row(1).getByTestId('field-from').fill('202103');
  await row(1).getByTestId('field-to').fill('202408');
  await page.getByTestId('application-save').click();
  await expect(row(1).getByText('The city field is required.')).toBeInViewport();
  await page.getByTestId('group-addresses-remove-0').click();
  await expect(row(0).getByText('The city field is required.')).toBeVisible();

  await row(0).getByTestId('field-city').fill('Gary');
  backEnd.control.addFault(NO_SERVER);
  await page.getByTestId('application-save').click();
  await expect(page.getByText(UNCONFIRMED)).toBeInViewport();
  backEnd.control.clearFaults();
  await page.getByTestId('application-save').click();
  await expect(shown(page, 'application-progress')).toContainText('88% complete');
  expect(backEnd.control.requests.findLast(({ path }) => path === DOSSIER)?.json).toEqual({
    addresses: [{ street: '12 Mill Lane', city: 'Gary', state: 'IN', from: '2021-03', to: '2024-08' }],
  });

  await page.getByTestId('application-section-personal').click();
  await page.getByTestId('field-ssn').fill('512-44-9073');
  await page.getByTestId('application-save').click();
  await page.getByTestId('application-section-personal').click();
  await expect(page.getByTestId('ssn-on-file')).toContainText('ends in 9073');
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('512-44');
});

test('a driver joins a carrier by its link, uploads a paper, submits and signs', async ({ page, backEnd, openAs }) => {
  await openAs(DRIVER, '/application');
  await page.getByTestId('application-join').click();
  await page.getByTestId('join-link').fill(' https://www.tarvelo.example/apply/c/prairie-lantern ');
  await page.getByTestId('join-check').click();
  await expect(page.getByTestId('join-company')).toContainText('USDOT 3120458');
  await choose(page, 'join-type', 'company_driver');
  await page.getByTestId('join-submit').click();
  await expect(page.getByTestId('onboarding-step-sign')).toBeDisabled();

  await page.getByTestId('onboarding-step-medical_card').click();
  await chooseFile(page, 'upload-camera');
  await expect(page.getByTestId('upload-chosen')).toHaveCount(1);
  await chooseFile(page, 'upload-file', 'server/public/files/statement.pdf');
  await expect(page.getByTestId('upload-chosen')).toHaveText(['photo.jpg', 'statement.pdf']);
  await page.getByTestId('upload-send').click();
  await expect(page.getByText('The expires at field is required.')).toBeVisible();
  await page.getByTestId('upload-expires_at').click();
  await page.getByTestId('upload-expires_at-picker').locator('input').fill('2031-05-04');
  await page.getByTestId('upload-expires_at-picker').getByText('OK').click();
  await page.getByTestId('upload-send').click();
  await expect(page.getByText('Sent. The carrier will review it.')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();
  await expect(page.getByTestId('onboarding-step-medical_card')).toContainText('Under review');
  const upload = backEnd.control.requests.findLast(
    ({ path }) => path.startsWith(ONBOARDINGS) && /\/files\//.test(path),
  );
  expect(upload?.parts.map(({ name }) => name)).toEqual(['type', 'expires_at', 'files[]', 'files[]']);

  await page.getByTestId('onboarding-step-application').click();
  await choose(page, 'submit-applying-as', 'company_driver');
  await page.getByTestId('submit-certify').click();
  await page.getByTestId('submit-application').click();
  await expect(page.getByTestId('submit-missing')).toContainText('• Answer the drug and alcohol questions.');
  await page.getByTestId('submit-fill').click();
  await shown(page, 'application-section-dna').click();
  await page.getByTestId('field-tested_positive-no').click();
  await page.getByTestId('application-save').click();
  await shown(page, 'application-section-personal').click();
  await page.getByTestId('field-address_since').fill('201506');
  await shown(page, 'application-save').click();
  await expect(shown(page, 'application-progress')).toContainText('100% complete');
  await back(page);
  await page.getByTestId('submit-application').click();

  const opening = page.context().waitForEvent('page');
  // In a browser the app never leaves the front, so the refresh is held until the page has been signed.
  let release = () => {};
  const signed = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route('**/refresh', (route) => signed.then(() => route.continue()));
  await page.getByTestId('onboarding-step-sign').click();
  const signing = await opening;
  await signing.getByRole('button', { name: 'Sign' }).click();
  await expect(signing.getByText('Signed')).toBeVisible();
  await signing.close();
  release();
  await expect(page.getByTestId('onboarding-step-sign').getByRole('img', { name: 'Done' })).toBeVisible();
});
