import { setForegroundRule } from '@/platform/notifications/notifications';
import { linkFromData, payloadOf } from './notificationRoutes';
import { type PushPayload, typeRow } from './typeTable';

let openChatRoute: string | null = null;

/** The path of the chat on the screen, or null while there is none. */
export function setOpenChatRoute(route: string | null): void {
  openChatRoute = route;
}

export function isForOpenChat(payload: PushPayload | null | undefined): boolean {
  if (!openChatRoute || !payload || !typeRow(payload.type).isMessage) return false;
  return linkFromData(payload) === openChatRoute;
}

/** From now on notifications also show while the app is open, all but those for the chat that is being read. */
export function configurePushHandler(): void {
  setForegroundRule((data) => !isForOpenChat(payloadOf(data)));
}
