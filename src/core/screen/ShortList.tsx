import type { FlashListProps } from '@shopify/flash-list';
import { type ComponentType, isValidElement, memo, type ReactElement, useState } from 'react';
import { Dimensions, ScrollView, View } from 'react-native';
import { layout } from '@/kit';
import { notFollowing } from '@/platform/ui/scrolling';
import { FallsAlone } from './FallsAlone';

type ShortListProps<Row> = Pick<
  FlashListProps<Row>,
  | 'data'
  | 'renderItem'
  | 'ListHeaderComponent'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'contentContainerStyle'
  | 'refreshControl'
  | 'onScroll'
  | 'testID'
> & {
  keyExtractor: (row: Row, index: number) => string;
  filter: string;
  isReordered: boolean;
  gap: ReactElement | null;
  drawDistance: number;
};

/** How many rows are drawn at a time, should the list have grown. */
const BATCH = 30;
/** Whoever has scrolled less stands at the top, and sees what comes in there. */
const TOP = 10;

/** Draws its rows in one go. FlashList takes four, since it measures them first. */
export function ShortList<Row>({
  data,
  renderItem,
  ListHeaderComponent,
  ListEmptyComponent,
  ListFooterComponent,
  onScroll,
  keyExtractor,
  filter,
  isReordered,
  gap,
  drawDistance,
  ...scroll
}: ShortListProps<Row>) {
  const [drawn, setDrawn] = useState({ filter, count: BATCH });
  const [isScrolled, setIsScrolled] = useState(false);
  const count = drawn.filter === filter ? drawn.count : BATCH;
  // What the server names twice stands there once.
  const keys = new Set<string>();
  const rows = (data ?? [])
    .map((item, index) => ({ item, index, key: keyExtractor(item, index) }))
    .filter(({ key }) => !keys.has(key) && keys.add(key));
  const drawMore = (isNear: boolean) => {
    if (isNear && rows.length > count) setDrawn({ filter, count: count + BATCH });
  };
  return (
    <ScrollView
      {...scroll}
      style={[layout.fill, isReordered && notFollowing]}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      // As `placeInList` has it. A browser holds the place by itself, except at the very top.
      {...(!isReordered && {
        maintainVisibleContentPosition: {
          // Below the top a row is held and not the header: that stays where it is when new rows come in under it.
          minIndexForVisible: ListHeaderComponent && isScrolled ? 1 : 0,
          autoscrollToTopThreshold: TOP,
        },
      })}
      onScroll={(event) => {
        onScroll?.(event);
        const { contentSize, contentOffset, layoutMeasurement } = event.nativeEvent;
        setIsScrolled(contentOffset.y > TOP);
        drawMore(contentSize.height - contentOffset.y - layoutMeasurement.height < drawDistance);
      }}
      scrollEventThrottle={16}
      // Rows that don't fill the screen can't be scrolled.
      onContentSizeChange={(_, height) => drawMore(height < Dimensions.get('window').height)}
    >
      {ListHeaderComponent ? <View>{draw(ListHeaderComponent)}</View> : null}
      {rows.slice(0, count).map(({ key, ...row }, place) => (
        <View key={key}>
          <FallsAlone>
            <DrawnRow {...row} draw={renderItem} />
          </FallsAlone>
          {place < rows.length - 1 ? gap : null}
        </View>
      ))}
      {rows.length === 0 ? draw(ListEmptyComponent) : null}
      {ListFooterComponent ? <View>{draw(ListFooterComponent)}</View> : null}
    </ScrollView>
  );
}

const draw = (Part: ComponentType | ReactElement | null | undefined) =>
  isValidElement(Part) || !Part ? Part : <Part />;

type DrawnRowProps<Row> = { item: Row; index: number; draw: FlashListProps<Row>['renderItem'] };

/** Drawn again only when something about it has changed, as FlashList does it. */
const DrawnRow = memo(function DrawnRow({ item, index, draw }: DrawnRowProps<unknown>) {
  return draw?.({ item, index, target: 'Cell' }) ?? null;
}) as <Row>(props: DrawnRowProps<Row>) => ReactElement;
