import { expect, test } from './support/test';

const YEAR = new Date().getFullYear();

/** More finished loads than a driver has in five years. */
const loads = Array.from({ length: 1000 }, (_, index) => ({
  ulid: `M${index}`,
  load_number: `N-${index}`,
  status: 'completed',
  rate_cents: 150000,
  total_miles: '612',
  origin: { city: 'Reno', state: 'NV' },
  destination: { city: 'Elko', state: 'NV' },
  delivered_on: `${YEAR}-01-01`,
}));

test('a history of 1,000 loads has no blank place while it is scrolled', async ({ page, backEnd, openAs }) => {
  const body = { data: loads, next_cursor: null };
  backEnd.control.addFault({ path: '/api/v1/driver/loads', body, times: Number.POSITIVE_INFINITY });
  await openAs('driver@tarvelo.example', '/loads');
  await page.getByTestId('period-settings').click();
  await page.getByTestId('period-year').click();
  const first = page.getByTestId('load-M0');
  await expect(first).toBeVisible();
  // The sheet gives the focus back to its button as it closes, and the browser scrolls up to that.
  await expect(page.getByTestId('period-settings')).toBeFocused();

  const blankFrames = await first.evaluate(async (card) => {
    let list = card.parentElement;
    while (list && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
    if (!list) throw new Error('Nothing scrolls');
    const { top, bottom } = list.getBoundingClientRect();
    let blank = 0;
    for (let frame = 0; frame < 150; frame += 1) {
      list.scrollTop += 80;
      await new Promise(requestAnimationFrame);
      const middles = [0.2, 0.4, 0.6, 0.8].map((part) => top + part * (bottom - top));
      // Between two cards there is a gap of a finger's width at most.
      const isCovered = (y: number) =>
        [y, y + 16].some((place) =>
          document
            .elementFromPoint(200, place)
            ?.closest('[data-testid^="load"][role="button"], [data-testid="loads-summary"]'),
        );
      if (!middles.every(isCovered)) blank += 1;
    }
    return blank;
  });
  expect(blankFrames).toBe(0);
});
