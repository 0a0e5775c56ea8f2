import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { onForegroundChange } from '@/platform/device/foreground';
import { hydrateLeadBadge, incrementLeadBadge } from './leadBadge';
import { addPushReceivedListener } from './notificationEvents';

const ALWAYS = ['badges', 'notifications'];

/** What else the server has changed when it sends a notification of this type. */
const RECORDS = new Map([
  ['team_chat_message', 'chats'],
  ['market_chat_message', 'chats'],
  ['load_assigned', 'loads'],
  ['load_updated', 'loads'],
  ['trip_reminder', 'loads'],
]);

/** Keeps what is on the screen in step with the notifications that come in, and after each return to the app. */
export function useReceivedPushes(): void {
  const client = useQueryClient();
  useEffect(() => {
    hydrateLeadBadge();
    const refresh = (keys: string[]) => {
      for (const key of keys) void client.invalidateQueries({ queryKey: [key] });
    };
    const received = addPushReceivedListener(({ type = '' }) => {
      if (type === 'marketplace_lead') incrementLeadBadge();
      const records = RECORDS.get(type);
      refresh(records ? [...ALWAYS, records] : ALWAYS);
    });
    const stopListening = onForegroundChange((state) => {
      if (state === 'active') refresh(ALWAYS);
    });
    return () => {
      received.remove();
      stopListening();
    };
  }, [client]);
}
