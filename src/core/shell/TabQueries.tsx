import { type Query, QueryClient, QueryClientContext, useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';

type Navigation = { isFocused(): boolean; addListener(event: 'focus', listener: () => void): () => void };

/**
 * The queries of a tab, which stays drawn while another one is open. What the app's return or the connection's makes due
 * there is read once the tab is in view, so that nothing stands in the way of the open one.
 */
export function TabQueries({ navigation, children }: { navigation: Navigation; children: ReactNode }) {
  const client = useQueryClient();
  const [{ tabClient, catchUp }] = useState(() => waitingClient(client, navigation));
  useEffect(() => navigation.addListener('focus', catchUp), [navigation, catchUp]);
  return <QueryClientContext value={tabClient}>{children}</QueryClientContext>;
}

/** Another door to the same cache. */
function waitingClient(client: QueryClient, navigation: Navigation) {
  const missed = new Set<Query>();
  const isInView = (query: Query) => {
    if (!navigation.isFocused()) missed.add(query);
    return navigation.isFocused();
  };
  const { queries, ...others } = client.getDefaultOptions();
  const tabClient = new QueryClient({
    queryCache: client.getQueryCache(),
    mutationCache: client.getMutationCache(),
    defaultOptions: {
      ...others,
      queries: { ...queries, refetchOnWindowFocus: isInView, refetchOnReconnect: isInView },
    },
  });
  const catchUp = () => {
    for (const query of missed) query.onFocus();
    missed.clear();
  };
  return { tabClient, catchUp };
}
