/** @jest-environment node */
import type { Exercise } from '@/features/academy/data/records';
import { startServer } from '../testing/startServer';
import { LESSONS, lessonUlid } from './courses';

/**
 * Replaced after each test, so that progress and attempts of one test don't reach the next. The
 * helpers below read it at each call and so talk to the current server.
 */
let api = startServer();

afterEach(async () => {
  await api.server.close();
  api = startServer();
});

async function learner(name: string) {
  const token = await api.signIn(name);
  const call = (method: string, path: string, json?: object) =>
    api.call(`${method} /api/v1/training/${path}`, { token, json });
  const read = async (path: string) => (await call('GET', path)).body.data;
  // By default a lesson attempt without answers, finished now; `changes` override single fields.
  // The id stays "one" unless changed, and a repeated id counts as the same attempt, so a second
  // attempt in one test needs its own.
  const handIn = (changes: object) => {
    const now = new Date().toISOString();
    const attempt = { client_attempt_id: 'one', mode: 'lesson', started_at: now, finished_at: now, answers: [] };
    return call('POST', 'attempts', { attempts: [{ ...attempt, ...changes }] });
  };
  return { call, read, handIn };
}

const FIRST = lessonUlid('EQ1');
const SECOND = lessonUlid('EQ2');
/**
 * Right and wrong answers name the same item, so a later right one can clear the mistake of an
 * earlier one.
 */
const answer = (correct: boolean) => ({ item_ulid: LESSONS[0]?.items[0]?.ulid, exercise_type: 'choose_term', correct });

test('a place is kept until the attempt, which earns once, opens the next lesson and leaves its mistake for review', async () => {
  const { call, read, handIn } = await learner('office');
  expect((await call('GET', `lessons/${SECOND}`)).status).toBe(403);
  await call('PUT', `lessons/${FIRST}/progress`, { position: 3, answers: [answer(false)] });
  expect((await read(`lessons/${FIRST}`)).resume).toMatchObject({ position: 3, answers: [answer(false)] });
  // Restarting only hides the place from this answer: the catalog still offers to resume at 33
  // percent afterwards.
  expect((await read(`lessons/${FIRST}?restart=1`)).resume).toBeNull();
  expect((await read('catalog')).continue).toMatchObject({ state: 'resume', progress_percent: 33 });

  const attempt = { lesson_ulid: FIRST, answers: [answer(false), answer(true)] };
  await handIn(attempt);
  // The same attempt again, as after a lost reply: the total stays at 10 XP, not 20. The item is
  // due for review although its second answer in the attempt was right.
  expect((await handIn(attempt)).body.data).toMatchObject({
    results: [{ client_attempt_id: 'one', xp_awarded: 10 }],
    stats: { xp_total: 10, xp_today: 10, streak_days: 1, lessons_completed: 1, review_due: 1 },
  });
  expect((await read(`lessons/${FIRST}`)).resume).toBeNull();
  expect((await read('catalog')).continue).toMatchObject({ state: 'next', lesson_ulid: SECOND });

  await handIn({ client_attempt_id: 'two', mode: 'review', answers: [answer(true)] });
  expect((await read('review')).exercises).toEqual([]);
  // Another account on the same server keeps its own history: 146 XP, without the points just
  // earned by the first.
  expect((await (await learner('driver')).read('catalog')).stats).toMatchObject({ xp_total: 146, streak_days: 4 });
});

test('an attempt that arrives late counts for the day on which it was finished', async () => {
  const { handIn } = await learner('office');
  const yesterday = new Date();
  yesterday.setDate(yesterday.getDate() - 1);
  const { stats } = (await handIn({ lesson_ulid: FIRST, finished_at: yesterday.toISOString() })).body.data;
  // The 10 XP belong to yesterday, so today has 0. The streak still stands at 1, because a day
  // without practice isn't over yet.
  expect(stats).toMatchObject({ xp_total: 10, xp_today: 0, streak_days: 1, streak_today: false });
});

test('wrong input is refused', async () => {
  const { call, handIn } = await learner('driver');
  // Each request departs from a valid one in one respect, such as position 99, which lies past the
  // end of the lesson.
  const refused = await Promise.all([
    handIn({ lesson_ulid: null }),
    handIn({ mode: 'quiz' }),
    handIn({ mode: 'exam', finished_at: 'soon' }),
    handIn({ mode: 'exam', answers: [{ correct: 'yes' }] }),
    call('PUT', `lessons/${FIRST}/progress`, { position: 99, answers: [] }),
    call('GET', 'glossary?kind=rule'),
  ]);
  expect(refused.map(({ status }) => status)).toEqual([422, 422, 422, 422, 422, 422]);
});

test('the courses can be played to their end: every type occurs, every choice has its answer, every picture is there', async () => {
  const { read, handIn } = await learner('office');
  const exercises: Exercise[] = (await read('elp-test')).exercises;
  expect(exercises).toHaveLength(14);
  const pictures = new Set<string | null | undefined>();
  for (const { ulid } of LESSONS) {
    const lesson = await read(`lessons/${ulid}`);
    exercises.push(...lesson.exercises);
    pictures.add(lesson.unit_image);
    // Handing in opens the next lesson, which would otherwise answer 403 and have no exercises to
    // read, so the loop must go in course order. The lesson's ulid serves as attempt id to keep
    // the attempts apart.
    await handIn({ client_attempt_id: ulid, lesson_ulid: ulid });
  }
  expect((await read('catalog')).continue).toBeNull();
  expect(new Set(exercises.map(({ type }) => type)).size).toBe(11);
  for (const { type, options, correct_option, prompt, card } of exercises) {
    // The set keeps each address once, however many exercises share it. Missing pictures get in as
    // null or undefined and drop out below, where they map to an empty list.
    pictures.add(prompt?.image).add(card?.image);
    // These two types have no single right option to look for; for the others the right one must
    // be among those offered.
    if (type !== 'card' && type !== 'build_sentence') expect(options?.map(({ id }) => id)).toContain(correct_option);
  }
  const paths = [...pictures].flatMap((address) => (address ? new URL(address).pathname : []));
  expect(paths).toHaveLength(13);
  for (const path of paths) expect((await api.call(`GET ${path}`)).headers['content-type']).toContain('image/svg+xml');
});
