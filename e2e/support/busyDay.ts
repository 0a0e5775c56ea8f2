/*
 * Describes, as data, what a driver does at each address and how to tell afterwards that it was
 * kept. `enter` does the work, `find` looks for it later at the same address, and `sentTo` names
 * the requests it ends in. The uses are split by whether the phone has a signal while they are
 * entered. Small helpers fill forms and walk through steps, and they wait for the screen to react,
 * so that one use is finished before the next begins. The order counts where two uses share an
 * address.
 */
import { expect, type Page } from '@playwright/test';
import { choose, field, shown } from './find';
import { chooseFile, openLink, swipe } from './phone';

/** A day on which a driver uses everything that keeps something on the phone. All that is typed holds the word. */
export const WORD = 'Quokka';

type Step = (page: Page) => Promise<void>;

type Use = {
  address: string;
  enter: Step;
  /** Where it arrives, if it waits to be sent. */
  sentTo?: string[];
  /** Looks for it at its address, if it is in no queue. */
  find?: Step;
};

const sees = (page: Page, text: string) => expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
/**
 * Takes the element itself if it is an image, or else the last image inside it. A picture that has
 * not loaded, or can't be, has a natural width of 0, so being in the page is not enough.
 */
const seesPicture = (page: Page, within: string) =>
  expect(shown(page, within).locator('xpath=descendant-or-self::img').last()).not.toHaveJSProperty('naturalWidth', 0);

/** Fills a form that closes when it is saved. */
async function save(page: Page, button: string | RegExp, fields: Record<string, string>) {
  // Fields are filled in the order in which they are written in the object.
  for (const [name, text] of Object.entries(fields)) await field(page, name).fill(text);
  const saving = page.getByRole('button', { name: button });
  await saving.click();
  // The button disappears with the form, which shows that the save went through. A form that
  // refuses its input stays open and fails here.
  await expect(saving).toBeHidden();
}

/**
 * Presses the button until the step shows. It only goes forward, so the form has to stand at that
 * step or before it.
 */
async function goOn(page: Page, button: string, step: string) {
  while (!(await page.getByText(`Step ${step}`).isVisible())) await shown(page, button).click();
}

/**
 * Leaves the report at step 3 with one photo, and waits for that photo so that the caller doesn't
 * move on while it is still being taken in.
 */
async function beginAccidentReport(page: Page, description: string) {
  await goOn(page, 'accident-next', '2 of 7');
  await shown(page, 'accident-description').fill(description);
  await goOn(page, 'accident-next', '3 of 7');
  await chooseFile(page, 'accident-shoot-damage');
  await expect(page.getByLabel('Remove photo')).toHaveCount(1);
}

/**
 * Leaves the report unsent. The link to Home brings up the question that "Finish later" answers.
 */
async function finishLater(page: Page) {
  await openLink(page, '/home');
  await page.getByText('Finish later').click();
  await expect(page.getByTestId('accident-next')).toBeHidden();
}

export const WITH_SIGNAL: Use[] = [
  {
    address: '/lumpers/new',
    // As if Android had ended the app behind the camera: no photo comes back, and the app starts anew.
    async enter(page) {
      await field(page, 'BOL / PO #').fill(`${WORD}7`);
      // The chooser opens but gets no file. Both promises start together, so the event can't come
      // before the wait for it.
      await Promise.all([page.waitForEvent('filechooser'), shown(page, 'receipt-camera').click()]);
      await page.goto('/home');
      await sees(page, 'Hello, Dana');
    },
    // Any mix of capitals will do, as the field may change the case of what is typed.
    find: (page) => expect(field(page, 'BOL / PO #')).toHaveValue(new RegExp(`${WORD}7`, 'i')),
  },
  {
    address: '/wallet/emergency-contacts',
    async enter(page) {
      await shown(page, 'ec-add').click();
      await shown(page, 'ec-name').fill(`Aunt ${WORD}`);
      await shown(page, 'ec-phone').fill('3125550199');
      await shown(page, 'ec-email').fill('aunt@example.com');
      await shown(page, 'ec-save').click();
      await sees(page, `Aunt ${WORD}`);
    },
  },
  {
    address: '/wallet/new?type=other',
    async enter(page) {
      await chooseFile(page, 'doc-scan-front');
      // The scan has to be in place before the form is saved.
      await shown(page, 'doc-scan-front-filled').waitFor();
      await shown(page, 'doc-has-expiry').click();
      await save(page, 'Save document', { Title: `${WORD} permit` });
    },
  },
  {
    address: '/jobs/apply?ulid=DJ1',
    async enter(page) {
      await shown(page, 'share-psp').click();
      await shown(page, 'apply-message').fill(`Ask ${WORD} about me`);
      await shown(page, 'apply-submit').click();
      await page.getByRole('button', { name: 'Done' }).click();
      await expect(page.getByTestId('apply-submit')).toBeHidden();
    },
  },
  {
    address: '/market/feed?kind=equipment_sale',
    async enter(page) {
      await shown(page, 'market-location').click();
      await choose(page, 'location-state', 'IL');
    },
  },
  { address: '/academy', enter: (page) => expect(page.getByLabel('146 XP')).toBeVisible() },
  {
    address: '/chats/CT3',
    async enter(page) {
      await chooseFile(page, 'chat-attach');
      // The attachment is expected to stay on the phone, so `find` looks for the same note again,
      // and for a picture that really loads.
      await sees(page, 'Only on this phone');
    },
    async find(page) {
      await sees(page, 'Only on this phone');
      await expect(page.getByAltText('Photo')).not.toHaveJSProperty('naturalWidth', 0);
    },
  },
  { address: '/loads/CL1', enter: (page) => shown(page, 'next-action').waitFor() },
];

const LOAD = '/api/v1/driver/loads/CL1';

export const WITHOUT_SIGNAL: Use[] = [
  {
    address: '/loads/CL1',
    // Makes two separate changes, the arrival and the seal number, which is why two addresses are
    // listed in `sentTo`.
    async enter(page) {
      await swipe(page, 'Arrive · Stop 1');
      await shown(page, 'checklist-seal-1').click();
      await shown(page, 'checklist-seal-input').fill(`${WORD}1`);
      await shown(page, 'checklist-seal-save').click();
      await expect(page.getByTestId('checklist-seal-save')).toBeHidden();
    },
    sentTo: [`${LOAD}/status`, `${LOAD}/stops/1`],
  },
  {
    address: '/loads/exception?load=CL1&number=L-8000456221&stop=1',
    async enter(page) {
      await field(page, 'Details').fill(`${WORD} dented the door`);
      await chooseFile(page, 'exception-send');
      await sees(page, 'Added files (1)');
      await shown(page, 'upload-submit').click();
      // Without a signal this failure is the expected end. The report and its file go to different
      // addresses, so both are listed.
      await sees(page, 'Upload failed');
    },
    sentTo: [`${LOAD}/exceptions`, `${LOAD}/documents`],
  },
  {
    address: '/expenses/new',
    async enter(page) {
      await chooseFile(page, 'receipt-camera');
      await shown(page, 'receipt-0').waitFor();
      await page.getByRole('radio', { name: 'Fuel' }).click();
      await save(page, /for approval/, { Amount: '41.20', 'Vendor (optional)': `${WORD} Diesel` });
    },
    sentTo: ['/api/v1/driver/expenses'],
  },
  {
    address: '/personal/expense-new?kind=personal',
    async enter(page) {
      await page.getByRole('radiogroup', { name: 'Category' }).getByRole('radio').first().click();
      await save(page, /^Save/, { Amount: '12', 'Vendor (optional)': `${WORD} Diner` });
    },
    sentTo: ['/api/v1/personal/expenses'],
  },
  {
    address: '/personal/load-new',
    enter: (page) => save(page, 'Save load', { From: `${WORD} Falls`, To: 'Gary', Rate: '900' }),
    sentTo: ['/api/v1/personal/loads'],
  },
  {
    address: '/personal/statement-new',
    async enter(page) {
      await chooseFile(page, 'statement-add-page');
      await expect(page.getByTestId(/^statement-page-/)).toHaveCount(1);
      // Kept apart and spread into the fields, so the two dates are filled after the employer and
      // before the pay.
      const period = { 'Period start': '2026-06-01', 'Period end': '2026-06-07' };
      await save(page, 'Save statement', { Employer: `${WORD} Freight`, ...period, 'Net pay': '1500' });
    },
    sentTo: ['/api/v1/personal/statements'],
  },
  {
    address: '/fuel/new',
    enter: (page) => save(page, 'Save fuel-up', { Gallons: '80', Amount: '300', Location: `${WORD} Plaza` }),
    sentTo: ['/api/v1/personal/fuel-logs'],
  },
  {
    address: '/dvir/new',
    async enter(page) {
      await shown(page, 'dvir-odometer').fill('284,512');
      await shown(page, 'dvir-zone-brakes-defect').click();
      await shown(page, 'dvir-zone-brakes-note').fill(`${WORD} in the air line`);
      await shown(page, 'dvir-attest').click();
      await shown(page, 'dvir-submit').click();
      await expect(page.getByTestId('dvir-submit')).toBeHidden();
    },
    sentTo: ['/api/v1/driver/dvirs'],
  },
  {
    address: '/accident',
    // Sends the report to its end. The next use opens the same address and needs a fresh form: a
    // report left at step 3 would never show step 2, and `goOn` would press on past it.
    async enter(page) {
      await beginAccidentReport(page, `A ${WORD} ran into me`);
      await goOn(page, 'accident-next', '7 of 7');
      await shown(page, 'accident-send').click();
      await shown(page, 'accident-done').click();
      await expect(page.getByTestId('accident-done')).toBeHidden();
    },
    sentTo: ['/api/v1/driver/accidents'],
  },
  {
    address: '/accident',
    // This second report stays a draft, so it has no `sentTo` and is looked for on the phone.
    async enter(page) {
      await beginAccidentReport(page, `Then a second ${WORD}`);
      await finishLater(page);
    },
    // The draft opens at step 3, where it was left. A `blob:` address dies with its page, so a
    // picture that loads after a restart was made anew from stored data. The text is checked on
    // the last step, and the report is put off again, not sent.
    async find(page) {
      await sees(page, 'Step 3 of 7');
      await expect(page.locator('img[src^="blob:"]').last()).not.toHaveJSProperty('naturalWidth', 0);
      await goOn(page, 'accident-next', '7 of 7');
      await sees(page, `Then a second ${WORD}`);
      await finishLater(page);
    },
  },
  {
    address: '/reviews?type=place&id=dock-7&name=Dock',
    async enter(page) {
      await shown(page, 'star-4').click();
      await shown(page, 'review-text').fill(`Ask for ${WORD} at the gate`);
      await chooseFile(page, 'review-add-photo');
      await shown(page, 'review-photo-remove').waitFor();
      await shown(page, 'review-submit').click();
      // The review shows at once with this note, before it has reached the server.
      await sees(page, 'not sent yet');
    },
    async find(page) {
      await sees(page, `Ask for ${WORD} at the gate`);
      // It is sent once the place's reviews have been read, which leaving would cut short.
      await expect(page.getByText('not sent yet')).toHaveCount(0);
    },
    sentTo: ['/api/v1/community/reviews'],
  },
  {
    address: '/parking',
    async enter(page) {
      await shown(page, 'parking-note').fill(`Row ${WORD}`);
      await chooseFile(page, 'parking-library');
      // Waits for the chosen photo, so that the parking spot isn't saved without it.
      await shown(page, 'parking-chosen-photo').waitFor();
      await shown(page, 'parking-drop').click();
      await shown(page, 'parking-active').waitFor();
    },
    async find(page) {
      await sees(page, `Row ${WORD}`);
      await seesPicture(page, 'parking-photo');
    },
  },
  {
    address: '/market/my/new',
    async enter(page) {
      await shown(page, 'wizard-category-trucks').click();
      await goOn(page, 'wizard-next', '2 of 8');
      await shown(page, 'wizard-city').fill(`${WORD} City`);
    },
    // Unlike the accident report, the wizard starts again at step 1 and keeps just the fields, so
    // the city is looked for one step on.
    async find(page) {
      await sees(page, 'Step 1 of 8');
      await goOn(page, 'wizard-next', '2 of 8');
      await expect(shown(page, 'wizard-city')).toHaveValue(`${WORD} City`);
    },
  },
];
