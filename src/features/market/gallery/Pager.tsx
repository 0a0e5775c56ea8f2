import type { ReactNode } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radius } from '@/kit';

type PagerProps<Page> = {
  pages: readonly Page[];
  width: number;
  /** The page that shows first, and again when the width changes. */
  first: number;
  keyOf: (page: Page, index: number) => string;
  draw: (page: Page, index: number) => ReactNode;
  onShow?: (index: number) => void;
  testID?: string;
};

/** One page at a time, side by side. Only the pages near the one in view are loaded. */
export const Pager = <Page,>({ pages, width, first, keyOf, draw, onShow, testID }: PagerProps<Page>) =>
  width > 0 ? (
    <FlatList
      key={width}
      horizontal
      pagingEnabled
      data={pages}
      keyExtractor={keyOf}
      getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
      initialScrollIndex={first}
      initialNumToRender={2}
      windowSize={5}
      showsHorizontalScrollIndicator={false}
      // A browser reports no end of a swipe.
      onScroll={({ nativeEvent }) => onShow?.(Math.round(nativeEvent.contentOffset.x / width))}
      scrollEventThrottle={16}
      renderItem={({ item, index }) => <View style={{ width, flexGrow: 1 }}>{draw(item, index)}</View>}
      testID={testID}
    />
  ) : null;

type DotsProps = {
  count: number;
  current: number;
  look: ViewStyle;
  currentLook: ViewStyle;
  style: StyleProp<ViewStyle>;
};

/** Where a pager stands; nothing for a single page. */
export const Dots = ({ count, current, look, currentLook, style }: DotsProps) =>
  count > 1 ? (
    <View style={[styles.dots, style]}>
      {[...Array(count).keys()].map((page) => (
        <View key={page} style={[styles.dot, page === current ? currentLook : look]} testID="pager-dot" />
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, pointerEvents: 'none' },
  dot: { width: 6, height: 6, borderRadius: radius.full },
});
