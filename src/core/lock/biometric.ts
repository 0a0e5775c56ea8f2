import { createContext, useContext } from 'react';
import type { Translate } from '@/i18n/i18n';

export type BiometricKind = 'face' | 'fingerprint' | 'iris' | 'generic';

export type BiometricState = {
  /** False while the lock's first look at the phone lasts: until then nothing of the app may show. */
  settled: boolean;
  /** The phone has the hardware and somebody is enrolled. */
  available: boolean;
  /** The user wants the lock, and the phone can do it. */
  enabled: boolean;
  /** Matters only while the lock is enabled. */
  locked: boolean;
  kind: BiometricKind;
  /** Turns the lock on after a check; false when there was none or it failed. */
  enable: () => Promise<boolean>;
  disable: () => Promise<void>;
  /** Lifts the lock after a check. */
  unlock: () => Promise<boolean>;
};

export const BiometricContext = createContext<BiometricState | null>(null);

export function useBiometric(): BiometricState {
  const state = useContext(BiometricContext);
  if (!state) throw new Error('useBiometric must be used within <BiometricProvider>.');
  return state;
}

export const biometricLabel = (kind: BiometricKind, t: Translate): string => t(`biometric.kind.${kind}`);
