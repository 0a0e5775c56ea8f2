/*
 * Tests the earnings card and the goal form against a fake network and fake timers, with a real
 * query client in between. Each test queues its answers first, renders through the show helper,
 * moves the clock itself, and then looks at the screen, the stored widget snapshot or the bodies
 * that were sent. Answers released late stand in for slow reads that overlap with typing or
 * saving.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { notificationAsync } from 'expo-haptics';
import type { ReactElement } from 'react';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { clearLocalUserData } from '@/core/session/localUserData';
import { press } from '../money.testing';
import { earningsKeys } from '../personalSettings';
import { GoalForm } from './GoalForm';
import { LiveEarningsCard } from './LiveEarningsCard';
import { readWidgetSnapshot } from './widgetSnapshot';

// Replaces just the call that would vibrate; the rest of the module stays real, so its constants
// keep their values.
jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  notificationAsync: jest.fn(async () => {}),
}));
// Time moves only when a test advances it, which makes polling, animations and midnight
// repeatable.
jest.useFakeTimers();

const network = fakeNetwork();
const WEEK = 'GET /api/v1/personal/insights/current-week';
const SETTINGS = '/api/v1/personal/settings';

/**
 * A new client for each render keeps cached answers from leaking between tests. It is returned so
 * that a test can refetch or inspect the cache.
 */
function show(element: ReactElement) {
  const client = createQueryClient();
  render(<QueryClientProvider client={client}>{element}</QueryClientProvider>);
  return client;
}

/**
 * One second lets pending work finish and also moves the clock, so a snapshot written afterward
 * gets a different updatedAt.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
/**
 * The bodies of all settings saves so far, in the order they were sent.
 */
const saved = () => network.sentTo(`PUT ${SETTINGS}`).map(({ json }) => json);
const goalField = () => screen.getByLabelText('Weekly goal ($)');

test('the haptic marks reaching the goal, and the widget gets new values only, until sign-out', async () => {
  const weekAt = (progress_pct: number) => network.answer(WEEK, { body: { goal_cents: 300_000, progress_pct } });
  weekAt(95);
  const client = show(<LiveEarningsCard onSetGoal={() => {}} />);
  await screen.findByText('95% of $3,000.00 goal');
  // The answer has neither gross nor dates, so the snapshot falls back to 0 and an empty string.
  expect(readWidgetSnapshot()).toMatchObject({ grossCents: 0, goalCents: 300_000, progressPct: 95, weekStart: '' });

  const seen = [];
  // The repeated 95 brings nothing new, so the snapshot keeps its time. The first 100 gives one
  // haptic, 120 none, 80 arms it again, and the last 100 gives the second. Each pair holds the
  // haptics so far and whether the snapshot was rewritten.
  for (const pct of [95, 100, 120, 80, 100]) {
    const before = readWidgetSnapshot()?.updatedAt;
    await settle();
    weekAt(pct);
    await act(() => client.refetchQueries());
    await settle();
    seen.push([jest.mocked(notificationAsync).mock.calls.length, readWidgetSnapshot()?.updatedAt !== before]);
  }
  expect(seen).toEqual([
    [0, false],
    [1, true],
    [1, true],
    [1, true],
    [2, true],
  ]);
  // The snapshot is kept outside the query cache, so clearing the local user data has to remove it
  // as well.
  await clearLocalUserData();
  expect(readWidgetSnapshot()).toBeNull();
});

test('a week that is on its way or could not be read is not a week without earnings', async () => {
  // The first read is refused; the retry gets an empty record, which is a real week without a
  // goal.
  network.answer(WEEK, { status: 429 }, { body: {} });
  const onSetGoal = jest.fn();
  show(<LiveEarningsCard tone="light" onSetGoal={onSetGoal} />);
  // Checked once while loading and again after the failure: neither state may show a zero amount
  // or offer to set a goal.
  expect(screen.queryByText(/\$0\.00|weekly goal/)).toBeNull();
  await screen.findByText('Retry');
  expect(screen.queryByText(/\$0\.00|weekly goal/)).toBeNull();
  press('Retry');
  await settle();
  press('Set a weekly goal');
  expect(onSetGoal).toHaveBeenCalled();
});

test('a week that has ended is shown by its dates until the next one can be read', async () => {
  // Months count from zero, so this is December 26, two minutes before midnight on the week's last
  // day.
  jest.setSystemTime(new Date(2026, 11, 26, 23, 58));
  const body = { week_start: '2026-12-20', week_end: '2026-12-26', days_left: 1, gross_cents: 234_000 };
  network.answer(WEEK, { body }, 'offline');
  show(<LiveEarningsCard onSetGoal={() => {}} />);
  await screen.findByText('1 day left');
  screen.getByText('THIS WEEK');
  // Three minutes carry the clock past midnight while further reads are offline, so the old week
  // stays but is labeled with its dates.
  await act(() => jest.advanceTimersByTimeAsync(180_000));
  screen.getByText('Dec 20, 2026 – Dec 26, 2026');
  screen.getByText('$2,340.00');
  expect(screen.queryByText(/THIS WEEK|left/)).toBeNull();
  // Puts the clock back for the tests that follow.
  jest.setSystemTime(jest.getRealSystemTime());
});

// Each row gives the typed text and the bodies expected. Blank text clears the goal, while zero
// and too many decimals send nothing and show the error. The untouched reminder goes along as its
// stored false.
test.each([
  ['$2,500', [{ weekly_goal_cents: 250_000, goal_push_enabled: false }]],
  ['  ', [{ weekly_goal_cents: null, goal_push_enabled: false }]],
  ['0', []],
  ['1.2345', []],
])('the goal "%s" is saved as %j', async (text, bodies) => {
  network.answer(`GET ${SETTINGS}`, { body: { data: { weekly_goal_cents: 100_050, goal_push_enabled: false } } });
  show(<GoalForm onDone={() => {}} />);
  await screen.findByDisplayValue('1001');
  fireEvent.changeText(goalField(), text);
  press('Save');
  await settle();
  expect(saved()).toEqual(bodies);
  expect(screen.queryByText('Enter a valid amount.') !== null).toBe(bodies.length === 0);
});

test('before the settings are there only what was touched is sent, and they don’t overwrite typing', async () => {
  const late = lateAnswer();
  network.answer(`GET ${SETTINGS}`, late.answer);
  // The first save fails and the second one succeeds.
  network.answer(`PUT ${SETTINGS}`, 'offline', { body: { data: { weekly_goal_cents: null } } });
  const onDone = jest.fn();
  show(<GoalForm onDone={onDone} />);
  // The switch shows its default, on, before the settings arrive; one press makes it false, and
  // that is all the first save sends.
  press('Goal reminders');
  press('Save');
  await screen.findByText(/^No answer came/);
  expect(onDone).not.toHaveBeenCalled();

  fireEvent.changeText(goalField(), '42');
  late.give({ body: { data: { weekly_goal_cents: 300_000, goal_push_enabled: true } } });
  const remove = await screen.findByText('Remove goal ($3,000.00)');
  // The late settings supply the amount on the remove button but leave the typed 42 alone.
  // Removing then sends the null goal by itself, without the typed text or the switch.
  expect(goalField()).toHaveDisplayValue('42');
  fireEvent.press(remove);
  await waitFor(() => expect(onDone).toHaveBeenCalled());
  expect(saved()).toEqual([{ goal_push_enabled: false }, { weekly_goal_cents: null }]);
});

// The read is still open when the save answers with 4200 cents. Its older 300000 arrives last and
// must not replace the saved goal.
test('settings that were asked for before a save don’t bring the old goal back', async () => {
  const late = lateAnswer();
  network.answer(`GET ${SETTINGS}`, late.answer);
  network.answer(`PUT ${SETTINGS}`, { body: { data: { weekly_goal_cents: 4200 } } });
  const client = show(<GoalForm onDone={() => {}} />);
  // Seeds an entry for the current week, since without one there would be no state whose
  // invalidation could be checked.
  client.setQueryData(earningsKeys.currentWeek, {});
  fireEvent.changeText(goalField(), '42');
  press('Save');
  await settle();
  late.give({ body: { data: { weekly_goal_cents: 300_000 } } });
  await settle();
  screen.getByText('Remove goal ($42.00)');
  expect(client.getQueryState(earningsKeys.currentWeek)?.isInvalidated).toBe(true);
});
