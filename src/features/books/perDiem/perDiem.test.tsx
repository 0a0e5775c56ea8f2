/*
 * Checks the calendar's date arithmetic by itself, then its edits on the opened screen against a
 * fake network. The screen tests press cells and compare what shows at once with what has been
 * sent, so delayed and silent answers decide which of the two is seen. Days are taken from the
 * current month, the one on which the calendar opens.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { crossWhileReading } from '@/kit/format/clock.testing';
import { openAs, press, pressLabel, wait } from '../books.testing';
import type { AwayDay } from '../own/records';
import { buildMonthGrid, isoDate, weekDatesOf, weeksOf } from './monthGrid';

const network = fakeNetwork();
const PATH = '/api/v1/personal/away-days';
const today = new Date();
const dayOfMonth = (day: number) => isoDate(today.getFullYear(), today.getMonth(), day);
const cell = (day: number) => screen.getByTestId(`day-${dayOfMonth(day)}`);

/** Opens the calendar on a server that lists each year's days of `days`, as they are when it is asked. */
async function openCalendar(days: AwayDay[]) {
  // The filter runs at each request, so days that a test adds to the array later are in the next
  // answer.
  network.answer(`GET ${PATH}`, ({ query }) => ({
    body: { days: days.filter(({ date }) => query === `?year=${date.slice(0, 4)}`) },
  }));
  await openAs(network, 'owner', '/personal/per-diem', 'wk');
}

// February 2026 starts on a Sunday and has 28 days, so it fills four rows without a blank. May
// 2026 starts on a Friday: 5 blanks and 31 days make 36 cells, which need six rows.
test.each([
  [2026, 1, 4, '2026-02-01', '2026-02-28'],
  [2026, 4, 6, '2026-04-26', '2026-06-06'],
  [2026, 11, 5, '2026-11-29', '2027-01-02'],
  [2028, 1, 5, '2028-01-30', '2028-03-04'],
])('%i, month %i has %i weeks, from %s to %s, also just beyond a border', (year, month, count, first, last) => {
  crossWhileReading('America/Los_Angeles');
  const grid = buildMonthGrid(year, month);
  const dates = weeksOf(grid).flat();
  // Equal counts of cells and dates show that no row is dropped or doubled.
  expect([grid.cells.length, dates.length, dates[0], dates.at(-1)]).toEqual([7 * count, 7 * count, first, last]);
});

test('edits show at once and go out in order; one that fails puts back its own day and says so', async () => {
  const late = lateAnswer();
  network.answer(`DELETE ${PATH}`, late.answer);
  network.answer(`POST ${PATH}`, 'silent');
  await openCalendar([{ date: dayOfMonth(10), full_day: false }]);
  // From here on no read is answered, so what the cells show comes from the cached days and their
  // undoing.
  network.answer(`GET ${PATH}`, 'silent');
  // Day 10 is partial, which counts as marked, so this tap deletes it; the next tap marks day 11.
  fireEvent.press(cell(10));
  fireEvent.press(cell(11));
  await wait(100);
  expect(cell(10)).not.toBePartiallyChecked();
  expect(cell(11)).toBeChecked();
  // The mark of day 11 waits its turn until the deletion has been answered.
  expect(network.sentTo(`POST ${PATH}`)).toEqual([]);

  late.give({ status: 422, body: { message: 'That year is closed.' } });
  await screen.findByText('That year is closed.');
  press('OK');
  await waitFor(() => expect(cell(10)).toBePartiallyChecked());
  // Undoing day 10 must leave the later edit of day 11 alone.
  expect(cell(11)).toBeChecked();
  expect(network.sentTo(`POST ${PATH}`)).toMatchObject([
    { json: { days: [{ date: dayOfMonth(11), full_day: true }] } },
  ]);
  // The request that nobody answers has to end before the next test's can begin.
  await wait(20_000);
  press('OK');
});

test('a week across the year’s end is marked and unmarked in both years', async () => {
  const days: AwayDay[] = [];
  network.answer(`POST ${PATH}`, ({ json }) => {
    // The posted days join the array that reads are answered from, so the refetch confirms the
    // marks.
    days.push(...(json as { days: AwayDay[] }).days);
    return { status: 204 };
  });
  await openCalendar(days);
  // A year that ends on a Saturday has no such week.
  const year = today.getFullYear() + Number(new Date(today.getFullYear(), 11, 31).getDay() === 6);
  const week = weekDatesOf(`${year}-12-31`);
  while (!screen.queryByText(`December ${year}`)) pressLabel('Next month');
  const button = await screen.findByTestId(`week-${week[0]}`);
  await wait(100);
  // Forgets the reads made while opening, so that only those caused by the tap are counted.
  network.requests.length = 0;
  fireEvent.press(button);
  await wait(100);
  expect(network.sentTo(`GET ${PATH}`).map(({ query }) => query)).toEqual([`?year=${year}`, `?year=${year + 1}`]);
  expect(button).toBeChecked();

  network.answer(`DELETE ${PATH}`, { status: 204 });
  fireEvent.press(button);
  // One request carries all seven dates, although they fall in two years.
  await waitFor(() => expect(network.sentTo(`DELETE ${PATH}`)).toMatchObject([{ json: { dates: week } }]));
});
