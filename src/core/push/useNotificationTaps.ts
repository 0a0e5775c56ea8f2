import { useSegments } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { holdUnsavedWork } from '@/core/form/unsavedWork';
import { useSession } from '@/core/session/useSession';
import { isPastGuard } from '@/core/shell/guard';
import { onForegroundChange } from '@/platform/device/foreground';
import { addPushResponseListener, getInitialPushLink, type PushTap } from './notificationEvents';
import { useOpenNotification } from './useOpenNotification';

/** Opens what a tapped notification is about, as soon as there are screens to open it on. */
export function useNotificationTaps(): void {
  const open = useEffectEvent(useOpenNotification());
  const { status, mode, onboardingSeen } = useSession();
  const route = useSegments().join('/');
  const [tapped, setTapped] = useState<PushTap | null>(null);

  useEffect(() => {
    const taps = addPushResponseListener(setTapped);
    void getInitialPushLink().then((launching) => {
      if (!launching) return;
      setTapped(launching);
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
      open(tapped.type, tapped.route);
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
