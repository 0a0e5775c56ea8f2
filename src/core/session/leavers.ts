import { getTokenSync } from '@/core/api/credentials';
import { parseJson } from '@/core/api/json';
import { whenOver } from '@/core/api/signIn';
import { LEAVING_TIMEOUT_MS } from '@/core/api/timeLimit';
import { inTurn } from '@/core/api/turns';
import { dismissNotifications } from '@/platform/notifications/notifications';
import { deleteSecret, readSecret, writeSecret } from '@/platform/storage/secrets';
import { withTimeLimit } from '@/platform/timeLimit';
import { inTheNameOf, logout } from './account';
import { isTurnedAway } from './me';
import { deleteDeviceToken, renewPushToken } from './remotePush';

/** Somebody who has signed out here, as long as the server doesn't know it. */
type Leaver = { token: string; pushToken: string | null };

const KEY = 'tarvelo.leavers';

function readLeavers(): Leaver[] {
  const stored = parseJson(readSecret(KEY) ?? '');
  return Array.isArray(stored) ? stored.filter(Boolean) : [];
}

export const hasLeft = (token: string): boolean => readLeavers().some((leaver) => leaver.token === token);

const othersThan = ({ token }: Leaver) => readLeavers().filter((leaver) => leaver.token !== token);

/**
 * Keeps a leaver until the server has heard of the sign-out, also at a later start: it would go on sending the news of
 * the account here, and the token would open it for ever. Gives back one whom the secure store didn't take.
 */
export function keepLeaver(leaver: Leaver): Leaver[] {
  try {
    writeSecret(KEY, JSON.stringify([...othersThan(leaver), leaver]));
    return [];
  } catch {
    return [leaver];
  }
}

export function forgetLeaver(leaver: Leaver): void {
  const others = othersThan(leaver);
  if (others.length > 0) writeSecret(KEY, JSON.stringify(others));
  else deleteSecret(KEY);
}

/**
 * Takes each leaver's push registration back and ends their token. For each sign-out and each start, and whenever the
 * connection or the foreground returns. Of those who aren't kept the server hears now or never. Never fails, and signs
 * nobody out.
 */
export const reportLeavers = (...unkept: Leaver[]): Promise<void> =>
  inTurn(KEY, () => tellServer(unkept), { outlivesSignIn: true }).catch(() => {});

/** By token, what the outbox has sent last. */
const sent = new Map<string, Promise<unknown>>();
/** Cut off, a photo would wait on this phone until its driver signs in here again. */
const LAST_REQUEST_MS = 60_000;

/** For the outbox: a token ends only after the request that is under way with it. */
export function keepingToken<Answer>(request: Promise<Answer>): Promise<Answer> {
  sent.set(getTokenSync() ?? '', request);
  return request;
}

async function tellServer(unkept: Leaver[]): Promise<void> {
  for (const leaver of unkept) await tellServerOf(leaver);
  for (const leaver of readLeavers()) if (!(await tellServerOf(leaver))) return;
}

/** False when the server couldn't be told: the kept leavers that come after this one then wait for the next time. */
async function tellServerOf(leaver: Leaver): Promise<boolean> {
  const { token, pushToken } = leaver;
  const asLeaver = inTheNameOf(token);
  if (pushToken) {
    if (!(await hasSettled(deleteDeviceToken(pushToken, asLeaver)))) return false;
    // What the server has sent here since they left.
    if (!getTokenSync()) await withTimeLimit(dismissNotifications(), LEAVING_TIMEOUT_MS);
    // The same person may have signed in again, and has now lost the new registration too.
    await whenOver(renewPushToken());
  }
  const last = sent.get(token);
  if (last) {
    // Nobody waits for it, and the leaver stays kept: the app may end before.
    const unkept = keepLeaver({ token, pushToken: null });
    void withTimeLimit(last, LAST_REQUEST_MS).then(() => {
      sent.delete(token);
      return reportLeavers(...unkept);
    });
    return true;
  }
  if (!(await hasSettled(logout(asLeaver)))) return false;
  forgetLeaver(leaver);
  return true;
}

/** Also when the server refuses: the token counts no more. */
const hasSettled = (request: Promise<unknown>): Promise<boolean> => request.then(() => true, isTurnedAway);
