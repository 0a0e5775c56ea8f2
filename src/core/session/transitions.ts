import {
  clearAuthStorage,
  getActiveCompanyIdSync,
  getTokenSync,
  setActiveCompanyId,
  setToken,
} from '@/core/api/credentials';
import { isUnanswered } from '@/core/api/errors';
import { whileSignedIn } from '@/core/api/signIn';
import { inTurn } from '@/core/api/turns';
import { showPhoneFull } from '@/core/form/failures';
import { deregisterPushToken, registeredPushToken, registerPushToken } from '@/core/push/remotePush';
import { deleteAccount, fetchMe, inTheNameOf } from './account';
import { clearAccountData } from './accountData';
import { claimPhone } from './keptUser';
import { forgetLeaver, keepLeaver, reportLeavers } from './leavers';
import { clearLocalUserData } from './localUserData';
import { ME_KEY } from './me';
import type { SessionCore } from './sessionCore';
import { activeMembership } from './status';

/** Nobody moves in while the files of the one before are being deleted. */
const oneByOne = <Outcome>(work: () => Promise<Outcome>) => inTurn('account', work, { outlivesSignIn: true });

/** How often somebody has signed in since the start. */
let signIns = 0;

/**
 * The common end of every sign-in and sign-up. The phone changes hands once the user's record is there, and in one go.
 * Whoever has signed in since this began keeps it, and nobody hears of this any more.
 */
export async function signInWith(core: SessionCore, askForToken: () => Promise<string>): Promise<void> {
  const before = signIns;
  const token = await askForToken();
  let isIn = false;
  try {
    isIn = await takeOver(core, token, () => signIns === before);
  } finally {
    // The server has given a token that nobody here will use.
    if (!isIn) void reportLeavers(...keepLeaver({ token, pushToken: null }));
  }
  if (!isIn) await new Promise(() => {});
}

async function takeOver(core: SessionCore, token: string, isFree: () => boolean): Promise<boolean> {
  const user = await fetchMe(inTheNameOf(token));
  return oneByOne(async () => {
    if (!isFree()) return false;
    // After a start that could not reach the server, somebody is still signed in behind the sign-in screen.
    await signOut(core);
    await claimPhone(user);
    setToken(token);
    setActiveCompanyId(activeMembership(user)?.ulid ?? null);
    signIns += 1;
    // What was read signed out.
    core.queryClient.clear();
    core.queryClient.setQueryData(ME_KEY, user);
    core.set({ tokenState: 'present' });
    return true;
  });
}

/**
 * Waits for nobody: after the call the next start finds nobody, either. What it returns is for whoever moves in, and
 * resolves when the files are gone, too. Throws on a phone without any room, which would open the account again.
 */
export function signOut(core: SessionCore): Promise<void> {
  const [token, company] = [getTokenSync(), getActiveCompanyIdSync()];
  const leaver = token === null ? null : { token, pushToken: registeredPushToken() };
  const unkept = leaver ? keepLeaver(leaver) : [];
  try {
    clearAuthStorage();
  } catch (failure) {
    showPhoneFull();
    if (leaver) {
      setToken(leaver.token);
      setActiveCompanyId(company);
      forgetLeaver(leaver);
    }
    throw failure;
  }
  const filesGone = forgetAccount(core);
  void reportLeavers(...unkept);
  return filesGone;
}

function forgetAccount(core: SessionCore): Promise<void> {
  const filesGone = clearLocalUserData();
  void oneByOne(() => filesGone);
  core.queryClient.clear();
  core.set({ tokenState: 'absent', keptUser: null });
  return filesGone;
}

/** The session whose account is being deleted. */
let ending: string | null = null;

/** For a token that counts no more. Never fails. */
export function endSession(core: SessionCore): void {
  // Before the token goes: what waits to be sent is the account's only as long as it is signed in.
  if (ending !== null && ending === getTokenSync()) void clearAccountData('account-deleted');
  ending = null;
  try {
    clearAuthStorage();
  } catch {
    // The next start hears from the server again that the token counts no more.
  }
  void forgetAccount(core);
}

/**
 * Deletes the account, and everything that its user has on the phone. The answer may get lost, or the system may have
 * repeated the request: the account is gone, then, when the server refuses a token that was good a moment ago.
 */
export async function endAccount(core: SessionCore): Promise<void> {
  // A session that has run out ends here, and its user keeps their work.
  await fetchMe();
  const wasRegistered = await deregisterPushToken();
  ending = getTokenSync();
  try {
    await deleteAccount();
  } catch (failure) {
    if (isUnanswered(failure)) await whileSignedIn(core.queryClient.invalidateQueries({ queryKey: ME_KEY }));
    ending = null;
    if (wasRegistered) void registerPushToken();
    throw failure;
  }
  endSession(core);
}
