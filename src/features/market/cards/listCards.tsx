import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Avatar, formatCents, radius, spacing, useLineLimit } from '@/kit';
import { listingLocation } from '../labels';
import { PromotionBadge } from './badges';
import { cardTypeOf, equipmentSubtitle, type ListingCardProps, partsSubtitle, promotionOf } from './cardRules';
import { ListingPrice } from './ListingPrice';
import { MarketPicture, Photo, VideoMark } from './photos';
import {
  CardChip,
  ChipRow,
  Ends,
  FavoriteButton,
  Location,
  Note,
  Published,
  SellerLine,
  SmallButton,
  Surface,
  Title,
} from './pieces';

/** Parts take it too, with a subtitle of their own. */
export function EquipmentListCard({ listing, onPress, favorited, onToggleFavorite }: ListingCardProps) {
  const { t } = useTexts();
  const lines = useLineLimit();
  const subtitle = cardTypeOf(listing) === 'parts' ? partsSubtitle : equipmentSubtitle;
  return (
    <Surface onPress={onPress} style={styles.equipment}>
      <View style={styles.cover}>
        <View style={styles.coverShape} />
        <Photo uri={listing.cover_url} />
        <VideoMark shown={listing.has_video} />
      </View>
      <View style={[styles.texts, styles.beside]}>
        <Ends
          left={<PromotionBadge tier={promotionOf(listing)} />}
          right={<FavoriteButton favorited={favorited} onToggle={onToggleFavorite} />}
        />
        <Title text={listing.title} />
        <ListingPrice cents={listing.price_cents} period={listing.price_period} variant="h3" compact />
        <Note text={subtitle(listing, t)} lines={lines} />
        <Ends left={<Location text={listingLocation(listing)} />} right={<Published at={listing.published_at} />} />
      </View>
    </Surface>
  );
}

export function ServiceListingCard({ listing, onPress, onAction, favorited, onToggleFavorite }: ListingCardProps) {
  const { t, language } = useTexts();
  const { cover_url, seller_name, title, price_cents } = listing;
  const chips = (
    <ChipRow>
      <CardChip text={listingLocation(listing) ?? t('market.cards.nationwide')} />
      {price_cents == null ? null : (
        <CardChip text={t('market.cards.from', { price: formatCents(price_cents, 'USD', language) })} isGood />
      )}
    </ChipRow>
  );
  return (
    <Surface onPress={onPress} style={styles.service}>
      <View style={styles.head}>
        {cover_url ? (
          <MarketPicture uri={cover_url} style={styles.logo} />
        ) : (
          <Avatar name={seller_name || title || ''} />
        )}
        <View style={styles.texts}>
          <PromotionBadge tier={promotionOf(listing)} />
          <Title text={title} />
          <SellerLine name={seller_name} verified={listing.seller_verified} />
        </View>
        <FavoriteButton favorited={favorited} onToggle={onToggleFavorite} />
      </View>
      <Note text={listing.excerpt} lines={2} />
      <Ends left={chips} right={onAction && <SmallButton label={t('market.cards.contact')} onPress={onAction} />} />
    </Surface>
  );
}

const styles = StyleSheet.create({
  equipment: { flexDirection: 'row' },
  // At least 4:3, and as tall as the texts beside it.
  cover: { width: '38%', minHeight: 112 },
  coverShape: { aspectRatio: 4 / 3 },
  texts: { flex: 1, gap: spacing.xs },
  beside: { paddingVertical: 10, paddingHorizontal: spacing.md },
  service: { padding: spacing.md, gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  logo: { width: 44, height: 44, borderRadius: radius.iconTile },
});
