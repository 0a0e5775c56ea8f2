import {
  type DefaultOptions,
  type InfiniteData,
  type Query,
  QueryCache,
  type QueryCacheNotifyEvent,
  QueryClient,
} from '@tanstack/react-query';
import { isUnanswered, isWithdrawn } from './errors';
import { isHeldBy, whenLetGo } from './heldWork';

const FRESH_MS = 30_000;

/** Who has scrolled through more pages of a feed stands somewhere in it: it stays as it is until it is pulled or left. */
const MOST_PAGES_AGAIN = 3;

/** What the library hands on to all that a screen reads through its own door. */
type Mark = { screen?: QueryClient };

/** A lost answer is made good by the next attempt more often than not, and until then nothing jumps. */
const QUIET_MS = 1500;

/** A gateway may refuse for the server: what is refused is asked for once more before it counts. */
const SECOND_LOOK_MS = 500;

/** By then a gateway that refuses everything is mended, and what it has hidden comes back. */
const LATER_LOOK_MS = 60_000;

/** Those that the server has refused since it last gave them. */
const refused = new WeakSet<object>();

/** Those that wait for the end of what is typed on their screens. */
const held = new WeakSet<object>();

function askAgain(query: Query<unknown, unknown>): void {
  if (query.isActive()) query.fetch().catch(() => {});
}

/** A screen that still showed the record would offer what the server refuses. */
function dropWithdrawn(failure: unknown, query: Query<unknown, unknown>): void {
  const { fetchMeta, data } = query.state;
  // A further page that is gone says nothing of those before it.
  if (!isWithdrawn(failure) || data === undefined || fetchMeta?.fetchMore || query.meta?.staysWhenRefused) return;
  const isHeld = () => query.observers.some(({ options }) => isHeldBy((options as Mark).screen));
  if (!refused.has(query)) {
    refused.add(query);
    setTimeout(askAgain, SECOND_LOOK_MS, query);
  } else if (!isHeld()) {
    query.setState({ data: undefined, dataUpdatedAt: 0 });
    setTimeout(askAgain, LATER_LOOK_MS, query);
  }
  // What is typed there outlives a refusal. A text that is being sent may come back, so the server is asked again.
  else if (!held.has(query)) {
    held.add(query);
    whenLetGo(isHeld, () => {
      held.delete(query);
      askAgain(query);
    });
  }
}

/** A read without any answer has failed from its first failure on, also while it is still being tried. */
function tellFailure(failure: unknown, query: Query): void {
  const { promise } = query;
  setTimeout(() => {
    const { dataUpdatedAt, fetchMeta } = query.state;
    // What the phone has kept is no answer. One of a moment ago is as good as a new one.
    const isMissed = dataUpdatedAt === 0 || fetchMeta?.fetchMore;
    if (query.promise === promise && isMissed) query.setState({ status: 'error', error: failure as Error });
  }, QUIET_MS);
}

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

/** The library joins a running read, which may be waiting for its next attempt, and takes its failure out of view. */
function askAtOnce(query: Query): void {
  const fetch = query.fetch.bind(query);
  query.fetch = (options, how) => {
    const { data, error, fetchFailureCount } = query.state;
    const isWished = how?.cancelRefetch === true;
    if (isWished && data === undefined && fetchFailureCount > 0) void query.cancel({ silent: true });
    // Only "Retry" comes with options and a wish. What is read again by itself has failed until there is an answer.
    const staysFailed =
      !(isWished && options) && query.observers.some((observer) => observer.getCurrentResult().isLoadingError);
    // Who pulls a feed stands at its top. A further page is wished too.
    const fromTop = { ...options, pages: 1 };
    const answer = fetch(isWished && options && !how.meta && isLongFeed(query) ? fromTop : options, how);
    if (staysFailed && query.state.status === 'pending') query.setState({ status: 'error', error });
    return answer;
  };
}

function follow(event: QueryCacheNotifyEvent): void {
  const { query, type } = event;
  if (type === 'added') askAtOnce(query);
  if (type === 'observerRemoved') keepFirstPages(query);
  if (type !== 'updated') return;
  const { action } = event;
  if (action.type === 'success' && !action.manual) refused.delete(query);
  if (action.type !== 'failed') return;
  if (isWithdrawn(action.error)) {
    if (!query.state.fetchMeta?.fetchMore) refused.add(query);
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
