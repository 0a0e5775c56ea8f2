/*
 * Defines the catalogue as courses of units of lessons, built once at load from the sample items.
 * The unit helper derives ids, keys and exercise counts from short rows, and the finished tree is
 * then flattened into LESSONS, where each lesson points back to its unit and course. The order of
 * the rows matters: it decides which lesson unlocks the next.
 */
import { fileOrigin } from '@/demo/origin';
import { exercisesOf } from './exercises';
import type { Item } from './items';
import { DOCUMENTS, SCALE, TRIP } from './samples/phrases';
import { DRIVING_TIME, REST } from './samples/rules';
import { LIMITS, RIGHT_OF_WAY, WARNINGS, WORK_ZONES } from './samples/signs';
import { BRAKES, COUPLING, PAPERS, TRACTOR } from './samples/terms';

/**
 * Pads the tag to 12 characters, so 'EQ1' ends in '000000000EQ1' and the whole has the 26
 * characters of a ULID. A longer tag would not be cut. The learner's sample records find their
 * lessons through the same tags.
 */
export const lessonUlid = (tag: string) => `01JTRAINLESSON${tag.padStart(12, '0')}`;

function unit(key: string, title: string, rows: [tag: string, title: string, items: Item[]][], image?: string) {
  const lessons = rows.map(([tag, title, items], index) => {
    // Builds the exercises once just to count them. The shuffling inside never alters the number,
    // so the count holds for later reads: three terms give 3 cards, 3 first questions and 3
    // further ones, 9 in all, while two rules give 4, as a rule has a single question.
    const exerciseCount = exercisesOf(items).length;
    // The key follows the row's position, as in 'equipment-1', so a row inserted in the middle
    // renumbers those after it. The ulid follows the tag and stays put.
    return { ulid: lessonUlid(tag), key: `${key}-${index + 1}`, title, items, exerciseCount, xp_reward: 10 };
  });
  return { ulid: `unit-${key}`, key, title, image: image ?? null, lessons };
}

/** Within a course, a lesson opens when the one before it is completed. */
export const COURSES = [
  {
    key: 'trucking-english',
    track: 'vocabulary',
    title: 'Trucking English',
    description: 'The words of the yard, the dock and the shop.',
    units: [
      unit(
        'equipment',
        'Truck and trailer',
        [
          ['EQ1', 'Parts of the tractor', TRACTOR],
          ['EQ2', 'Coupling the trailer', COUPLING],
          ['EQ3', 'Brakes and air lines', BRAKES],
        ],
        `${fileOrigin}/training/scenes/truck.svg`,
      ),
      unit('paperwork', 'Paperwork', [['PW1', 'At the dock office', PAPERS]]),
    ],
  },
  {
    key: 'road-signs',
    track: 'signs',
    title: 'Road signs',
    description: 'What each sign asks of you, and how to say it.',
    units: [
      unit('regulatory', 'Regulatory signs', [
        ['RG1', 'Stop and yield', RIGHT_OF_WAY],
        ['RG2', 'Limits for trucks', LIMITS],
      ]),
      unit('warning', 'Warning signs', [['WN1', 'Bridges, hills and tracks', WARNINGS]]),
      unit('work-zone', 'Work zones', [['WZ1', 'Orange signs', WORK_ZONES]]),
    ],
  },
  {
    key: 'on-the-road',
    track: 'officer',
    title: 'On the road',
    description: 'Talk with officers at the roadside and the scale.',
    units: [
      unit('elp-interview', 'The roadside interview', [
        ['DLG1', 'Your papers', DOCUMENTS],
        ['DLG2', 'Where are you headed?', TRIP],
      ]),
      unit('weigh-station', 'The weigh station', [['WS1', 'On the scale', SCALE]]),
    ],
  },
  {
    key: 'rules-of-the-road',
    track: 'rules',
    title: 'Rules of the road',
    description: 'Driving hours, rest and logs in plain words.',
    units: [
      unit('hours-of-service', 'Hours of service', [
        ['RUL1', 'The 11-hour limit', DRIVING_TIME],
        ['RUL2', 'Breaks and restarts', REST],
      ]),
    ],
  },
].map((course) => ({ ulid: `course-${course.key}`, ...course }));

/** Every lesson in the catalogue's order, with where it lies. */
export const LESSONS = COURSES.flatMap((course) =>
  course.units.flatMap((unit) => unit.lessons.map((lesson) => ({ ...lesson, unit, course }))),
);

/**
 * The course here is the very object held in COURSES, not a copy. Unlocking and the choice of the
 * next lesson compare courses by identity and rely on this.
 */
export type Lesson = (typeof LESSONS)[number];

/**
 * Null, undefined and unknown ulids all give undefined, so callers need no check of their own
 * beforehand.
 */
export const findLesson = (ulid: string | null | undefined) => LESSONS.find((lesson) => lesson.ulid === ulid);
