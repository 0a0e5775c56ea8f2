import { keysKeptUntil } from '@/platform/storage/kept';
import { kv } from '@/platform/storage/kv';

/** From the most frequent occasion to the rarest; each also clears what goes at those before it. */
const OCCASIONS = ['sign-out', 'other-account', 'account-deleted'] as const;

/** The first occasion at which the data has to go. Signing in counts as signing out the one before. */
type ClearingOccasion = (typeof OCCASIONS)[number];

type Entry = { clear: () => Promise<void> | void; at: ClearingOccasion };

const entries = new Map<string, Entry>();
const fileLists = new Map<string, () => Promise<string[]> | string[]>();

/**
 * For what an account leaves outside the phone's store: copies in memory, reminders. The stored texts go by themselves,
 * before this is called. What outlives the app's process is registered in an `accountData.ts`, which the root layout
 * loads by a bare import: modules run when they are first used, and a sign-out may come before that.
 */
export function registerAccountData(
  name: string,
  clear: () => Promise<void> | void,
  at: ClearingOccasion = 'other-account',
): void {
  entries.set(name, { clear, at });
}

/** Never fails; false when something could not be cleared. */
export async function clearAccountData(occasion: ClearingOccasion = 'other-account'): Promise<boolean> {
  const occasions = OCCASIONS.slice(0, OCCASIONS.indexOf(occasion) + 1);
  const clearTexts = () => occasions.flatMap(keysKeptUntil).forEach(kv.remove);
  const due = [...entries.values()].flatMap(({ clear, at }) => (occasions.includes(at) ? clear : []));
  const outcomes = await Promise.allSettled([clearTexts, ...due].map(async (clear) => clear()));
  return outcomes.every(({ status }) => status === 'fulfilled');
}

/** For files that no text on the phone names yet: no clearing may delete them. */
export function registerFilesInUse(name: string, list: () => Promise<string[]> | string[]): void {
  fileLists.set(name, list);
}

/** The addresses of the files that somebody still needs, whoever has the phone. Fails when nobody can tell. */
export async function filesInUse(): Promise<string[]> {
  // The other texts are copies of what the server has: what they name can be fetched again.
  const texts = [...keysKeptUntil('account-deleted'), ...keysKeptUntil('never')].map((key) => kv.get(key) ?? '');
  const named = texts.flatMap((text) => text.split('"').filter((piece) => piece.startsWith('file:')));
  return [...named, ...(await Promise.all([...fileLists.values()].map(async (list) => list()))).flat()];
}
