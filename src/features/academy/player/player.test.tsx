/*
 * Drives the academy's screens through the whole app against a fake network and checks what is
 * sent, what is kept in the outbox and what the driver sees. A test sets its answers first, opens
 * a lesson or the exam, presses through it by test id and lets fake time pass so that requests can
 * settle. Late answers hold a request open, which is how the tests bring about overlaps between
 * places, attempts, closed screens and changed tokens.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer, type NetworkAnswer } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { colors } from '@/kit';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { PersonalLoadPayload } from '@/outbox/payloads';
import { signedIn } from '@/outbox/signedIn';
import { answerWith, card, question, sentence, TRAINING } from '../academy.testing';
import { fetchLesson } from '../data/api';
import type { AcademyLesson } from '../data/records';

const network = fakeNetwork();
const LESSON = `GET ${TRAINING}/lessons/L1`;
const PLACE = `PUT ${TRAINING}/lessons/L1/progress`;
const ATTEMPTS = `POST ${TRAINING}/attempts`;
const CARDS = ['A', 'B', 'C', 'D'].map(card);

// Token, signed-in account and outbox outlive a test: some tests end with another token or with an
// attempt still waiting, which the next one would otherwise inherit.
afterEach(async () => {
  await clearAccountData();
  await setToken('end');
  signedIn.set({ account: String(driver.data.id), company: null });
  offlineQueue.removeAll();
});

/**
 * Takes ids without their `academy-` prefix and presses them in turn. Each must be on the screen
 * when its turn comes, or `getByTestId` throws. The screen is drawn again between presses, unless
 * the whole call is wrapped in `act`.
 */
const press = (...ids: string[]) => {
  for (const id of ids) fireEvent.press(screen.getByTestId(`academy-${id}`));
};
/**
 * Needs Jest's fake timers. The async variant also lets promises settle between timers, so a
 * request and what follows from its answer can both happen within one call.
 */
const pass = (ms = 500) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Places and attempts together, so that a test can check their order and also that nothing else
 * was written.
 */
const writes = () => network.requests.filter(({ method, path }) => method !== 'GET' && path.startsWith(TRAINING));

/** Opens the lesson from the academy's start screen. */
async function openLesson(lesson: AcademyLesson) {
  network.answer(`GET ${TRAINING}/catalog`, answerWith({ courses: [{ key: 'c' }], continue: { lesson_ulid: 'L1' } }));
  network.answer(LESSON, answerWith({ title: 'Brakes', ...lesson }));
  await startSignedIn(network, { address: '/academy' });
  fireEvent.press(await screen.findByTestId('academy-continue'));
  // A lesson that was saved at its end goes straight to its result, so either screen counts as
  // opened.
  await screen.findByTestId(/^academy-(exercise|result)$/);
}

test('places go out one at a time, and the attempt after the last of them, also when the screen has closed', async () => {
  const [first, second] = [lateAnswer(), lateAnswer()];
  network.answer(PLACE, first.answer, second.answer);
  network.answer(ATTEMPTS, answerWith({}));
  await openLesson({ exercises: [...CARDS, card('E')] });
  // Places 1, 2 and 3 are asked for while the first is still unanswered, so just one request has
  // gone out.
  press('next', 'next', 'next');
  await pass();
  expect(writes()).toHaveLength(1);
  // The failed place 1 isn't repeated. The newest place, 3, goes out instead, and 2 is never sent.
  first.give({ status: 500 });
  await pass();
  // Place 4 and then the end of the five cards. The attempt has to wait, as place 3 is still
  // unanswered.
  press('next', 'next');
  screen.getByTestId('academy-result-sending');
  await pass();
  press('done');
  await pass();
  expect(screen.queryByTestId('academy-result')).toBeNull();
  // Closing the result has neither sent the attempt early nor dropped it: it follows once place 3
  // is answered, and place 4 is left out.
  expect(network.sentTo(ATTEMPTS)).toEqual([]);
  second.give({ status: 204 });
  await pass();
  expect(writes().map(({ json }) => json)).toMatchObject([
    { position: 1 },
    { position: 3 },
    { attempts: [{ mode: 'lesson', lesson_ulid: 'L1', answers: [] }] },
  ]);
});

test('a place that waited behind a slow one is not sent in the next driver’s name', async () => {
  const slow = lateAnswer();
  network.answer(PLACE, slow.answer);
  await openLesson({ exercises: CARDS });
  press('next', 'next');
  await pass();
  // The token changes while place 2 waits behind place 1. Once place 1 is answered, place 2 must
  // not go out under the new token.
  await setToken('token-2');
  slow.give({ status: 204 });
  await pass();
  expect(writes()).toHaveLength(1);
});

test('neither is an attempt, which waits for its driver', async () => {
  const slow = lateAnswer();
  network.answer(PLACE, slow.answer);
  await openLesson({ exercises: CARDS });
  // Four presses finish the four cards, so here it is the attempt that waits behind the first
  // place.
  press('next', 'next', 'next', 'next');
  await pass();
  await setToken('token-2');
  slow.give({ status: 204 });
  await pass();
  expect(writes()).toHaveLength(1);
  // With the first token back, the attempt turns up on the queue screen under the lesson's title,
  // so it was held back and not lost.
  await setToken('token-1');
  network.answer(ATTEMPTS, 'offline');
  await startSignedIn(network, { address: '/queue' });
  await screen.findByText('Lesson · Brakes');
});

// The last column is the number of entries left in the outbox. XP is taken from the result with
// the attempt's own id, so the 9 XP of another attempt show as 0. A 409 is final and its message
// is shown, while 429 and 500 keep the attempt for later.
test.each<[NetworkAnswer, string, number]>([
  [answerWith({ results: [{ client_attempt_id: 'another', xp_awarded: 9 }] }), '+0 XP', 0],
  [{ status: 409, body: { message: 'Too late.' } }, "Couldn't save this result: Too late.", 0],
  [{ status: 429 }, 'No connection — saved on the phone.', 1],
  [{ status: 500 }, 'No connection — saved on the phone.', 1],
])('an attempt answered with %j shows %p and only the way out', async (answer, text, queued) => {
  network.answer(ATTEMPTS, answer);
  await openLesson({ exercises: [card('A')] });
  // Another lesson is now there to continue with, so the missing next-lesson button can't be put
  // down to having nothing to offer.
  network.answer(`GET ${TRAINING}/catalog`, answerWith({ continue: { lesson_ulid: 'L2' } }));
  press('next');
  await screen.findByText(text, { exact: false });
  await pass();
  expect(offlineQueue.getItems()).toHaveLength(queued);
  expect(screen.queryByText('Action couldn’t be applied')).toBeNull();
  expect(screen.queryByTestId('academy-next-lesson')).toBeNull();
});

test('an attempt goes past a slow entry of the outbox; unanswered, it stays there and is repeated under its key', async () => {
  const slow = lateAnswer();
  network.answer('POST /api/v1/personal/loads', slow.answer);
  // Offline for the first try, accepted for the second.
  network.answer(ATTEMPTS, 'offline', answerWith({}));
  await openLesson({ exercises: [card('A')] });
  offlineQueue.enqueuePersonalLoad({ payload: {} as PersonalLoadPayload, label: 'Own load' });
  press('next');
  await screen.findByText('No connection', { exact: false });
  // The attempt was tried while the load was still unanswered, and took its place behind it only
  // after that try failed.
  expect(offlineQueue.getItems()).toMatchObject([{ label: 'Own load' }, { label: 'Brakes' }]);
  slow.give({ body: { data: {} } });
  await waitFor(() => expect(offlineQueue.getItems()).toEqual([]));
  // Body and idempotency key must both be the same in the repeat, so that the server can tell it
  // is the same attempt.
  const [first, repeat] = network.sentTo(ATTEMPTS);
  expect(repeat).toMatchObject({
    json: first?.json,
    headers: { 'idempotency-key': first?.headers['idempotency-key'] },
  });
});

test('an attempt that meets an ended session waits for its driver', async () => {
  network.answer(ATTEMPTS, { status: 401 });
  await openLesson({ exercises: [card('A')] });
  press('next');
  await pass();
  // Looks through the entries of all accounts, because the session has ended while the attempt
  // still belongs to account 1.
  expect(offlineQueue.getEveryonesItems()).toMatchObject([{ account: '1', label: 'Brakes' }]);
});

test('a finished lesson is not offered as the next one, and its kept copy no longer resumes', async () => {
  network.answer(ATTEMPTS, answerWith({ stats: {} }));
  // Place 3 of four cards is the last one, so a single press finishes the lesson.
  await openLesson({ exercises: CARDS, resume: { position: 3 } });
  network.answer(LESSON, 'offline');
  press('next');
  await screen.findByTestId('academy-result-stats');
  await pass();
  expect(screen.queryByTestId('academy-next-lesson')).toBeNull();
  // The read is offline and so answered from the kept copy, which was stored with place 3 and must
  // have lost it by now.
  expect(await fetchLesson('L1', 'en')).toMatchObject({ resume: null });
});

test('missed questions come back without the scene, at the place of the lesson’s end, and are not listed', async () => {
  network.answer(ATTEMPTS, answerWith({}));
  await openLesson({
    unit_image: 'https://pictures.test/yard.svg',
    exercises: [question('P'), question('Q'), card('A')],
  });
  const scenes = [];
  // One entry for each exercise shown: P and Q missed, the card passed, then P and Q again,
  // answered rightly.
  for (const step of [['option-no'], ['option-no'], [], ['option-yes'], ['option-yes']]) {
    scenes.push(screen.queryAllByTestId('academy-scene').length > 0);
    press(...step, 'next');
    await pass();
  }
  expect(scenes).toEqual([true, false, true, false, false]);
  // Putting two questions back makes the queue five long, but the place stops at the lesson's
  // length: 1, 2, 3 and, after the first repeat, 3 again. The fifth step ends the run and saves no
  // place.
  expect(network.sentTo(PLACE).map(({ json }) => json)).toMatchObject([1, 2, 3, 3].map((position) => ({ position })));
  // Repeats count as answers too: two misses and two right ones make 2 of 4.
  screen.getByText('2 of 4 correct');
  expect(screen.queryByTestId('academy-exam-missed')).toBeNull();
});

test('while its attempt is on its way or waits, a lesson begins anew, whatever place the server has', async () => {
  const slow = lateAnswer();
  network.answer(ATTEMPTS, slow.answer, { status: 500 });
  await openLesson({ exercises: CARDS, resume: { position: 3 } });
  press('next');
  // Leaves by the given button and opens the lesson again. The server's copy still says place 3,
  // yet the first card, A, must be shown.
  const reopenBy = async (wayOut: string) => {
    await pass();
    press(wayOut);
    await pass();
    press('continue');
    expect(await screen.findByTestId('academy-card')).toHaveTextContent('New wordA');
  };
  await reopenBy('done');
  // The attempt now waits in the outbox instead of being on its way, and the lesson must still
  // begin at A.
  slow.give({ status: 500 });
  await reopenBy('close');
});

test.each<NetworkAnswer>([answerWith({ exercises: [] }), { status: 404 }])(
  'a lesson saved at its end is handed in at once, and its result outlasts a new read that gives %j',
  async (reread) => {
    const saved = lateAnswer();
    network.answer(ATTEMPTS, saved.answer);
    const answers = [{ item_ulid: 'Q', exercise_type: 'choose_term', correct: true }];
    // Place 1 of one exercise is the end, so the attempt goes out without a press, with the saved
    // answers and start time.
    await openLesson({ exercises: [question('Q')], resume: { position: 1, answers, started_at: 'earlier' } });
    network.answer(LESSON, reread);
    saved.give(answerWith({ stats: { streak_days: 1 } }));
    // Waits for the second read, since only after it can the test tell that the result has stayed.
    await waitFor(() => expect(network.sentTo(LESSON)).toHaveLength(2));
    await pass();
    screen.getByText('1 of 1 correct');
    screen.getByText('1-day streak');
    expect(writes().map(({ json }) => json)).toMatchObject([{ attempts: [{ answers, started_at: 'earlier' }] }]);
  },
);

test('of two presses in one frame the first counts, and a missed sentence comes back without its picks', async () => {
  await openLesson({ exercises: [question('Q'), sentence('Go on.', 'on go')] });
  // The outer `act` holds back drawing until both presses are done, so the second one still meets
  // the handlers of the first and must be ignored.
  act(() => press('option-yes', 'option-no'));
  screen.getByText('Correct!');
  // If both presses counted, the sentence would be skipped; the places at the end show one step
  // each.
  act(() => press('next', 'next'));
  press('word-t0', 'build-check');
  screen.getByText('Correct answer: Go on.');
  press('next');
  screen.getByText('Tap the words in order');
  await pass();
  expect(network.sentTo(PLACE).map(({ json }) => json)).toMatchObject([{ position: 1 }, { position: 2 }]);
});

// Two of three is 66.67 percent, shown as 66. Without a pass mark of its own the exam uses 80,
// which fails; a mark of 66 is met exactly and passes.
test.each([
  [null, 'Not yet — keep practicing', '66% · pass mark 80%'],
  [66, 'You passed!', '66% · pass mark 66%'],
])('two of three in an exam with the pass mark %p: %p', async (pass_percent, verdict, figures) => {
  const exercises = [question('P'), question('Q'), question('R')];
  // Answers in order: a refused first read, the exam after "Try again", and an empty set for a
  // later read, which must not replace the result.
  network.answer(`GET ${TRAINING}/elp-test`, { status: 429 }, answerWith({ pass_percent, exercises }), answerWith({}));
  network.answer(ATTEMPTS, answerWith({}));
  await startSignedIn(network, { address: '/academy/exam' });
  fireEvent.press(await screen.findByText('Try again'));
  fireEvent.press(await screen.findByTestId('academy-exam-start'));
  press('option-yes', 'next', 'option-no');
  // Q was just missed, but in an exam the footer keeps its plain colour and so doesn't give that
  // away.
  expect(screen.getByTestId('academy-footer')).toHaveStyle({ backgroundColor: colors.surface });
  // The second half of a double press lands on "Done".
  press('next', 'option-yes', 'next', 'done');
  await screen.findByTestId('academy-result-stats');
  await pass();
  screen.getByText(verdict);
  screen.getByText(figures);
  expect(screen.getByTestId('academy-exam-missed')).toHaveTextContent('Your mistakes — the right answersQRight for Q');
  expect(writes().map(({ json }) => json)).toMatchObject([{ attempts: [{ mode: 'exam', lesson_ulid: null }] }]);
});
