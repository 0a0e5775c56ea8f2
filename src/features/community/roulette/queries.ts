import { type QueryClient, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { getTokenSync } from '@/core/api/credentials';
import { inTurn, isUnderWay } from '@/core/api/turns';
import { useWrite } from '@/core/api/useWrite';
import { keepTimersRunning } from '@/platform/device/backgroundTimers';
import {
  blockRoulettePartner,
  fetchRoulette,
  joinRoulette,
  leaveRoulette,
  nextRoulette,
  type RouletteState,
  reportRoulettePartner,
} from './api';

export const rouletteKey = ['community', 'roulette'] as const;

const SHORTEST_POLL_MS = 1000;
const USUAL_POLL_MS = 2000;

export function pollInterval(state: Pick<RouletteState, 'status' | 'poll_ms'> | undefined): number | false {
  const isLive = state?.status === 'waiting' || state?.status === 'chatting';
  return isLive && Math.max(SHORTEST_POLL_MS, state.poll_ms ?? USUAL_POLL_MS);
}

const cachedState = (client: QueryClient) => client.getQueryData<RouletteState>(rouletteKey);

export function useRoulette() {
  const client = useQueryClient();
  const usualRetry = client.getDefaultOptions().queries?.retry;
  const roulette = useQuery({
    queryKey: rouletteKey,
    queryFn: ({ signal }) => fetchRoulette(signal),
    refetchInterval: ({ state }) => pollInterval(state.data),
    refetchIntervalInBackground: true,
    // The next poll is the second try. A retry would wait for the foreground, and hold up every poll until then.
    retry: (failures, error) =>
      !pollInterval(cachedState(client)) && typeof usualRetry === 'function' && usualRetry(failures, error),
  });
  const isPolling = pollInterval(roulette.data) !== false;
  // The voice client's keep-alive needs the timers as much as the polls do.
  useEffect(() => (isPolling ? keepTimersRunning() : undefined), [isPolling]);
  return roulette;
}

const ACTIONS = 'roulette';

/**
 * One action at a time: the leave of a screen that was just closed must not land after the next one's join. The answer
 * replaces the cached state, and no poll that began before it overwrites it.
 */
const carryOut = (client: QueryClient, action: () => Promise<RouletteState>): Promise<void> =>
  inTurn(ACTIONS, async () => {
    const state = await action();
    await client.cancelQueries({ queryKey: rouletteKey });
    client.setQueryData(rouletteKey, state);
  });

function useAction(action: () => Promise<RouletteState>) {
  const client = useQueryClient();
  return useMutation({ mutationFn: () => carryOut(client, action) });
}

export const useJoinRoulette = () => useAction(joinRoulette);
export const useNextRoulette = () => useAction(nextRoulette);
export const useLeaveRoulette = () => useAction(leaveRoulette);
export const useBlockRoulettePartner = () => useAction(blockRoulettePartner);
export const useReportRoulettePartner = () => useWrite(reportRoulettePartner);

/**
 * The server applies a request to whoever the partner is by then. `const isSame = markPairing()` notes the pairing,
 * and `isSame()` tells later whether it still stands and no action is about to end it.
 */
export function useMarkPairing(): () => () => boolean {
  const client = useQueryClient();
  return () => {
    const marked = cachedState(client)?.session;
    return () => !isUnderWay(ACTIONS) && cachedState(client)?.session?.ulid === marked?.ulid;
  };
}

/** Leaves the queue or the call when the screen goes, once whatever was on its way has settled. */
export function useLeaveOnClose(): void {
  const client = useQueryClient();
  useEffect(() => {
    return () => {
      const isIdle = (cachedState(client)?.status ?? 'idle') === 'idle';
      if (!getTokenSync() || (isIdle && !isUnderWay(ACTIONS))) return;
      carryOut(client, leaveRoulette).catch(() => {});
    };
  }, [client]);
}
