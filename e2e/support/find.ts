import { expect, type Page } from '@playwright/test';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Leaves out the same thing on a screen that lies under the open one. */
export const shown = (page: Page, testID: string) => page.getByTestId(testID).filter({ visible: true });

export const back = (page: Page) => button(page, 'Back').filter({ visible: true }).last().click();

/** Picks an option of a `Select`, and waits until its sheet has closed. */
export async function choose(page: Page, select: string, value: string) {
  await shown(page, select).last().click();
  const option = page.getByTestId(`${select}-opt-${value}`);
  await option.click();
  await expect(option).toBeHidden();
}
