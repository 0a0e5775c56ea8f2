/*
 * Draws one job row as a card, from top to bottom: banner, badge with date and heart, names with a
 * thumbnail, pay, terms, excerpt and place. The promotion tier is worked out first, since it
 * decides both the border and where the cover goes. Taps are only passed on to the handlers in the
 * props, and the card keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, radius, spacing } from '@/kit';
import { jobPayLabel, listingLocation } from '../labels';
import type { JobRow } from '../records';
import { PromotionBadge } from './badges';
import { type CardProps, promotionOf } from './cardRules';
import { FittedPhoto, MarketPicture } from './photos';
import {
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

export function JobListingCard({ row, onPress, onAction, favorited, onToggleFavorite }: CardProps & { row: JobRow }) {
  const { t, language } = useTexts();
  // Null for a job without a promotion, which leaves out the border and the banner.
  const tier = promotionOf(row);
  const pay = jobPayLabel(row, t, language);
  // With a tier and a cover but no logo there is a banner and no thumbnail; without a tier the
  // cover becomes the thumbnail. A logo always takes the thumbnail, and is fitted whole with
  // 'contain' so that its edges aren't cut.
  const { cover_url: cover, company_logo_url: logo, min_experience_years: years } = row;
  // A promoted job's cover is its banner, and shows once.
  const thumbnail = logo || (tier ? null : cover);
  // Zero years counts as no demand and gives null. The flatMap below drops null and empty terms,
  // so they leave no empty chip.
  const terms = [row.employment_type, row.home_time, years ? t('market.cards.experience', { count: years }) : null];
  // The states stand in for the place only when the row has no location of its own: TX and OK then
  // read "TX, OK". The apply button needs onAction.
  return (
    <Surface onPress={onPress} style={tier && styles.promoted}>
      {tier && cover ? <FittedPhoto uri={cover} style={styles.banner} /> : null}
      <View style={styles.body}>
        <Ends
          left={<PromotionBadge tier={tier} />}
          right={
            <View style={styles.corner}>
              <Published at={row.published_at} />
              <FavoriteButton favorited={favorited} onToggle={onToggleFavorite} />
            </View>
          }
        />
        <Ends
          left={
            <View style={styles.names}>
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
        <Note text={row.excerpt} lines={2} />
        <Ends
          left={<Location text={listingLocation(row) ?? row.states?.join(', ')} />}
          right={onAction && <SmallButton label={t('jobs.apply')} onPress={onAction} />}
        />
      </View>
    </Surface>
  );
}

const styles = StyleSheet.create({
  promoted: { borderWidth: 1.5, borderColor: colors.accentPurple },
  banner: { aspectRatio: 16 / 7 },
  body: { padding: spacing.md, gap: 6 },
  corner: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  names: { gap: spacing.xs },
  thumbnail: { width: 64, height: 48, borderRadius: radius.badge },
});
