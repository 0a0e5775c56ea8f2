import { FlashList, type FlashListProps, type FlashListRef, useFlashListContext } from '@shopify/flash-list';
import { type Ref, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { PullToRefresh, spacing, useSheetScroll } from '@/kit';
import { placeInList } from '@/platform/ui/scrolling';
import { FallsAlone } from './FallsAlone';
import { ShortList } from './ShortList';

/** For scrolling to a place. */
export type ListRef<Row> = FlashListRef<Row>;

type ListProps<Row> = Pick<
  FlashListProps<Row>,
  | 'data'
  | 'renderItem'
  | 'getItemType'
  | 'ListHeaderComponent'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'testID'
> & {
  keyExtractor: (row: Row, index: number) => string;
  /** What the rows are chosen and sorted by: after a change the list doesn't follow a row to its new place. */
  filter?: string | undefined;
  /** For rows that change places by themselves: the list doesn't follow the one at its top. */
  isReordered?: boolean;
  ref?: Ref<ListRef<Row>>;
  refreshing?: boolean;
  /** Without it the list can't be pulled. */
  onRefresh?: () => void;
  /** For rows that are slices of one card. */
  isGapless?: boolean;
  /** Room above the first row. */
  topInset?: number;
  /** Room below the last row, for a floating bar. */
  bottomInset?: number | undefined;
};

/** About a screen: with less, a fast fling runs ahead of the drawing and shows blank rows. */
const DRAWN_AHEAD = 800;
/** Up to so many rows are sooner drawn than measured. */
const SHORT = 15;

/** Every list of the app that may grow long: it draws only the rows near the screen, and scrolls by itself. */
export function List<Row>({
  keyExtractor,
  filter = '',
  isReordered = false,
  refreshing = false,
  onRefresh,
  isGapless = false,
  topInset = spacing.screen,
  bottomInset = 0,
  ...list
}: ListProps<Row>) {
  const onScroll = useSheetScroll();
  const count = list.data?.length ?? 0;
  // Decided once: a change to the other kind of list would lose the scroll position, and what is typed in the header.
  const [isShort] = useState(count > 0 && count <= SHORT && !list.onEndReached && !list.ref);
  const shared = {
    ...list,
    // Rows that the server gives no id are still different ones.
    keyExtractor: (row: Row, index: number) => `${filter} ${keyExtractor(row, index) || `#${index}`}`,
    onScroll,
    drawDistance: DRAWN_AHEAD,
    contentContainerStyle: {
      padding: spacing.screen,
      paddingTop: topInset,
      paddingBottom: spacing.screen + bottomInset,
    },
    ...(onRefresh && { refreshControl: <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} /> }),
  };
  if (isShort) {
    return <ShortList {...shared} filter={filter} isReordered={isReordered} gap={isGapless ? null : <RowGap />} />;
  }
  return (
    <FlashList
      {...shared}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={isReordered ? { disabled: true } : placeInList}
      CellRendererComponent={Cell}
      ItemSeparatorComponent={isGapless ? undefined : RowGap}
      showsVerticalScrollIndicator={false}
    />
  );
}

/** A row's size can be reported after the list has become shorter, and FlashList throws for a row that it doesn't have. */
function Cell({ index, onLayout, children, ...view }: ViewProps & { index: number }) {
  const list = useFlashListContext();
  return (
    <View {...view} onLayout={(event) => list?.getRef()?.getLayout(index) && onLayout?.(event)}>
      <FallsAlone>{children}</FallsAlone>
    </View>
  );
}

const RowGap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ gap: { height: spacing.md } });
