import { createListeners } from '@/platform/listeners';
import { keepText, keysKeptUntil } from '@/platform/storage/kept';
import type { StoreKey } from '@/platform/storage/keys';
import { kv } from '@/platform/storage/kv';
import { registerAccountData } from './accountData';

// What somebody has made and no server has: drafts, unsent reviews, parking pins. While another account has the phone,
// its stored texts lie under keys that no feature reads, and the files that they name stay where they are.

const OWNER_KEY = 'tarvelo.work_owner';

const handOvers = createListeners();

/** Other texts are under the keys now: what is held in memory of the earlier ones has to go. */
export const onHandOver = handOvers.subscribe;

registerAccountData('own work', handOvers.notify, 'account-deleted');

const asideKey = (account: string, key: string): StoreKey => `tarvelo.set_aside ${account} ${key}`;

function move(from: StoreKey, to: StoreKey): void {
  const text = kv.get(from);
  if (text === null) return;
  const isCopied = keepText(to, text);
  kv.remove(from);
  // A full phone has no room for both at once.
  if (!isCopied) keepText(to, text);
}

/**
 * Sets the last owner's work aside and brings this account's back. Wherever the app stops in between, the next call
 * finishes it. `lastAccount` is the owner on a phone that has noted none yet.
 */
export function handWorkTo(account: string, lastAccount: string | null = null): void {
  const owner = kv.get(OWNER_KEY) || lastAccount;
  if (owner !== account) {
    // Throws on a phone without any room, while everything is still in its place.
    kv.set(OWNER_KEY, owner ?? '');
    for (const key of keysKeptUntil('account-deleted')) {
      if (owner === null) kv.remove(key);
      else move(key, asideKey(owner, key));
    }
    kv.set(OWNER_KEY, account);
  }
  const start = asideKey(account, '');
  const waiting = kv.keys().flatMap((from) => {
    const to = from.slice(start.length) as StoreKey;
    return from.startsWith(start) ? { from, to } : [];
  });
  // A start that was cut short may have left the same text in both places: it would come back once it is sent.
  for (const { from, to } of waiting) if (kv.get(from) === kv.get(to)) kv.remove(from);
  // What was begun since such a start is newer.
  const returned = waiting.filter(({ to }) => kv.get(to) === null);
  for (const { from, to } of returned) move(from, to);
  if (owner !== account || returned.length > 0) handOvers.notify();
}
