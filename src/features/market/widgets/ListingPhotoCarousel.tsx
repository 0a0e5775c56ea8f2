/*
 * Shows a single photo plainly, and two or more in a pager with dots. The pager and its pictures
 * need their size in numbers, so the box is measured on layout and stays 0 by 0 until then. The
 * pager sets the current index and the dots read it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, spacing } from '@/kit';
import { MarketPicture, Photo } from '../cards/photos';
import { Dots, Pager } from '../gallery/Pager';

/** Photos to swipe through, filling their parent. */
export function ListingPhotoCarousel({ photos }: { photos: string[] }) {
  // Both states stand before the early return, since hooks must run in the same order even when
  // the number of photos changes.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [current, setCurrent] = useState(0);
  // An empty list takes this way too, and passes undefined as the uri.
  if (photos.length < 2) return <Photo uri={photos[0]} iconSize={30} />;
  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <Pager
        pages={photos}
        width={width}
        first={current}
        keyOf={(uri, at) => `${at} ${uri}`}
        draw={(uri) => <MarketPicture uri={uri} style={{ width, height }} />}
        onShow={setCurrent}
      />
      <Dots count={photos.length} current={current} look={styles.dot} currentLook={styles.bigDot} style={styles.dots} />
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { position: 'absolute', left: 0, right: 0, bottom: spacing.sm },
  dot: { backgroundColor: colors.onDark, opacity: 0.55 },
  bigDot: { width: 7, height: 7, backgroundColor: colors.onDark },
});
