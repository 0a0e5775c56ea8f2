import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Picture } from '@/platform/ui/Picture';
import { RemoveButton } from '../buttons/RemoveButton';
import { useBins } from '../buttons/useBins';
import { colors, radius, spacing } from '../theme/tokens';

type ThumbnailsProps = {
  photos: readonly { uri: string }[];
  size: number;
  onRemove: (position: number) => void;
  /** Each photo gets this, a hyphen and its position. */
  testID: string;
  /** Follows the last photo, such as a tile that adds one. */
  children?: ReactNode;
};

/** How far the button stands out over a photo's corner, so that it hides little of a small one. */
const OVERHANG = 16;

/** The photos that were chosen for a form, each with the button that takes it away again. */
export function Thumbnails({ photos, size, onRemove, testID, children }: ThumbnailsProps) {
  const { t } = useTexts();
  const tapBin = useBins(photos.length);
  if (photos.length === 0 && !children) return null;
  const placed = photos.map(({ uri }, position) => ({ uri, position }));
  return (
    <View style={styles.row}>
      {placed.map(({ uri, position }) => (
        <View key={`${position} ${uri}`} style={styles.cell} testID={`${testID}-${position}`}>
          <Picture uri={uri} style={[styles.photo, { width: size, height: size }]} />
          <RemoveButton label={t('documents.remove')} onPress={() => tapBin(() => onRemove(position))} />
        </View>
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: spacing.xs },
  cell: { paddingTop: OVERHANG, paddingRight: OVERHANG },
  photo: { borderRadius: radius.cardSm, backgroundColor: colors.chipBg },
});
