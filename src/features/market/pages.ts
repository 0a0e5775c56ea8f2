import {
  type InfiniteData,
  infiniteQueryOptions,
  type QueryKey,
  type UseInfiniteQueryResult,
} from '@tanstack/react-query';
import { useEffect } from 'react';
import { byCursor } from '@/core/api/records';
import type { MarketPage } from './records';

/** For `useInfiniteQuery`: a list that the server gives page by page. */
export const pagedQuery = <Page extends MarketPage<unknown>>(
  queryKey: QueryKey,
  fetchPage: (cursor: string | null, signal: AbortSignal) => Promise<Page>,
) =>
  infiniteQueryOptions({
    queryKey,
    queryFn: ({ pageParam, signal }) => fetchPage(pageParam, signal),
    ...byCursor,
  });

/** The rows of all pages that have been loaded. */
export const rowsOf = <Row>(loaded: InfiniteData<MarketPage<Row>> | undefined): Row[] =>
  loaded?.pages.flatMap((page) => page.data) ?? [];

type Paging = Pick<UseInfiniteQueryResult, 'hasNextPage' | 'isFetching' | 'isError' | 'fetchNextPage' | 'data'>;

/** Reads one page after the other for as long as more are wanted. After a failure it waits for the user to ask. */
export function useMorePages({ hasNextPage, isFetching, isError, fetchNextPage, data }: Paging, areWanted: boolean) {
  const isDue = areWanted && hasNextPage && !isFetching && !isError;
  useEffect(() => {
    if (isDue && data) void fetchNextPage({ cancelRefetch: false });
  }, [isDue, data, fetchNextPage]);
}
