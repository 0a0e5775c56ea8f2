import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { colors, ImageOff, radius, spacing, Video } from '@/kit';
import { Picture } from '@/platform/ui/Picture';

export const ON_PHOTO = 'rgba(11,27,59,0.55)';

type MarketPictureProps = { uri: string; fit?: 'cover' | 'contain'; style?: StyleProp<ImageStyle> };

/** Fills its parent unless it has a style. A reused row never shows the picture of the item before. */
export const MarketPicture = ({ uri, fit = 'cover', style = StyleSheet.absoluteFill }: MarketPictureProps) => (
  <Picture uri={uri} fit={fit} recyclingKey={uri} fadeMs={150} style={style} />
);

/** A cover, cropped to fill its parent. */
export const Photo = ({ uri, iconSize = 24 }: { uri: string | null | undefined; iconSize?: number }) => (
  <View style={[StyleSheet.absoluteFill, styles.ground]}>
    {uri ? <MarketPicture uri={uri} /> : <ImageOff size={iconSize} color={colors.faint} />}
  </View>
);

/** A whole photo in a frame of any shape, on a blurred copy of itself. */
export const FittedPhoto = ({ uri, style }: { uri: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.frame, style]}>
    <Picture uri={uri} blurRadius={24} recyclingKey={`${uri}-bg`} style={StyleSheet.absoluteFill} />
    <View style={[StyleSheet.absoluteFill, styles.veil]} />
    <MarketPicture uri={uri} fit="contain" />
  </View>
);

export function VideoMark({ shown }: { shown: boolean | null | undefined }) {
  const { t } = useTexts();
  if (!shown) return null;
  return (
    <View role="img" aria-label={t('market.videoBadge')} style={styles.video}>
      <Video size={13} color={colors.onDark} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.chipBg },
  frame: { overflow: 'hidden', backgroundColor: '#0f2152' },
  veil: { backgroundColor: 'rgba(0,0,0,0.25)' },
  video: {
    position: 'absolute',
    left: spacing.sm,
    bottom: spacing.sm,
    padding: 5,
    borderRadius: radius.full,
    backgroundColor: ON_PHOTO,
  },
});
