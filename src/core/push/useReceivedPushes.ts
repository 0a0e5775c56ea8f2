import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { onForegroundChange } from '@/platform/device/foreground';
import { hydrateLeadBadge, incrementLeadBadge } from './leadBadge';
import { addPushReceivedListener } from './notificationEvents';

const ALWAYS = ['badges', 'notifications'];

/** What else the server has changed when it sends a notification of this type. */
const RECORDS = new Map([
  ['team_chat_message', ['chats']],
  ['market_chat_message', ['chats', 'market-chats']],
  ['listing_lead', ['market-chats']],
  ['job_contact_message', ['market-chats']],
  ['company_announcement', ['office']],
  ['approval_requested', ['office']],
  ['advance_approved', ['office']],
  ['advance_rejected', ['office']],
  ['load_assigned', ['loads']],
  ['load_updated', ['loads']],
  ['trip_reminder', ['loads']],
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
      refresh([...ALWAYS, ...(RECORDS.get(type) ?? [])]);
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
