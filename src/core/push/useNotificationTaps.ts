import { useGlobalSearchParams, usePathname, useSegments } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { holdUnsavedWork } from '@/core/api/heldWork';
import { isPastGuard } from '@/core/session/guard';
import { useSession } from '@/core/session/useSession';
import { onForegroundChange } from '@/platform/device/foreground';
import { kv } from '@/platform/storage/kv';
import { addPushResponseListener, getInitialPushLink, type PushTap } from './notificationEvents';
import { useOpenNotification } from './useOpenNotification';

/** Opens what a tapped notification is about, as soon as there are screens to open it on. */
export function useNotificationTaps(): void {
  const open = useEffectEvent(useOpenNotification());
  const { status, mode, onboardingSeen, user } = useSession();
  const route = useSegments().join('/');
  const path = usePathname();
  const params = useGlobalSearchParams();
  const isInView = useEffectEvent((address: string) => {
    const { pathname, searchParams } = new URL(address, 'file:');
    return pathname === path && [...searchParams].every(([name, value]) => params[name] === value);
  });
  const [tapped, setTapped] = useState<(PushTap & { reader: string | null }) | null>(null);
  const reader = useEffectEvent(() => (user ? String(user.id) : kv.get('tarvelo.last_account')));
  // A notification is for whoever had the phone at the tap, and waits for them while they are signed out.
  if (tapped?.reader && user && String(user.id) !== tapped.reader) setTapped(null);

  useEffect(() => {
    const keep = (tap: PushTap) => setTapped({ ...tap, reader: reader() });
    const taps = addPushResponseListener(keep);
    void getInitialPushLink().then((launching) => {
      if (!launching) return;
      keep(launching);
      stayInThisRun();
    });
    return () => taps.remove();
  }, []);

  const isOpen = isPastGuard({ status, mode, onboardingSeen, route });
  useEffect(() => {
    if (!tapped || !isOpen) return;
    // A moment after the guard's own move: both in one go leave no way back.
    const timer = setTimeout(() => {
      setTapped(null);
      // A second tap, or a second notification about the same load, only brings the open screen up to date.
      open(tapped.type, tapped.route, isInView(tapped.route));
    }, 0);
    return () => clearTimeout(timer);
  }, [tapped, isOpen]);
}

/** An update in the first seconds would start the app once more, and then without the tap. */
function stayInThisRun(): void {
  const release = holdUnsavedWork();
  const stopListening = onForegroundChange(() => {
    stopListening();
    release();
  });
}
