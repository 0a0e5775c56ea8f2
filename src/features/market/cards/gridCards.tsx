/*
 * Draws the cards of the grid layout in two layers. GridCard gives every card its frame: picture
 * on top, badge and heart over it, title and details below. GoodsCard fills that frame with a
 * cover and a price for equipment and parts, while services use the frame directly with a logo and
 * the seller. The exported cards add just the lines that differ.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Avatar, dotted, spacing } from '@/kit';
import { listingLocation, mileageLabel } from '../labels';
import { LIGHT_BLUE, PromotionBadge } from './badges';
import { type ListingCardProps, partsSubtitle, promotionOf } from './cardRules';
import { ListingPrice } from './ListingPrice';
import { MarketPicture, Photo, VideoMark } from './photos';
import { FavoriteButton, Note, SellerLine, Surface, Title } from './pieces';

/**
 * The whole set of props is handed on, so the handlers reach GridCard without being named here.
 */
export function EquipmentGridCard(card: ListingCardProps) {
  const { t, language } = useTexts();
  const { listing } = card;
  return (
    <GoodsCard {...card}>
      <Note text={dotted(listingLocation(listing), mileageLabel(listing, t, language))} />
    </GoodsCard>
  );
}

/**
 * The subtitle and the place get a line each, where equipment joins place and mileage in one.
 */
export function PartsListingCard(card: ListingCardProps) {
  const { t } = useTexts();
  return (
    <GoodsCard {...card}>
      <Note text={partsSubtitle(card.listing, t)} />
      <Note text={listingLocation(card.listing)} />
    </GoodsCard>
  );
}

/**
 * Shows no price, even when the listing has one.
 */
export function ServiceGridCard(card: ListingCardProps) {
  const { t } = useTexts();
  const { cover_url, seller_name, seller_verified, title } = card.listing;
  // The initials come from the seller, or from the title when no seller is named: "Tow" gives T.
  // The empty string only satisfies Avatar when both are missing.
  const logo = cover_url ? <MarketPicture uri={cover_url} /> : <Avatar name={seller_name || title || ''} size={56} />;
  return (
    <GridCard {...card} picture={logo}>
      <SellerLine name={seller_name} verified={seller_verified} />
      <Note text={listingLocation(card.listing) ?? t('market.cards.nationwide')} />
    </GridCard>
  );
}

/**
 * The price comes before the children, so the lines a card adds always stand under it.
 */
function GoodsCard({ children, ...card }: ListingCardProps & { children: ReactNode }) {
  const { cover_url, has_video, price_cents, price_period } = card.listing;
  const cover = (
    <>
      <Photo uri={cover_url} />
      <VideoMark shown={has_video} />
    </>
  );
  return (
    <GridCard {...card} picture={cover}>
      <ListingPrice cents={price_cents} period={price_period} variant="h3" compact />
      {children}
    </GridCard>
  );
}

/**
 * Of the handlers only onPress and onToggleFavorite are used; onAction may arrive in the rest, but
 * a grid card has no small button.
 */
function GridCard({
  listing,
  picture,
  children,
  ...card
}: ListingCardProps & Record<'picture' | 'children', ReactNode>) {
  // The badge and the heart come after the picture, because later siblings are drawn on top. Both
  // are positioned absolutely and take no room from it.
  return (
    <Surface onPress={card.onPress} style={styles.card}>
      <View style={styles.picture}>
        {picture}
        <View style={styles.badge}>
          <PromotionBadge tier={promotionOf(listing)} />
        </View>
        <View style={styles.heart}>
          <FavoriteButton title={listing.title} favorited={card.favorited} onToggle={card.onToggleFavorite} onPhoto />
        </View>
      </View>
      <View style={styles.texts}>
        <Title text={listing.title} />
        {children}
      </View>
    </Surface>
  );
}

/**
 * The picture area is centered for the sake of the avatar, which is smaller than the area and sits
 * in the middle of the blue ground.
 */
const styles = StyleSheet.create({
  // As tall as the card beside it.
  card: { flexGrow: 1 },
  picture: { aspectRatio: 4 / 3, alignItems: 'center', justifyContent: 'center', backgroundColor: LIGHT_BLUE },
  badge: { position: 'absolute', top: spacing.sm, left: spacing.sm },
  heart: { position: 'absolute', top: spacing.sm, right: spacing.sm },
  texts: { padding: 10, gap: spacing.xs },
});
