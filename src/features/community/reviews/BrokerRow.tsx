/*
 * Shows a broker's company name with its rating and opens the reviews screen on a press. The
 * figure comes from the same `useReviews` query that the reviews screen's list uses, so a review
 * the user has just sent or still has waiting counts here too. A read made for this row also gives
 * a waiting review its chance to go out. The contact details only pass through, as route
 * parameters.
 */
import { StyleSheet } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, layout, RatingStar, Touchable, TouchMargin } from '@/kit';
import { useReviews } from './queries';
import type { Broker } from './records';

/** Names a load's broker and leads to its reviews and contact. */
export function BrokerRow({ broker }: { broker: Broker }) {
  const { t } = useTexts();
  const router = useRouter();
  const { company, mc_number, phone, phone_ext, email, contact_name } = broker;
  // `||` and not `??`, so an empty MC number also falls back to the company name. The id keys both
  // the query and the kept review.
  const subject = { type: 'broker', id: mc_number || company, name: company } as const;
  const { summary } = useReviews(subject);
  // Until the summary is there, or while its count is 0, the load's own figure stands in. With
  // neither, the star is left out.
  const rating = summary && summary.count > 0 ? summary.rating : broker.rating;
  const contact = { phone, ext: phone_ext, email, mc: mc_number, contact: contact_name };
  return (
    <Touchable
      aria-label={`${t('reviews.broker')}: ${company}`}
      aria-valuetext={rating?.toFixed(1) ?? ''}
      onPress={() => router.push({ pathname: '/reviews', params: { ...subject, ...contact } })}
      testID="broker-row"
      pressedOpacity={0.7}
      style={[layout.rowXs, styles.row]}
    >
      <AppText variant="label" color={colors.accentPurple} numberOfLines={1} style={styles.company}>
        {company}
      </AppText>
      {rating == null ? null : (
        <>
          <RatingStar size={12} />
          <AppText variant="caption">{rating.toFixed(1)}</AppText>
        </>
      )}
      <ChevronRight size={14} color={colors.faint2} strokeWidth={2} />
      <TouchMargin x={6} y={6} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, minHeight: 32 },
  company: { flexShrink: 1 },
});
