import { type ReactNode, useState } from 'react';
import { useSession } from '@/core/session/useSession';
import { mayOpen } from './guard';
import { ScreenBoundary } from './ScreenBoundary';

/**
 * A screen of the root stack. A link opens any of them, also for somebody who is signed out, while the phone still has the
 * last driver's work: what the guard is about to leave is never drawn.
 */
export function GuardedScreen({ name, children }: { name: string; children: ReactNode }) {
  const { status, mode, onboardingSeen } = useSession();
  const isOpen = mayOpen({ status, mode, onboardingSeen, route: name });
  // What is drawn stays until the next screen is there, also after a sign-out.
  const [isDrawn, setIsDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setIsDrawn(true);
  return isDrawn ? <ScreenBoundary>{children}</ScreenBoundary> : null;
}
