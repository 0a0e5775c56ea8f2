/*
 * Signs accounts in and out over the phone's text store and checks which texts each occasion
 * removes, and that a failed clearing is made up for.
 */
import { kv } from '@/platform/storage/kv';
import { clearAccountData, registerAccountData } from './accountData';
import { claimPhone } from './keptUser';
import { normaliseMe } from './user';

const signIn = (id: number) => claimPhone(normaliseMe({ id }));

afterEach(() => {
  for (const key of kv.keys()) kv.remove(key);
});

test('each text on the phone goes at its occasion and no sooner, and own work comes back', async () => {
  const [answer, lesson, work, language] = [
    'tarvelo.answer ["contacts"]',
    'academy.cache.lessons/L1',
    'tarvelo.parking',
    'app.language',
  ] as const;
  const left = () => [answer, lesson, work, language].filter((key) => kv.get(key) === 'of the first');
  await signIn(1);
  for (const key of [answer, lesson, work, language]) kv.set(key, 'of the first');

  await clearAccountData('sign-out');
  await signIn(1);
  expect(left()).toEqual([lesson, work, language]);
  await signIn(2);
  expect(left()).toEqual([language]);
  // The work was out of reach while the second account was in, not erased: it returns with its
  // owner.
  await signIn(1);
  expect(left()).toEqual([work, language]);
  await clearAccountData('account-deleted');
  expect(left()).toEqual([language]);
});

test('what could not be cleared for the next account is cleared with its next record, and then no more', async () => {
  const clear = jest.fn().mockRejectedValueOnce(new Error('The file is open.'));
  // Fails on the first call only: the first record meets the failure, the second clears, and the
  // third has nothing left to do.
  registerAccountData('stubborn', clear);
  for (const _record of [1, 2, 3]) await signIn(1);
  expect(clear).toHaveBeenCalledTimes(2);
});
