import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderButton } from '../buttons/HeaderButton';
import { AppText } from '../theme/AppText';
import { useLineLimit } from '../theme/fitting';
import { ChevronLeft } from '../theme/icons';
import { layout } from '../theme/layout';
import { colors, dashboardHeaderPad, headerGradient, radius, sheetOverlap, spacing } from '../theme/tokens';
import { HeaderBackdrop } from './HeaderBackdrop';

/** For a screen reader, in every language. */
const BACK = 'Back';

export type GradientHeaderProps = {
  title?: string | undefined;
  /** Shows the back button in place of `left`. */
  onBack?: (() => void) | undefined;
  left?: ReactNode;
  right?: ReactNode;
  /** Shows the title large under the row. */
  stacked?: boolean | undefined;
  /** For a title that a small phone would cut off: on two lines where it needs them, and smaller where those don't do. */
  wrapsTitle?: boolean | undefined;
  /** For a `ContentSheet` of the variant "sheet" below: a short band that reaches behind its round corners. */
  aboveSheet?: boolean | undefined;
  /** In place of the whole standard row. */
  row?: ReactNode;
  children?: ReactNode;
  /** Without `locations` the colours are spread evenly. */
  gradient?: Pick<LinearGradientProps, 'colors' | 'locations'> | undefined;
  style?: StyleProp<ViewStyle>;
};

/** The top band of a screen, under the status bar. Content below overlaps its empty lower end. */
export function GradientHeader({
  title,
  onBack,
  left,
  right,
  stacked = false,
  wrapsTitle = false,
  aboveSheet = false,
  row,
  children,
  gradient = headerGradient,
  style,
}: GradientHeaderProps) {
  const { top } = useSafeAreaInsets();
  const lines = useLineLimit();
  return (
    <LinearGradient
      colors={gradient.colors}
      locations={gradient.locations ?? null}
      start={headerGradient.start}
      end={headerGradient.end}
      style={[
        { paddingTop: top + spacing.sm, paddingBottom: dashboardHeaderPad },
        aboveSheet && styles.aboveSheet,
        style,
      ]}
    >
      <HeaderBackdrop />
      {row ? (
        <View style={styles.customRow}>{row}</View>
      ) : (
        <View style={styles.row}>
          {title && !stacked ? (
            <View style={[styles.titleLayer, right ? null : styles.longTitle]}>
              <AppText
                variant="h2"
                color={colors.onDark}
                align="center"
                numberOfLines={wrapsTitle ? 2 : lines}
                adjustsFontSizeToFit={wrapsTitle}
                role="heading"
              >
                {title}
              </AppText>
            </View>
          ) : null}
          {onBack ? <HeaderButton icon={ChevronLeft} label={BACK} onPress={onBack} reach={7} /> : left}
          <View style={layout.fill} />
          {right}
        </View>
      )}
      {title && stacked ? (
        <AppText variant="h1" color={colors.onDark} style={styles.largeTitle} role="heading">
          {title}
        </AppText>
      ) : null}
      {children}
    </LinearGradient>
  );
}

const HEIGHT = 44;
/** The part of a sheet's corner that its own overlap leaves without colour behind it. */
const CORNER = radius.sheet - sheetOverlap;

const styles = StyleSheet.create({
  aboveSheet: { paddingBottom: spacing.lg + CORNER, marginBottom: -CORNER },
  customRow: { minHeight: HEIGHT, justifyContent: 'center', paddingHorizontal: spacing.header },
  row: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: spacing.header,
  },
  titleLayer: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 96,
    right: 96,
    minHeight: HEIGHT,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  // Free of the back button; two icons at the right need more.
  longTitle: { left: 62, right: 62 },
  largeTitle: { paddingTop: spacing.screen, paddingHorizontal: spacing.screen },
});
