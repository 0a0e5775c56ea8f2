import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TrainingAttempt } from '@/outbox/payloads';
import { haptic } from '@/platform/device/haptics';
import { useSubmitAttempt } from '../data/attempts';
import { useSaveLessonProgress } from '../data/places';
import type { Exercise, LessonResume } from '../data/records';
import { advance, answer, isFinished, type LessonSession, newAttemptId, savedPosition, startSession } from './session';

export type Run = {
  mode: TrainingAttempt['mode'];
  /** What the outbox calls the attempt, should it have to wait there. */
  title: string;
  exercises: Exercise[];
  lessonUlid?: string;
  resume?: LessonResume | null | undefined;
};

/** Plays a run from its first drawing on: saves a lesson's place at every step and hands the attempt in, once. */
export function useRun({ mode, title, exercises, lessonUlid, resume }: Run) {
  const ulid = mode === 'lesson' ? lessonUlid : undefined;
  const [session, setSession] = useState(() =>
    startSession(exercises, new Date(), { retry: mode !== 'exam', resume: mode === 'lesson' ? resume : null }),
  );
  const [attemptId] = useState(() => newAttemptId(ulid || mode));
  const isHandedIn = useRef(false);
  const leftSession = useRef<LessonSession | null>(null);
  const savePlace = useSaveLessonProgress(ulid);
  const { outcome, submit } = useSubmitAttempt();

  const handIn = (finished: LessonSession) => {
    if (isHandedIn.current || !isFinished(finished)) return;
    isHandedIn.current = true;
    const attempt = {
      client_attempt_id: attemptId,
      mode,
      lesson_ulid: ulid || null,
      started_at: finished.startedAt,
      finished_at: new Date().toISOString(),
      answers: finished.answers,
    };
    submit(attempt, title);
  };

  // A lesson that was saved at its end is finished without a step.
  const onShow = useEffectEvent(() => handIn(session));
  useEffect(() => onShow(), []);

  /** False for a second press that comes before the first one is drawn. */
  const stepTo = (next: LessonSession) => {
    if (next === session || leftSession.current === session) return false;
    leftSession.current = session;
    setSession(next);
    return true;
  };

  const choose = (choice: string) => {
    const next = answer(session, choice);
    if (!stepTo(next)) return;
    if (mode === 'exam') haptic('selection');
    else haptic(next.feedback?.correct ? 'success' : 'error');
  };

  const moveOn = () => {
    const next = advance(session);
    if (!stepTo(next)) return;
    if (isFinished(next)) handIn(next);
    else savePlace(savedPosition(next, exercises.length), next.answers);
  };

  return { session, outcome, choose, moveOn };
}
