/*
 * Carries the session from its provider to the components below through a React context, with one
 * hook that accepts a missing provider and one that throws.
 */
import { createContext, useContext } from 'react';
import type { SessionOperations } from './operations';
import type { SessionState } from './sessionCore';
import type { SessionStatus, Standing } from './status';

export type Session = Standing &
  SessionOperations &
  Pick<SessionState, 'onboardingSeen' | 'companyChanges'> & { status: SessionStatus };

export const SessionContext = createContext<Session | null>(null);

/** The current session, or null where no provider exists. */
export const useOptionalSession = (): Session | null => useContext(SessionContext);

export function useSession(): Session {
  const session = useOptionalSession();
  // Null can only mean that no provider is above, so callers may destructure the result at once.
  if (!session) throw new Error('useSession must be used within <SessionProvider>.');
  return session;
}
