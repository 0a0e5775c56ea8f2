/*
 * Checks in the running app how tabs, double clicks and quick taps behave when screens or
 * questions open and close under the finger. Each test opens the app signed in as the driver and
 * works on real positions on the page, so sizes of the window and of rows matter to the outcome.
 */
import { expect, test } from './support/test';

test('a tab is still there after a count has changed while another screen lay above it', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example');
  // The loads tab is built ahead. After that only the count changes the tabs.
  await expect(page.getByTestId('loads-history')).toBeAttached();
  await page.getByTestId('quick-ratecon').click();
  await expect(page.getByRole('heading', { name: 'Rate con check' })).toBeVisible();
  await page.evaluate(() => window.tarvelo?.receiveNotification?.({ data: { type: 'marketplace_lead' } }));
  // Going back before the count has arrived would test nothing.
  await expect(page.getByTestId('tab-market')).toContainText('1');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('quick-ratecon')).toBeVisible();
});

test('a double click opens one screen, and closes one', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example');
  await page.getByTestId('header-account').click();
  // The second click would meet the row of a missing paper, which stands in the same place.
  await page.getByTestId('open-documents').dblclick();
  await expect(page.getByRole('heading', { name: 'My documents' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).dblclick();
  await expect(page.getByTestId('open-documents')).toBeVisible();
  // If both clicks had counted, the app would have gone one screen further back than this.
  await expect(page).toHaveURL(/\/more$/);
});

test('a double click answers no question that it has opened, and counts twice on one control', async ({
  page,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/wallet/emergency-contacts');
  const bin = page.getByRole('button', { name: 'Delete' }).first();
  const dialog = page.getByRole('dialog', { name: /^Delete/ });
  const yes = dialog.getByRole('button', { name: 'Delete' });
  // The vertical middle of a control within the window, or 0 if it has no box.
  const middleOf = async (button: typeof bin) => {
    const { y, height } = (await button.boundingBox()) ?? { y: 0, height: 0 };
    return y + height / 2;
  };
  await bin.click();
  // The question stands in the middle of the window. In one of this height its answer lies on the bin.
  const height = 915 - 2 * ((await middleOf(yes)) - (await middleOf(bin)));
  // This first question was opened only to measure it, and must be gone before the bin can be
  // clicked again.
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  // A centred question moves up by half of what the window loses. If its answer lies 100 below the
  // bin, the height becomes 915 - 200 = 715 and the answer rises by 100.
  await page.setViewportSize({ width: 412, height: Math.round(height) });
  await bin.dblclick();
  await expect(yes).toBeVisible();
  // Proves that the second click did land on the answer; otherwise the question would have stayed
  // open for no good reason.
  expect(Math.abs((await middleOf(yes)) - (await middleOf(bin)))).toBeLessThan(10);
  await yes.click();
  await expect(dialog).toBeHidden();

  await page.setViewportSize({ width: 412, height: 915 });
  await page.evaluate(() => {
    // A plain checkbox shows each click that gets through: two leave it unchecked, one checks it.
    document.body.insertAdjacentHTML('afterbegin', '<label>Twice <input type="checkbox"></label>');
  });
  const label = page.getByText('Twice');
  await label.dblclick({ position: { x: 5, y: 5 } });
  await expect(label.getByRole('checkbox')).not.toBeChecked();
  await label.click({ position: { x: 5, y: 5 } });
  await expect(label.getByRole('checkbox')).toBeChecked();
  // What has just come is covered for a moment, and the first click may be the last one that the cover takes.
  await page.evaluate(() => {
    const cover = document.body.appendChild(document.createElement('div'));
    cover.style.cssText = 'position: fixed; inset: 0; z-index: 9';
    cover.onclick = () => cover.remove();
  });
  // The box is checked from before, so a second click that got through would clear it. `force` is
  // needed because Playwright would otherwise wait for the cover to go.
  await label.dblclick({ position: { x: 5, y: 5 }, force: true });
  await expect(label.getByRole('checkbox')).toBeChecked();
});

test('two quick taps on neighbours, either side of the line between them, both count', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/accident');
  await page.getByTestId('accident-next').click();
  const switches = ['A vehicle had to be towed', 'Hazmat was released'].map((name) =>
    page.getByRole('switch', { name }),
  );
  const [upper, lower] = await Promise.all(switches.map((row) => row.boundingBox()));
  // The middle of any gap between the rows. With the upper one ending at 350 and the lower
  // starting at 352 it is 351, so the taps fall at 345 and 357.
  const border = ((upper?.y ?? 0) + (upper?.height ?? 0) + (lower?.y ?? 0)) / 2;
  for (const y of [border - 6, border + 6]) await page.touchscreen.tap(150, y);
  for (const row of switches) await expect(row).toBeChecked();
});
