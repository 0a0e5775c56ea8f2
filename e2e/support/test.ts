import { test as base, expect } from '@playwright/test';
import { type BackEnd, startBackEnd, storedSession } from './backEnd';
import { watchErrors } from './errors';

export { expect };

type Fixtures = {
  /** Tells what the app has sent and makes requests fail; every test has its own. */
  backEnd: BackEnd;
  /** Opens the app with this person signed in. */
  openAs: (email: string, path?: string) => Promise<void>;
};

/** Playwright's own test, with a back end behind it; an error in the console fails it. */
export const test = base.extend<Fixtures>({
  backEnd: async ({ browserName: _ }, use) => {
    const backEnd = await startBackEnd();
    await use(backEnd);
    await backEnd.stop();
  },
  baseURL: ({ backEnd }, use) => use(backEnd.address),
  page: async ({ page }, use) => {
    const errors = watchErrors(page);
    await use(page);
    expect(errors, 'errors in the console').toEqual([]);
  },
  openAs: ({ backEnd, page }, use) =>
    use(async (email, path = '/') => {
      await page.context().setStorageState(await storedSession(backEnd.address, email));
      await page.goto(path);
    }),
});
