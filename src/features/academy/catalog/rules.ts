import type { AcademyCatalog, AcademyContinue, AcademyCourse, AcademyUnit } from '../data/records';

/** The first lesson that is open and not yet completed. */
export function nextLesson(catalog: AcademyCatalog | null | undefined) {
  for (const course of catalog?.courses ?? []) {
    const lessons = (course.units ?? []).flatMap((unit) => unit.lessons ?? []);
    const lesson = lessons.find(({ status }) => status === 'available');
    if (lesson) return { lesson, courseTitle: course.title ?? '' };
  }
  return null;
}

/** The server's word holds, also when it is null. Only where it says nothing are the courses walked. */
export function lessonToContinue(catalog: AcademyCatalog): AcademyContinue | null {
  if (catalog.continue !== undefined) return catalog.continue;
  const next = nextLesson(catalog);
  return (
    next && {
      state: 'next',
      lesson_ulid: next.lesson.ulid ?? null,
      lesson_key: next.lesson.key ?? null,
      lesson_title: next.lesson.title ?? null,
      course_title: next.courseTitle,
      minutes: next.lesson.minutes ?? 3,
      xp_reward: next.lesson.xp_reward ?? null,
      progress_percent: null,
      image: null,
    }
  );
}

export function courseProgress(course: AcademyCourse) {
  const [done, total] = [course.lessons_completed ?? 0, course.lessons_total ?? 0];
  return { done, total, pct: total > 0 ? Math.round(Math.min(done / total, 1) * 100) : 0 };
}

/** The unit of the lesson to continue, else the first with something left to do. */
export const unitToOpen = (units: AcademyUnit[], continueUlid: string | null | undefined): AcademyUnit | undefined =>
  units.find(({ lessons }) => continueUlid && lessons?.some(({ ulid }) => ulid === continueUlid)) ??
  units.find(({ lessons }) => lessons?.some(({ status }) => status !== 'completed')) ??
  units[0];

export const lessonRoute = (ulid: string) => ({ pathname: '/academy/lesson/[ulid]', params: { ulid } }) as const;
