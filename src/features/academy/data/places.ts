import { useCallback } from 'react';
import { inTurn } from '@/core/api/turns';
import { putLessonProgress } from './api';
import type { AttemptAnswer } from './records';

type Place = { position: number; answers: AttemptAnswer[] };

/** By lesson, the place that has yet to go: of those that come while one is on its way the last counts. */
const waiting = new Map<string, Place>();

const turnOf = (ulid: string) => `lesson ${ulid}`;

async function sendPlace(ulid: string): Promise<void> {
  const place = waiting.get(ulid);
  waiting.delete(ulid);
  if (place) await putLessonProgress(ulid, place.position, place.answers);
}

/** Saves where a lesson stands, without waiting for the server. A review or an exam has no ulid and no place. */
export function useSaveLessonProgress(ulid?: string) {
  return useCallback(
    (position: number, answers: AttemptAnswer[]) => {
      if (!ulid) return;
      waiting.set(ulid, { position, answers });
      // A failure is silent: the next place, or the attempt, carries the newer state.
      inTurn(turnOf(ulid), () => sendPlace(ulid)).catch(() => {});
    },
    [ulid],
  );
}

/**
 * Sends a lesson's attempt when the place on its way has arrived, and drops the one that waits: a place that came after
 * the attempt would reopen the lesson.
 */
export function afterLastPlace<Answer>(ulid: string, sendAttempt: () => Promise<Answer>): Promise<Answer> {
  waiting.delete(ulid);
  return inTurn(turnOf(ulid), sendAttempt);
}
