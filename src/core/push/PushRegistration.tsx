import { useEffect } from 'react';
import { useAppBadges } from '@/core/session/badges';
import { registerPushToken, retryPushRegistration } from '@/core/session/remotePush';
import { onComeback } from '@/platform/network/comeback';
import { setAppBadge } from './notificationEvents';

/** Has the server send this phone the notifications of whoever is signed in, and counts them on the app's icon. */
export function PushRegistration() {
  const iconNumber = useAppBadges().data?.app_badge;
  useEffect(() => {
    if (iconNumber !== undefined) void setAppBadge(iconNumber);
  }, [iconNumber]);

  useEffect(() => {
    void registerPushToken();
    return onComeback(retryPushRegistration);
  }, []);

  return null;
}
