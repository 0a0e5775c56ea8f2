import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Picture } from '@/platform/ui/Picture';
import { RemoveButton } from '../buttons/RemoveButton';
import { useBins } from '../buttons/useBins';
import { colors, radius } from '../theme/tokens';

type ThumbnailsProps = {
  photos: readonly { uri: string }[];
  size: number;
  onRemove: (position: number) => void;
  removeLabel?: string;
  /** Each photo gets this, a hyphen and its position. */
  testID: string;
  /** Follows the last photo, such as a tile that adds one. */
  children?: ReactNode;
};

/** How far the button stands out over a photo's corner: even a small photo can then be touched without removing it. */
const OVERHANG = 28;

/**
 * How far the button's area stays away from the middle of the photo, where people tap to look at it: a browser gives a
 * button the taps of a broad thumb that land beside it.
 */
const CLEARANCE = 16;

/** The photos that were chosen for a form, each with the button that takes it away again. */
export function Thumbnails({ photos, size, onRemove, removeLabel, testID, children }: ThumbnailsProps) {
  const { t } = useTexts();
  const tapBin = useBins(photos.length);
  if (photos.length === 0 && !children) return null;
  const placed = photos.map(({ uri }, position) => ({ uri, position }));
  return (
    <View style={styles.row}>
      {placed.map(({ uri, position }) => (
        <View key={`${position} ${uri}`} style={styles.cell} testID={`${testID}-${position}`}>
          <Picture uri={uri} style={[styles.photo, { width: size, height: size }]} />
          <RemoveButton
            label={removeLabel ?? t('documents.remove')}
            area={Math.min(48, OVERHANG + size / 2 - CLEARANCE)}
            onPress={() => tapBin(() => onRemove(position))}
          />
        </View>
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  cell: { paddingTop: OVERHANG, paddingRight: OVERHANG },
  photo: { borderRadius: radius.cardSm, backgroundColor: colors.chipBg },
});
