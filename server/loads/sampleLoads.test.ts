/** @jest-environment node */
import { dateText, demoDateShift } from '@/demo/dates';

afterEach(() => jest.useRealTimers());

// The dates cover a week from its Sunday to its Saturday, across the turn of the year, with one
// time in the small hours.
test.each([
  '2026-12-27T09:00', // A Sunday.
  '2026-12-28T09:00',
  '2026-12-30T03:00',
  '2027-01-02T09:00',
])('on %s no truck is ahead of the clock, and every load has ended in the week that it counts in', (now) => {
  // The clock has to be set before the module is loaded afresh, because some of the sample dates
  // are fixed on loading.
  jest.useFakeTimers({ now: new Date(now) });
  jest.resetModules();
  const { sampleLoads } = jest.requireActual<typeof import('./sampleLoads')>('./sampleLoads');
  const loads = sampleLoads();
  const arrivals = loads.flatMap(({ stops }) => stops.flatMap(({ arrived_at }) => arrived_at ?? []));
  expect(arrivals.filter((time) => Date.parse(time) > Date.now())).toEqual([]);
  const wrong = loads.filter(({ week_start, delivered_on, stops }) => {
    const end = stops.at(-1)?.departed_at;
    // Loads without a pay week, or whose last stop has no departure yet, have no end to compare.
    if (!week_start || !end) return false;
    const date = dateText(new Date(end));
    return (
      Date.parse(end) > Date.now() || date !== delivered_on || date < week_start || date > demoDateShift(week_start, 6)
    );
  });
  expect(wrong).toEqual([]);
});
