import {
  clearAuthStorage,
  forgetSignIn,
  getActiveCompanyIdSync,
  getTokenSync,
  setActiveCompanyId,
  setToken,
} from '@/core/api/credentials';
import { isUnanswered } from '@/core/api/errors';
import { whileSignedIn } from '@/core/api/signIn';
import { inTurn } from '@/core/api/turns';
import { keepSignUpLanguage } from '@/i18n/i18n';
import { deleteAccount, fetchMe, inTheNameOf } from './account';
import { clearAccountData } from './accountData';
import { claimPhone } from './keptUser';
import { forgetLeaver, keepLeaver, reportLeavers } from './leavers';
import { clearLocalUserData } from './localUserData';
import { ME_KEY } from './me';
import { deregisterPushToken, registeredPushToken, registerPushToken } from './remotePush';
import { hasSeenOnboarding, type SessionCore } from './sessionCore';
import { showPhoneFull } from './showPhoneFull';
import { activeMembership } from './status';

/** Nobody moves in while the files of the one before are being deleted. */
export const oneByOne = <Outcome>(work: () => Promise<Outcome>) => inTurn('account', work, { outlivesSignIn: true });

/** How many have begun to sign in since the start, and the place of the newest whose answer counts. */
let begun = 0;
let newest = 0;

/**
 * The common end of every sign-in and sign-up. The phone changes hands once the user's record is there, and in one go.
 * It goes to whoever began last: an earlier attempt ends without a word. A partner's page, such as Google's,
 * replaces no earlier attempt until it has led back: the user may close it again.
 */
export async function signInWith(
  core: SessionCore,
  askForToken: () => Promise<string>,
  { askPartner, isSignUp = false }: { askPartner?: (() => Promise<void>) | undefined; isSignUp?: boolean } = {},
): Promise<void> {
  begun += 1;
  const place = begun;
  const isLast = () => newest <= place;
  let token: string | null = null;
  let isIn = false;
  try {
    if (askPartner) await askPartner();
    newest = Math.max(newest, place);
    token = await askForToken();
    isIn = await takeOver(core, token, isLast, isSignUp);
  } catch (failure) {
    if (isLast()) throw failure;
  } finally {
    // The server has given a token that nobody here will use.
    if (token !== null && !isIn) void reportLeavers(...keepLeaver({ token, pushToken: null }));
  }
}

async function takeOver(core: SessionCore, token: string, isLast: () => boolean, isSignUp: boolean): Promise<boolean> {
  const user = await fetchMe(inTheNameOf(token));
  return oneByOne(async () => {
    if (!isLast()) return false;
    // After a start that could not reach the server, somebody is still signed in behind the sign-in screen.
    await signOut(core);
    await claimPhone(user).catch((failure) => {
      showPhoneFull();
      throw failure;
    });
    setToken(token);
    if (isSignUp) keepSignUpLanguage(user.locale);
    const company = activeMembership(user)?.ulid ?? null;
    setActiveCompanyId(company);
    // What was read while nobody was signed in.
    core.queryClient.clear();
    core.queryClient.setQueryData(ME_KEY, user);
    core.set({ tokenState: 'present', lastCompany: company });
    return true;
  });
}

/**
 * Waits for nobody: after the call the user is signed out, also for the next start. The promise is for whoever signs in
 * next, and resolves when the files are gone, too. Throws on a full phone, where a start would open the account again.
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
  core.set({ tokenState: 'absent', keptUser: null, onboardingSeen: hasSeenOnboarding() });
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
    forgetSignIn();
  }
  void forgetAccount(core);
}

/**
 * Deletes the account, and everything that its user has on the phone. The answer may get lost, or the system may have
 * repeated the request: the account is gone, then, when the server refuses a token that was good a moment ago.
 */
export async function endAccount(core: SessionCore): Promise<void> {
  const wasRegistered = await deregisterPushToken();
  try {
    // A session that has run out ends here, and its user keeps their work.
    await fetchMe();
    ending = getTokenSync();
    await deleteAccount();
  } catch (failure) {
    if (ending !== null && isUnanswered(failure))
      await whileSignedIn(core.queryClient.invalidateQueries({ queryKey: ME_KEY }));
    ending = null;
    if (wasRegistered) void registerPushToken();
    throw failure;
  }
  ending = getTokenSync();
  endSession(core);
}
