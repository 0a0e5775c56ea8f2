import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { ActivityIndicator } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, useBusy } from '@/kit';
import { FailedRead } from './FailedRead';
import { List } from './List';

type CursoredListProps<Row> = {
  query: Pick<
    UseInfiniteQueryResult,
    | 'isPending'
    | 'error'
    | 'failureCount'
    | 'isFetchingNextPage'
    | 'isFetchNextPageError'
    | 'hasNextPage'
    | 'refetch'
    | 'fetchNextPage'
  >;
  /** The rows of all loaded pages. */
  items: readonly Row[];
  keyExtractor: (row: Row) => string;
  filter?: string | undefined;
  renderItem: (row: Row) => ReactElement;
  /** A row's view is reused only for rows of its type: the only row of a type keeps its state when scrolled away. */
  getItemType?: (row: Row) => string;
  /** Shows while the first page loads. */
  skeleton: ReactElement;
  empty: ReactElement;
  errorTitle: string;
  header?: ReactElement | undefined;
  bottomInset?: number | undefined;
  testID?: string | undefined;
};

/** An endless list: it asks for the next page when the user comes near the end of the last. */
export function CursoredList<Row>({
  query,
  items,
  keyExtractor,
  renderItem,
  skeleton,
  empty,
  errorTitle,
  header,
  ...list
}: CursoredListProps<Row>) {
  const { t } = useTexts();
  const { isPending, error, failureCount, isFetchingNextPage, isFetchNextPageError, hasNextPage } = query;
  // Shows for a pull only, not when the list is read again by itself.
  const [refreshing, refresh] = useBusy(() => query.refetch());
  const loadMore = () => query.fetchNextPage();

  const whenEmpty = () => {
    if (isPending) return skeleton;
    if (!error) return empty;
    return <FailedRead title={errorTitle} error={error} onRetry={() => query.refetch()} />;
  };

  const footer = () => {
    // Without it a page that failed would look like the end of the list.
    if (isFetchNextPageError && failureCount > 0)
      return <Button variant="secondary" label={t('common.retry')} onPress={loadMore} />;
    return isFetchingNextPage ? <ActivityIndicator color={colors.accentPurple} style={{ paddingTop: 16 }} /> : null;
  };

  return (
    <List
      {...list}
      data={items}
      keyExtractor={keyExtractor}
      renderItem={({ item }) => renderItem(item)}
      ListHeaderComponent={header}
      ListEmptyComponent={whenEmpty()}
      ListFooterComponent={footer()}
      onEndReached={() => {
        if (hasNextPage && !isFetchingNextPage && !isFetchNextPageError) void loadMore();
      }}
      onEndReachedThreshold={0.4}
      refreshing={refreshing}
      onRefresh={refresh}
    />
  );
}
