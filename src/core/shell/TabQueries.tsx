import { QueryClientContext, useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';
import { doorTo } from '@/core/api/screenDoors';
import { freshToday } from '@/core/screen/useNow';

/** What was read today and less than this ago isn't read again when its tab is opened. */
const AGED_MS = 300_000;

type Navigation = { isFocused(): boolean; addListener(event: 'focus', listener: () => void): () => void };

/**
 * The queries of a tab, which stays drawn while another one is open. What has aged there is read again once the tab is in
 * view, and not before, so that nothing stands in the way of the open one.
 */
export function TabQueries({ navigation, children }: { navigation: Navigation; children: ReactNode }) {
  const client = useQueryClient();
  const [tabClient] = useState(() => {
    const isInView = () => navigation.isFocused();
    return doorTo(client, { refetchOnWindowFocus: isInView, refetchOnReconnect: isInView });
  });
  useEffect(() => {
    const catchUp = () => {
      for (const query of client.getQueryCache().getAll()) {
        if (query.isStaleByTime(freshToday(AGED_MS)(query))) query.onFocus();
      }
    };
    return navigation.addListener('focus', catchUp);
  }, [navigation, client]);
  return <QueryClientContext value={tabClient}>{children}</QueryClientContext>;
}
