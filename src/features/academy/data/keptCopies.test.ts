/*
 * Checks when a kept copy of an academy answer may stand in for the server, and when it may not.
 * The tests go through the public functions of `api` against a fake network, so request, storage
 * and session work together as in the app. Answers set for one route are used up in order, and
 * most tests first read online to fill the copies, then cut the signal.
 */
import { setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { meAnswer, openApp, resetPhone } from '@/core/session/session.testing';
import { kv } from '@/platform/storage/kv';
import { answerWith, TRAINING } from '../academy.testing';
import { fetchCatalog, fetchGlossary, fetchLesson, fetchReview, forgetKeptPlace } from './api';

const network = fakeNetwork();
const CATALOG = `GET ${TRAINING}/catalog`;
const catalog = { stats: { xp_total: 146 } };
const NO_SIGNAL = { kind: 'network' };

// Fake timers let the tests run through a time-out without waiting for it.
beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  await resetPhone();
  jest.useRealTimers();
});

test('the copy serves without signal and after a time-out, and for no answer that the server gives', async () => {
  network.answer(CATALOG, answerWith(catalog));
  await fetchCatalog('en');
  // A copy exists from the read above, so each rejection shows that an error status counts as an
  // answer and isn't hidden behind old data.
  for (const status of [401, 404, 422, 500]) {
    network.answer(CATALOG, { status });
    await expect(fetchCatalog('en')).rejects.toMatchObject({ status });
  }
  // The first request gets no reply and has to time out, the second fails at once. Both must end
  // in the same copy.
  network.answer(CATALOG, 'silent', 'offline');
  const unanswered = fetchCatalog('en');
  await jest.advanceTimersByTimeAsync(20_000);
  expect([await unanswered, await fetchCatalog('en')]).toEqual([catalog, catalog]);

  // A cancelled read must reject although a copy is there, since its caller no longer wants data.
  const reading = new AbortController();
  reading.abort();
  await expect(fetchCatalog('en', reading.signal)).rejects.toBeDefined();
  // A copy that can't be parsed counts as none, so the network error comes through instead of a
  // parsing error.
  kv.set(`academy.cache.${TRAINING}/catalog?lang=en`, '{"cut off');
  await expect(fetchCatalog('en')).rejects.toMatchObject(NO_SIGNAL);
});

test('language, restart and kind have copies of their own, and the review has none', async () => {
  for (const path of ['lessons/L1', 'glossary', 'review']) network.answer(`GET ${TRAINING}/${path}`, answerWith([]));
  await Promise.all([fetchLesson('L1', 'en'), fetchGlossary('en'), fetchReview('en')]);
  // From here on only copies can answer. The two reads that were made online succeed, and the
  // variants that were never read fail.
  network.setOnline(false);
  await Promise.all([fetchLesson('L1', 'en'), fetchGlossary('en')]);
  await expect(fetchLesson('L1', 'es')).rejects.toMatchObject(NO_SIGNAL);
  await expect(fetchLesson('L1', 'en', undefined, true)).rejects.toMatchObject(NO_SIGNAL);
  await expect(fetchGlossary('en', undefined, 'dialogue')).rejects.toMatchObject(NO_SIGNAL);
  await expect(fetchReview('en')).rejects.toMatchObject(NO_SIGNAL);
});

test('a lesson’s place is forgotten in every language, and no other lesson’s', async () => {
  const lesson = { title: 'Brakes', resume: { position: 2 } };
  // `L10` begins with `L1`, so this catches a match by bare prefix that would also wipe the place
  // of the longer ulid.
  for (const ulid of ['L1', 'L10']) network.answer(`GET ${TRAINING}/lessons/${ulid}`, answerWith(lesson));
  const readAll = () => Promise.all([fetchLesson('L1', 'en'), fetchLesson('L1', 'uk'), fetchLesson('L10', 'en')]);
  await readAll();
  forgetKeptPlace('L1');
  network.setOnline(false);
  expect(await readAll()).toEqual([{ ...lesson, resume: null }, { ...lesson, resume: null }, lesson]);
});

test('the copies wait for their driver to sign in again, and never show to the next one', async () => {
  const signInAs = async (id: number) => {
    network.answer('GET /api/v1/me', meAnswer({ id }));
    await setToken(`token of ${id}`);
    const app = openApp();
    await app.reaches('ready');
    return app;
  };
  const late = lateAnswer();
  // One entry for each catalogue read below: the first fills the copy, the second finds no signal,
  // the third hangs until released, and the last finds no signal again.
  network.answer(CATALOG, answerWith(catalog), 'offline', late.answer, 'offline');
  const first = await signInAs(1);
  await fetchCatalog('en');
  await first.run((session) => session.signOut());
  first.close();

  (await signInAs(1)).close();
  expect(await fetchCatalog('en')).toEqual(catalog);
  void fetchCatalog('en');
  // Lets the request leave while the first driver is still signed in, before the second takes
  // over.
  await jest.advanceTimersByTimeAsync(0);
  (await signInAs(2)).close();
  // The first driver's answer arrives during the second one's session. Were it kept there, the
  // read below would find it instead of failing.
  late.give(answerWith(catalog));
  await jest.advanceTimersByTimeAsync(0);
  await expect(fetchCatalog('en')).rejects.toMatchObject(NO_SIGNAL);
});
