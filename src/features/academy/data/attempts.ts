import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { getTokenSync } from '@/core/api/credentials';
import { ApiError } from '@/core/api/errors';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { TrainingAttempt } from '@/outbox/payloads';
import { forgetKeptPlace, postAttempts } from './api';
import { stopSavingPlaces } from './places';
import { academyKeys } from './queries';
import type { AcademyStats } from './records';

export type AttemptOutcome =
  | { status: 'saved'; xp: number; stats: AcademyStats | null }
  | { status: 'rejected'; message: string }
  | { status: 'queued' };

async function post(attempt: TrainingAttempt): Promise<AttemptOutcome> {
  const token = getTokenSync();
  if (attempt.lesson_ulid) await stopSavingPlaces(attempt.lesson_ulid);
  // Somebody else may have signed in during the wait.
  if (getTokenSync() !== token) return { status: 'queued' };
  try {
    const answer = await postAttempts([attempt]);
    const result = answer?.results?.find(({ client_attempt_id }) => client_attempt_id === attempt.client_attempt_id);
    return { status: 'saved', xp: result?.xp_awarded ?? 0, stats: answer?.stats ?? null };
  } catch (error) {
    const isRefused = error instanceof ApiError && !error.isRetriable && !error.isUnauthorized;
    return isRefused ? { status: 'rejected', message: error.message } : { status: 'queued' };
  }
}

async function submitAttempt(client: QueryClient, attempt: TrainingAttempt, label: string): Promise<AttemptOutcome> {
  // On disk first: on a weak signal the answer can take 40 s, and the app may be closed before it comes.
  const held = offlineQueue.enqueueTrainingAttempt({ payload: attempt, label }, { isHeld: true });
  if (!held) return { status: 'queued' };
  if (attempt.lesson_ulid) forgetKeptPlace(attempt.lesson_ulid);
  const outcome = await post(attempt);
  offlineQueue.release(held.id, { isAnswered: outcome.status !== 'queued' });
  if (outcome.status === 'saved') void client.invalidateQueries({ queryKey: academyKeys.all });
  return outcome;
}

/** Posts a finished run. One that can't reach the server stays in the outbox, which lists it by the label. */
export function useSubmitAttempt() {
  const client = useQueryClient();
  return useCallback((attempt: TrainingAttempt, label: string) => submitAttempt(client, attempt, label), [client]);
}
