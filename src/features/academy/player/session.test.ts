/*
 * Checks the session functions on their own, without screens or network. Each step takes a session
 * and returns the next, so the tests chain the calls and compare what comes out. They cover the
 * single repeat of a miss, refused steps, resuming and attempt ids.
 */
import { card, question } from '../academy.testing';
import {
  advance,
  answer,
  currentExercise,
  isFinished,
  type LessonSession,
  newAttemptId,
  progress,
  savedPosition,
  score,
  startSession,
} from './session';

const [A, B, C] = [card('A'), question('B'), question('C')];
const NOW = new Date('2026-03-02T10:00:00Z');

/**
 * Answers and advances once per choice. A card needs no choice but still uses one up, as `answer`
 * leaves it alone and `advance` passes it.
 */
const play = (session: LessonSession, ...choices: string[]) =>
  choices.reduce((now, choice) => advance(answer(now, choice)), session);

test('a miss lowers the progress and comes back once, at the end', () => {
  // The frozen list makes a change in place throw, so the queue has to be copied when B is put
  // back.
  const atB = advance(startSession(Object.freeze([A, B, C]), NOW));
  const before = JSON.stringify(atB);
  const missed = answer(atB, 'no');
  // One of three is done; the miss puts B at the end, which makes it one of four.
  expect([progress(atB), progress(missed)]).toEqual([1 / 3, 1 / 4]);
  expect(JSON.stringify(atB)).toBe(before);

  const again = play(advance(missed), 'yes');
  expect(currentExercise(again)).toBe(B);
  // The second miss of B isn't put back, so index 4 meets a queue of 4 and the run is over.
  const end = play(again, 'no');
  expect(isFinished(end)).toBe(true);
  expect(savedPosition(end, 3)).toBe(3);
  expect(score(end)).toEqual({ correct: 1, total: 3 });
  expect(end).toMatchObject({ retried: ['B.choose_term'], missed: [{ exercise: B, chosen: 'no' }] });
});

test('without retries nothing comes back, and every miss is listed', () => {
  // Without retries no id is marked as put back, so the second B is listed as missed as well.
  const end = play(startSession([B, C, B], NOW, { retry: false }), 'no', 'no', 'no');
  expect([isFinished(end), end.queue.length, end.missed.length]).toEqual([true, 3, 3]);
});

// `toBe` matters here: callers recognise a refused step by getting the very same object back.
test('a step that isn’t allowed gives the same session', () => {
  const [onCard, open, empty] = [startSession([A]), startSession([B]), startSession([])];
  const answered = answer(open, 'no');
  expect(answer(onCard, 'yes')).toBe(onCard);
  expect(advance(open)).toBe(open);
  expect(answer(answered, 'yes')).toBe(answered);
  expect(advance(empty)).toBe(empty);
  expect(progress(empty)).toBe(1);
});

// With three exercises a place is held between 0 and 3, where 3 means finished.
test.each([
  [-2, 0],
  [null, 0],
  [2, 2],
  [9, 3],
])('a place saved at %p resumes at %p with its answers', (position, index) => {
  const answers = [{ item_ulid: 'B', exercise_type: 'choose_term', correct: false }];
  const session = startSession([A, B, C], NOW, { resume: { position, answers, started_at: 'earlier' } });
  expect(session).toMatchObject({ index, answers, startedAt: 'earlier', missed: [], retried: [] });
});

test('attempts of the same moment have different ids', () => {
  // The time part is equal for both, so only the random tail can tell them apart.
  const [one, other] = [newAttemptId('exam', 1_700_000_000_000), newAttemptId('exam', 1_700_000_000_000)];
  expect(one).toMatch(/^exam-loyw3v28-[0-9a-z]{1,8}$/);
  expect(one).not.toBe(other);
});
