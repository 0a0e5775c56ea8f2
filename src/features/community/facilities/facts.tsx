import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Clock, colors, type LucideIcon, spacing } from '@/kit';
import { formatRating } from './labels';
import type { Facility } from './records';

export const Facts = ({ children }: { children: ReactNode }) => <View style={styles.facts}>{children}</View>;

export const Fact = ({ icon: Icon, text }: { icon: LucideIcon; text: string }) => (
  <View style={styles.fact}>
    <Icon size={13} color={colors.muted3} />
    <AppText variant="caption">{text}</AppText>
  </View>
);

export function MedianWait({ minutes }: { minutes: number | null }) {
  const { t } = useTexts();
  return minutes == null ? null : <Fact icon={Clock} text={t('facilities.waitMedian', { minutes })} />;
}

export function GoogleRating({ facility: { google_rating, google_attribution } }: { facility: Facility }) {
  const { t } = useTexts();
  if (google_rating == null) return null;
  const rating = t('facilities.googleRating', { rating: formatRating(google_rating) });
  return (
    <AppText variant="caption" color={colors.muted3}>
      {`${rating} · ${google_attribution || t('facilities.googleAttribution')}`}
    </AppText>
  );
}

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  fact: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
