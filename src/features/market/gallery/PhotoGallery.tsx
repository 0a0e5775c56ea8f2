/*
 * Shows photos as a swipeable strip with a counter or dots, and opens a full-screen viewer on a
 * tap. One index drives all of it: swiping the strip or tapping a photo sets it, and the counter,
 * the dots and the viewer's starting page are read from it after it has been limited to the photos
 * that exist. The viewer's own swipes don't come back, so closing it finds the strip where it was.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, radius, spacing, Touchable } from '@/kit';
import { FittedPhoto, ON_PHOTO, Photo } from '../cards/photos';
import { photosInOrder } from '../photoOrder';
import type { ListingPhoto } from '../records';
import { Dots, Pager } from './Pager';
import { PhotoViewer } from './PhotoViewer';

type PhotoGalleryProps = {
  photos: readonly ListingPhoto[];
  /** From edge to edge, with a counter; otherwise within the page's margins, with dots. */
  fullBleed?: boolean;
  /**
   * "contain" applies only to a photo with an address; one without falls back to the same picture
   * component as "cover".
   */
  fit?: 'cover' | 'contain';
};

/** The photos of a listing or a job, one at a time. A tap shows them on the whole screen. */
export function PhotoGallery({ photos, fullBleed = false, fit = 'cover' }: PhotoGalleryProps) {
  const { t } = useTexts();
  const window = useWindowDimensions();
  const [shown, setShown] = useState(0);
  const [isViewing, setIsViewing] = useState(false);

  const sorted = photosInOrder({ photos });
  // The seller may have taken photos away since.
  const current = Math.min(shown, sorted.length - 1);
  const frame = fullBleed ? styles.fullBleed : styles.inset;
  // With no photos `current` is -1, so this return has to come before anything uses it. It also
  // has to stay below the hooks, which must run on every render.
  if (sorted.length === 0) {
    return (
      <View style={frame} testID="gallery-empty">
        <Photo uri={null} iconSize={30} />
      </View>
    );
  }

  const page = ({ url }: ListingPhoto, index: number) => (
    <Touchable
      accessibilityRole="imagebutton"
      aria-label={t('market.detail.openPhoto')}
      onPress={() => {
        // The viewer starts from this index, so it is set together with the flag that opens it.
        setShown(index);
        setIsViewing(true);
      }}
      pressedOpacity={1}
      style={{ height: frame.height }}
    >
      {fit === 'contain' && url ? <FittedPhoto uri={url} style={StyleSheet.absoluteFill} /> : <Photo uri={url} />}
    </Touchable>
  );

  // Inside the margins the strip's width is the window less one screen spacing on either side,
  // which presumes that the parent has exactly those margins. The pager divides the scroll offset
  // by this width, so a mismatch would shift the pages and the counter.
  return (
    <View>
      <View style={frame}>
        <Pager
          pages={sorted}
          width={window.width - (fullBleed ? 0 : 2 * spacing.screen)}
          first={current}
          keyOf={({ id }) => String(id)}
          draw={page}
          onShow={setShown}
          testID="gallery-strip"
        />
      </View>
      {fullBleed ? (
        sorted.length > 1 && (
          <AppText variant="caption" color={colors.onDark} style={styles.counter}>
            {`${current + 1}/${sorted.length}`}
          </AppText>
        )
      ) : (
        <Dots
          count={sorted.length}
          current={current}
          look={styles.dot}
          currentLook={styles.longDot}
          style={styles.dots}
        />
      )}
      <PhotoViewer visible={isViewing} photos={sorted} first={current} onClose={() => setIsViewing(false)} />
    </View>
  );
}

/**
 * Both frames need a numeric height, because each page copies it from the frame in use.
 */
const styles = StyleSheet.create({
  fullBleed: { height: 300 },
  inset: { height: 240, overflow: 'hidden', borderRadius: radius.card },
  counter: {
    position: 'absolute',
    right: spacing.md,
    bottom: spacing.md,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: radius.cardSm,
    backgroundColor: ON_PHOTO,
    pointerEvents: 'none',
  },
  dots: { marginTop: spacing.sm },
  dot: { backgroundColor: colors.muted, opacity: 0.4 },
  longDot: { width: 16, backgroundColor: colors.accentPurple },
});
