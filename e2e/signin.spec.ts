/*
 * Signs a sample driver in and out through the real form, with the server up and down. The first
 * two tests type the password by way of `signIn`, while the last starts from a session made by
 * `openAs`. Between them they show that a session survives a reload, even without the API, and
 * ends at log-out.
 */
import type { Page } from '@playwright/test';
import { SAMPLE_PASSWORD } from '../server/account/people';
import { NO_SERVER } from './support/backEnd';
import { expect, test } from './support/test';

const EMAIL = 'driver@tarvelo.example';
const GREETING = 'Hello, Dana';

/**
 * Fills and sends the form without waiting for the outcome, so that it serves for refused attempts
 * as well.
 */
async function signIn(page: Page, password: string) {
  await page.getByTestId('signin-email').fill(EMAIL);
  await page.getByTestId('signin-password').fill(password);
  await page.getByTestId('signin-submit').click();
}

test('a driver signs in, comes back and signs out', async ({ page, backEnd }) => {
  await page.goto('/');
  await signIn(page, 'not-my-password');
  await expect(page.getByText('Incorrect email or password.')).toBeVisible();

  await signIn(page, SAMPLE_PASSWORD);
  await expect(page.getByText(GREETING)).toBeVisible();
  await expect(page).toHaveURL('/home');

  await page.reload();
  await expect(page.getByText(GREETING)).toBeVisible();

  await page.getByTestId('header-account').click();
  await page.getByTestId('log-out').click();
  // The dialog's button is looked up within the dialog, as the page behind it has a control for
  // logging out too.
  await page.getByLabel('Log out?').getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByTestId('signin-email')).toBeVisible();
  // The screen may change before the request arrives, hence the poll.
  await expect.poll(() => backEnd.control.find('/api/v1/auth/logout').length).toBe(1);

  // Loading an inner address afresh shows that no stored session brings the driver back in.
  await page.goto('/home');
  await expect(page.getByTestId('signin-email')).toBeVisible();
});

test('with the server down, sign-in says so and works once it is back', async ({ page, backEnd }) => {
  await page.goto('/');
  backEnd.control.addFault(NO_SERVER);
  await signIn(page, SAMPLE_PASSWORD);
  await expect(page.getByText('Network error. Check your connection.')).toBeVisible();

  backEnd.control.clearFaults();
  // The form has kept what was typed, so pressing the button again is enough.
  await page.getByTestId('signin-submit').click();
  await expect(page.getByText(GREETING)).toBeVisible();
});

test('a signed-in driver can start the app with the server down', async ({ page, backEnd, openAs }) => {
  await openAs(EMAIL);
  await expect(page.getByText(GREETING)).toBeVisible();

  backEnd.control.addFault(NO_SERVER);
  await page.reload();
  await expect(page.getByText(GREETING)).toBeVisible();
});
