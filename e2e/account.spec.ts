/*
 * Lets a new driver sign up and a known one sign in with Google, each past a wrong code before the
 * right one. Both rely on the people and codes of the sample server, so the address that is taken
 * and the accepted codes have to match it.
 */
import type { Page } from '@playwright/test';
import { AUTHENTICATOR_CODE, EMAIL_CODE } from '../server/account/people';
import { expect, test } from './support/test';

async function fill(page: Page, fields: Record<string, string>) {
  for (const [id, text] of Object.entries(fields)) await page.getByTestId(id).fill(text);
}

test('a new driver signs up from an address that was taken, proves the right one and is let in', async ({ page }) => {
  await page.goto('/');
  await page.getByTestId('go-signup').click();
  await fill(page, {
    'signup-first-name': 'Sam',
    'signup-last-name': 'Hill',
    'signup-email': 'driver@tarvelo.example',
    'signup-password': 'long enough',
  });
  await page.getByTestId('signup-terms').click();
  await page.getByTestId('signup-submit').click();
  await expect(page.getByText('That email is already registered.')).toBeVisible();

  // The other fields are not filled again: they must have survived the refusal.
  await page.getByTestId('signup-email').fill('sam@tarvelo.example');
  // The return key leads on, and sends from the last field.
  await page.getByTestId('signup-email').press('Enter');
  await expect(page.getByTestId('signup-password')).toBeFocused();
  // The invite code stays empty, and Enter here submits the form.
  await page.getByTestId('signup-invite-code').press('Enter');

  await expect(page.getByText('We sent a 6-digit code to sam@tarvelo.example.')).toBeVisible();
  // The step must outlive a reload, with the code still to be entered.
  await page.reload();
  await page.getByTestId('verify-code').fill('11-11-11');
  await page.getByTestId('verify-submit').click();
  await expect(page.getByText('That code is incorrect or expired.')).toBeVisible();
  await page.getByTestId('verify-code').fill(EMAIL_CODE);
  await page.getByTestId('verify-submit').click();
  await expect(page).toHaveURL('/onboarding');
});

test('a driver signs in with Google and a second factor', async ({ page }) => {
  await page.goto('/');
  // The popup can open during the click, so the wait is set up before it.
  const google = page.waitForEvent('popup');
  await page.getByTestId('google-signin').click();
  await (await google).getByText('Continue as Tess Alder').click();

  await page.getByTestId('google-2fa-code').fill('000000');
  await page.getByTestId('google-2fa-submit').click();
  await expect(page.getByText('That code didn’t work.')).toBeVisible();
  // A refused code leaves the form in place for another try.
  await page.getByTestId('google-2fa-code').fill(AUTHENTICATOR_CODE);
  await page.getByTestId('google-2fa-submit').click();
  await expect(page).toHaveURL('/home');
});
