import type { Locator } from '@playwright/test';
import { openLink } from './support/phone';
import { expect, test } from './support/test';

test.use({ viewport: { width: 360, height: 640 } });

const isCutOff = (text: Locator) =>
  text.evaluate((box) => box.scrollWidth > box.clientWidth || box.scrollHeight > box.clientHeight + 1);

test('another language redraws the tabs beneath the settings, and its longer words fit a small phone', async ({
  page,
  openAs,
}) => {
  await openAs('driver@tarvelo.example');
  await expect(page.getByText('Hello, Dana')).toBeVisible();
  await page.getByTestId('header-account').click();
  await page.getByRole('button', { name: 'General settings' }).click();
  await page.getByTestId('general-edit').click();
  await page.getByTestId('edit-language').click();
  await page.getByTestId('edit-language-opt-uk').click();
  await page.getByTestId('general-save').click();
  await expect(page.getByText('Привіт, Dana')).toBeAttached();
  await expect(page.getByText('Hello, Dana')).not.toBeAttached();

  // The tab bar was out of view when its labels changed.
  await page.goBack();
  const tab = page.getByTestId('tab-chats').getByText('Повідомлення');
  await expect(tab).toBeVisible();
  await expect.poll(() => isCutOff(tab)).toBe(false);

  await openLink(page, '/loads/exception?load=CL1&number=L-8000456221&stop=1');
  expect(await isCutOff(page.getByRole('heading', { name: 'Повідомити про проблему' }))).toBe(false);
});
