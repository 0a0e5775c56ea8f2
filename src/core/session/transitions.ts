import { clearAuthStorage, getTokenSync, setActiveCompanyId, setToken } from '@/core/api/credentials';
import { inTurn } from '@/core/api/turns';
import { forgetKeptUser } from './keptUser';
import { reportLeaving } from './leavers';
import { clearLocalUserData } from './localUserData';
import { loadMe, ME_KEY } from './me';
import type { SessionCore } from './sessionCore';

/** One change of account at a time: a sign-in waits for the clearing before it, or that would take its new token. */
const changeAccount = (change: () => Promise<void>): Promise<void> =>
  inTurn('account', change, { outlivesSignIn: true });

async function replaceAccount(core: SessionCore, token: string): Promise<void> {
  // After a start that could not reach the server an old token still counts as present, and the record that belongs
  // to it may be on its way.
  core.queryClient.removeQueries({ queryKey: ME_KEY });
  core.set({ tokenState: 'absent', keptUser: null });
  await clearLocalUserData();
  forgetKeptUser();
  await setToken(token);
  await setActiveCompanyId(null);
  core.queryClient.clear();
}

/** The common end of every sign-in and sign-up: the status changes only once the user's record is there. */
export const adoptToken = (core: SessionCore, token: string): Promise<void> =>
  changeAccount(async () => {
    await replaceAccount(core, token);
    const user = await loadMe(core).catch(async (failure) => {
      // Or the next start would open the account, although its sign-in has failed.
      await clearAuthStorage();
      void reportLeaving({ token, pushToken: null });
      throw failure;
    });
    core.queryClient.setQueryData(ME_KEY, user);
    core.set({ tokenState: 'present' });
  });

/** Ends the session of the given token, unless somebody has signed in since. Never fails and always ends signed out. */
export const clearSession = (core: SessionCore, token: string | null): Promise<void> =>
  changeAccount(async () => {
    const current = getTokenSync();
    if (current !== null && current !== token) return;
    const steps = [clearAuthStorage, forgetKeptUser, () => core.queryClient.clear(), clearLocalUserData];
    for (const step of steps) {
      try {
        await step();
      } catch {
        // Whatever could not be cleared must not keep the rest, least of all the user signed in.
      }
    }
    core.set({ tokenState: 'absent', keptUser: null });
  });
