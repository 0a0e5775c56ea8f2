/*
 * Renders the card under fake timers that start at 14:00 UTC, so that elapsed minutes can be
 * worked out exactly. One test follows a clock from free time into detention and on to its stop;
 * the other gives a departure that the server's running clock hasn't taken in. The shared query
 * client is there to show when the load is asked for again.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { loadsKeys } from '../keys';
import type { Detention } from '../records';
import { DetentionCard } from './DetentionCard';

const NOW = Date.parse('2026-05-03T14:00:00Z');
/**
 * An infinite `gcTime` sets no clean-up timer, which would spoil the count of timers below, and
 * keeps a query that no component observes.
 */
const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const card = (more: Partial<Detention>, departedAt: string | null = null) => (
  <QueryClientProvider client={client}>
    <DetentionCard
      detention={{ running: true, elapsed_minutes: 0, free_minutes: 120, billable_minutes: 0, ...more }}
      {...{ loadNumbers: [], place: '', scheduledAt: null, arrivedAt: null, departedAt }}
      refreshUlid="L"
      testID="clock"
    />
  </QueryClientProvider>
);

test('a clock runs on between the server’s answers, asks for new ones, and stops for good', () => {
  client.setQueryData(loadsKeys.detail('L'), {});
  const answer = { elapsed_minutes: 119, read_at: '2026-05-03T13:59:30Z', free_until: '2026-05-03T14:00:30Z' };
  const app = render(card({ ...answer, amount_cents: null }));
  screen.getByText('On dock 1h 59m');
  screen.getByText(/^Free time until May 3, /);
  // The last tick within 119 seconds comes at 90, so the card reckons with 14:01:30: 2 minutes
  // past `read_at`, 121 in all, 1 beyond the 120 free.
  act(() => jest.advanceTimersByTime(119_000));
  screen.getByText('Detention 0h 01m');
  screen.getByText('Ask the office to set the detention rate');
  expect(client.getQueryState(loadsKeys.detail('L'))?.isInvalidated).toBe(false);
  act(() => jest.advanceTimersByTime(1_000));
  expect(client.getQueryState(loadsKeys.detail('L'))?.isInvalidated).toBe(true);

  app.rerender(card({ running: false, elapsed_minutes: 165, billable_minutes: 45, amount_cents: 3750 }));
  screen.getByText('Detention 0h 45m');
  screen.getByText('$37.50 to claim');
  screen.getByTestId('clock-claim');
  expect(jest.getTimerCount()).toBe(0);
  app.rerender(card({ running: false, elapsed_minutes: 165, amount_cents: 3750 }));
  expect(screen.queryByTestId('clock')).toBeNull();
});

test('a clock that the server has yet to stop counts no minute after the departure', () => {
  // 240 minutes at 14:00 mean a start at 10:00. Leaving at 12:45 makes 165 minutes, 45 of them
  // past the free 120; leaving at 11:00 makes 60, so no card is shown.
  const running = { elapsed_minutes: 240, read_at: '2026-05-03T14:00:00Z', amount_cents: 0 };
  const app = render(card(running, '2026-05-03T12:45:00Z'));
  screen.getByText('Detention 0h 45m');
  expect(screen.queryByText(/to claim/)).toBeNull();
  app.rerender(card(running, '2026-05-03T11:00:00Z'));
  expect(screen.queryByTestId('clock')).toBeNull();
});
