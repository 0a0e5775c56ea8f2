import { getTokenSync } from '@/core/api/credentials';
import { isDemo } from '@/demo/switches';
import { createListeners } from '@/platform/listeners';

/** The account that works with the phone, and the company that it works for. */
export type Owner = { account: string; company: string | null };

/** Who that is right now: null while nobody is signed in, or while it isn't certain yet. */
export type SignedIn = { get(): Owner | null; subscribe(listener: () => void): () => void };

let owner: (Owner & { token: string | null }) | null = null;
const listeners = createListeners();

/** Who works with the phone, as the provider last heard from the session. */
export const signedIn: SignedIn & { set(next: Owner | null): void } = {
  /** A token that has been replaced or cleared since belongs to nobody, whatever the screens still show. */
  get() {
    if (!owner || owner.token !== getTokenSync()) return null;
    const { account, company } = owner;
    return { account, company };
  },
  set(next) {
    const token = getTokenSync();
    const before = owner;
    owner = next && (token || isDemo()) ? { ...next, token } : null;
    const isSame = owner?.account === before?.account && owner?.company === before?.company;
    if (isSame && owner?.token === before?.token) return;
    listeners.notify();
  },
  subscribe: listeners.subscribe,
};
