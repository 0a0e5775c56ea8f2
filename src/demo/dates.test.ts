/*
 * Holds the sample dates against fixed clocks in Jest, and against other time zones in a separate
 * Node process. Records keep the dates of the moment they were loaded, whereas the weekly figures
 * are worked out at each request; the first test moves the clock after loading to tell the two
 * apart.
 */
import { execFileSync } from 'node:child_process';

afterEach(() => jest.useRealTimers());

/** The sample records as an app holds them that was started at that moment. */
function startAt(moment: Date) {
  // The clock is set before the modules load, because dates.ts takes its moment on import. Without
  // the reset a later case would get the cached records of an earlier one.
  jest.useFakeTimers({ now: moment });
  jest.resetModules();
  const { demoRespond } = jest.requireActual<typeof import('./respond')>('./respond');
  return (path: string) => demoRespond(`/api/v1${path}`);
}

test('records count from the start, and the figures of a week from today', () => {
  const ask = startAt(new Date(2027, 0, 8, 23, 30));
  const loads = {
    current_week_start: '2027-01-03',
    data: [
      { origin: { scheduled_at: new Date(2027, 0, 8, 18).toISOString() } },
      { destination: { scheduled_at: new Date(2027, 0, 9, 9).toISOString() } },
      {},
      {},
      { delivered_on: '2026-12-27' },
    ],
  };
  expect(ask('/driver/loads')).toMatchObject(loads);
  expect(ask('/driver/settlements')).toMatchObject({
    year: 2027,
    rows: [
      { period_start: '2026-12-29', period_end: '2027-01-04', period_label: 'Dec 29, 2026 – Jan 4, 2027' },
      { period_label: 'Dec 22 – Dec 28, 2026', paid_at: '2027-01-03' },
      {},
    ],
  });

  // From Friday 8 January the clock passes to Sunday the 10th, where a new week begins; the loads
  // keep the week of the 3rd.
  jest.setSystemTime(new Date(2027, 0, 10, 0, 30));
  expect(ask('/driver/loads')).toMatchObject(loads);
  expect(ask('/driver/loads/metrics')).toMatchObject({ from: '2027-01-10', to: '2027-01-16' });
});

// Offsets that are positive or no finite number give the current week. Saturday 7 March less 6
// days is Sunday the 1st.
test.each([
  ['', { from: '2026-03-01', to: '2026-03-07', week_number: 43, trips: 3 }],
  ['?offset=-1', { from: '2026-02-22', to: '2026-02-28', week_number: 42, trips: 1 }],
  ['?offset=2', { from: '2026-03-01', week_number: 43 }],
  ['?offset=abc', { from: '2026-03-01', week_number: 43 }],
  ['?offset=-Infinity', { from: '2026-03-01', week_number: 43 }],
  ['?period=month&offset=-1', { from: '2026-02-01', to: '2026-03-07', week_number: null, trips: 4 }],
])('the period of "%s"', (query, figures) => {
  const ask = startAt(new Date(2026, 2, 7, 12));
  expect(ask(`/driver/loads/metrics${query}`)).toMatchObject(figures);
});

// At any moment the calendar of one of these places differs from the UTC one.
test.each(['Pacific/Kiritimati', 'Pacific/Honolulu'])('on Node, dates are those of the calendar in %s', (TZ) => {
  const script = `
    import { dateText, day } from './dates.ts';
    import { demoRespond } from './respond.ts';
    const week = demoRespond('/api/v1/driver/earnings').weeks[0];
    console.log(day(0) === dateText(new Date()), week.period_start.slice(5), week.week_label.slice(0, 5));`;
  const run = [require.resolve('tsx/cli'), '-e', script];
  const printed = execFileSync(process.execPath, run, {
    cwd: __dirname,
    env: { ...process.env, TZ },
    encoding: 'utf8',
  });
  expect(printed.trim()).toBe('true 08-02 Aug 2');
});
