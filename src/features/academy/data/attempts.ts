import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { hasRefused, isMuteRefusal } from '@/core/api/errors';
import { failureText } from '@/core/form/failures';
import { t } from '@/i18n/i18n';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { TrainingAttempt } from '@/outbox/payloads';
import { forgetKeptPlace, postAttempt } from './api';
import { afterLastPlace } from './places';
import { academyKeys } from './queries';
import type { AcademyStats, AttemptsResult } from './records';

export type AttemptOutcome =
  | { status: 'saved'; xp: number; stats: AcademyStats | null }
  | { status: 'rejected'; message: string }
  | { status: 'queued' };

/**
 * Sends a finished run at once, past whatever waits in the outbox. It stands there meanwhile, so that neither the end of
 * the app nor that of the sign-in loses it, and goes from there if no answer comes.
 */
async function submitAttempt(attempt: TrainingAttempt, label: string): Promise<AttemptOutcome> {
  const { client_attempt_id: id, lesson_ulid: lesson } = attempt;
  let endHold = () => {};
  const hold = new Promise<void>((resolve) => {
    endHold = resolve;
  });
  const item = offlineQueue.enqueueTrainingAttempt({ payload: attempt, label }, hold);
  if (!item) return { status: 'queued' };
  if (lesson) forgetKeptPlace(lesson);
  const send = () => postAttempt(attempt, item.idempotencyKey);
  try {
    const { results, stats }: AttemptsResult = await (lesson ? afterLastPlace(lesson, send) : send());
    offlineQueue.remove(item.id);
    const result = results?.find(({ client_attempt_id }) => client_attempt_id === id);
    return { status: 'saved', xp: result?.xp_awarded ?? 0, stats: stats ?? null };
  } catch (failure) {
    if (!hasRefused(failure) || isMuteRefusal(failure)) return { status: 'queued' };
    offlineQueue.remove(item.id);
    return { status: 'rejected', message: failureText(failure, t) };
  } finally {
    endHold();
  }
}

/** Hands in a finished run, which the outbox lists by the label while it waits, and follows what becomes of it. */
export function useSubmitAttempt() {
  const client = useQueryClient();
  const [outcome, setOutcome] = useState<AttemptOutcome | 'sending'>('sending');
  const submit = (attempt: TrainingAttempt, label: string) =>
    void submitAttempt(attempt, label).then((reached) => {
      setOutcome(reached);
      if (reached.status === 'saved') void client.invalidateQueries({ queryKey: academyKeys.all });
    });
  return { outcome, submit };
}
