import { keepText } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';
import { registerAccountData } from './accountData';

/**
 * What somebody has made and no server has: drafts, unsent reviews, parking pins. While another account has the phone,
 * its stored texts lie under keys that no feature reads, and the files that they name stay where they are.
 */
type OwnWork = {
  /** Asked for only when the phone changes hands, so that the feature's modules needn't run at every start. */
  keys: () => string[];
  /** Other texts are under the keys now: what is held in memory of the earlier ones has to go. */
  reread?: () => void;
  /** For an account that is no more. */
  discard: () => Promise<void> | void;
};

const OWNER_KEY = 'tarvelo.work_owner';
const ASIDE = 'tarvelo.set_aside ';

const works = new Map<string, OwnWork>();

export function registerOwnWork(name: string, work: OwnWork): void {
  works.set(name, work);
  registerAccountData(name, work.discard, 'account-deleted');
}

const asideKey = (account: string, key: string) => `${ASIDE}${account} ${key}`;

function move(from: string, to: string): void {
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
  const owner = kv.get(OWNER_KEY) ?? lastAccount;
  if (owner !== account) {
    for (const key of [...works.values()].flatMap(({ keys }) => keys())) {
      if (owner === null) kv.remove(key);
      else move(key, asideKey(owner, key));
    }
    keepText(OWNER_KEY, account);
  }
  const start = asideKey(account, '');
  const waiting = kv.keys().flatMap((key) => (key.startsWith(start) ? key.slice(start.length) : []));
  // What was begun since a start that was cut short is newer.
  const returned = waiting.filter((key) => kv.get(key) === null);
  for (const key of returned) move(start + key, key);
  if (owner !== account || returned.length > 0) for (const { reread } of works.values()) reread?.();
}

const filesNamedUnder = (keys: string[]): string[] =>
  keys.flatMap((key) => (kv.get(key) ?? '').split('"').filter((piece) => piece.startsWith('file:')));

/** The addresses of the files that stand anywhere in this account's work. */
export const filesInWork = (): string[] => filesNamedUnder([...works.values()].flatMap(({ keys }) => keys()));

/** Those in the work which is set aside for others. */
export const filesSetAside = (): string[] => filesNamedUnder(kv.keys().filter((key) => key.startsWith(ASIDE)));
