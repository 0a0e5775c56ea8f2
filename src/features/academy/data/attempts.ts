import { useState } from 'react';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { TrainingAttempt } from '@/outbox/payloads';
import { forgetKeptPlace } from './api';
import { stopSavingPlaces } from './places';
import type { AcademyStats, AttemptsResult } from './records';

export type AttemptOutcome =
  | { status: 'saved'; xp: number; stats: AcademyStats | null }
  | { status: 'rejected'; message: string }
  | { status: 'queued' };

async function submitAttempt(attempt: TrainingAttempt, label: string): Promise<AttemptOutcome> {
  const { client_attempt_id: id, lesson_ulid: lesson } = attempt;
  // A place that arrives after the attempt would reopen the lesson.
  const lastPlace = lesson ? stopSavingPlaces(lesson) : undefined;
  const item = offlineQueue.enqueueTrainingAttempt({ payload: attempt, label }, lastPlace);
  if (!item) return { status: 'queued' };
  if (lesson) forgetKeptPlace(lesson);
  const outcome = await offlineQueue.outcomeOf(item);
  if (outcome.status === 'refused') return { status: 'rejected', message: outcome.message };
  if (outcome.status === 'waiting') return { status: 'queued' };
  const { results, stats } = (outcome.answer as { data?: AttemptsResult | null } | undefined)?.data ?? {};
  const result = results?.find(({ client_attempt_id }) => client_attempt_id === id);
  return { status: 'saved', xp: result?.xp_awarded ?? 0, stats: stats ?? null };
}

/** Hands in a finished run, which the outbox lists by the label, and follows what becomes of it. */
export function useSubmitAttempt() {
  const [outcome, setOutcome] = useState<AttemptOutcome | 'sending'>('sending');
  const submit = (attempt: TrainingAttempt, label: string) => void submitAttempt(attempt, label).then(setOutcome);
  return { outcome, submit };
}
