import type { AcademyStats, AttemptAnswer } from '@/features/academy/data/records';
import type { TrainingAttempt } from '@/outbox/payloads';
import { hasRecords, type Person } from '../account/people';
import { keptForEach } from '../http/kept';
import { findLesson, LESSONS, type Lesson, lessonUlid } from './courses';
import { COUPLING, TRACTOR } from './samples/terms';

/** What one person has done in the academy. Lessons and items go by their ulids. */
export type Learner = {
  /** The best accuracy of each completed lesson. */
  completed: Map<string, number>;
  places: Map<string, { position: number; answers: AttemptAnswer[]; started_at: string }>;
  lastLesson: string | null;
  xpByDay: Map<number, number>;
  dueItems: Set<string>;
  elpBest: number | null;
  /** The XP given for each attempt, so that one which comes again earns nothing more. */
  awarded: Map<string, number>;
};

/** Counts calendar days where this server runs, which is where its user sits. */
const dayOf = (time: Date) => Math.floor((time.getTime() - time.getTimezoneOffset() * 60_000) / 86_400_000);

export const learnerOf = keptForEach((person: Person): Learner => {
  const learner: Learner = {
    completed: new Map(),
    places: new Map(),
    lastLesson: null,
    xpByDay: new Map(),
    dueItems: new Set(),
    elpBest: null,
    awarded: new Map(),
  };
  if (!hasRecords(person)) return learner;
  learner.completed.set(lessonUlid('EQ1'), 83).set(lessonUlid('RUL1'), 100);
  for (const [daysAgo, xp] of [12, 44, 50, 40].entries()) learner.xpByDay.set(dayOf(new Date()) - daysAgo, xp);
  for (const { ulid } of TRACTOR) learner.dueItems.add(ulid);
  const answers = COUPLING.slice(0, 2).map(({ ulid }) => ({
    item_ulid: ulid,
    exercise_type: 'choose_translation',
    correct: true,
  }));
  savePlace(learner, lessonUlid('EQ2'), 4, answers);
  return learner;
});

export function statusOf({ completed }: Learner, { ulid }: { ulid: string }) {
  if (completed.has(ulid)) return 'completed';
  const index = LESSONS.findIndex((lesson) => lesson.ulid === ulid);
  const before = LESSONS[index - 1];
  return before && before.course === LESSONS[index]?.course && !completed.has(before.ulid) ? 'locked' : 'available';
}

export function savePlace(learner: Learner, ulid: string, position: number, answers: AttemptAnswer[]): void {
  const started_at = learner.places.get(ulid)?.started_at ?? new Date().toISOString();
  learner.places.set(ulid, { position, answers, started_at });
  learner.lastLesson = ulid;
}

function complete(learner: Learner, { ulid }: Lesson, accuracy: number): void {
  learner.completed.set(ulid, Math.max(accuracy, learner.completed.get(ulid) ?? 0));
  learner.places.delete(ulid);
  learner.lastLesson = ulid;
}

/** Gives the attempt's XP: a lesson's reward, or one for each right answer of a review or an exam. */
export function recordAttempt(learner: Learner, attempt: TrainingAttempt): number {
  const known = learner.awarded.get(attempt.client_attempt_id);
  if (known !== undefined) return known;

  const { answers, mode } = attempt;
  const right = answers.filter(({ correct }) => correct);
  const accuracy = Math.floor((right.length * 100) / (answers.length || 1));
  for (const { item_ulid } of right) learner.dueItems.delete(item_ulid);
  for (const { item_ulid, correct } of answers) if (!correct) learner.dueItems.add(item_ulid);
  if (mode === 'exam') learner.elpBest = Math.max(accuracy, learner.elpBest ?? 0);
  // A phone may deliver days later: an attempt at a lesson that is gone by then is taken, and earns nothing.
  const lesson = mode === 'lesson' ? findLesson(attempt.lesson_ulid) : undefined;
  if (lesson) complete(learner, lesson, accuracy);

  const xp = mode === 'lesson' ? (lesson?.xp_reward ?? 0) : right.length;
  const day = dayOf(new Date(Math.min(Date.parse(attempt.finished_at), Date.now())));
  if (xp > 0) learner.xpByDay.set(day, xp + (learner.xpByDay.get(day) ?? 0));
  learner.awarded.set(attempt.client_attempt_id, xp);
  return xp;
}

export const dueItemsOf = ({ dueItems }: Learner) =>
  LESSONS.flatMap(({ items }) => items).filter(({ ulid }) => dueItems.has(ulid));

export function statsOf(learner: Learner): AcademyStats {
  const { xpByDay, completed } = learner;
  const today = dayOf(new Date());
  const streakUpTo = (day: number): number => (xpByDay.has(day) ? 1 + streakUpTo(day - 1) : 0);
  return {
    xp_total: [...xpByDay.values()].reduce((sum, xp) => sum + xp, 0),
    xp_today: xpByDay.get(today) ?? 0,
    daily_goal_xp: 20,
    // Yesterday's streak holds until today is over.
    streak_days: streakUpTo(today) || streakUpTo(today - 1),
    streak_best: Math.max(0, ...[...xpByDay.keys()].map(streakUpTo)),
    streak_today: xpByDay.has(today),
    lessons_completed: completed.size,
    items_learned: LESSONS.filter(({ ulid }) => completed.has(ulid)).flatMap(({ items }) => items).length,
    review_due: dueItemsOf(learner).length,
    elp_best: learner.elpBest,
  };
}
