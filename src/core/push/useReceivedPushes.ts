import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { badgesKeys } from '@/core/session/badges';
import { onForegroundChange } from '@/platform/device/foreground';
import { refreshChangedRecords } from './changedRecords';
import { hydrateLeadBadge, incrementLeadBadge } from './leadBadge';
import { addPushReceivedListener } from './notificationEvents';
import { notificationsKeys } from './notifications';

/** Keeps what is on the screen in step with the notifications that come in, and after each return to the app. */
export function useReceivedPushes(): void {
  const client = useQueryClient();
  useEffect(() => {
    hydrateLeadBadge();
    const recount = () => {
      for (const queryKey of [badgesKeys.all, notificationsKeys.all]) void client.invalidateQueries({ queryKey });
    };
    const received = addPushReceivedListener(({ type }) => {
      if (type === 'marketplace_lead') incrementLeadBadge();
      recount();
      refreshChangedRecords(client, type);
    });
    const stopListening = onForegroundChange((state) => {
      if (state === 'active') recount();
    });
    return () => {
      received.remove();
      stopListening();
    };
  }, [client]);
}
