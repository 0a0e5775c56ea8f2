/*
 * Holds the small pieces that the facility views put together into rows of facts. `Facts` is the
 * wrapping row, `Fact` is an icon with a caption, and the median wait is built from it. The pieces
 * for a wait and a Google rating draw nothing when their value is missing, so callers can place
 * them without a check.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Clock, colors, dotted, type LucideIcon, layout } from '@/kit';
import { formatRating } from './labels';
import type { Facility } from './records';

export const Facts = ({ children }: { children: ReactNode }) => (
  <View style={[layout.rowSm, layout.wrapping]}>{children}</View>
);

export const Fact = ({ icon: Icon, text }: { icon: LucideIcon; text: string }) => (
  <View style={layout.rowXs}>
    <Icon size={13} color={colors.muted3} />
    <AppText variant="caption">{text}</AppText>
  </View>
);

/**
 * The check is for null, so a median of 0 minutes is still shown.
 */
export function MedianWait({ minutes }: { minutes: number | null }) {
  const { t } = useTexts();
  return minutes == null ? null : <Fact icon={Clock} text={t('facilities.waitMedian', { minutes })} />;
}

export function GoogleRating({ facility: { google_rating, google_attribution } }: { facility: Facility }) {
  const { t } = useTexts();
  if (google_rating == null) return null;
  // A rating of 4 is written as 4.0. The attribution beside it falls back to a translated one when
  // the record's is null or empty.
  const rating = t('facilities.googleRating', { rating: formatRating(google_rating) });
  return (
    <AppText variant="caption" color={colors.muted3}>
      {dotted(rating, google_attribution || t('facilities.googleAttribution'))}
    </AppText>
  );
}
