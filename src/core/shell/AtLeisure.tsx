import { useSegments } from 'expo-router';
import { type ReactNode, useDeferredValue } from 'react';
import { whereTo } from '@/core/session/guard';
import { useSession } from '@/core/session/useSession';

/** What nobody waits for: it begins once somebody is signed in and their first screen is drawn. */
export function AtLeisure({ children }: { children: ReactNode }) {
  const { status, mode, onboardingSeen } = useSession();
  const route = useSegments().join('/');
  const isIn = status === 'ready' && whereTo({ status, mode, onboardingSeen, route }) === null;
  const isDue = useDeferredValue(isIn, false);
  return isIn && isDue ? children : null;
}
