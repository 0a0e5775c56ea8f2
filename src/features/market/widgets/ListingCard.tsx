/*
 * Draws a listing as one large pressable card, with the photos on top and the title, price and
 * facts below. The heart and the message button are touchables inside the outer one, with handlers
 * of their own, and each is drawn only if its handler is given. The card keeps no state: whether
 * the listing is a favorite comes in as a prop, and a press on the heart is only reported to the
 * caller.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  BadgeCheck,
  Card,
  colors,
  dotted,
  Heart,
  MessageCircle,
  radius,
  Star,
  spacing,
  Touchable,
  Video,
} from '@/kit';
import type { ListingCardProps } from '../cards/cardRules';
import { ListingPrice } from '../cards/ListingPrice';
import { ON_PHOTO } from '../cards/photos';
import { Note, Title } from '../cards/pieces';
import { bodyTypeLabel, listingLocationWithCountry, listingPhotos, mileageLabel } from '../labels';
import { ListingPhotoCarousel } from './ListingPhotoCarousel';

/**
 * Each row names a flag of the listing, an icon and a text key. The tags stand on the photo in
 * this order, and a flag that is missing or false draws none. A listing with all three reads
 * Featured, Verified, Video.
 */
const TAGS = [
  ['featured', Star, 'market.featured'],
  ['seller_verified', BadgeCheck, 'market.verified'],
  ['has_video', Video, 'market.videoBadge'],
] as const;

/**
 * Takes the props of the other listing cards, but with `onContact` in place of `onAction`. It may
 * be passed as undefined as well as left out, and both hide the message button.
 */
type LargeCardProps = Omit<ListingCardProps, 'onAction'> & { onContact?: (() => void) | undefined };

/** A listing with its photos first, across the whole width. No screen shows it yet. */
export function ListingCard({ listing, onPress, favorited = false, onToggleFavorite, onContact }: LargeCardProps) {
  const { t, language } = useTexts();
  // A listing without a body type skips the lookup of a label, and the line of facts closes up
  // around the gap: "120,000 km · Canada".
  const bodyType = listing.body_type && bodyTypeLabel(listing.body_type, t);
  return (
    <Touchable onPress={onPress} pressedOpacity={0.95}>
      <Card elevation="list" padded={false} style={styles.card}>
        <View style={styles.cover}>
          <ListingPhotoCarousel photos={listingPhotos(listing)} />
          {onToggleFavorite && (
            <Touchable
              accessibilityRole="imagebutton"
              aria-label={t(favorited ? 'market.unfavorite' : 'market.favorite')}
              onPress={onToggleFavorite}
              style={styles.heart}
            >
              <Heart
                size={20}
                color={favorited ? colors.danger : colors.onDark}
                fill={favorited ? colors.danger : ON_PHOTO}
              />
            </Touchable>
          )}
          <View style={styles.tags}>
            {TAGS.filter(([flag]) => listing[flag]).map(([flag, Icon, text]) => (
              <View key={flag} style={[styles.line, styles.tag]}>
                <Icon size={11} color={colors.onDark} />
                <AppText variant="badge" color={colors.onDark}>
                  {t(text)}
                </AppText>
              </View>
            ))}
          </View>
        </View>
        <View style={styles.body}>
          <Title text={listing.title} />
          <ListingPrice
            cents={listing.price_cents}
            period={listing.price_period}
            variant="h1"
            color={colors.accentPurple}
          />
          <Note text={dotted(mileageLabel(listing, t, language), bodyType, listingLocationWithCountry(listing, t))} />
          {onContact && (
            <Touchable role="link" onPress={onContact} style={[styles.line, styles.contact]}>
              <MessageCircle size={16} color={colors.accentPurple} />
              <AppText variant="label" color={colors.accentPurple}>
                {t('market.detail.message')}
              </AppText>
            </Touchable>
          )}
        </View>
      </Card>
    </Touchable>
  );
}

/**
 * The cover needs a height of its own, because a carousel of several photos is positioned
 * absolutely and adds none. Its ratio derives the height from the width, so a card 320 wide has a
 * cover 180 high. The heart and the tags are placed against the cover's edges, not the card's.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  cover: { aspectRatio: 16 / 9 },
  heart: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    padding: 7,
    borderRadius: radius.full,
    backgroundColor: ON_PHOTO,
  },
  // Above the dots.
  tags: { position: 'absolute', left: spacing.sm, bottom: spacing.lg, flexDirection: 'row', gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.xs },
  tag: { paddingVertical: 3, paddingHorizontal: 6, borderRadius: radius.badge, backgroundColor: ON_PHOTO },
  body: { padding: spacing.md, gap: 6 },
  contact: { minHeight: 44, borderWidth: 1.5, borderColor: colors.accentPurple, borderRadius: radius.full },
});
