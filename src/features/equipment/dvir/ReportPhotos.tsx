/*
 * Shows a report's photos as thumbnails grouped by zone, and one of them large when pressed.
 * byZone turns the flat list into groups, each drawn with a caption, and the pressed photo is kept
 * as state for the viewer. Both sizes get their source through protectedSource.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { protectedSource } from '@/core/api/address';
import { useTexts } from '@/i18n/i18n';
import { AppText, Camera, Card, colors, layout, PictureViewer, radius, Touchable } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { zoneLabel } from './labels';
import type { DvirPhoto } from './records';

/** The zones in the order of their first photo, and the general photos last. */
function byZone(photos: DvirPhoto[]) {
  // A photo without a zone yields an empty array and so drops out here; the Set keeps the order of
  // first appearance. Zones tires, null, brakes, null, tires give tires, brakes.
  const zones = new Set(photos.flatMap(({ zone }) => zone ?? []));
  // The null at the end gathers the photos without a zone, with undefined counted as null. For the
  // example above the groups hold 2, 1 and 2 photos; the filter removes the general group when it
  // is empty.
  return [...zones, null]
    .map((zone) => ({ zone, photos: photos.filter((photo) => (photo.zone ?? null) === zone) }))
    .filter((group) => group.photos.length > 0);
}

export function ReportPhotos({ photos }: { photos: DvirPhoto[] }) {
  const { t } = useTexts();
  // Null means that the viewer is closed; closing it sets this back.
  const [opened, setOpened] = useState<DvirPhoto | null>(null);
  return (
    <Card style={layout.stack}>
      <AppText variant="h3" role="heading">
        {t('dvir.photosTitle')}
      </AppText>
      {photos.length === 0 ? (
        <View style={layout.row}>
          <Camera size={20} color={colors.muted} />
          <AppText color={colors.muted} style={layout.fill}>
            {t('dvir.noPhotos')}
          </AppText>
        </View>
      ) : null}
      {byZone(photos).map((group) => (
        <View key={group.zone ?? ''} style={styles.group} testID="dvir-photo-group">
          <AppText variant="caption">{group.zone ? zoneLabel(group.zone, t) : t('dvir.generalPhotos')}</AppText>
          <View style={styles.thumbnails}>
            {group.photos.map((photo) => (
              <Touchable
                key={photo.id}
                aria-label={photo.original_name || t('dvir.photosTitle')}
                onPress={() => setOpened(photo)}
              >
                <Picture {...protectedSource(photo.url)} fadeMs={120} style={styles.thumbnail} />
              </Touchable>
            ))}
          </View>
        </View>
      ))}
      <PictureViewer source={opened && protectedSource(opened.url)} onClose={() => setOpened(null)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  thumbnails: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  thumbnail: { width: 96, height: 96, borderRadius: radius.cardSm, backgroundColor: colors.chipBg },
});
