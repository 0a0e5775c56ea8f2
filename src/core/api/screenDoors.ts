import { type DefaultOptions, type Query, QueryClient } from '@tanstack/react-query';

/** An option of our own, which the library hands on to each query that a screen reads through its door. */
type Mark = { screen?: QueryClient };

/** Another door to the same cache, for one screen. `queries` are the defaults of what is read there. */
export function doorTo(client: QueryClient, queries: DefaultOptions['queries'] = {}): QueryClient {
  const door = new QueryClient({ queryCache: client.getQueryCache(), mutationCache: client.getMutationCache() });
  const defaults = client.getDefaultOptions();
  const mark: Mark = { screen: door };
  door.setDefaultOptions({ ...defaults, queries: { ...defaults.queries, ...queries, ...mark } });
  return door;
}

/** The door through which a query, or one of its observers, reads. */
export const screenOf = ({ options }: { options: object }): QueryClient | undefined => (options as Mark).screen;

/** Whether this screen, which is known by its door, was the last to read the query. */
export const isReadIn = (screen: QueryClient, query: Pick<Query, 'options'>): boolean => screenOf(query) === screen;
