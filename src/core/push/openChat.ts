import { setForegroundRule } from '@/platform/notifications/notifications';
import { linkFromData, type PushPayload, payloadOf } from './notificationRoutes';

const CHAT_MESSAGES = ['team_chat_message', 'market_chat_message'];

let openChatRoute: string | null = null;

/** The path of the chat on the screen, or null while there is none. */
export function setOpenChatRoute(route: string | null): void {
  openChatRoute = route;
}

export function isForOpenChat(payload: PushPayload | null | undefined): boolean {
  if (!openChatRoute || !payload || !CHAT_MESSAGES.includes(payload.type ?? '')) return false;
  return linkFromData(payload) === openChatRoute;
}

/** From now on notifications also show while the app is open, all but those for the chat that is being read. */
export function configurePushHandler(): void {
  setForegroundRule((data) => !isForOpenChat(payloadOf(data)));
}
