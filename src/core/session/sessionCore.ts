import type { QueryClient } from '@tanstack/react-query';
import { getActiveCompanyIdSync } from '@/core/api/credentials';
import { createListeners } from '@/platform/listeners';
import { keepText, readKeptText } from '@/platform/storage/kept';
import { lastKeptUser } from './keptUser';
import type { SessionView, TokenState } from './status';
import type { SessionUser } from './user';

const ONBOARDING_KEY = 'tarvelo.onboarding_seen';
const VIEW_KEY = 'tarvelo.view';

export type SessionState = {
  tokenState: TokenState;
  onboardingSeen: boolean;
  view: SessionView;
  /** The record kept on the phone for a start without signal: undefined until it is known whose it is. */
  keptUser: SessionUser | null | undefined;
  /** The server has had its time at the start; the kept record holds until it answers. */
  isServerLate: boolean;
  /** Whose records are cached. It stays when the user has left the company, until the next one. */
  lastCompany: string | null;
  /** How often another company has taken the last one's place since the start. */
  companyChanges: number;
};

/** The session's state outside React, with the cache that holds the user's record. */
export type SessionCore = {
  queryClient: QueryClient;
  get: () => SessionState;
  set: (change: Partial<SessionState>) => void;
  subscribe: (listener: () => void) => () => void;
};

export const hasSeenOnboarding = (): boolean => readKeptText(ONBOARDING_KEY) === '1';

export function createSessionCore(queryClient: QueryClient, tokenState: TokenState): SessionCore {
  const { subscribe, notify } = createListeners();
  let state: SessionState = {
    tokenState,
    onboardingSeen: hasSeenOnboarding(),
    view: readKeptText(VIEW_KEY) === 'office' ? 'office' : 'driver',
    keptUser: lastKeptUser() ? undefined : null,
    isServerLate: false,
    lastCompany: getActiveCompanyIdSync(),
    companyChanges: 0,
  };
  return {
    queryClient,
    get: () => state,
    set: (change) => {
      state = { ...state, ...change };
      notify();
    },
    subscribe,
  };
}

// Both belong to the phone, not to the account, and stay when somebody else signs in.

export function chooseView(core: SessionCore, view: SessionView): void {
  core.set({ view });
  keepText(VIEW_KEY, view);
}

export function finishOnboarding(core: SessionCore): void {
  core.set({ onboardingSeen: true });
  keepText(ONBOARDING_KEY, '1');
}
