import { useCallback } from 'react';
import { getTokenSync } from '@/core/api/credentials';
import { whenOver } from '@/core/api/signIn';
import { putLessonProgress } from './api';
import type { AttemptAnswer } from './records';

type Place = { position: number; answers: AttemptAnswer[]; token: string | null };

/** By lesson. One place is on its way at a time, so that none overtakes another; of those behind it the last counts. */
const sending = new Map<string, Promise<void>>();
const waiting = new Map<string, Place>();

function sendNext(ulid: string): void {
  const place = waiting.get(ulid);
  waiting.delete(ulid);
  sending.delete(ulid);
  // A place that waited while its driver signed out is not the next driver's.
  if (!place || place.token !== getTokenSync()) return;
  // A failure is silent: the next place, or the attempt, carries the newer state.
  const saving = putLessonProgress(ulid, place.position, place.answers);
  sending.set(
    ulid,
    whenOver(saving).then(() => sendNext(ulid)),
  );
}

/** Saves where a lesson stands, without waiting for the server. A review or an exam has no ulid and no place. */
export function useSaveLessonProgress(ulid?: string) {
  return useCallback(
    (position: number, answers: AttemptAnswer[]) => {
      if (!ulid) return;
      waiting.set(ulid, { position, answers, token: getTokenSync() });
      if (!sending.has(ulid)) sendNext(ulid);
    },
    [ulid],
  );
}

/** Drops the place that waits and sees the one on its way out: after the attempt it would reopen the lesson. */
export async function stopSavingPlaces(ulid: string): Promise<void> {
  waiting.delete(ulid);
  await sending.get(ulid);
}
