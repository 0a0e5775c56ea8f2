/*
 * Runs the academy's catalogue screens and the Home card inside the signed-in app, over a fake
 * network. Each screen test sets the catalogue reply, opens an address, then checks the text and
 * where a press leads. The rule for the opened unit is tested directly, without a screen.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import { answerWith, TRAINING } from '../academy.testing';
import type { AcademyCatalog, AcademyUnit } from '../data/records';
import { unitToOpen } from './rules';

const network = fakeNetwork();
const CATALOG = `GET ${TRAINING}/catalog`;

/**
 * The best score of 0 is there to catch a truth check that would hide it.
 */
const done: AcademyUnit = { key: 'done', lessons: [{ ulid: 'L1', status: 'completed', best_accuracy: 0 }] };
/**
 * The locked lesson carries progress and a reward on purpose, so the test can show that its row
 * leaves them out.
 */
const open: AcademyUnit = {
  key: 'open',
  lessons: [
    { ulid: 'L2', key: 'two', title: 'Brakes', status: 'available', xp_reward: 10 },
    { ulid: 'L3', key: 'three', title: 'Lights', status: 'locked', progress_percent: 40, xp_reward: 10 },
  ],
};
/**
 * More lessons done than there are: the counts stay as sent, and the percentage stops at 100.
 */
const courses = [{ key: 'words', title: 'Words', lessons_completed: 4, lessons_total: 3, units: [done, open] }];

// The academy registers its kept copies as account data, so this keeps one test's catalogue out of
// the next.
afterEach(() => clearAccountData());

function openWith(catalog: AcademyCatalog, address: string) {
  network.answer(CATALOG, answerWith(catalog));
  return startSignedIn(network, { address });
}

// Null and absent differ. Null says that nothing is left, so the card leads to practice; absent
// lets the app look through the courses, where L2 is the available lesson. L2 has no minutes, so
// the 3 comes from that search, not from the card, whose own fallback is 1.
test.each<[string, AcademyCatalog, string, string]>([
  ['null', { continue: null }, 'All lessons doneGreat work!', '/academy/practice'],
  ['absent', {}, 'Up nextWordsBrakes≈ 3 min+10 XP', '/academy/lesson/L2'],
  [
    'a bare record',
    { continue: { state: 'resume', lesson_ulid: 'L9' } },
    'In progress · 0%≈ 1 min left+0 XP',
    '/academy/lesson/L9',
  ],
])('when the lesson to continue is %s', async (_, catalog, text, path) => {
  const app = await openWith({ courses, ...catalog }, '/academy');
  const card = await screen.findByTestId('academy-continue');
  expect(card).toHaveTextContent(text, { exact: false });
  screen.getByLabelText('— Best ELP');
  fireEvent.press(card);
  expect(app.getPathname()).toBe(path);
});

test('the unit that opens holds the lesson to continue, or else something left to do', () => {
  // The lesson to continue wins even though its unit is completed and another still has work.
  expect(unitToOpen([open, done], 'L1')).toBe(done);
  // No unit holds this id, so the choice passes over the empty and the completed unit. Below, with
  // nothing left to do anywhere, the completed one opens.
  expect(unitToOpen([{}, done, open], 'elsewhere')).toBe(open);
  expect(unitToOpen([done, {}], null)).toBe(done);
});

test('a course shows its true counts, a best score of 0, and nothing of a locked lesson but its title', async () => {
  await openWith({ courses }, '/academy/course/words');
  await screen.findByText('4 / 3 lessons (100%)');
  expect(screen.getByTestId('academy-lesson-three')).toHaveTextContent('Lights');
  expect(screen.getByTestId('academy-lesson-three')).toBeDisabled();
  // This unit starts closed, because the other one has an available lesson; its rows are looked
  // for after the press.
  fireEvent.press(screen.getByTestId('academy-unit-done'));
  screen.getByText('Best 0%');
});

test.each([
  ['/academy', 'Try again', 'Choose a course'],
  ['/academy/course/words', 'Try again', 'Brakes'],
  ['/academy/practice', 'Retry', 'Best 0%'],
])('%s says that the catalogue could not be read, and tries again', async (address, retry, text) => {
  // The first read fails and the second, set off by the button, succeeds.
  network.answer(CATALOG, { status: 429 }, answerWith({ courses, stats: { elp_best: 0 } }));
  await startSignedIn(network, { address });
  const button = await screen.findByText(retry);
  // A failed read must not be passed off as an empty catalogue.
  expect(screen.queryByText(/Nothing to review|on the way/)).toBeNull();
  fireEvent.press(button);
  await screen.findByText(text);
});

// Without a streak the plain line shows. With one, the missing daily goal reads as 0, hence "12 /
// 0".
test.each<[AcademyCatalog, string]>([
  [{ courses }, '5 minutes of trucking English a day'],
  [{ courses, stats: { streak_days: 4, xp_today: 12 } }, '4-day streak · 12 / 0 XP today'],
])('Home leads into the academy', async (catalog, line) => {
  const app = await openWith(catalog, '/home');
  const tile = await screen.findByTestId('home-academy');
  expect(tile).toHaveTextContent(`Driver Academy${line}`);
  fireEvent.press(tile);
  expect(app.getPathname()).toBe('/academy');
});
