import { setUnauthorizedHandler } from '@/core/api/client';
import { getTokenSync, hydrateAuthStorage } from '@/core/api/credentials';
import { isDemo, isDemoPersonal } from '@/demo/switches';
import { onForegroundChange } from '@/platform/device/foreground';
import { onConnectivityChange } from '@/platform/network/connectivity';
import { readKeptUser } from './keptUser';
import { reportEarlierLeavers } from './leavers';
import type { SessionCore } from './sessionCore';
import { clearSession } from './transitions';

/** One bar of signal can keep a request waiting until it times out, and an officer at the window doesn't wait. */
const PATIENCE_MS = 2000;

/** Restores the session and keeps watch over it; returns the function that ends the watch. */
export function startSession(core: SessionCore): () => void {
  setUnauthorizedHandler(() => void clearSession(core, getTokenSync()));
  const stopConnectivity = onConnectivityChange((online) => online && void reportEarlierLeavers());
  const stopForeground = onForegroundChange((state) => state === 'active' && void reportEarlierLeavers());
  const patience = setTimeout(() => core.set({ isServerLate: true }), PATIENCE_MS);
  void restore(core);
  return () => {
    clearTimeout(patience);
    setUnauthorizedHandler(null);
    stopConnectivity();
    stopForeground();
  };
}

async function restore(core: SessionCore): Promise<void> {
  if (isDemo()) {
    core.set({ tokenState: 'present', keptUser: null, ...(isDemoPersonal() && { onboardingSeen: false }) });
    return;
  }
  // A secure store that can't be read twice in a row counts as empty: signing in again is the way out.
  await hydrateAuthStorage()
    .catch(hydrateAuthStorage)
    .catch(() => {});
  // The request for the user's record leaves now; the kept one is looked for meanwhile.
  core.set({ tokenState: getTokenSync() ? 'present' : 'absent' });
  const keptUser = await readKeptUser();
  if (core.get().keptUser === undefined) core.set({ keptUser });
  await reportEarlierLeavers();
}
