import { getTokenSync } from '@/core/api/credentials';
import { parseJson } from '@/core/api/json';
import { whenOver } from '@/core/api/signIn';
import { inTurn } from '@/core/api/turns';
import { deleteDeviceToken } from '@/core/push/notificationsApi';
import { renewPushToken } from '@/core/push/remotePush';
import { dismissNotifications } from '@/platform/notifications/notifications';
import { deleteSecret, readSecret, writeSecret } from '@/platform/storage/secrets';
import { logout } from './account';
import { isTurnedAway } from './me';

/** Somebody who has signed out here, as long as the server doesn't know it. */
type Leaver = { token: string; pushToken: string | null };

const KEY = 'tarvelo.leavers';

/** A secure store that fails keeps nobody from leaving. */
const oneByOne = (work: () => Promise<void>): Promise<void> =>
  inTurn(KEY, work, { outlivesSignIn: true }).catch(() => {});

async function readLeavers(): Promise<Leaver[]> {
  const stored = parseJson(readSecret(KEY) ?? '');
  return Array.isArray(stored) ? stored : [];
}

const keepLeavers = (leavers: Leaver[]) =>
  leavers.length > 0 ? writeSecret(KEY, JSON.stringify(leavers)) : deleteSecret(KEY);

/**
 * Takes the phone's push registration back and ends the token. Without signal both stay in the secure store until the
 * server has heard of it: it would go on sending an account's news to this phone, and the token would open the account
 * for ever. Never fails.
 */
export const reportLeaving = (leaver: Leaver): Promise<void> =>
  oneByOne(async () => {
    const leavers = [...(await readLeavers()), leaver];
    await keepLeavers(leavers).catch(() => {});
    await tellServer(leavers);
  });

/** For each start, and whenever the connection or the foreground returns. Never fails, and signs nobody out. */
export const reportEarlierLeavers = (): Promise<void> => oneByOne(async () => tellServer(await readLeavers()));

async function tellServer(leavers: Leaver[]): Promise<void> {
  for (const [place, leaver] of leavers.entries()) {
    if (!(await hasHeard(leaver))) return;
    await keepLeavers(leavers.slice(place + 1));
  }
}

async function hasHeard({ token, pushToken }: Leaver): Promise<boolean> {
  const asLeaver = { auth: false, headers: { Authorization: `Bearer ${token}` } };
  if (pushToken) {
    if (!(await hasSettled(deleteDeviceToken(pushToken, asLeaver)))) return false;
    // What the server has sent here since they left.
    if (!getTokenSync()) await dismissNotifications().catch(() => {});
    // The same person may have signed in again, and has now lost the new registration too.
    if (getTokenSync() !== token) await whenOver(renewPushToken());
  }
  return hasSettled(logout(asLeaver));
}

/** Also when the server refuses: the token counts no more. */
const hasSettled = (request: Promise<unknown>): Promise<boolean> => request.then(() => true, isTurnedAway);
