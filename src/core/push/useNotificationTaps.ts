import { useQueryClient } from '@tanstack/react-query';
import { useSegments } from 'expo-router';
import { useEffect, useState } from 'react';
import { holdUnsavedWork } from '@/core/form/unsavedWork';
import type { Address } from '@/core/screen/address';
import { useRouter } from '@/core/screen/useRouter';
import { useSession } from '@/core/session/useSession';
import { isPastGuard } from '@/core/shell/guard';
import { onForegroundChange } from '@/platform/device/foreground';
import { refreshChangedRecords } from './changedRecords';
import { addPushResponseListener, getInitialPushLink } from './notificationEvents';

/** Opens what a tapped notification is about, as soon as there are screens to open it on. */
export function useNotificationTaps(): void {
  const router = useRouter();
  const client = useQueryClient();
  const { status, mode, onboardingSeen } = useSession();
  const route = useSegments().join('/');
  const [tapped, setTapped] = useState<string | null>(null);

  useEffect(() => {
    const taps = addPushResponseListener((target, { type }) => {
      // The app hears nothing of one that arrives in the background, and an open tab doesn't read again by itself.
      refreshChangedRecords(client, type);
      setTapped(target);
    });
    void getInitialPushLink().then((launching) => {
      if (!launching) return;
      setTapped(launching);
      stayInThisRun();
    });
    return () => taps.remove();
  }, [client]);

  const isOpen = isPastGuard({ status, mode, onboardingSeen, route });
  useEffect(() => {
    if (!tapped || !isOpen) return;
    // A moment after the guard's own move: both in one go leave no way back.
    const timer = setTimeout(() => {
      setTapped(null);
      router.push(tapped as Address);
    }, 0);
    return () => clearTimeout(timer);
  }, [tapped, isOpen, router]);
}

/** An update in the first seconds would start the app once more, and then without the tap. */
function stayInThisRun(): void {
  const release = holdUnsavedWork();
  const stopListening = onForegroundChange(() => {
    stopListening();
    release();
  });
}
