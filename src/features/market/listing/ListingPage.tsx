/*
 * Puts one listing on screen and keeps the state that its parts share: which of the share and
 * report sheets is open, the scroll position's ref, and the contact object from useContact. That
 * object goes to the content, the footer and the compose sheet, so a muted account shows in the
 * content and the footer alike. Whether there are photos decides the layout: with them the gallery
 * carries the back button and the actions, without them AppHeader does. The listing itself comes
 * in as a prop and is not loaded here.
 */
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppHeader } from '@/core/screen/AppHeader';
import { useTexts } from '@/i18n/i18n';
import { ChevronLeft, ContentSheet, colors, Heart, MoreHorizontal, Screen, Share2, spacing } from '@/kit';
import { ON_PHOTO } from '../cards/photos';
import { useToggleMarketFavorite } from '../favorites/queries';
import { PhotoGallery } from '../gallery/PhotoGallery';
import type { ListingDetail, MarketItem } from '../records';
import { ShareSheet } from '../share/ShareSheet';
import { ComposeSheet } from './ComposeSheet';
import { ContactFooter } from './ContactFooter';
import { ListingContent } from './ListingContent';
import { ReportSheet } from './ReportSheet';
import { RoundButton } from './RoundButton';
import { useContact } from './useContact';

/**
 * The content's bottom padding is this height plus the bottom inset plus spacing.lg, so that the
 * last lines can be scrolled clear of the footer, which is laid out outside the scrolling sheet.
 */
const FOOTER_HEIGHT = 64;

/** The listing as it stands among the favourites until the server has listed them again. */
const summaryOf = ({ photos, seller, similar: _, ...listing }: ListingDetail): MarketItem => ({
  ...listing,
  cover_url: photos?.[0]?.url ?? null,
  seller_verified: seller?.verified ?? false,
});

/** A listing with all that a buyer can do with it. Its photos take the place of the header. */
export function ListingPage({ listing, onBack }: { listing: ListingDetail; onBack: () => void }) {
  const { t } = useTexts();
  const { top, bottom } = useSafeAreaInsets();
  const { ulid } = listing;
  // A null or absent list becomes an empty one, which makes hasPhotos false and chooses the layout
  // with the header.
  const photos = listing.photos ?? [];
  const hasPhotos = photos.length > 0;
  const favorited = listing.favorited ?? false;
  const scroll = useRef<ScrollView>(null);
  // One value serves both sheets, so opening one closes the other, and null means that neither is
  // open.
  const [sheet, setSheet] = useState<'share' | 'report' | null>(null);
  // The toggle is given the state before the tap: with favorited true, the tap removes the listing
  // from the favourites.
  const { mutate: toggleFav } = useToggleMarketFavorite();
  // The banner is the only word of the refusal: it has to come into view.
  const contact = useContact(ulid, () => scroll.current?.scrollTo({ y: hasPhotos ? 240 : 0 }));

  // Built once and placed in one of two spots, the header or the bar over the photos. isLight
  // follows hasPhotos, so the buttons suit the ground they stand on.
  const actions = (
    <View style={styles.actions}>
      <RoundButton
        icon={Heart}
        label={t(favorited ? 'market.unfavorite' : 'market.favorite')}
        fill={favorited ? colors.danger : undefined}
        isLight={!hasPhotos}
        onPress={() => toggleFav({ listing: summaryOf(listing), favorited })}
      />
      <RoundButton
        icon={Share2}
        label={t('market.detail.share')}
        isLight={!hasPhotos}
        onPress={() => setSheet('share')}
      />
      <RoundButton
        icon={MoreHorizontal}
        label={t('market.detail.reportTitle')}
        isLight={!hasPhotos}
        onPress={() => setSheet('report')}
      />
    </View>
  );

  // The photos run up under the status bar, so the button bar is moved down by the top inset. Its
  // box-none lets a swipe between the buttons reach the gallery beneath.
  const gallery = (
    <View>
      <PhotoGallery photos={photos} fullBleed />
      <View style={[styles.bar, { top: top + spacing.sm }]}>
        <RoundButton icon={ChevronLeft} label={t('common.back')} onPress={onBack} />
        {actions}
      </View>
    </View>
  );

  // A job gets no ContactFooter. The shared address uses || and not ??, so an empty share_url also
  // falls back to the app's own link, in which the ulid is encoded.
  return (
    <Screen>
      {!hasPhotos && <AppHeader title={t('market.listingTitle')} onBack={onBack} right={actions} />}
      <ContentSheet
        variant={hasPhotos ? 'flat' : 'overlay'}
        header={hasPhotos && gallery}
        scrollRef={scroll}
        contentStyle={[
          styles.content,
          hasPhotos && styles.underPhotos,
          { paddingBottom: FOOTER_HEIGHT + bottom + spacing.lg },
        ]}
      >
        <ListingContent listing={listing} isMuted={contact.isMuted} onReport={() => setSheet('report')} />
      </ContentSheet>
      {hasPhotos && <View style={[styles.statusGround, { height: top }]} />}
      {listing.kind !== 'job' && <ContactFooter listing={listing} contact={contact} />}
      <ComposeSheet contact={contact} />
      <ShareSheet
        visible={sheet === 'share'}
        onClose={() => setSheet(null)}
        title={listing.title ?? ''}
        url={listing.share_url || `tarvelo://market/${encodeURIComponent(ulid)}`}
      />
      <ReportSheet ulid={ulid} visible={sheet === 'report'} onClose={() => setSheet(null)} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: 6 },
  bar: {
    position: 'absolute',
    left: spacing.screen,
    right: spacing.screen,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  // The phone's clock is white, and without a header a bright photo or the page itself runs under it.
  statusGround: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: ON_PHOTO, pointerEvents: 'none' },
  content: { gap: spacing.screen },
  underPhotos: { paddingTop: spacing.screen },
});
