/*
 * Lists a subject's reviews in the order given, each with its stars, author, date and, where
 * present, text and photo. The user's own review may be one that the server lacks, which
 * `useReviews` has laid over the others. `ReviewPhoto` is shared with the form's photo control, so
 * it gets addresses of files on the phone as well as the server's.
 */
import { StyleSheet, View } from 'react-native';
import { protectedSource } from '@/core/api/address';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, dotted, formatDate, layout, radius, Stars } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import type { Review } from './records';
import { isKept } from './rules';

/**
 * The notice that a review wasn't sent depends on its `ulid`: "local-1700000000000" waits on the
 * phone and gets it, while plain "local" is being sent and doesn't.
 */
export function ReviewList({ reviews }: { reviews: Review[] }) {
  const { t, language } = useTexts();
  if (reviews.length === 0) return <AppText variant="caption">{t('reviews.empty')}</AppText>;
  return (
    <View style={layout.stackWide}>
      {reviews.map((review) => (
        <View key={review.ulid} style={layout.stackXs} testID={`review-${review.ulid}`}>
          <View style={layout.rowSm}>
            <Stars value={review.rating} size={13} />
            <AppText variant="caption" color={colors.muted3} align="right" style={layout.fill}>
              {dotted(review.mine ? t('reviews.you') : review.author, formatDate(review.created_at, language))}
            </AppText>
          </View>
          {review.text ? <AppText variant="caption">{review.text}</AppText> : null}
          {review.photo_url ? <ReviewPhoto uri={review.photo_url} /> : null}
          {isKept(review) ? (
            <AppText variant="caption" color={colors.warning}>
              {t('reviews.notSent')}
            </AppText>
          ) : null}
        </View>
      ))}
    </View>
  );
}

export const ReviewPhoto = ({ uri }: { uri: string }) => <Picture {...protectedSource(uri)} style={styles.photo} />;

const styles = StyleSheet.create({
  photo: { width: 120, height: 90, borderRadius: radius.iconTile, backgroundColor: colors.chipBg },
});
