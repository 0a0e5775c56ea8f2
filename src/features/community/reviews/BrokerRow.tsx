import { Pressable, StyleSheet } from 'react-native';
import { query } from '@/core/api/address';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, RatingStar, spacing, TouchMargin } from '@/kit';
import { useReviews } from './queries';
import type { Broker } from './records';

/** Names a load's broker and leads to its reviews and contact. */
export function BrokerRow({ broker }: { broker: Broker }) {
  const { t } = useTexts();
  const router = useRouter();
  const { company, mc_number, phone, phone_ext, email, contact_name } = broker;
  const subject = { type: 'broker', id: mc_number || company, name: company } as const;
  const { summary } = useReviews(subject);
  const rating = summary && summary.count > 0 ? summary.rating : broker.rating;
  const contact = { phone, ext: phone_ext, email, mc: mc_number, contact: contact_name };
  return (
    <Pressable
      role="button"
      aria-label={`${t('reviews.broker')}: ${company}`}
      onPress={() => router.push(`/reviews${query({ ...subject, ...contact })}`)}
      testID="broker-row"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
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
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  pressed: { opacity: 0.7 },
  company: { flexShrink: 1 },
});
