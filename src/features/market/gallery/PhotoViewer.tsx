/*
 * Lays the photos over the whole window on black, one per page, with a close button on top. The
 * caller owns whether it is visible and which page comes first; this component only asks to be
 * closed.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { colors, IconButton, ModalWindow, radius, spacing, X } from '@/kit';
import { MarketPicture } from '../cards/photos';
import type { ListingPhoto } from '../records';
import { Pager } from './Pager';

/**
 * `first` is a starting point, not the current page: swipes are not reported to the caller.
 */
type PhotoViewerProps = { visible: boolean; photos: ListingPhoto[]; first: number; onClose: () => void };

export function PhotoViewer({ visible, photos, first, onClose }: PhotoViewerProps) {
  const { t } = useTexts();
  // Each page is as tall as the window and centres a photo of 80% of that height, so in a window
  // 800 high the photo gets 640, with 80 above and below.
  const { width, height } = useWindowDimensions();
  // Keeps the close button clear of the status bar or a notch.
  const { top } = useSafeAreaInsets();
  return (
    <ModalWindow visible={visible} onClose={onClose} fades>
      <View style={styles.stage}>
        <Pager
          pages={photos}
          width={width}
          first={first}
          keyOf={({ id }) => String(id)}
          draw={({ url }) => (
            <View style={[styles.page, { height }]}>
              {url ? <MarketPicture uri={url} fit="contain" style={{ width, height: height * 0.8 }} /> : null}
            </View>
          )}
          testID="gallery-viewer"
        />
        <IconButton
          icon={X}
          label={t('common.close')}
          color={colors.onDark}
          onPress={onClose}
          style={[styles.close, { top: top + spacing.md }]}
        />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: '#000000' },
  page: { justifyContent: 'center' },
  close: {
    position: 'absolute',
    right: spacing.screen,
    width: 40,
    height: 40,
    borderRadius: radius.full,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
});
