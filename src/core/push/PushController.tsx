import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { useAppBadges } from '@/core/session/badges';
import { useSession } from '@/core/session/useSession';
import { onForegroundChange } from '@/platform/device/foreground';
import { onConnectivityChange } from '@/platform/network/connectivity';
import { setAppBadge } from './notificationEvents';
import { useMarkReadForRoute } from './notifications';
import { configurePushHandler, setOpenChatRoute } from './openChat';
import { registerPushToken, retryPushRegistration } from './remotePush';
import { useNotificationTaps } from './useNotificationTaps';
import { useReceivedPushes } from './useReceivedPushes';

const CHAT = /^\/chats\/./;

/** Ties the phone's notifications to the rest of the app. Mounted once, for as long as the app runs. */
export function PushController() {
  const { status } = useSession();
  const path = usePathname();
  const iconNumber = useAppBadges().data?.app_badge;

  useEffect(configurePushHandler, []);
  useNotificationTaps();
  useReceivedPushes();
  useMarkReadForRoute(path);

  useEffect(() => setOpenChatRoute(CHAT.test(path) ? path : null), [path]);

  useEffect(() => {
    if (iconNumber !== undefined) void setAppBadge(iconNumber);
  }, [iconNumber]);

  useEffect(() => {
    if (status !== 'ready') return;
    void registerPushToken();
    const stopConnectivity = onConnectivityChange((online) => online && void retryPushRegistration());
    const stopForeground = onForegroundChange((state) => state === 'active' && void retryPushRegistration());
    return () => {
      stopConnectivity();
      stopForeground();
    };
  }, [status]);

  return null;
}
