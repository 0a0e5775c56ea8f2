import type { ReactNode } from 'react';
import { mayOpen } from '@/core/session/guard';
import { useSession } from '@/core/session/useSession';
import { ScreenBoundary } from './ScreenBoundary';

/**
 * A screen of the root stack. A link opens any of them, also for somebody who is signed out, while the phone still has the
 * last driver's work: what the guard is about to leave is not drawn, and asks the server for nothing.
 */
export function GuardedScreen({ name, children }: { name: string; children: ReactNode }) {
  const { status, mode, onboardingSeen } = useSession();
  return mayOpen({ status, mode, onboardingSeen, route: name }) ? <ScreenBoundary>{children}</ScreenBoundary> : null;
}
