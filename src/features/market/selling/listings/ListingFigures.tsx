/*
 * Draws four counts in a row of equal widths, with an icon beside each number. A screen reader
 * meets an icon and its number as one labelled image, such as "Views: 7".
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, Eye, Heart, MessageCircle, Phone, spacing } from '@/kit';
import type { MyListing } from '../../sellerRecords';

/** How buyers have answered a listing. */
export function ListingFigures({ listing: { stats, views_count, leads_count } }: { listing: MyListing }) {
  const { t } = useTexts();
  // Views and messages fall back to the listing's own counts; favorites and calls have no such
  // fallback. Without stats, a views_count of 7 and a leads_count of 2 give 7, 0, 2, 0. A 0 in the
  // stats is kept, because ?? passes over null and undefined alone.
  const figures = [
    ['views', Eye, stats?.views ?? views_count ?? 0],
    ['favorites', Heart, stats?.favorites ?? 0],
    ['messages', MessageCircle, stats?.responses ?? leads_count ?? 0],
    ['calls', Phone, stats?.phone_reveals ?? 0],
  ] as const;
  return (
    <View style={styles.row}>
      {figures.map(([name, Icon, count]) => (
        <View
          key={name}
          accessible
          role="img"
          aria-label={`${t(`market.my.stat.${name}`)}: ${count}`}
          style={styles.figure}
        >
          <Icon size={15} color={colors.muted3} />
          <AppText variant="label">{count}</AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.hairline3,
  },
  figure: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
});
