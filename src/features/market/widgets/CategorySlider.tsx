/*
 * Lays tiles out as pages to swipe through. The tiles are cut into rows and the rows into pages,
 * and each tile's size is worked out from the slider's width on every render. The pager reports
 * the page it shows, and the dots follow it.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText, colors, type LucideIcon, radius, spacing, Touchable } from '@/kit';
import { Dots, Pager } from '../gallery/Pager';

const CIRCLE = 62;

type Tile = { key: string; label: string; icon: LucideIcon; onPress: () => void };
type CategorySliderProps = { title: string; tiles: Tile[]; columns?: number };

/**
 * The last chunk may be shorter, and an empty list gives no chunks. Nine tiles in four columns
 * make rows of 4, 4 and 1, and those make pages of two rows and one. The comma in `<Entry,>` keeps
 * a TSX parser from reading it as a tag.
 */
const chunks = <Entry,>(entries: Entry[], size: number) =>
  Array.from({ length: Math.ceil(entries.length / size) }, (_, at) => entries.slice(at * size, (at + 1) * size));

/** Round tiles, two rows to a page. No screen shows it yet. */
export function CategorySlider({ title, tiles, columns = 4 }: CategorySliderProps) {
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState<number | null>(null);
  const [current, setCurrent] = useState(0);
  // Until the first layout the width is a guess from the window, so that the first render already
  // has tiles of a likely size. A window of 390 gives 326.
  const width = measured ?? Math.max(0, window.width - 64);
  // Four columns have three gaps between them. A width of 320 with gaps of 8 would give (320 - 24)
  // / 4 = 74.
  const tileWidth = (width - spacing.sm * (columns - 1)) / columns;
  // A tile 74 wide has room for the full circle, as 68 is more than 62. One 64 wide gets a circle
  // of 58, and with it the smaller icon.
  const size = Math.min(CIRCLE, Math.floor(tileWidth) - 6);
  const pages = chunks(chunks(tiles, columns), 2);

  const tile = ({ key, label, icon: Icon, onPress }: Tile) => (
    <Touchable key={key} aria-label={label} onPress={onPress} style={[styles.tile, { width: tileWidth }]}>
      <View style={[styles.circle, { width: size, height: size }]}>
        <Icon size={size === CIRCLE ? 26 : 22} color={colors.accentPurple} />
      </View>
      <AppText variant="caption" align="center" numberOfLines={2}>
        {label}
      </AppText>
    </Touchable>
  );

  // A row is keyed by its first tile, so the tiles' keys must differ from one another.
  const page = (rows: Tile[][]) => (
    <View style={styles.page}>
      {rows.map((row) => (
        <View key={row[0]?.key} style={styles.row}>
          {row.map(tile)}
        </View>
      ))}
    </View>
  );

  return (
    <View onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}>
      <AppText variant="h3" role="heading" style={styles.title}>
        {title}
      </AppText>
      <Pager
        pages={pages}
        width={width}
        first={current}
        keyOf={(_, at) => String(at)}
        draw={page}
        onShow={setCurrent}
      />
      <Dots count={pages.length} current={current} look={styles.dot} currentLook={styles.longDot} style={styles.dots} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: spacing.md },
  page: { gap: spacing.lg },
  row: { flexDirection: 'row', gap: spacing.sm },
  tile: { alignItems: 'center', gap: 6 },
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.full, backgroundColor: colors.chipBg },
  dots: { marginTop: spacing.md },
  dot: { backgroundColor: colors.hairline3 },
  longDot: { width: 18, backgroundColor: colors.accentPurple },
});
