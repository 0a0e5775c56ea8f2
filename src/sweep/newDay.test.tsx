/*
 * Checks that figures the server counts by its own day are fetched again shortly after midnight,
 * as a first answer may still belong to the day before. Each row pairs an address with the hook
 * that reads it. The test runs on a fake clock, mounts the hook within the first minute of a month
 * and counts the requests before and after that minute ends.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { useToday } from '@/core/screen/useNow';
import { usePersonalInsights } from '@/features/books/own/queries';
import { useAiQuota } from '@/features/books/statements/api';
import { useLoadsMetrics } from '@/features/loads/queries';
import { useTaxSummary } from '@/features/money/settlements/queries';
import { useCurrentWeek } from '@/features/money/week/currentWeek';

const network = fakeNetwork();

beforeEach(() => setToken('token-1'));
afterEach(clearAuthStorage);

/** What the server counts by its own day, under a key without one. */
const READS: Record<string, [path: string, read: () => unknown]> = {
  'this week': ['personal/insights/current-week', useCurrentWeek],
  'this month’s loads': ['driver/loads/metrics', () => useLoadsMetrics('month', 0)],
  'this month’s profit': ['personal/insights', () => usePersonalInsights(2026)],
  'readings left this month': ['personal/ai/quota', useAiQuota],
  'this year’s taxes': ['driver/1099', () => useTaxSummary()],
};

test.each(Object.entries(READS))(
  '%s: what was read around midnight may be the old day’s, and is read again',
  async (_, given) => {
    const [path, read] = given;
    const route = `GET /api/v1/${path}`;
    // Months count from 0, so this is 1 February, 00:00:05: a new day and a new month at once.
    jest.useFakeTimers({ now: new Date(2026, 1, 1, 0, 0, 5) });
    // One body serves all the rows, so it has fields for differently shaped answers.
    network.answer(route, { body: { data: {}, monthly: [], years: [], available: true } });
    const client = createQueryClient();
    const wrapper = ({ children }: { children: ReactNode }) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    );
    const clock = renderHook(useToday);
    // The clock stands at 00:00:50 when the hook first reads. Ten seconds later, at 00:01:00,
    // there is still one request; at 00:01:10 there have to be two.
    await act(() => jest.advanceTimersByTimeAsync(45_000));
    const reader = renderHook(read, { wrapper });
    await act(() => jest.advanceTimersByTimeAsync(10_000));
    expect(network.sentTo(route)).toHaveLength(1);
    await act(() => jest.advanceTimersByTimeAsync(10_000));
    expect(network.sentTo(route)).toHaveLength(2);
    // Hooks and cache are cleared while the clock is still fake, so that none of their timers
    // outlives the test.
    reader.unmount();
    clock.unmount();
    client.clear();
    jest.useRealTimers();
  },
);
