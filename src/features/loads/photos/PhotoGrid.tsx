/*
 * Lays the tiles out as squares in wrapping rows and marks those still queued with a clock. A
 * press reports the tile's index in the given list, so the caller has to read that index against
 * the same list.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Clock, colors, radius, spacing, Touchable } from '@/kit';
import { PhotoImage } from './PhotoImage';
import type { PhotoTile } from './photoTiles';

const COLUMNS = 3;
const GAP = spacing.sm;

type PhotoGridProps = { tiles: PhotoTile[]; onOpen: (position: number) => void };

export function PhotoGrid({ tiles, onOpen }: PhotoGridProps) {
  const { t } = useTexts();
  const { width } = useWindowDimensions();
  // Rounded down because a fraction too much would push the third tile onto the next row. With a
  // margin of 16 and a gap of 8, a window of 400 would give (400 - 32 - 16) / 3 = 117.33, so 117.
  const side = Math.floor((width - 2 * spacing.screen - (COLUMNS - 1) * GAP) / COLUMNS);
  return (
    <View style={styles.grid} testID="photo-grid">
      {tiles.map(({ key, uri, queued }, index) => (
        <Touchable key={key} aria-label={t('documents.previewPage', { n: index + 1 })} onPress={() => onOpen(index)}>
          <PhotoImage uri={uri} style={[styles.tile, { width: side, height: side }]} />
          {queued ? (
            <View style={styles.waiting} testID="photo-waiting">
              <Clock size={14} color={colors.onDark} strokeWidth={2.4} />
            </View>
          ) : null}
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  tile: { borderRadius: radius.cardSm, backgroundColor: colors.chipBg },
  waiting: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.warning,
  },
});
