import { walletFolder } from '@/core/session/localUserData';
import { listFolder } from '@/platform/files/files';
import { keep, readKept } from '@/platform/storage/kept';
import { emptyWallet, localUriFor, type WalletCache } from './records';

const KEY = 'tarvelo.wallet_cache';

type Stored = WalletCache & { account: string };

/** What was last saved for this account, without a look at the files. Null until the server has told of its papers. */
export function readWallet(account: string): WalletCache | null {
  const { account: owner, ...stored } = readKept<Partial<Stored>>(KEY) ?? {};
  if (owner !== account || !Array.isArray(stored.items)) return null;
  return { ...emptyWallet(), ...stored };
}

export const saveWallet = (account: string, copy: WalletCache): boolean =>
  keep(KEY, { account, ...copy } satisfies Stored);

/** `readWallet`, less the files that are gone: the system empties the cache folder when the phone has no room left. */
export async function loadWalletCache(account: string): Promise<WalletCache | null> {
  const stored = readWallet(account);
  if (!stored) return null;
  const present = new Set(await listFolder(walletFolder));
  const kept = Object.keys(stored.files).filter(
    // Only a file in the wallet's own folder counts, whatever the stored text says.
    (ulid) => present.has(ulid) && localUriFor(stored, ulid) === walletFolder + ulid,
  );
  return withFiles(stored, kept);
}

/** The copy with the files of these documents only. */
export function withFiles(copy: WalletCache, ulids: string[]): WalletCache {
  const kept = new Set(ulids);
  const pick = <Value>(map: Record<string, Value>): Record<string, Value> =>
    Object.fromEntries(Object.entries(map).filter(([ulid]) => kept.has(ulid)));
  return {
    ...copy,
    files: pick(copy.files),
    cachedAt: pick(copy.cachedAt),
    fetchedUnder: pick(copy.fetchedUnder),
  };
}
