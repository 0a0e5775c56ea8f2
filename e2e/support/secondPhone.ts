import type { Page } from '@playwright/test';
import { storedSession } from './backEnd';
import { watchErrors } from './errors';
import { test as base, expect } from './test';

/** For journeys of two people: `openOther` opens the app on another phone, against the same back end. */
export const test = base.extend<{ openOther: (email: string, path?: string) => Promise<Page> }>({
  openOther: async ({ browser, backEnd }, use) => {
    const context = await browser.newContext({ baseURL: backEnd.address });
    const page = await context.newPage();
    const errors = watchErrors(page);
    await use(async (email, path = '/') => {
      await context.setStorageState(await storedSession(backEnd.address, email));
      await page.goto(path);
      return page;
    });
    await context.close();
    expect(errors, 'errors in the other phone’s console').toEqual([]);
  },
});
