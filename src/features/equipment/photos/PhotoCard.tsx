import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, colors, layout, radius, spacing } from '@/kit';
import { ownershipLabel, statusLabel, statusTone, trailerTypeLabel } from '../labels';
import type { OwnUnit, Unit } from '../records';
import { PhotoPage } from './PhotoPage';

/** A browser reports no end of a swipe: one that hasn't moved for this long has come to rest. */
const REST_MS = 120;

/** A frame of 16:9 between the screen's margins. */
export function usePhotoFrame() {
  const width = useWindowDimensions().width - 2 * spacing.screen;
  return { width, height: Math.round(width * 0.5625) };
}

type PhotoCardProps = { own: OwnUnit; pagerUnits: Unit[]; onSwapUnit: (ulid: string) => void };

/** The photos of the units of one kind; a swipe to another makes it the page's unit. */
export function PhotoCard({ own, pagerUnits, onSwapUnit }: PhotoCardProps) {
  const { t } = useTexts();
  const frame = usePhotoFrame();
  const { width } = frame;
  const shown = pagerUnits.findIndex(({ ulid }) => ulid === own.unit.ulid);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);

  function swapAtRest(offset: number) {
    clearTimeout(rest.current);
    const index = Math.round(offset / width);
    const unit = pagerUnits[index];
    // A finger that holds the pager between two pages hasn't chosen yet.
    if (unit && Math.abs(offset - index * width) < width / 10)
      rest.current = setTimeout(() => onSwapUnit(unit.ulid), REST_MS);
  }

  const kind =
    own.type === 'truck' ? ownershipLabel(own.unit.ownership, t) : trailerTypeLabel(own.unit.trailer_type, t);
  return (
    <View style={layout.stackSm}>
      <View style={[styles.frame, frame]}>
        <FlatList
          // Other units, or another width once the phone is turned, make a new list, which begins at the shown unit.
          key={[width, ...pagerUnits.map(({ ulid }) => ulid)].join()}
          horizontal
          pagingEnabled
          data={pagerUnits}
          keyExtractor={({ ulid }) => ulid}
          getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
          initialScrollIndex={shown}
          initialNumToRender={1}
          windowSize={3}
          showsHorizontalScrollIndicator={false}
          onScroll={({ nativeEvent }) => swapAtRest(nativeEvent.contentOffset.x)}
          scrollEventThrottle={16}
          renderItem={({ item }) => <PhotoPage unit={item} unitType={own.type} frame={frame} />}
          testID="unit-pager"
        />
        <View style={styles.labels}>
          <Badge tone={statusTone(own.unit.status)}>{statusLabel(own.unit.status, t).toUpperCase()}</Badge>
          <AppText variant="badge" color={colors.onDark} style={styles.kind}>
            {kind.toUpperCase()}
          </AppText>
        </View>
      </View>
      {pagerUnits.length > 1 ? (
        <View style={styles.dots} testID="unit-pager-dots">
          {pagerUnits.map(({ ulid }, index) => (
            <View key={ulid} style={[styles.dot, index === shown && styles.shownDot]} />
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: radius.card, overflow: 'hidden', backgroundColor: '#232c4d' },
  labels: {
    position: 'absolute',
    left: spacing.md,
    bottom: spacing.md,
    flexDirection: 'row',
    gap: 6,
    pointerEvents: 'none',
  },
  kind: { paddingVertical: 3, paddingHorizontal: 8, borderRadius: radius.badge, backgroundColor: 'rgba(7,11,23,0.7)' },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: radius.full, backgroundColor: colors.faint2 },
  shownDot: { width: 18, backgroundColor: colors.accentPurple },
});
