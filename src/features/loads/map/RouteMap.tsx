/*
 * Shows route points in an embedded web page and lays a native distance chip and a spinner over
 * it. `mapPage` builds the html from the points and the translated words; all that comes back are
 * the load and error callbacks, which move the state from loading to shown or failed. Failed is
 * final for a mounted map: a box with a short text then takes the place of the page.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, Later, MapPinOff, radius, shadows, spacing, Truck } from '@/kit';
import { PageView } from '@/platform/ui/PageView';
import { mapPage } from './mapPage';
import type { RoutePoint } from './routePoints';

type RouteMapProps = {
  points: readonly RoutePoint[];
  /**
   * The failed box takes the same height, so the screen around it doesn't jump.
   */
  height?: number;
  /** Stands in a chip over the map. */
  distanceLabel?: string | null;
  testID: string;
};

/** The stops on a street map, with the way by road between them. */
export function RouteMap({ points, height = 200, distanceLabel, testID }: RouteMapProps) {
  const { t } = useTexts();
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // Stands after the hooks, which must run in the same order on every render. The page's script
  // also needs a first point, as it centres the map on it.
  if (points.length === 0) return null;
  if (state === 'failed') {
    return (
      <View style={[styles.box, styles.failed, { height }]} testID={testID}>
        <MapPinOff size={22} color={colors.muted3} strokeWidth={2} />
        <AppText variant="caption">{t('loads.mapUnavailable')}</AppText>
      </View>
    );
  }
  // The page can't reach the app's translations, so its words travel in the html. It shows
  // `unavailable` itself when the map library is missing.
  const texts = { unavailable: t('loads.mapUnavailable'), recenter: t('loads.mapRecenter') };
  return (
    <View style={[styles.box, { height }]} testID={testID}>
      <Later>
        <PageView
          html={mapPage(points, texts)}
          // The end of loading is also reported after an error.
          onLoad={() => setState((before) => (before === 'failed' ? before : 'shown'))}
          onError={() => setState('failed')}
          style={styles.page}
        />
      </Later>
      {distanceLabel ? (
        <View style={styles.top}>
          <View style={styles.chip} testID="route-distance">
            <Truck size={14} color={colors.accentPurple} strokeWidth={2} />
            <AppText variant="label">{distanceLabel}</AppText>
          </View>
        </View>
      ) : null}
      {state === 'loading' ? (
        <View style={styles.waiting}>
          <ActivityIndicator color={colors.accentPurple} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The chip's row and the spinner let touches through, so that the map under them can still be
 * dragged and zoomed. `overflow` clips the page to the rounded corners.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.hairline },
  failed: { alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  page: { flex: 1, backgroundColor: colors.hairline },
  top: { position: 'absolute', top: spacing.md, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
    ...shadows.list,
  },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
