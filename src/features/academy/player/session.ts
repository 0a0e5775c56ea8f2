import type { AttemptAnswer, Exercise, LessonResume } from '../data/records';
import { idOf, typeOf } from '../exercises/exercise';

export type AnswerFeedback = { chosen: string; correct: boolean };
export type MissedAnswer = { exercise: Exercise; chosen: string };
export type Score = { correct: number; total: number };

/** One run through a lesson, a review or an exam. A step gives a new session, or the same one if it isn't allowed. */
export type LessonSession = {
  /** Whether a missed exercise comes back, once, at the end. */
  retry: boolean;
  queue: readonly Exercise[];
  index: number;
  answers: AttemptAnswer[];
  /** The ids of the exercises that were put back. */
  retried: string[];
  missed: MissedAnswer[];
  /** Null until the current exercise is answered. */
  feedback: AnswerFeedback | null;
  startedAt: string;
};

export function startSession(
  exercises: readonly Exercise[],
  now = new Date(),
  { retry = true, resume }: { retry?: boolean; resume?: LessonResume | null | undefined } = {},
): LessonSession {
  return {
    retry,
    queue: exercises,
    index: Math.min(Math.max(resume?.position ?? 0, 0), exercises.length),
    answers: [...(resume?.answers ?? [])],
    retried: [],
    missed: [],
    feedback: null,
    startedAt: resume?.started_at ?? now.toISOString(),
  };
}

export const currentExercise = ({ queue, index }: LessonSession): Exercise | undefined => queue[index];

export const isFinished = ({ queue, index }: LessonSession): boolean => index >= queue.length;

/** From 0 to 1. It falls when a missed exercise lengthens the queue. */
export const progress = ({ queue, index }: LessonSession): number =>
  queue.length === 0 ? 1 : Math.min(index / queue.length, 1);

export function answer(session: LessonSession, chosen: string): LessonSession {
  const exercise = currentExercise(session);
  if (!exercise || session.feedback || typeOf(exercise) === 'card') return session;
  const correct = chosen === exercise.correct_option;
  const isFirstMiss = !correct && !session.retried.includes(idOf(exercise));
  return {
    ...session,
    answers: [...session.answers, { item_ulid: exercise.item_ulid ?? '', exercise_type: typeOf(exercise), correct }],
    feedback: { chosen, correct },
    ...(isFirstMiss && { missed: [...session.missed, { exercise, chosen }] }),
    ...(isFirstMiss &&
      session.retry && { queue: [...session.queue, exercise], retried: [...session.retried, idOf(exercise)] }),
  };
}

/** A card can be passed at once; anything else wants its answer first. */
export function advance(session: LessonSession): LessonSession {
  const exercise = currentExercise(session);
  if (isFinished(session) || (exercise && typeOf(exercise) !== 'card' && !session.feedback)) return session;
  return { ...session, index: session.index + 1, feedback: null };
}

export const score = ({ answers }: LessonSession): Score => ({
  correct: answers.filter(({ correct }) => correct).length,
  total: answers.length,
});

/** The server knows nothing of exercises that were put back: among them the place is the lesson's end. */
export const savedPosition = ({ index }: LessonSession, lessonLength: number): number => Math.min(index, lessonLength);

export const newAttemptId = (prefix: string, now = Date.now()): string =>
  `${prefix}-${now.toString(36)}-${Math.random().toString(36).slice(2, 10)}`;
