/*
 * Runs linkBank against a mocked Plaid session and a fake clock, covering a long visit that ends
 * either way and attempts that fail before Link is shown.
 */
import { createPlaidLinkSession, type LinkExit, type LinkSuccess } from 'react-native-plaid-link-sdk';
import { isVisitingOtherApp } from '../device/otherApp';
import { linkBank } from './bankLink';

const createSession = jest.mocked(createPlaidLinkSession);
const listeners = () => createSession.mock.lastCall?.[0];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['linked', () => listeners()?.onSuccess({ publicToken: 'public' } as LinkSuccess), 'public'],
  ['left', () => listeners()?.onExit({} as LinkExit), null],
])('Link stays open, alone and without locking the app, until the user has %s', async (_, end, expected) => {
  // Clearing the earlier calls lets the token list below count this case alone.
  createSession.mockClear().mockResolvedValueOnce({ open: async () => {} });
  const linking = linkBank('first');
  // Ten minutes is far beyond the 30-second limit, which covers loading only and must not end an
  // open session.
  await jest.advanceTimersByTimeAsync(600_000);
  expect(isVisitingOtherApp()).toBe(true);
  // A call during a running session gets null at once and creates no session of its own.
  expect(await linkBank('second')).toBeNull();
  expect(createSession.mock.calls.map(([{ token }]) => token)).toEqual(['first']);
  end();
  expect(await linking).toBe(expected);
  expect(isVisitingOtherApp()).toBe(false);
});

test.each([
  ['never loads', () => new Promise<never>(() => {})],
  ['refuses the token', () => Promise.reject(new Error('bad token'))],
  ['cannot open', async () => ({ open: () => Promise.reject(new Error('no activity')) })],
])('when Link %s, that attempt fails and the next one works', async (_, session) => {
  createSession.mockImplementationOnce(session);
  // Both run together: the session that never loads rejects only once the clock reaches 30
  // seconds, and the expectation must already be waiting then.
  await Promise.all([expect(linkBank('first')).rejects.toThrow(), jest.advanceTimersByTimeAsync(30_000)]);
  expect(await linkBank('second')).toBe('public-second');
});
