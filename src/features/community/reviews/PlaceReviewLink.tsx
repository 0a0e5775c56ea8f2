/*
 * Shows a place's stars and figure, or an invitation to leave the first review, and opens the
 * reviews screen on a press. The place is identified by a slug of its name and whereabouts, which
 * serves as the subject's id for the query, the kept review and the route alike.
 */
import { StyleSheet } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, joined, layout, Stars, Touchable, TouchMargin } from '@/kit';
import { placeSlug } from './placeSlug';
import { useReviews } from './queries';

/** A place's stars, which lead to its reviews. No screen shows it yet. */
export function PlaceReviewLink({ name, where }: { name: string | null; where: string | null }) {
  const { t } = useTexts();
  const router = useRouter();
  // "Dock 7" in "Springfield, IL" gets the id "dock-7-springfield-il". A different spelling of
  // either part can make it another subject.
  const subject = { type: 'place', id: placeSlug(name, where), name: name ?? '' } as const;
  const { summary } = useReviews(subject);
  // Stands after the hooks, because React needs the same hooks to run in each render, with or
  // without a name.
  if (!name) return null;
  const rating = summary && summary.count > 0 ? summary.rating?.toFixed(1) : t('reviews.leaveShort');
  return (
    <Touchable
      aria-label={t('reviews.title')}
      aria-valuetext={joined([name, rating], ', ')}
      onPress={() => router.push({ pathname: '/reviews', params: subject })}
      testID={`place-link-${subject.id}`}
      style={[layout.rowXs, styles.line]}
    >
      {summary && summary.count > 0 ? (
        <>
          <Stars value={summary.rating} size={12} />
          <AppText variant="caption">{summary.rating?.toFixed(1)}</AppText>
        </>
      ) : (
        <AppText variant="caption" color={colors.accentPurple}>
          {t('reviews.leaveShort')}
        </AppText>
      )}
      <ChevronRight size={14} color={colors.faint2} strokeWidth={2} />
      <TouchMargin x={6} y={6} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ line: { minHeight: 32 } });
