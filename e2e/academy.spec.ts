/*
 * Plays the academy as a driver would and checks both the screens and what reaches the server. The
 * exercises that the server sends steer each run: `open` catches them from the answer, and `play`
 * hands them one by one to `choose`, which taps the right answer or a wrong one. Tests that go on
 * from a saved place slice the list there, so that the taps match what the page shows. Where a
 * lesson ends, the posted attempts may be counted too, since its XP must be credited once even if
 * the signal or the app goes away.
 */
import type { Page } from '@playwright/test';
import type { Exercise } from '@/features/academy/data/records';
import type { BackEnd } from './support/backEnd';
import { expect, test } from './support/test';

const ATTEMPTS = '/api/v1/training/attempts';

const posted = ({ control }: BackEnd) => control.find(ATTEMPTS).filter(({ method }) => method === 'POST');

/** Opens a lesson, the review or the exam, and gives the exercises that the server chose for it. */
async function open(page: Page, testId: string): Promise<Exercise[]> {
  // The wait starts before the tap, or a quick answer could pass unseen. The pattern asks for a
  // `?` right after the name, so `lessons/x/progress` does not match.
  const answer = page.waitForResponse(/training\/(lessons\/\w+|review|elp-test)\?/);
  await page.getByTestId(testId).click();
  return (await (await answer).json()).data.exercises;
}

/**
 * A card asks nothing, so it gets no tap here. A sentence is built from its tiles in order: a
 * `correct_option` of three words taps `t0`, `t1` and `t2`, then the check button. `isRight` has
 * no effect on cards and sentences.
 */
async function choose(page: Page, { type, options, correct_option }: Exercise, isRight = true) {
  if (type === 'build_sentence') {
    for (const index of correct_option?.split(' ').keys() ?? [])
      await page.getByTestId(`academy-word-t${index}`).click();
    await page.getByTestId('academy-build-check').click();
  } else if (type !== 'card') {
    // With `isRight` true this finds the option whose id is the correct one; with false, the first
    // whose id differs.
    const option = options?.find(({ id }) => (id === correct_option) === isRight);
    await page.getByTestId(`academy-option-${option?.id}`).click();
  }
}

async function play(page: Page, exercises: Exercise[], isRight = true) {
  for (const exercise of exercises) {
    await choose(page, exercise, isRight);
    await page.getByTestId('academy-next').click();
  }
}

const expectPercent = (page: Page, percent: number) =>
  expect(page.getByTestId('academy-progress')).toHaveAttribute('aria-valuenow', String(percent));

test('a driver gets one answer wrong, leaves, resumes there, finishes and goes on to the next lesson', async ({
  page,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/more');
  await page.getByTestId('open-academy').click();
  await page.getByTestId('academy-course-road-signs').click();
  await expect(page.getByTestId('academy-lesson-regulatory-2')).toBeDisabled();
  const begun = await open(page, 'academy-lesson-regulatory-1');
  await expect(page.getByTestId('academy-sign').locator('img')).not.toHaveJSProperty('naturalWidth', 0);
  await play(page, begun.slice(0, 1));
  await expectPercent(page, 11);
  await choose(page, begun[1] ?? {}, false);
  await expect(page.getByText('Correct answer: Stop at the line and go when it is clear.')).toBeVisible();
  await expectPercent(page, 10);
  // Leaving before the server has answered this save could bring the lesson back at an earlier
  // place, so the test waits for the request that carries position 2.
  const saved = page.waitForResponse((answer) => answer.request().postData()?.includes('"position":2') === true);
  await page.getByTestId('academy-next').click();
  await saved;
  await page.getByTestId('academy-close').click();

  const resumed = await open(page, 'academy-lesson-regulatory-1');
  await expect(page.getByTestId('academy-card')).toContainText('Yield');
  await play(page, resumed.slice(2));
  // The wrong answer stays counted: 5 of 6 is 83 percent, the best score that the course page
  // shows below.
  await expect(page.getByTestId('academy-result')).toContainText('5 of 6 correct');
  await expect(page.getByTestId('academy-result-stats')).toHaveText('+10 XPToday: 22 / 20 XP4-day streak');
  expect(posted(backEnd)).toHaveLength(1);

  await page.getByTestId('academy-next-lesson').click();
  await expect(page.getByTestId('academy-card')).toContainText('Speed limit');
  await page.getByTestId('academy-close').click();
  await expect(page).toHaveURL('/academy/course/road-signs');
  await expect(page.getByTestId('academy-lesson-regulatory-1')).toContainText('Best 83%');
});

test('a lesson is finished without signal, and its XP arrives once when the signal is back', async ({
  page,
  context,
  backEnd,
  openAs,
}) => {
  await openAs('driver@tarvelo.example', '/academy');
  await expect(page.getByLabel('146 XP')).toBeVisible();
  const exercises = await open(page, 'academy-continue');
  await expectPercent(page, 44);
  await page.getByTestId('academy-close').click();

  await context.setOffline(true);
  // `open` would wait for an answer that cannot come offline, so the lesson is tapped directly and
  // the exercises caught earlier are used. At 44 percent, 4 of 9 are done, hence the slice from 4.
  await page.getByTestId('academy-continue').click();
  await expectPercent(page, 44);
  await play(page, exercises.slice(4));
  await expect(page.getByTestId('academy-result-pending')).toBeVisible();
  await page.getByTestId('academy-done').click();
  await page.getByTestId('academy-continue').click();
  // Opening again starts from nothing, though the finished attempt has not been sent yet.
  await expectPercent(page, 0);
  await page.getByTestId('academy-close').click();

  await context.setOffline(false);
  await expect(page.getByLabel('156 XP')).toBeVisible();
  await expect(page.getByTestId('academy-continue')).toContainText('Brakes and air lines');
  // 146 and 10 make 156; a reload must neither add the 10 again nor post a second attempt.
  await page.reload();
  await expect(page.getByLabel('156 XP')).toBeVisible();
  expect(posted(backEnd)).toHaveLength(1);
});

for (const [request, path] of [
  ['its last place', '**/training/lessons/*/progress'],
  ['the attempt', `**${ATTEMPTS}`],
] as const) {
  test(`a finished lesson counts when the app is closed while ${request} hangs`, async ({ page, backEnd, openAs }) => {
    await openAs('driver@tarvelo.example', '/academy');
    let isHanging = true;
    // A handler that neither answers nor continues leaves the request open. The flag is read at
    // each request, so the same route lets later ones through.
    await page.route(path, (route) => (isHanging ? undefined : route.continue()));
    await play(page, (await open(page, 'academy-continue')).slice(4));
    await expect(page.getByTestId('academy-result-sending')).toBeVisible();

    // The app's page is left while its request still hangs, and the flag changes after that. The
    // credit must therefore come from what the app kept and sends at its next start.
    await page.goto('about:blank');
    isHanging = false;
    await page.goto('/academy');
    await expect(page.getByLabel('156 XP')).toBeVisible();
    expect(posted(backEnd)).toHaveLength(1);
  });
}

test('a driver builds sentences, hears what the officer says, and clears the review', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/academy/course/on-the-road');
  await play(page, await open(page, 'academy-lesson-elp-interview-1'));
  await expect(page.getByTestId('academy-result')).toContainText('6 of 6 correct');

  await page.goto('/academy/practice');
  await expect(page.getByTestId('academy-review')).toHaveText('3 words to review');
  const exercises = await open(page, 'academy-review');
  await page.getByTestId('academy-speak-slow').click();
  await expect
    .poll(() => page.evaluate(() => window.tarvelo?.spoken))
    .toMatchObject([{ text: 'sleeper', language: 'en-US', rate: 0.5 }]);
  // Set after the exercises have arrived, so it catches a later answer about the review and not
  // the first one.
  const emptied = page.waitForResponse(/training\/review/);
  await play(page, exercises);
  await emptied;
  await expect(page.getByText('Review complete!')).toBeVisible();
  await page.getByTestId('academy-done').click();
  await expect(page.getByTestId('academy-review')).toHaveText('Nothing to review right now');
  expect(await page.evaluate(() => window.tarvelo?.speechStops)).toBeGreaterThan(0);
});

test('a driver sits the mock exam and learns only at its end what was wrong', async ({ page, openAs }) => {
  await openAs('driver@tarvelo.example', '/academy/practice');
  const [first = {}, ...others] = await open(page, 'academy-exam');
  await expect(page.getByTestId('academy-exam-intro')).toContainText('6 signs');
  await page.getByTestId('academy-exam-start').click();
  await choose(page, first, false);
  // The answer was wrong, yet the text and the vibration stay neutral until the verdict.
  await expect(page.getByTestId('academy-footer')).toHaveText('Answer savedContinue');
  expect(await page.evaluate(() => window.tarvelo?.haptics?.slice(-1))).toEqual(['selection']);
  await page.getByTestId('academy-next').click();
  await play(page, others);

  await expect(page.getByTestId('academy-exam-verdict')).toHaveText('You passed!');
  await expect(page.getByText('92% · pass mark 80%')).toBeVisible();
  await expect(page.getByTestId('academy-exam-missed')).toContainText(first.prompt?.text ?? 'its question');
  await page.getByTestId('academy-done').click();
  await expect(page.getByTestId('academy-exam')).toContainText('Best 92%');
});

test('a glossary of 2,000 entries draws only what is in view, and follows every key', async ({ page, openAs }) => {
  const data = Array.from({ length: 2000 }, (_, n) => ({ ulid: `W${n}`, kind: 'term', headword: `word ${n}` }));
  await page.route('**/training/glossary?lang=en', (route) => route.fulfill({ json: { data } }));
  await openAs('driver@tarvelo.example', '/academy/glossary');
  const rows = page.getByTestId(/^glossary-W/);
  await expect(page.getByTestId('glossary-W0')).toBeVisible();
  expect(await rows.count()).toBeLessThan(100);
  // Both 199 and 1990 to 1999 begin with these keys, and a further 7 leaves 1997 alone. That 7
  // goes to whatever has the focus, so the field must keep it while the list changes.
  await page.getByTestId('glossary-search').pressSequentially('199');
  await expect(page.getByTestId('glossary-W199')).toBeInViewport();
  await page.keyboard.type('7');
  await expect(rows).toHaveText(['word 1997']);
});
