import { type QueryClient, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { getTokenSync } from '@/core/api/credentials';
import { isSignedInWith } from '@/core/api/signIn';
import { inTurn, isUnderWay } from '@/core/api/turns';
import { useWrite } from '@/core/api/useWrite';
import { keepTimersRunning } from '@/platform/device/backgroundTimers';
import {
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

/** Polls only while the user takes part: the server lets go of those who no longer ask. */
export function useRoulette(takesPart: boolean) {
  const client = useQueryClient();
  const usualRetry = client.getDefaultOptions().queries?.retry;
  const intervalOf = (state: RouletteState | undefined) => takesPart && pollInterval(state);
  const roulette = useQuery({
    queryKey: rouletteKey,
    queryFn: ({ signal }) => fetchRoulette(signal),
    refetchInterval: ({ state }) => intervalOf(state.data),
    refetchIntervalInBackground: true,
    // The next poll is the second try. A retry would wait for the foreground, and hold up every poll until then.
    retry: (failures, error) =>
      !intervalOf(cachedState(client)) && typeof usualRetry === 'function' && usualRetry(failures, error),
  });
  const isPolling = intervalOf(roulette.data) !== false;
  // The voice client's keep-alive needs the timers as much as the polls do.
  useEffect(() => (isPolling ? keepTimersRunning() : undefined), [isPolling]);
  return roulette;
}

const ACTIONS = 'roulette';

/**
 * One action at a time: the leave of a call that was just ended must not land after the next one's join. The answer
 * replaces the cached state, and no poll that began before it overwrites it.
 */
export const carryOut = (client: QueryClient, action: () => Promise<RouletteState>): Promise<void> =>
  inTurn(ACTIONS, async () => {
    const state = await action();
    await client.cancelQueries({ queryKey: rouletteKey });
    client.setQueryData(rouletteKey, state);
  });

export function useNextRoulette() {
  const client = useQueryClient();
  return useMutation({ mutationFn: () => carryOut(client, nextRoulette) });
}

export const useReportRoulettePartner = () => useWrite(reportRoulettePartner);

/**
 * The user takes part from the answer to `start` until `end` or the closing of the screen. Nothing else opens the
 * microphone, whatever the server answers late, and nothing that is still on its way keeps it open.
 */
export function useTakingPart() {
  const client = useQueryClient();
  const [isIn, setIsIn] = useState(false);
  const { mutateAsync, reset, isPending, isSuccess, error } = useMutation({
    // The server may not have heard of the last call's end, and a join would bring its partner back.
    mutationFn: () => carryOut(client, () => (cachedState(client)?.session ? nextRoulette() : joinRoulette())),
  });
  useEffect(() => {
    if (!isIn) return;
    const token = getTokenSync();
    return () => {
      if (isSignedInWith(token)) carryOut(client, leaveRoulette).catch(() => {});
    };
  }, [client, isIn]);
  return {
    takesPart: isSuccess,
    isStarting: isPending,
    startError: error,
    start() {
      setIsIn(true);
      return mutateAsync().catch(() => {});
    },
    end() {
      setIsIn(false);
      reset();
    },
  };
}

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
