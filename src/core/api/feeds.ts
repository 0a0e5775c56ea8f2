import type { InfiniteData, Query } from '@tanstack/react-query';
import { isAskedByScreen } from './askedByScreen';
import { FRESH_MS } from './freshness';

/** Whoever has scrolled through more pages of a feed stands somewhere in it: it isn't read again for its age alone. */
const MOST_PAGES_AGAIN = 3;

type Pages = InfiniteData<unknown> | undefined;

const isLong = (data: Pages) => (data?.pages.length ?? 0) > MOST_PAGES_AGAIN;

/** For an endless list whose beginning counts most. The library would read each page again that somebody has seen. */
export const asFeed = {
  meta: { isFeed: true },
  staleTime: ({ state }: { state: { data: Pages } }) => (isLong(state.data) ? Number.POSITIVE_INFINITY : FRESH_MS),
};

const isLongFeed = ({ meta, state }: Query): boolean => meta?.isFeed === true && isLong(state.data as Pages);

/** A feed that no screen shows keeps three pages, since all that are kept are read again when it is opened. */
export function keepFirstPages(query: Query): void {
  if (query.observers.length > 0 || !isLongFeed(query)) return;
  const { pages, pageParams } = query.state.data as InfiniteData<unknown>;
  const first = <Each>(all: Each[]) => all.slice(0, MOST_PAGES_AGAIN);
  query.setState({ data: { pages: first(pages), pageParams: first(pageParams) } });
  // They are old, though a further page that has just come makes the whole feed count as fresh.
  query.invalidate();
}

/** Whoever pulls a long feed stands at its top: only the first page is read. A request for the next has a `meta`. */
export function readFromTop(query: Query): void {
  const fetch = query.fetch.bind(query);
  query.fetch = (options, how) => {
    const isPulled = isAskedByScreen(options, how) && !how?.meta;
    const fromTop = { ...options, pages: 1 };
    return fetch(isPulled && isLongFeed(query) ? fromTop : options, how);
  };
}
