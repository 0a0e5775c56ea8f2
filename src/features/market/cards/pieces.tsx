/*
 * Small pieces from which market cards are put together: a pressable outer shell, a heart, a
 * compact button, and lines for text, place, time, seller and chips. Text props may be null or
 * undefined, and several pieces then draw nothing, so that a card can pass a record's fields
 * straight in. State such as `favorited` comes in as a prop, and taps go out through the
 * callbacks.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTimeAgo } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, Heart, layout, MapPin, radius, shadows, spacing, Touchable, TouchMargin } from '@/kit';
import { VerifiedBadge } from './badges';
import { ON_PHOTO } from './photos';

type Text = string | null | undefined;

type SurfaceProps = { onPress: () => void; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * The caller's `style` stands after the base style and so wins where both set a value. Children
 * are clipped to the rounded corners, which lets a photo run to the card's edge.
 */
export const Surface = ({ onPress, style, children }: SurfaceProps) => (
  <Touchable onPress={onPress} testID="market-card" style={[styles.surface, style]} pressedOpacity={0.92}>
    {children}
  </Touchable>
);

type FavoriteButtonProps = {
  title: Text;
  favorited: boolean | undefined;
  onToggle: (() => void) | undefined;
  onPhoto?: boolean;
};

/**
 * The heart doesn't flip itself: after `onToggle` the caller has to pass the new `favorited`.
 * Without `onToggle` there is no heart, so a card whose item can't be saved simply leaves it out.
 * The title goes along as the value text, because each heart in a list has the same label.
 */
export function FavoriteButton({ title, favorited = false, onToggle, onPhoto = false }: FavoriteButtonProps) {
  const { t } = useTexts();
  if (!onToggle) return null;
  // Only an unsaved heart adapts to its background; a saved one has the danger colour on a photo
  // as well.
  const outline = onPhoto ? colors.onDark : colors.muted3;
  return (
    <Touchable
      // It stands inside the card's button, where a browser takes no second one.
      accessibilityRole="imagebutton"
      aria-label={t(favorited ? 'market.unfavorite' : 'market.favorite')}
      aria-valuetext={title ?? ''}
      onPress={onToggle}
      style={onPhoto && styles.disc}
    >
      <Heart size={18} color={favorited ? colors.danger : outline} fill={favorited ? colors.danger : 'none'} />
      <TouchMargin x={10} y={10} />
    </Touchable>
  );
}

export const SmallButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Touchable role="link" onPress={onPress} style={styles.button} pressedOpacity={0.8}>
    <AppText variant="label" color={colors.onDark}>
      {label}
    </AppText>
    <TouchMargin x={6} y={6} />
  </Touchable>
);

export const Title = ({ text }: { text: Text }) => (
  <AppText variant="bodyStrong" numberOfLines={2}>
    {text}
  </AppText>
);

/** Muted text; nothing when there is none. */
export const Note = ({ text, lines = 1 }: { text: Text; lines?: number }) =>
  text ? (
    <AppText variant="caption" numberOfLines={lines} style={styles.shrink}>
      {text}
    </AppText>
  ) : null;

/**
 * The check is made here as well as in `Note`, or a missing place would leave a pin without words.
 */
export const Location = ({ text }: { text: Text }) =>
  text ? (
    <View style={[layout.rowXs, styles.shrink]}>
      <MapPin size={12} color={colors.muted} />
      <Note text={text} />
    </View>
  ) : null;

/**
 * The hook runs before `at` is checked, since hooks must be called in the same order on every
 * render. An empty `at` therefore reaches `useTimeAgo` too.
 */
export function Published({ at }: { at: Text }) {
  const time = useTimeAgo(at);
  return at ? <AppText variant="caption">{time}</AppText> : null;
}

export const SellerLine = ({ name, verified }: { name: Text; verified: boolean | null | undefined }) => (
  <View style={layout.rowXs}>
    <Note text={name} />
    {verified ? <VerifiedBadge /> : null}
  </View>
);

/** A line with something at each end; either may be missing. */
export const Ends = ({ left, right }: { left: ReactNode; right: ReactNode }) => (
  <View style={layout.rowSm}>
    <View style={layout.fill}>{left}</View>
    {right}
  </View>
);

/**
 * A text wider than the row is cut to one line, as the chip may not grow beyond its parent.
 */
export const CardChip = ({ text, isGood = false }: { text: string; isGood?: boolean }) => (
  <View style={[styles.chip, isGood && { backgroundColor: colors.successBg }]}>
    <AppText variant="caption" color={isGood ? colors.success : colors.muted} numberOfLines={1}>
      {text}
    </AppText>
  </View>
);

export const ChipRow = ({ children }: { children: ReactNode }) => <View style={styles.chips}>{children}</View>;

/**
 * The text serves as the React key, so duplicates have to go first: ['A', 'B', 'A'] gives the
 * chips A and B, in order of first appearance. An empty array draws no row at all, which would
 * otherwise still count as a child in a parent with a gap.
 */
export const Chips = ({ texts }: { texts: string[] }) =>
  texts.length > 0 ? (
    <ChipRow>
      {[...new Set(texts)].map((text) => (
        <CardChip key={text} text={text} />
      ))}
    </ChipRow>
  ) : null;

const styles = StyleSheet.create({
  surface: {
    overflow: 'hidden',
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.surface,
    ...shadows.list,
  },
  disc: { padding: 6, borderRadius: radius.full, backgroundColor: ON_PHOTO },
  button: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 10,
    backgroundColor: colors.accentPurple,
  },
  shrink: { flexShrink: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    maxWidth: '100%',
    paddingVertical: 3,
    paddingHorizontal: spacing.sm,
    borderRadius: radius.badge,
    backgroundColor: colors.chipBg,
  },
});
