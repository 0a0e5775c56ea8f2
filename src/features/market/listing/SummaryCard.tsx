/*
 * Shows the head of a listing: badges, title, price and a row of facts. It keeps no state and
 * works out each part from the listing, leaving out what is not known.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, colors, Eye, layout, numberFormat, spacing } from '@/kit';
import { PromotionBadge, VerifiedBadge } from '../cards/badges';
import { ListingPrice } from '../cards/ListingPrice';
import { Location, Published } from '../cards/pieces';
import { kindLabel, listingLocationWithCountry } from '../labels';
import type { ListingDetail } from '../records';

export function SummaryCard({ listing }: { listing: ListingDetail }) {
  const { t, language } = useTexts();
  // The seller may be absent, hence the optional reads below: no verified badge and no name are
  // shown then.
  const { kind, seller, views_count: views } = listing;
  // A named promotion wins over the plain featured flag, and null stands for neither. The seller's
  // name appears under the title for a service alone. A view count of 0 is hidden just like a
  // missing one.
  return (
    <Card style={layout.stackSm}>
      <View style={styles.badges}>
        <PromotionBadge tier={listing.promotion || (listing.featured ? 'featured' : null)} />
        <Badge>{kindLabel(kind, t)}</Badge>
        {seller?.verified ? <VerifiedBadge /> : null}
      </View>
      <AppText variant="h2" role="heading">
        {listing.title}
      </AppText>
      {kind === 'service' && seller?.name ? <AppText color={colors.muted}>{seller.name}</AppText> : null}
      <ListingPrice cents={listing.price_cents} period={listing.price_period} variant="h1" compact />
      <View style={styles.facts}>
        <Location text={listingLocationWithCountry(listing, t)} />
        <Published at={listing.published_at} />
        {views ? (
          <View style={layout.rowXs} testID="listing-views">
            <Eye size={13} color={colors.muted} />
            <AppText variant="caption">{numberFormat(language).format(views)}</AppText>
          </View>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * Both rows wrap, so a long place name or several badges move to a new line and are not squeezed.
 */
const styles = StyleSheet.create({
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.md, rowGap: spacing.xs },
});
