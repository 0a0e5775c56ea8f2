/*
 * Draws the full-width cards: equipment and parts with a cover beside the texts, services with a
 * logo above a foot, and jobs with an optional banner. Each works out its labels from the row and
 * then lays out the shared pieces. Services and jobs end in the same Foot, which holds the excerpt
 * and the action button. No card keeps state of its own; whether the heart is filled comes in
 * through the props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Avatar, colors, formatCents, layout, radius, spacing, useLineLimit } from '@/kit';
import { jobPayLabel, listingLocation } from '../labels';
import type { JobRow } from '../records';
import { PromotionBadge } from './badges';
import {
  type CardProps,
  cardTypeOf,
  equipmentSubtitle,
  type ListingCardProps,
  partsSubtitle,
  promotionOf,
} from './cardRules';
import { ListingPrice } from './ListingPrice';
import { FittedPhoto, MarketPicture, Photo, VideoMark } from './photos';
import {
  CardChip,
  ChipRow,
  Chips,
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
  const { t, language } = useTexts();
  // Limits the subtitle alone; the other texts keep the limits of their own pieces.
  const lines = useLineLimit();
  // Both functions can be called in the same way below, as partsSubtitle just ignores the language
  // it is given. Parts read like "Used · Mack", equipment like "2019 · 0 mi · Day Cab".
  const subtitle = cardTypeOf(listing) === 'parts' ? partsSubtitle : equipmentSubtitle;
  // The small action button has no place on this card, so onAction isn't taken from the props.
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
          right={<FavoriteButton title={listing.title} favorited={favorited} onToggle={onToggleFavorite} />}
        />
        <Title text={listing.title} />
        <ListingPrice cents={listing.price_cents} period={listing.price_period} variant="h3" compact />
        <Note text={subtitle(listing, t, language)} lines={lines} />
        <Ends left={<Location text={listingLocation(listing)} />} right={<Published at={listing.published_at} />} />
      </View>
    </Surface>
  );
}

/**
 * The price is a chip that starts with "From", and the rent period isn't shown: 95000 cents a day
 * reads "From $950.00".
 */
export function ServiceListingCard({ listing, onPress, onAction, favorited, onToggleFavorite }: ListingCardProps) {
  const { t, language } = useTexts();
  // The price is compared with null further down, so a price of 0 still gets its chip and only a
  // missing one leaves it out. A missing location, on the other hand, is replaced by the text for
  // nationwide.
  const { cover_url, seller_name, title, price_cents } = listing;
  return (
    <Surface onPress={onPress} style={styles.service}>
      <View style={layout.pair}>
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
        <FavoriteButton title={title} favorited={favorited} onToggle={onToggleFavorite} />
      </View>
      <Foot excerpt={listing.excerpt} action={t('market.cards.contact')} onAction={onAction}>
        <ChipRow>
          <CardChip text={listingLocation(listing) ?? t('market.cards.nationwide')} />
          {price_cents == null ? null : (
            <CardChip text={t('market.cards.from', { price: formatCents(price_cents, 'USD', language) })} isGood />
          )}
        </ChipRow>
      </Foot>
    </Surface>
  );
}

/**
 * Used for both layouts, since MarketItemCard picks it before it looks at the layout.
 */
export function JobListingCard({ row, onPress, onAction, favorited, onToggleFavorite }: CardProps & { row: JobRow }) {
  const { t, language } = useTexts();
  // One value steers the border, the badge, the banner and the thumbnail, so they can't disagree
  // about whether the job is promoted.
  const tier = promotionOf(row);
  const pay = jobPayLabel(row, t, language);
  // A promoted job with a cover and a logo shows both, the cover as banner and the logo as
  // thumbnail. With a cover alone it shows just the banner, and an unpromoted job shows that cover
  // as its thumbnail. A logo is fitted whole, a cover fills the frame and may be cropped.
  const { cover_url: cover, company_logo_url: logo, min_experience_years: years } = row;
  // A promoted job's cover is its banner, and shows once.
  const thumbnail = logo || (tier ? null : cover);
  // Years of 0 give null, so no chip asks for experience, while 1 gives "1+ year". Terms that are
  // null or empty are dropped before Chips gets them.
  const terms = [row.employment_type, row.home_time, years ? t('market.cards.experience', { count: years }) : null];
  // The job's own location comes first: with the state IN and the states list TX it reads "IN".
  // The list is used only without a location, as in "TX, OK".
  return (
    <Surface onPress={onPress} style={tier && styles.promoted}>
      {tier && cover ? <FittedPhoto uri={cover} style={styles.banner} /> : null}
      <View style={styles.job}>
        <Ends
          left={<PromotionBadge tier={tier} />}
          right={
            <View style={layout.row}>
              <Published at={row.published_at} />
              <FavoriteButton title={row.title} favorited={favorited} onToggle={onToggleFavorite} />
            </View>
          }
        />
        <Ends
          left={
            <View style={layout.stackXs}>
              <Title text={row.title} />
              <SellerLine name={row.company_name} verified={row.seller_verified} />
            </View>
          }
          right={
            thumbnail ? (
              <MarketPicture uri={thumbnail} fit={logo ? 'contain' : 'cover'} style={styles.thumbnail} />
            ) : null
          }
        />
        {pay ? (
          <AppText variant="h3" color={colors.accentPurple} numberOfLines={1}>
            {pay}
          </AppText>
        ) : null}
        <Chips texts={terms.flatMap((term) => term || [])} />
        <Foot excerpt={row.excerpt} action={t('jobs.apply')} onAction={onAction}>
          <Location text={listingLocation(row) ?? row.states?.join(', ')} />
        </Foot>
      </View>
    </Surface>
  );
}

/**
 * Taking onAction from CardProps keeps its type the same as that of the cards that pass it on.
 */
type FootProps = Pick<CardProps, 'onAction'> & {
  excerpt: string | null | undefined;
  /** What the small button says. */
  action: string;
  /**
   * Drawn at the left end, across from the button: chips for a service, the place for a job.
   */
  children: ReactNode;
};

/**
 * The button appears only with a handler, so a caller that passes no onAction gets the same foot
 * without it, and its label goes unused.
 */
const Foot = ({ excerpt, action, onAction, children }: FootProps) => (
  <>
    <Note text={excerpt} lines={2} />
    <Ends left={children} right={onAction && <SmallButton label={action} onPress={onAction} />} />
  </>
);

/**
 * In a card 400 wide the cover is 152 wide, and coverShape makes it 114 high. At 300 the shape
 * would give only 85.5, so the minimum of 112 takes over. Because coverShape is an ordinary child,
 * the cover can still stretch when the texts are taller.
 */
const styles = StyleSheet.create({
  equipment: { flexDirection: 'row' },
  // At least 4:3, and as tall as the texts beside it.
  cover: { width: '38%', minHeight: 112 },
  coverShape: { aspectRatio: 4 / 3 },
  texts: { flex: 1, gap: spacing.xs },
  beside: { paddingVertical: 10, paddingHorizontal: spacing.md },
  service: { padding: spacing.md, gap: spacing.sm },
  logo: { width: 44, height: 44, borderRadius: radius.iconTile },
  promoted: { borderWidth: 1.5, borderColor: colors.accentPurple },
  banner: { aspectRatio: 16 / 7 },
  job: { padding: spacing.md, gap: 6 },
  thumbnail: { width: 64, height: 48, borderRadius: radius.badge },
});
