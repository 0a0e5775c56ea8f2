/*
 * Signs people in and out through the app's own forms. `signIn` needs the sign-in screen to be
 * open already and `signOut` ends there, so the two can take turns on one page.
 */
import { expect, type Page } from '@playwright/test';
import { AUTHENTICATOR_CODE, SAMPLE_PASSWORD } from '../../server/account/people';
import { openLink } from './phone';

export const FIRST = 'driver@tarvelo.example';
/** Drives for the same company. */
export const SECOND = 'secure@tarvelo.example';

export async function signIn(page: Page, email: string, greeting: string) {
  await page.getByTestId('signin-email').fill(email);
  await page.getByTestId('signin-password').fill(SAMPLE_PASSWORD);
  await page.getByTestId('signin-submit').click();
  // Of the accounts here only this one is asked for a code, which goes in with a second submit.
  if (email === SECOND) {
    await page.getByTestId('signin-2fa-code').fill(AUTHENTICATOR_CODE);
    await page.getByTestId('signin-submit').click();
  }
  await expect(page.getByText(greeting)).toBeVisible();
}

export async function signOut(page: Page) {
  await openLink(page, '/home');
  await page.getByTestId('header-account').filter({ visible: true }).click();
  await page.getByTestId('log-out').click();
  await page.getByLabel('Log out?').getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByTestId('signin-email')).toBeVisible();
}
