import { getTokenSync } from '@/core/api/credentials';
import { sha256Base64Url } from '@/platform/security/random';
import { forgetText, keep, keepText, readKept } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { clearAccountData } from './accountData';
import { handWorkTo } from './ownWork';
import { normaliseMe, type SessionUser } from './user';

const RECORD_KEY = 'tarvelo.kept_user';
const ACCOUNT_KEY = 'tarvelo.last_account';

/**
 * Keeps the user's record, so that the app also starts without signal. The token's digest beside it says whose it is:
 * a record never serves under another token.
 */
export async function keepUser(user: SessionUser): Promise<void> {
  const token = getTokenSync();
  if (!token) return;
  const owner = await sha256Base64Url(token);
  if (getTokenSync() === token) keep(RECORD_KEY, { owner, user });
}

type Kept = { owner: string; user: SessionUser };

/** Whoever it belongs to: good for a guess at what the user will see, and never to be shown. */
export function lastKeptUser(): SessionUser | null {
  try {
    // An earlier version may have stored it without what this one relies on.
    return normaliseMe(readKept<Kept>(RECORD_KEY)?.user);
  } catch {
    return null;
  }
}

export async function readKeptUser(): Promise<SessionUser | null> {
  const token = getTokenSync();
  const kept = readKept<Kept>(RECORD_KEY);
  if (!token || !kept) return null;
  try {
    return kept.owner === (await sha256Base64Url(token)) ? normaliseMe(kept.user) : null;
  } catch {
    return null;
  }
}

export const forgetKeptUser = (): void => forgetText(RECORD_KEY);

/** Clears or sets aside what another account has left on the phone, before the first screen of this one is drawn. */
export async function claimPhone({ id }: SessionUser): Promise<void> {
  const lastAccount = kv.get(ACCOUNT_KEY);
  handWorkTo(String(id), lastAccount);
  if (lastAccount === String(id)) return;
  // What could not be cleared is tried again with the next record.
  if (await clearAccountData('other-account')) keepText(ACCOUNT_KEY, String(id));
}
