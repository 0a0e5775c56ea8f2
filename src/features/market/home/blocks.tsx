/*
 * Holds the building parts that several market screens use to lay out a page: a titled section, a
 * sideways strip of cards and an advertising card. They keep no state and fetch nothing; texts,
 * cards and presses come in as props. Carousel works out the card width from the window and leaves
 * the drawing of each card to its caller. Its strip cancels the page's side margins, so it has to
 * sit inside a parent with exactly that margin.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  AppText,
  Badge,
  ChevronRight,
  colors,
  IconTile,
  layout,
  Megaphone,
  radius,
  spacing,
  Touchable,
  TouchMargin,
} from '@/kit';
import type { MarketItem } from '../records';

/**
 * The heading, the tag and the link share one row, with the children below it. An empty tag counts
 * as none.
 */
type BlockProps = {
  title: string;
  /** A small word after the title. */
  tag?: string | undefined;
  /**
   * Left out when there is nowhere to go; the heading row then ends after the title or tag.
   */
  link?: { label: string; onPress: () => void } | undefined;
  children: ReactNode;
  testID?: string;
};

/** A titled part of a page. */
export const Block = ({ title, tag, link, children, testID }: BlockProps) => (
  <View style={layout.stack} testID={testID}>
    <View style={layout.rowSm}>
      <AppText variant="h3" role="heading" aria-level={2} style={styles.title}>
        {title}
      </AppText>
      {tag ? <Badge style={styles.tag}>{tag}</Badge> : null}
      {link && (
        <Touchable role="link" onPress={link.onPress} style={styles.link}>
          <AppText variant="label" color={colors.accentPurple}>
            {link.label}
          </AppText>
          <TouchMargin x={12} y={12} />
        </Touchable>
      )}
    </View>
    {children}
  </View>
);

type CarouselProps = {
  items: MarketItem[];
  /**
   * Has to fill the width it is given, since the strip fixes the width of the wrapper and not of
   * the card.
   */
  card: (item: MarketItem) => ReactNode;
  /** One card across, not two. Either way the edge of the next one shows that there is more. */
  isWide?: boolean;
};

export function Carousel({ items, card, isWide = false }: CarouselProps) {
  // Follows the window, so the cards are sized anew when the phone turns.
  const room = useWindowDimensions().width - 2 * spacing.screen;
  // With a room of 358 and a gap of 8, a wide card gets 308, and a narrow one 350 / 2.15, which
  // rounds to 163. Two narrow cards and their gaps then take 342, and the third begins within the
  // remaining 16. The snap interval must remain this width plus the gap between cards, or the
  // strip would stop further off the card's edge with every card.
  const width = Math.round(isWide ? room * 0.86 : (room - spacing.sm) / 2.15);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      snapToInterval={width + spacing.sm}
      decelerationRate="fast"
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {items.map((item) => (
        <View key={item.ulid} style={{ width }}>
          {card(item)}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The whole card is one button: the icon, the texts and the arrow have no presses of their own.
 */
export const AdvertiseCard = ({ title, body, onPress }: { title: string; body: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.advertise}>
    <IconTile size={44} background="rgba(255,255,255,0.12)">
      <Megaphone size={22} color={colors.onDark} />
    </IconTile>
    <View style={layout.texts}>
      <AppText variant="cardTitle" color={colors.onDark}>
        {title}
      </AppText>
      <AppText variant="caption" color={colors.onDarkMuted}>
        {body}
      </AppText>
    </View>
    <ChevronRight size={18} color={colors.onDarkMuted} />
  </Touchable>
);

/**
 * A long title shrinks to leave room for the tag and link, and the automatic margin pushes the
 * link to the far end. The margins of the strip and the paddings of the cards use the same
 * spacings and cancel out, so change them in pairs; otherwise the first card no longer lines up
 * with the heading.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  tag: { alignSelf: 'center' },
  link: { marginLeft: 'auto' },
  // Runs to the screen's edges, and leaves room for the cards' shadows.
  strip: { marginHorizontal: -spacing.screen, marginVertical: -spacing.xs },
  cards: { gap: spacing.sm, paddingHorizontal: spacing.screen, paddingVertical: spacing.xs },
  advertise: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.screen,
    borderRadius: radius.card,
    backgroundColor: colors.ink,
  },
});
