import { type ReactElement, type ReactNode, type Ref, useState } from 'react';
import {
  Animated,
  type ColorValue,
  type RefreshControlProps,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { ParallaxTitle } from '../page/ParallaxTitle';
import { layout } from '../theme/layout';
import { colors, dashboardOverlap, radius, sheetOverlap, spacing, tabBarClearance } from '../theme/tokens';
import { BandCover } from './BandCover';
import { SheetScroll } from './SheetScroll';
import { SheetOffset } from './sheetOffset';

const VARIANTS = {
  overlay: { overlap: dashboardOverlap, background: 'transparent', top: 0 },
  sheet: { overlap: sheetOverlap, background: colors.bgAlt, top: spacing.lg },
  flat: { overlap: 0, background: 'transparent', top: 0 },
} as const;

export type ContentSheetProps = {
  variant?: keyof typeof VARIANTS | undefined;
  /** How far it rises over what lies above it. */
  overlap?: number | undefined;
  background?: ColorValue | undefined;
  scroll?: boolean | undefined;
  /** Leaves room for the floating tab bar. */
  underTabBar?: boolean | undefined;
  contentStyle?: StyleProp<ViewStyle>;
  refreshControl?: ReactElement<RefreshControlProps> | undefined;
  /** Stays at the top and shrinks while the content scrolls; takes the place of `header`. */
  parallaxTitle?: string | undefined;
  /** Scrolls with the content, above it. */
  header?: ReactNode;
  /** Shows above the header when the user drags past the top. */
  headerOverscrollColor?: ColorValue | undefined;
  /** Follows how far the content is scrolled, for animations of the caller's; it is set without the native driver. */
  scrollValue?: Animated.Value | undefined;
  /** For scrolling to a place, such as the top. */
  scrollRef?: Ref<ScrollView> | undefined;
  /** For forms: fields stay above the keyboard, and a tap on a control works while it is up. */
  keyboardAware?: boolean | undefined;
  children?: ReactNode;
};

/** The body of a screen, under its header. */
export function ContentSheet({
  variant = 'overlay',
  overlap = VARIANTS[variant].overlap,
  background = VARIANTS[variant].background,
  scroll = true,
  underTabBar = false,
  contentStyle,
  refreshControl,
  parallaxTitle,
  header,
  headerOverscrollColor,
  scrollValue,
  scrollRef,
  keyboardAware = false,
  children,
}: ContentSheetProps) {
  const [ownOffset] = useState(() => new Animated.Value(0));
  const offset = scrollValue ?? ownOffset;
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: false });

  const rise = overlap === 0 ? null : { marginTop: -overlap };
  const frame = [layout.fill, variant === 'sheet' && styles.round, { backgroundColor: background }];
  const padding = {
    padding: spacing.screen,
    paddingTop: VARIANTS[variant].top,
    paddingBottom: scroll && underTabBar ? tabBarClearance : spacing.screen,
  };
  // As one style: in a browser the padding of all sides would win over a caller's own padding of one.
  const content = StyleSheet.flatten([padding, contentStyle]);

  const cover = variant === 'overlay' && overlap > 0 ? <BandCover height={overlap} offset={offset} /> : null;

  if (!scroll) {
    return (
      <SheetOffset value={offset}>
        {cover}
        <View style={[frame, rise, content]}>{children}</View>
      </SheetOffset>
    );
  }

  const scrolling = { scrollRef, onScroll, refreshControl, keyboardAware };
  if (parallaxTitle) {
    return (
      <SheetScroll {...scrolling} style={[frame, rise]} contentStyle={content} hasStickyTop>
        <ParallaxTitle title={parallaxTitle} offset={offset} />
        {children}
      </SheetScroll>
    );
  }
  if (header) {
    return (
      <SheetScroll {...scrolling} style={frame}>
        {headerOverscrollColor ? (
          <View style={[styles.overscroll, { backgroundColor: headerOverscrollColor }]} />
        ) : null}
        {header}
        <View style={[rise, content]}>{children}</View>
      </SheetScroll>
    );
  }
  return (
    <>
      {cover}
      <SheetScroll {...scrolling} style={[frame, rise]} contentStyle={content}>
        {children}
      </SheetScroll>
    </>
  );
}

const styles = StyleSheet.create({
  round: { borderTopLeftRadius: radius.sheet, borderTopRightRadius: radius.sheet },
  overscroll: { position: 'absolute', top: -600, left: 0, right: 0, height: 600, pointerEvents: 'none' },
});
