/*
 * Checks what outlives a run of the app and what lives in memory alone. Each simulated run loads
 * the module anew over the same store, so whatever a later run finds must have been written there.
 */
import { secureStore } from '@/platform/storage/secrets.testing';
import type * as Credentials from './credentials';

/** The module as a new process finds it: nothing in memory, the secure store as it was left. */
function restart(): typeof Credentials {
  let fresh: typeof Credentials | undefined;
  jest.isolateModules(() => {
    fresh = require('./credentials');
  });
  if (!fresh) throw new Error('The module did not load.');
  return fresh;
}

test('the credentials outlive the process, and are gone after a sign-out', async () => {
  const first = restart();
  await first.setToken('token-1');
  await first.setActiveCompanyId('company-1');

  const second = restart();
  expect([second.isHydrated(), second.getTokenSync(), second.getActiveCompanyIdSync()]).toEqual([false, null, null]);
  // This first read fetches both keys, so the company is in memory afterwards too.
  expect(second.getToken()).toBe('token-1');
  expect(second.getActiveCompanyIdSync()).toBe('company-1');
  await second.setActiveCompanyId(null);

  const third = restart();
  expect(third.getActiveCompanyId()).toBeNull();
  await third.clearAuthStorage();
  expect(third.getTokenSync()).toBeNull();
  expect(restart().getToken()).toBeNull();
});

test('a store that can not be read is asked again by the next request', async () => {
  await restart().setToken('token-1');
  jest.spyOn(secureStore, 'getValueWithKeySync').mockImplementationOnce(() => {
    throw new Error('locked');
  });
  // The hydrated flag is set only after both reads, so one that throws leaves it false and the
  // second call reads the store again.
  const credentials = restart();
  expect(credentials.getToken).toThrow('locked');
  expect(credentials.getToken()).toBe('token-1');
});
