import type { QueryClient } from '@tanstack/react-query';
import { setUnauthorizedHandler } from '@/core/api/client';
import { clearAuthStorage, forgetSignIn, getToken, getTokenSync } from '@/core/api/credentials';
import { isDemo, isDemoPersonal } from '@/demo/switches';
import { onComeback } from '@/platform/network/comeback';
import { lastKeptUser, readKeptUser } from './keptUser';
import { hasLeft, reportLeavers } from './leavers';
import { clearLocalUserData, deleteAccountFiles } from './localUserData';
import { meQuery } from './me';
import { createSessionCore, type SessionCore } from './sessionCore';
import { sessionStatus, standingOf } from './status';
import { endSession, oneByOne } from './transitions';

/** One bar of signal can keep a request waiting until it times out, and an officer at the window doesn't wait. */
const PATIENCE_MS = 2000;

/** Restores the session, before anything is drawn: the request for the user's record leaves at once. */
export function openSession(queryClient: QueryClient): SessionCore {
  const isSignedIn = isDemo() || restoreSignInOrFinishSignOut();
  const core = createSessionCore(queryClient, isSignedIn ? 'present' : 'absent');
  if (isDemo() && isDemoPersonal()) core.set({ onboardingSeen: false });
  setUnauthorizedHandler(() => endSession(core));
  if (isSignedIn) void queryClient.prefetchQuery(meQuery(core));
  if (core.get().keptUser === undefined) void checkKeptUser(core);
  return core;
}

async function checkKeptUser(core: SessionCore): Promise<void> {
  const keptUser = await readKeptUser();
  if (core.get().keptUser === undefined) core.set({ keptUser });
}

/** Also runs when the root layout is mounted anew: when its turn comes, somebody may have signed in. */
const finishSignOut = (clear: () => Promise<void>) =>
  oneByOne(async () => {
    if (getTokenSync() === null) await clear();
  });

/**
 * Whether somebody is signed in. If not, it deletes what a sign-out that was cut short may have left. A secure store
 * that fails twice in a row counts as empty: signing in again is the way out. Nothing is deleted then, since the next
 * start may be able to read it.
 */
function restoreSignInOrFinishSignOut(): boolean {
  for (const _attempt of [1, 2]) {
    try {
      const token = getToken();
      if (token && !hasLeft(token)) return true;
      // The app may have been ended in the middle of a sign-out: before the token was gone, or the last file.
      if (token) forgetSignIn();
      void finishSignOut(token ? clearLocalUserData : deleteAccountFiles);
      if (token) clearAuthStorage();
      return false;
    } catch {}
  }
  return false;
}

/** Whether the app is about to open with a driver's Home, as far as the phone can tell before the server answers. */
export function expectsDriver(core: SessionCore): boolean {
  const { tokenState, view } = core.get();
  const user = lastKeptUser();
  if (!user) return tokenState === 'present';
  return sessionStatus(tokenState, user, false) === 'ready' && !standingOf(user, view).officeView;
}

/** Keeps watch over the session; returns the function that ends the watch. */
export function watchSession(core: SessionCore): () => void {
  const stopListening = onComeback(reportLeavers);
  const patience = setTimeout(() => core.set({ isServerLate: true }), PATIENCE_MS);
  void reportLeavers();
  return () => {
    clearTimeout(patience);
    stopListening();
  };
}
