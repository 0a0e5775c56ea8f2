import type { ReactElement, ReactNode, Ref } from 'react';
import {
  KeyboardAvoidingView,
  type RefreshControlProps,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { layout } from '../theme/layout';

type SheetScrollProps = {
  scrollRef: Ref<ScrollView> | undefined;
  onScroll: ScrollViewProps['onScroll'];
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
    <ScrollView
      {...(scrollRef && { ref: scrollRef })}
      style={keyboardAware ? layout.fill : style}
      contentContainerStyle={contentStyle}
      showsVerticalScrollIndicator={false}
      onScroll={onScroll}
      scrollEventThrottle={16}
      {...(refreshControl && { refreshControl })}
      {...(hasStickyTop && { stickyHeaderIndices: [0] })}
      // Also for a sheet that opens out of this page: its first tap would only close the keyboard.
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
  );
  if (!keyboardAware) return scroll;
  // The keyboard lies over the window instead of making it smaller.
  return (
    <KeyboardAvoidingView behavior="padding" style={style}>
      {scroll}
    </KeyboardAvoidingView>
  );
}
