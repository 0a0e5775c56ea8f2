import { useEffect } from 'react';
import { useAppBadges } from '@/core/session/badges';
import { onForegroundChange } from '@/platform/device/foreground';
import { onConnectivityChange } from '@/platform/network/connectivity';
import { setAppBadge } from './notificationEvents';
import { registerPushToken, retryPushRegistration } from './remotePush';

/** Has the server send this phone the notifications of whoever is signed in, and counts them on the app's icon. */
export function PushRegistration() {
  const iconNumber = useAppBadges().data?.app_badge;
  useEffect(() => {
    if (iconNumber !== undefined) void setAppBadge(iconNumber);
  }, [iconNumber]);

  useEffect(() => {
    void registerPushToken();
    const stopConnectivity = onConnectivityChange((online) => online && void retryPushRegistration());
    const stopForeground = onForegroundChange((state) => state === 'active' && void retryPushRegistration());
    return () => {
      stopConnectivity();
      stopForeground();
    };
  }, []);

  return null;
}
