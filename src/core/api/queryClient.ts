import { type DefaultOptions, type Query, QueryCache, QueryClient } from '@tanstack/react-query';
import { isHeldBy, whenLetGo } from '@/core/form/unsavedWork';
import { isUnanswered, isWithdrawn } from './errors';

/** What the library hands on to all that a screen reads through its own door. */
type Mark = { screen?: QueryClient };

/** Those that wait for the end of what is typed on their screens. */
const refused = new WeakSet<object>();

/** A screen that still showed the record would offer what the server refuses. */
function dropWithdrawn(failure: unknown, query: Query<unknown, unknown>): void {
  const { fetchMeta } = query.state;
  // A further page that is gone says nothing of those before it.
  if (!isWithdrawn(failure) || fetchMeta?.fetchMore || query.meta?.staysWhenRefused) return;
  const isHeld = () => query.observers.some(({ options }) => isHeldBy((options as Mark).screen));
  if (!isHeld()) query.setState({ data: undefined, dataUpdatedAt: 0 });
  // What is typed there outlives a refusal. A text that is being sent may come back, so the server is asked again.
  else if (!refused.has(query)) {
    refused.add(query);
    whenLetGo(isHeld, () => {
      refused.delete(query);
      if (query.isActive()) query.fetch().catch(() => {});
    });
  }
}

/** The app's one cache of server records. */
export function createQueryClient(): QueryClient {
  return new QueryClient({
    queryCache: new QueryCache({ onError: dropWithdrawn }),
    defaultOptions: {
      queries: {
        // The library pauses requests while it believes the phone is offline; ours must fail, so that the copies kept
        // for offline use are shown.
        networkMode: 'always',
        staleTime: 30_000,
        gcTime: 300_000,
        // Left to itself the library doesn't, in this mode.
        refetchOnReconnect: true,
        retry: (earlierFailures, error) => earlierFailures < 3 && isUnanswered(error),
        retryDelay: (earlierFailures) => Math.min(1000 * 2 ** earlierFailures, 8000),
      },
      mutations: { networkMode: 'always', retry: false },
    },
  });
}

/** Another door to the same cache, for one screen. `queries` are the defaults of what is read there. */
export function doorTo(client: QueryClient, queries: DefaultOptions['queries'] = {}): QueryClient {
  const door = new QueryClient({ queryCache: client.getQueryCache(), mutationCache: client.getMutationCache() });
  const defaults = client.getDefaultOptions();
  const mark: Mark = { screen: door };
  door.setDefaultOptions({ ...defaults, queries: { ...defaults.queries, ...queries, ...mark } });
  return door;
}

/** Whether this screen, which is known by its door, was the last to read the query. */
export const isReadIn = (screen: QueryClient, { options }: Pick<Query, 'options'>): boolean =>
  (options as Mark).screen === screen;
