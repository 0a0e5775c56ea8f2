import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { refreshRecords } from '@/core/api/refreshRecords';
import { refreshChangedRecords } from './changedRecords';
import { hydrateLeadBadge, incrementLeadBadge } from './leadBadge';
import { addPushReceivedListener } from './notificationEvents';
import { notificationsKeys } from './notifications';

/** Keeps what is on the screen in step with the notifications that come in while the app is open. */
export function useReceivedPushes(): void {
  const client = useQueryClient();
  useEffect(() => {
    hydrateLeadBadge();
    const received = addPushReceivedListener(({ type }) => {
      if (type === 'marketplace_lead') incrementLeadBadge();
      // Also reads the badges again, which the server counts from the notifications.
      void refreshRecords(client, notificationsKeys.all);
      refreshChangedRecords(client, type);
    });
    return () => received.remove();
  }, [client]);
}
