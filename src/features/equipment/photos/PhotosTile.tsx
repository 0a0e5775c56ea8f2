/*
 * Joins a unit's pictures from three sources into one list of keyed entries and lays them out as a
 * grid. The main photo comes from `useMainPhoto`, the others from the inspection and handover
 * reads, so the grid grows as those answers arrive. A tap keeps the entry's source in state for
 * the viewer, and closing sets it back to null. The tile's add action replaces the main photo; it
 * adds nothing to an inspection or a handover.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { protectedSource } from '@/core/api/address';
import { useTexts } from '@/i18n/i18n';
import { colors, Images, PictureViewer, radius, spacing, Touchable } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import type { PhotoSource } from '../form/UnitPhotoField';
import { useHandovers } from '../handovers/handovers';
import { usePtiInspections } from '../pti/queries';
import type { Unit } from '../records';
import { GrowingRows } from '../tiles/GrowingRows';
import { SectionTile, type TileProps } from '../tiles/SectionTile';
import { useMainPhoto } from './useMainPhoto';

type WithPhotos = { photos?: { ulid: string; download_path: string | null }[] };

/**
 * The prefix keeps the keys of the two kinds of record apart: a photo A1 becomes pti-A1 or ho-A1.
 * A photo without a path gives an empty array, which `flatMap` drops, and the default covers a
 * read that has no data yet.
 */
const entriesOf = (prefix: string, records: WithPhotos[] = []) =>
  records
    .flatMap(({ photos }) => photos ?? [])
    .flatMap(({ ulid, download_path }) =>
      download_path ? { key: prefix + ulid, source: protectedSource(download_path) } : [],
    );

/** Every picture of a unit: its main photo, then those of its inspections and handovers. */
export function PhotosTile({ unit, unitType, ulid, ...tile }: TileProps & { unit: Unit }) {
  const { t } = useTexts();
  // The question comes after the pick, and only if the unit already has a photo to lose.
  const main = useMainPhoto(unitType, unit, { asksFirst: true });
  const inspections = usePtiInspections(unitType, ulid);
  const handovers = useHandovers(unitType, ulid);
  const [viewed, setViewed] = useState<PhotoSource | null>(null);
  const entries = [
    ...(main.source ? [{ key: 'cover', source: main.source }] : []),
    ...entriesOf('pti-', inspections.data),
    ...entriesOf('ho-', handovers.data),
  ];
  // Counts the main photo too: with two inspection photos it makes 3.
  const count = entries.length;
  return (
    <SectionTile
      {...tile}
      icon={Images}
      tint="#c07a2f"
      title={t('equipment.section.photos')}
      reads={[inspections, handovers]}
      subtitle={{ text: count > 0 ? t('equipment.tiles.photosCount', { count }) : t('equipment.tiles.photosNone') }}
      onAdd={main.replace}
      empty={count === 0 && t('equipment.photos.empty')}
      testID="tile-photos"
    >
      <View style={count > 0 && styles.grid}>
        <GrowingRows rows={entries} keyOf={({ key }) => key}>
          {({ key, source }) => (
            <Touchable
              aria-label={t('equipment.form.photo')}
              onPress={() => setViewed(source)}
              style={styles.cell}
              testID={`unit-photo-${key}`}
            >
              <Picture {...source} style={StyleSheet.absoluteFill} />
            </Touchable>
          )}
        </GrowingRows>
      </View>
      <PictureViewer source={viewed} onClose={() => setViewed(null)} />
    </SectionTile>
  );
}

/**
 * Three cells of 31.5% and two gaps of 2.7% take 99.9% of the width, so three fit in a row. A
 * slightly wider cell or gap would leave two.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '2.7%', rowGap: spacing.sm, paddingVertical: 10 },
  cell: {
    width: '31.5%',
    aspectRatio: 1,
    borderRadius: radius.cardSm,
    overflow: 'hidden',
    backgroundColor: colors.chipBg,
  },
});
