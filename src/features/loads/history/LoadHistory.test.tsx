/*
 * Runs the loads screen in the signed-in app against a fake network, and renders the two header
 * components on their own for what the screen doesn't show. The tests follow how the calendar's
 * days give way to the server's, which requests each step sends, and what stays in view when a
 * read fails.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { colors } from '@/kit';
import { kv } from '@/platform/storage/kv';
import { LoadsSummary } from './LoadsSummary';
import { PeriodSwitcher } from './PeriodSwitcher';
import { isoWeekNumber } from './weeks';

const network = fakeNetwork();
const LIST = 'GET /api/v1/driver/loads';
const METRICS = 'GET /api/v1/driver/loads/metrics';

/**
 * The extra fields are spread last, so they can replace a default such as the status.
 */
const load = (ulid: string, week_start: string, more = {}) => ({
  ulid,
  load_number: ulid,
  status: 'delivered',
  rate_cents: 100000,
  week_start,
  delivered_on: week_start,
  ...more,
});
const list = {
  body: {
    data: [load('MAY', '2026-05-03'), load('JUNE', '2026-06-07'), load('OPEN', '2026-05-03', { status: 'in_transit' })],
    next_cursor: null,
    current_week_start: '2026-06-07',
  },
};
const totals = (from: string, to: string) => ({
  body: { from, to, week_number: 7, trips: 1, gross_cents: 123400, miles: 0, rpm_cents: null },
});

// The screen reads the stored period when it mounts, so the 'year' that the first test leaves
// behind would otherwise decide what a later one shows.
beforeEach(() => {
  kv.remove('loads.history.period');
  network.answer(LIST, list);
  network.answer(METRICS, totals('2026-06-07', '2026-06-13'));
});

test('the history shows the server’s week, steps back, and keeps the chosen period for the next start', async () => {
  // Holds the totals back until the test calls it, so the label can be checked both before and
  // after they arrive.
  let answer = (_: typeof list | ReturnType<typeof totals>) => {};
  network.answer(METRICS, () => new Promise((resolve) => (answer = resolve)));
  await startSignedIn(network, { address: '/loads' });
  await screen.findByTestId('load-JUNE');
  // June 7 is a Sunday. The label numbers a week by the Monday after its start, hence June 8.
  const week = isoWeekNumber(new Date(2026, 5, 8));
  expect(screen.getByTestId('period-label')).toHaveTextContent(`Week ${week} · Jun 7 – Jun 13`);
  // The server names other days than the calendar did, and both the list and the label move to
  // them; its week number 7 also replaces the computed one.
  await act(async () => answer(totals('2026-05-03', '2026-05-09')));
  await screen.findByTestId('load-MAY');
  expect(screen.getByTestId('period-label')).toHaveTextContent('Week 7 · May 3 – May 9');
  // It has the same week as MAY, so only its status keeps it out.
  expect(screen.queryByTestId('load-OPEN')).toBeNull();

  network.answer(METRICS, { status: 404 });
  // Does nothing, as there is no step beyond the current week; the requests below have no offset
  // of 1.
  fireEvent.press(screen.getByTestId('week-next'));
  fireEvent.press(screen.getByTestId('week-previous'));
  await screen.findByText('No completed or canceled trips this week');
  fireEvent.press(screen.getByTestId('period-settings'));
  fireEvent.press(screen.getByText('This year'));
  expect(kv.get('loads.history.period')).toBe('year');
  // The year keeps the offset of -1, because only choosing weeks sets it back to 0.
  await waitFor(() => {
    const asked = network.sentTo(METRICS).map(({ query }) => query);
    expect(asked).toEqual(['?period=week&offset=0', '?period=week&offset=-1', '?period=year&offset=-1']);
  });
});

test('a list that can’t be read offers another try; one that has been read stays in view', async () => {
  network.answer(LIST, { status: 403 });
  await startSignedIn(network, { address: '/loads' });
  await screen.findByText('Couldn’t load your loads.');
  expect(screen.queryByTestId('loads-summary')).toBeNull();

  // The retry gets the list, and the read after coming back to the tab gets the 429.
  network.answer(LIST, list, { status: 429 });
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByTestId('load-JUNE');
  const read = network.sentTo(LIST).length;
  act(() => router.navigate('/home'));
  act(() => router.navigate('/loads'));
  await waitFor(() => expect(network.sentTo(LIST).length).toBeGreaterThan(read));
  // Lets the failed answer reach the screen before the last look at it.
  await act(async () => {});
  screen.getByTestId('load-JUNE');
});

test('the compact summary has the gross and the trips, and on a light page the period is dark', () => {
  const none = () => {};
  render(
    <>
      <LoadsSummary metrics={totals('2026-06-07', '2026-06-13').body} variant="compact" />
      <PeriodSwitcher period="year" label="2026" weekOffset={0} onChangePeriod={none} onChangeWeekOffset={none} />
    </>,
  );
  // 123400 cents are 1,234.00 dollars. The texts run together since they are joined without
  // spaces, and nothing about miles follows the trips.
  expect(screen.getByTestId('loads-summary')).toHaveTextContent('$ 1,234.00TOTAL GROSS1Trips');
  expect(screen.getByTestId('period-label')).toHaveStyle({ color: colors.ink });
});
