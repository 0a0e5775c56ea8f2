import { getTokenSync } from '@/core/api/credentials';
import { isDemo } from '@/demo/switches';
import { createListeners } from '@/platform/listeners';
import type { Owner, SignedIn } from './ownedEntries';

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
