import { getTokenSync } from '@/core/api/credentials';
import { walletFolder } from '@/core/session/localUserData';
import { isDemo } from '@/demo/switches';
import { deleteFile, downloadFile, listFolder } from '@/platform/files/files';
import { fetchWalletList, remoteFile, requestHeaders, type WalletList } from './api';
import { demoWallet } from './demoWallet';
import { emptyWallet, localUriFor, type WalletCache, type WalletDocument } from './records';
import { loadWalletCache, saveWallet, withFiles } from './store';

/** A copy older than this is fetched anew; it serves until the new one is there. */
export const WALLET_CACHE_TTL_MS = 7 * 24 * 60 * 60 * 1000;

/**
 * About how often a sync stores the list of a full wallet, which is written whole each time. Files that came after the
 * last time are downloaded again if the app ends.
 */
const SAVINGS = 20;

/** There is one sync at a time, and the latest knows best. */
let running = { stop: () => {}, save: () => {} };

/** For whoever reads the list from the phone: stores what the running sync has brought. */
export const saveSync = (): void => running.save();

/**
 * Brings the phone's copy up to date and returns it. Whatever the network or the server does, the copy stays as good as
 * it was; without one it fails, so that papers nobody has read yet don't count as missing. `show` is given the copy
 * once the list is settled and again with each file that has come, because a first sync fetches every paper.
 */
export async function syncWallet(account: string, show = (_copy: WalletCache) => {}): Promise<WalletCache> {
  if (isDemo()) return demoWallet();
  const token = getTokenSync();
  const hasSignedOut = () => getTokenSync() !== token;

  let copy = emptyWallet();
  let isKnown = false;
  let unsaved = 0;
  const keep = (next: WalletCache) => {
    copy = next;
    isKnown = true;
    unsaved += 1;
    show(copy);
  };
  /** False when the phone has no room left. */
  const save = (): boolean => {
    if (unsaved === 0) return true;
    unsaved = 0;
    return saveWallet(account, copy);
  };

  running.stop();
  saveSync();
  const controller = new AbortController();
  running = { stop: () => controller.abort(), save: () => void (hasSignedOut() || save()) };
  const isStopped = () => controller.signal.aborted || hasSignedOut();

  const stored = await loadWalletCache(account);
  copy = stored ?? copy;
  isKnown = stored !== null;
  try {
    const list = await fetchWalletList(copy.etag, controller.signal);
    if (isStopped()) return copy;
    if (list) {
      keep(withList(copy, list));
      if (!save()) return copy;
      await deleteOthers(copy);
    } else {
      show(copy);
    }
    let hasRoom = false;
    for (const item of copy.items.filter((item) => isDue(copy, item))) {
      const uri = await download(item, controller.signal);
      // Somebody else may hold the phone by now.
      if (uri && hasSignedOut()) await deleteFile(uri);
      if (isStopped()) return copy;
      if (!uri) continue;
      keep(withFile(copy, String(item.ulid), uri));
      // The first file tells whether the phone is full.
      if (!hasRoom || unsaved >= copy.items.length / SAVINGS) hasRoom = save();
      if (!hasRoom) return copy;
    }
    save();
  } catch (failure) {
    // Without signal, what has come so far counts.
    if (!isKnown) throw failure;
  } finally {
    // What a sign-out has stopped must not be written after it.
    unsaved = 0;
  }
  return copy;
}

/** The new list with the files of the documents that are still on it. One that has changed needs a new file. */
function withList(copy: WalletCache, { etag, items }: WalletList): WalletCache {
  const before = new Map(copy.items.map((item) => [item.ulid, JSON.stringify(item)]));
  const next = withFiles(
    { ...copy, items, etag: etag ?? copy.etag },
    items.flatMap(({ ulid }) => ulid ?? []),
  );
  for (const item of items) {
    if (!item.ulid || !localUriFor(next, item.ulid)) continue;
    const isGood = copy.fetchedUnder[item.ulid] === copy.etag && before.get(item.ulid) === JSON.stringify(item);
    if (isGood) next.fetchedUnder[item.ulid] = next.etag;
    else delete next.fetchedUnder[item.ulid];
  }
  return next;
}

const withFile = (copy: WalletCache, ulid: string, uri: string): WalletCache => ({
  ...copy,
  files: { ...copy.files, [ulid]: uri },
  cachedAt: { ...copy.cachedAt, [ulid]: Date.now() },
  fetchedUnder: { ...copy.fetchedUnder, [ulid]: copy.etag },
});

async function deleteOthers({ files }: WalletCache): Promise<void> {
  for (const name of await listFolder(walletFolder)) {
    if (!Object.hasOwn(files, name)) await deleteFile(walletFolder + name);
  }
}

function isDue(copy: WalletCache, { ulid }: WalletDocument): boolean {
  if (!ulid || !localUriFor(copy, ulid)) return true;
  return copy.fetchedUnder[ulid] !== copy.etag || Date.now() - (copy.cachedAt[ulid] ?? 0) > WALLET_CACHE_TTL_MS;
}

/** An id from the server that is no plain name could lead out of the folder. */
const isPlainName = (ulid: string) => /^[\w-]+$/.test(ulid);

/** Fetches one file and puts it in the place of the old one once it is complete. Null when it could not be had. */
async function download(item: WalletDocument, signal: AbortSignal): Promise<string | null> {
  const source = remoteFile(item);
  if (!source || !item.ulid || !isPlainName(item.ulid)) return null;
  const uri = walletFolder + item.ulid;
  try {
    const { status } = await downloadFile(source.uri, uri, { headers: requestHeaders(), signal });
    return status >= 200 && status <= 299 ? uri : null;
  } catch {
    return null;
  }
}
