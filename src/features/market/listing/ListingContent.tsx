/*
 * Lays out the body of a listing from top to bottom: summary, key specs, description, video, full
 * specs, seller, similar listings and the link for reporting. The specs are worked out once and
 * feed both the short card near the top and the full one further down. The parts that depend on
 * optional data are left out when it is missing, so a sparse listing has no empty headings.
 * Nothing is fetched here; the listing comes complete from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, Flag, layout, Play, radius, spacing, Touchable } from '@/kit';
import { MarketItemCard } from '../cards/MarketItemCard';
import { MarketPicture, ON_PHOTO } from '../cards/photos';
import { Block } from '../home/blocks';
import { MutedBanner } from '../MutedBanner';
import { openSite } from '../openSite';
import type { ListingDetail, ListingVideo } from '../records';
import { useMarketLinks } from '../useMarketLinks';
import { SellerCard } from './SellerCard';
import { SummaryCard } from './SummaryCard';
import { KeySpecsCard, SpecsCard } from './specCards';
import { keySpecs, specSections } from './specs';

/**
 * The caller owns both the muted state and what happens on a report. Here the state only adds the
 * banner; it doesn't turn off any button.
 */
type ListingContentProps = { listing: ListingDetail; isMuted: boolean; onReport: () => void };

/** All that is known of a listing, below its photos. */
export function ListingContent({ listing, isMuted, onReport }: ListingContentProps) {
  const { t, language } = useTexts();
  // Similar listings open through openListing, while the apply button of a job goes to openJob
  // with the same ulid, since a job has a screen for applying.
  const { openListing, openJob } = useMarketLinks();
  // Each of these may be absent and is tested before its block. A seller without a name counts as
  // absent too, and so does an empty list of similar listings.
  const { description, video, seller, similar } = listing;
  // Built anew on each render, so the labels follow a change of language. With no sections the
  // block of full specs is left out.
  const sections = specSections(listing, t, language);
  return (
    <>
      <SummaryCard listing={listing} />
      {isMuted && <MutedBanner text={t('market.detail.mutedBanner')} />}
      <KeySpecsCard rows={keySpecs(sections)} />
      {description ? (
        <Card style={layout.stackSm}>
          <AppText variant="h3" role="heading" aria-level={2}>
            {t('market.detail.descriptionTitle')}
          </AppText>
          <AppText style={styles.prose}>{description}</AppText>
        </Card>
      ) : null}
      {listing.kind === 'job' && <Button label={t('market.detail.apply')} onPress={() => openJob(listing.ulid)} />}
      {video && (
        <Block title={t('market.detail.videoTitle')}>
          <VideoTile video={video} />
        </Block>
      )}
      {sections.length > 0 && (
        <Block title={t('market.detail.specsTitle')}>
          <SpecsCard sections={sections} />
        </Block>
      )}
      {seller?.name ? (
        <Block title={t('market.detail.sellerTitle')}>
          <SellerCard seller={seller} />
        </Block>
      ) : null}
      {similar?.length ? (
        <Block title={t('market.detail.similarTitle')}>
          {similar.map((item) => (
            <MarketItemCard key={item.ulid} item={item} onPress={() => openListing(item.ulid)} />
          ))}
        </Block>
      ) : null}
      <Touchable onPress={onReport} style={[layout.rowSm, styles.report]} testID="listing-report">
        <Flag size={14} color={colors.muted} />
        <AppText variant="caption">{t('market.detail.reportTitle')}</AppText>
      </Touchable>
    </>
  );
}

/** The app has no player: another app or the browser shows the video. */
function VideoTile({ video: { url, poster_url } }: { video: ListingVideo }) {
  // The title is spoken as the name of the tile, which has no text of its own. Without a poster
  // the dark background shows behind the play sign, and without an address a press does nothing.
  const { t } = useTexts();
  return (
    <Touchable
      role="link"
      aria-label={t('market.detail.videoTitle')}
      onPress={() => url && void openSite(url)}
      style={styles.video}
    >
      {poster_url ? <MarketPicture uri={poster_url} /> : null}
      <View style={styles.play}>
        <Play size={26} color={colors.onDark} fill={colors.onDark} />
      </View>
    </Touchable>
  );
}

/**
 * The video tile has a fixed height, so a poster that loads late doesn't move the content below.
 * Clipping the overflow cuts the picture to the rounded corners, and the report link is kept at
 * least 44 high to be easy to hit.
 */
const styles = StyleSheet.create({
  prose: { lineHeight: 20 },
  report: { alignSelf: 'center', minHeight: 44, paddingHorizontal: spacing.screen },
  video: {
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.card,
    backgroundColor: colors.ink,
  },
  play: {
    padding: spacing.screen,
    borderWidth: 2,
    borderColor: colors.onDark,
    borderRadius: radius.full,
    backgroundColor: ON_PHOTO,
  },
});
