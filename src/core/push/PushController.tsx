import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { useMarkReadForRoute } from './notifications';
import { configurePushHandler, setOpenChatRoute } from './openChat';
import { useNotificationTaps } from './useNotificationTaps';
import { useReceivedPushes } from './useReceivedPushes';

const CHAT = /^\/chats\/./;

/** Ties the phone's notifications to the rest of the app. Mounted once, for as long as the app runs. */
export function PushController() {
  const path = usePathname();

  useEffect(configurePushHandler, []);
  useNotificationTaps();
  useReceivedPushes();
  useMarkReadForRoute(path);

  useEffect(() => setOpenChatRoute(CHAT.test(path) ? path : null), [path]);

  return null;
}
