import { type ReactNode, useEffect, useRef, useState } from 'react';
import { onForegroundChange } from '@/platform/device/foreground';
import { authenticate, biometricKinds, biometricReady } from '@/platform/security/biometrics';
import { keepText, readKeptText } from '@/platform/storage/kept';
import { BiometricContext, type BiometricKind } from './biometric';

const CHOICE_KEY = 'tarvelo.biometric_enabled';

/** Whoever comes back sooner finds the app unlocked. */
export const RELOCK_AFTER_MS = 30_000;

const isChosen = (): boolean => readKeptText(CHOICE_KEY) === '1';

async function preferredKind(): Promise<BiometricKind> {
  const kinds = await biometricKinds();
  return (['face', 'fingerprint', 'iris'] as const).find((kind) => kinds.includes(kind)) ?? 'generic';
}

/** Holds the lock's state, for as long as the app runs. */
export function BiometricProvider({ children }: { children: ReactNode }) {
  const [chosenAtStart] = useState(isChosen);
  const [{ available, kind, looked }, setPhone] = useState({
    available: false,
    kind: 'generic' as BiometricKind,
    looked: false,
  });
  const [{ enabled, locked }, setLock] = useState({ enabled: false, locked: true });
  /** When the app was left, or null while it is in front. */
  const leftAt = useRef<number | null>(null);

  useEffect(() => {
    let isMounted = true;
    void Promise.all([biometricReady(), preferredKind()]).then(([ready, kind]) => {
      if (!isMounted) return;
      const isOn = chosenAtStart && ready;
      setPhone({ available: ready, kind, looked: true });
      setLock({ enabled: isOn, locked: isOn });
    });
    return () => {
      isMounted = false;
    };
  }, [chosenAtStart]);

  useEffect(() => {
    if (!enabled) return;
    const stopListening = onForegroundChange((state) => {
      if (state !== 'active') {
        leftAt.current ??= Date.now();
        return;
      }
      const away = leftAt.current === null ? 0 : Date.now() - leftAt.current;
      leftAt.current = null;
      // A clock that was set back can't tell how long it was.
      if (away < 0 || away >= RELOCK_AFTER_MS) setLock({ enabled: true, locked: true });
    });
    return () => {
      stopListening();
      leftAt.current = null;
    };
  }, [enabled]);

  const state = {
    settled: looked || !chosenAtStart,
    available,
    enabled,
    locked,
    kind,
    async enable() {
      if (!available || !(await authenticate()) || !keepText(CHOICE_KEY, '1')) return false;
      setLock({ enabled: true, locked: false });
      return true;
    },
    async disable() {
      keepText(CHOICE_KEY, '0');
      setLock({ enabled: false, locked: false });
    },
    async unlock() {
      if (!(await authenticate())) return false;
      // The system's prompt itself can put the app in the background.
      leftAt.current = null;
      setLock((lock) => ({ ...lock, locked: false }));
      return true;
    },
  };
  return <BiometricContext value={state}>{children}</BiometricContext>;
}
