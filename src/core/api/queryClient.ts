import { type Query, QueryCache, type QueryCacheNotifyEvent, QueryClient } from '@tanstack/react-query';
import { askAtOnce, tellFailure } from './earlyFailures';
import { isUnanswered, isWithdrawn } from './errors';
import { keepFirstPages, readFromTop } from './feeds';
import { FRESH_MS } from './freshness';
import { dropWithdrawn, forgetRefusal, noteRefusal, SECOND_LOOK_MS } from './refusals';

/** Without signal the phone's copy shows again, also of a refused record: `setOptions` makes the library take it. */
function takeKeptCopy(query: Query): void {
  if (query.state.data === undefined) query.setOptions(query.options);
}

function follow(event: QueryCacheNotifyEvent): void {
  const { query, type } = event;
  if (type === 'added') {
    readFromTop(query);
    askAtOnce(query);
  }
  if (type === 'observerRemoved') keepFirstPages(query);
  if (type !== 'updated') return;
  const { action } = event;
  if (action.type === 'success' && !action.manual) forgetRefusal(query);
  if (action.type !== 'failed') return;
  if (isWithdrawn(action.error)) noteRefusal(query);
  else {
    takeKeptCopy(query);
    tellFailure(action.error, query);
  }
}

/** The app's one cache of server records. */
export function createQueryClient(): QueryClient {
  const queryCache = new QueryCache({ onError: dropWithdrawn });
  queryCache.subscribe(follow);
  return new QueryClient({
    queryCache,
    defaultOptions: {
      queries: {
        // The library pauses requests while it believes the phone is offline; ours must fail, so that the copies kept
        // for offline use are shown.
        networkMode: 'always',
        staleTime: FRESH_MS,
        gcTime: 300_000,
        // With that `networkMode` the library would take false.
        refetchOnReconnect: true,
        retry: (earlierFailures, error) =>
          isWithdrawn(error) ? earlierFailures === 0 : earlierFailures < 3 && isUnanswered(error),
        retryDelay: (earlierFailures, error) =>
          isWithdrawn(error) ? SECOND_LOOK_MS : Math.min(1000 * 2 ** earlierFailures, 8000),
      },
      mutations: { networkMode: 'always', retry: false },
    },
  });
}
