import {
  type InfiniteData,
  type Query,
  QueryCache,
  type QueryCacheNotifyEvent,
  QueryClient,
} from '@tanstack/react-query';
import { askAtOnce, tellFailure } from './earlyFailures';
import { isUnanswered, isWithdrawn } from './errors';
import { dropWithdrawn, forgetRefusal, noteRefusal, SECOND_LOOK_MS } from './refusals';

const FRESH_MS = 30_000;

/** Who has scrolled through more pages of a feed stands somewhere in it: it stays as it is until it is pulled or left. */
const MOST_PAGES_AGAIN = 3;

type Pages = InfiniteData<unknown> | undefined;

const isLong = (data: Pages) => (data?.pages.length ?? 0) > MOST_PAGES_AGAIN;

/** For an endless list whose beginning counts most. The library would read each page again that somebody has seen. */
export const asFeed = {
  meta: { isFeed: true },
  staleTime: ({ state }: { state: { data: Pages } }) => (isLong(state.data) ? Number.POSITIVE_INFINITY : FRESH_MS),
};

const isLongFeed = ({ meta, state }: Query): boolean => meta?.isFeed === true && isLong(state.data as Pages);

/** Nobody stands in a list that was left. What is kept of it is old, though its last page may have come just now. */
function keepFirstPages(query: Query): void {
  if (query.observers.length > 0 || !isLongFeed(query)) return;
  const { pages, pageParams } = query.state.data as InfiniteData<unknown>;
  const first = <Each>(all: Each[]) => all.slice(0, MOST_PAGES_AGAIN);
  query.setState({ data: { pages: first(pages), pageParams: first(pageParams) } });
  query.invalidate();
}

/** Who pulls a feed stands at its top. A further page comes with the same wish, and with a `meta`. */
function readFromTop(query: Query): void {
  const fetch = query.fetch.bind(query);
  query.fetch = (options, how) => {
    const fromTop = { ...options, pages: 1 };
    return fetch(how?.cancelRefetch && options && !how.meta && isLongFeed(query) ? fromTop : options, how);
  };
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
  if (isWithdrawn(action.error)) {
    noteRefusal(query);
    return;
  }
  // Without signal the phone's copy serves again, also of a record that was refused. The library takes it over here.
  if (query.state.data === undefined) query.setOptions(query.options);
  tellFailure(action.error, query);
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
        // Left to itself the library doesn't, in this mode.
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
