import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { reloadFailedPictures } from '@/platform/ui/Picture';

/** Pull-to-refresh for screens on which it loads everything again that is on display. */
export function usePullRefresh() {
  const client = useQueryClient();
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = () => {
    setRefreshing(true);
    reloadFailedPictures();
    // What waits for its next attempt is asked for now, and what is on its way isn't asked for twice.
    void client.refetchQueries({ type: 'active', predicate: ({ state }) => state.fetchFailureCount > 0 });
    void client.refetchQueries({ type: 'active' }, { cancelRefetch: false }).finally(() => setRefreshing(false));
  };
  return { refreshing, onRefresh };
}
