/*
 * Shows a facility's figures in one card: rating, review count and category first, then parking,
 * overnight share and median wait, with the Google rating last. It reads them from the record it
 * is given and fetches nothing itself.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, layout, RatingStar } from '@/kit';
import { Facts, GoogleRating, MedianWait } from './facts';
import { categoryLabel, formatRating, parkingLabel } from './labels';
import type { Facility } from './records';

export function FacilityFigures({ facility }: { facility: Facility }) {
  const { t } = useTexts();
  // `rating` may be null and then shows as a dash. `overnight_pct` is compared with null because 0
  // is a real figure and must still be drawn.
  const { rating, review_count, parking, overnight_pct, median_wait_minutes } = facility.aggregates;
  return (
    <Card style={layout.stackSm} testID="facility-aggregates">
      <Facts>
        <RatingStar size={22} />
        <AppText variant="h1">{formatRating(rating)}</AppText>
        <AppText variant="caption">{t('facilities.reviewCount', { count: review_count })}</AppText>
        {facility.category ? <Badge style={styles.category}>{categoryLabel(facility.category, t)}</Badge> : null}
      </Facts>
      <Facts>
        {parking ? <Badge tone="info">{parkingLabel(parking, t)}</Badge> : null}
        {overnight_pct == null ? null : (
          <AppText variant="caption">{t('facilities.overnightPct', { pct: overnight_pct })}</AppText>
        )}
        <MedianWait minutes={median_wait_minutes} />
      </Facts>
      <GoogleRating facility={facility} />
    </Card>
  );
}

/**
 * The automatic left margin takes up the free width, which pushes the category to the end of its
 * row.
 */
const styles = StyleSheet.create({ category: { alignSelf: 'center', marginLeft: 'auto' } });
