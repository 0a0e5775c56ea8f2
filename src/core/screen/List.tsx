import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { PullToRefresh, spacing } from '@/kit';
import { placeInList } from '@/platform/ui/scrolling';

type ListProps<Row> = Pick<
  FlashListProps<Row>,
  | 'data'
  | 'renderItem'
  | 'keyExtractor'
  | 'ListHeaderComponent'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'testID'
> & {
  refreshing?: boolean;
  /** Without it the list can't be pulled. */
  onRefresh?: () => void;
  /** Room below the last row, for a floating bar. */
  bottomInset?: number | undefined;
};

/** About a screen: with less, a fast fling runs ahead of the drawing and shows blank rows. */
const DRAWN_AHEAD = 800;

/** Every long list of the app: it draws only the rows near the screen, and scrolls by itself. */
export function List<Row>({ refreshing = false, onRefresh, bottomInset = 0, ...list }: ListProps<Row>) {
  return (
    <FlashList
      {...list}
      drawDistance={DRAWN_AHEAD}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={placeInList}
      ItemSeparatorComponent={RowGap}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ padding: spacing.screen, paddingBottom: spacing.screen + bottomInset }}
      {...(onRefresh && { refreshControl: <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} /> })}
    />
  );
}

const RowGap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ gap: { height: spacing.md } });
