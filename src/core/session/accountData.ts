/**
 * What the app keeps on the phone for an account, and how to clear it.
 *
 * A module that keeps such data registers its clearing in a small file of its own, which the root layout loads by a
 * bare import: modules run when they are first used, and a sign-out may come before that. What can't be had from a
 * server again is not cleared but set aside: see `registerOwnWork`.
 */

/** From the most frequent occasion to the rarest; each also clears what goes at those before it. */
const OCCASIONS = ['sign-out', 'other-account', 'account-deleted'] as const;

/** The first occasion at which the data has to go. Signing in counts as signing out the one before. */
type ClearingOccasion = (typeof OCCASIONS)[number];

type Entry = { clear: () => Promise<void> | void; at: ClearingOccasion };

const entries = new Map<string, Entry>();
const fileLists = new Map<string, () => Promise<string[]> | string[]>();

export function registerAccountData(
  name: string,
  clear: () => Promise<void> | void,
  at: ClearingOccasion = 'other-account',
): void {
  entries.set(name, { clear, at });
}

/** Never fails; false when something could not be cleared. */
export async function clearAccountData(occasion: ClearingOccasion = 'other-account'): Promise<boolean> {
  const due = [...entries.values()].filter(({ at }) => OCCASIONS.indexOf(at) <= OCCASIONS.indexOf(occasion));
  const outcomes = await Promise.allSettled(due.map(async ({ clear }) => clear()));
  return outcomes.every(({ status }) => status === 'fulfilled');
}

/** The queue of unsent submissions and the drafts of long forms name the files that no clearing may delete. */
export function registerFilesInUse(name: string, list: () => Promise<string[]> | string[]): void {
  fileLists.set(name, list);
}

/** The addresses of those files, or null when nobody can tell. */
export async function filesInUse(): Promise<string[] | null> {
  if (fileLists.size === 0) return null;
  try {
    return (await Promise.all([...fileLists.values()].map(async (list) => list()))).flat();
  } catch {
    return null;
  }
}
