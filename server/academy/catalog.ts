/*
 * Builds what a learner sees of the catalogue: the course tree with progress, the lesson to go on
 * with, and the glossary. The first two are computed afresh on each call from the learner's
 * completed lessons and places, and change neither. The glossary is the same for everyone and is
 * built once, when the module loads.
 */
import type { AcademyContinue, AcademyCourse, AcademyLessonSummary } from '@/features/academy/data/records';
import { COURSES, findLesson, LESSONS, type Lesson } from './courses';
import { type Learner, statusOf } from './learner';

/**
 * About three exercises a minute, and never less than one minute: 9 exercises give 3, a single one
 * rounds to 0 and is lifted to 1.
 */
const minutesFor = (exercises: number) => Math.max(1, Math.round(exercises / 3));

function percentOf(
  { places }: Learner,
  { ulid, exerciseCount }: Pick<Lesson, 'ulid' | 'exerciseCount'>,
): number | null {
  // Null means no saved place, which differs from 0, a place saved at the very start. Position 4
  // of 9 gives 44.
  const place = places.get(ulid);
  return place ? Math.round((place.position * 100) / exerciseCount) : null;
}

const summaryOf = (learner: Learner, lesson: Omit<Lesson, 'unit' | 'course'>): AcademyLessonSummary => ({
  ulid: lesson.ulid,
  key: lesson.key,
  title: lesson.title,
  status: statusOf(learner, lesson),
  items_count: lesson.items.length,
  xp_reward: lesson.xp_reward,
  best_accuracy: learner.completed.get(lesson.ulid) ?? null,
  progress_percent: percentOf(learner, lesson),
  minutes: minutesFor(lesson.exerciseCount),
});

export const coursesOf = (learner: Learner): AcademyCourse[] =>
  COURSES.map((course) => {
    const lessons = course.units.flatMap((unit) => unit.lessons);
    // The units key must follow the spread, so that the summaries replace the raw lessons and
    // their items.
    return {
      ...course,
      lessons_total: lessons.length,
      lessons_completed: lessons.filter(({ ulid }) => learner.completed.has(ulid)).length,
      units: course.units.map(({ ulid, key, title, lessons }) => ({
        ulid,
        key,
        title,
        lessons: lessons.map((lesson) => summaryOf(learner, lesson)),
      })),
    };
  });

/** The lesson that was left midway, else the next of the course that was last worked on, else any that is open. */
export function continueOf(learner: Learner): AcademyContinue | null {
  const last = findLesson(learner.lastLesson);
  // Completed lessons are not 'available', so they drop out here. With no last lesson, the search
  // by course matches nothing and the first open lesson is taken.
  const open = LESSONS.filter((lesson) => statusOf(learner, lesson) === 'available');
  const lesson =
    last && learner.places.has(last.ulid) ? last : (open.find(({ course }) => course === last?.course) ?? open[0]);
  // Reached when every lesson is completed and the last one has no saved place.
  if (!lesson) return null;
  const place = learner.places.get(lesson.ulid);
  return {
    state: place ? 'resume' : 'next',
    lesson_ulid: lesson.ulid,
    lesson_key: lesson.key,
    lesson_title: lesson.title,
    course_key: lesson.course.key,
    course_title: lesson.course.title,
    unit_title: lesson.unit.title,
    image: lesson.unit.image,
    progress_percent: percentOf(learner, lesson),
    minutes: minutesFor(lesson.exerciseCount - (place?.position ?? 0)),
    xp_reward: lesson.xp_reward,
  };
}

/** Rules are taught, but not looked up. */
export const GLOSSARY = LESSONS.flatMap(({ items, course }) =>
  items
    .filter(({ kind }) => kind !== 'rule')
    .map((item) => ({
      ...item,
      course_key: course.key,
      ...(item.kind === 'dialogue' && { answer_en: item.reply_en }),
    })),
);
