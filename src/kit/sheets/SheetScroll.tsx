import type { ReactElement, ReactNode, Ref } from 'react';
import {
  KeyboardAvoidingView,
  type RefreshControlProps,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import Animated, { type ScrollHandlerProcessed } from 'react-native-reanimated';

type SheetScrollProps = {
  scrollRef: Ref<ScrollView> | undefined;
  onScroll: ScrollHandlerProcessed;
  refreshControl: ReactElement<RefreshControlProps> | undefined;
  keyboardAware: boolean;
  /** The first child stays at the top while the rest scrolls under it. */
  hasStickyTop?: boolean;
  style: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function SheetScroll({
  scrollRef,
  onScroll,
  refreshControl,
  keyboardAware,
  hasStickyTop = false,
  style,
  contentStyle,
  children,
}: SheetScrollProps) {
  const scroll = (
    <Animated.ScrollView
      {...(scrollRef && { ref: scrollRef })}
      style={keyboardAware ? styles.fill : style}
      contentContainerStyle={contentStyle}
      showsVerticalScrollIndicator={false}
      onScroll={onScroll}
      scrollEventThrottle={16}
      {...(refreshControl && { refreshControl })}
      {...(hasStickyTop && { stickyHeaderIndices: [0] })}
      {...(keyboardAware && { keyboardShouldPersistTaps: 'handled' as const })}
    >
      {children}
    </Animated.ScrollView>
  );
  if (!keyboardAware) return scroll;
  // The keyboard lies over the window instead of making it smaller.
  return (
    <KeyboardAvoidingView behavior="padding" style={style}>
      {scroll}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
