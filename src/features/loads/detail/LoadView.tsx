/*
 * Draws the body of a load's screen from one record: a map or a hero on top, then the pills, the
 * summary, the stops and the shipment. For a leg of a trip, the map and the miles speak of the
 * whole trip, while the directions and the expense pill stay with the load itself. The distance is
 * worked out once and handed to both the map and the summary, so the two can't disagree.
 */
import { StyleSheet, View } from 'react-native';
import { followLink } from '@/core/links/followLink';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { distanceText, History, Later, Navigation, Plus, spacing } from '@/kit';
import { ShipmentCard } from '../documents/ShipmentCard';
import { RouteMap } from '../map/RouteMap';
import { routePoints } from '../map/routePoints';
import { inDrivingOrder } from '../places';
import type { Load } from '../records';
import { StopsTimeline } from '../stops/StopsTimeline';
import { ActionPill } from './ActionPill';
import { LoadHero } from './LoadHero';
import { LoadSummaryCard } from './SummaryCard';
import { routeText, wayToNextStop } from './summary';

/** A load as its driver works it, or the whole trip that it is a leg of. */
export function LoadView({ load }: { load: Load }) {
  const { t, language } = useTexts();
  const router = useRouter();
  const { trip, ulid, stops, total_miles } = load;
  // Only null or undefined falls through to the load's own stops; a trip with an empty list keeps
  // it.
  const points = routePoints(trip?.stops ?? inDrivingOrder(stops));
  // A trip without a total shows no distance rather than the leg's miles, which would be too few
  // for the whole route.
  const miles = trip ? trip.total_miles : total_miles;
  // Zero miles still gets a text; only null and undefined leave the distance out.
  const distance = miles == null ? null : distanceText(miles, t, language);
  // Null when the load has no stops, and then the maps pill is left out.
  const way = wayToNextStop(load);
  return (
    <>
      {points.length > 0 ? (
        <RouteMap points={points} distanceLabel={distance} testID="route-map" />
      ) : (
        <LoadHero route={routeText(load)} testID="load-hero" />
      )}
      <View style={styles.pills}>
        <ActionPill
          icon={History}
          label={t('loads.chip.history')}
          onPress={() => router.push('/(tabs)/loads')}
          testID="chip-history"
        />
        <ActionPill
          icon={Plus}
          label={t('loads.chip.addExpense')}
          onPress={() => router.push({ pathname: '/expenses/new', params: { load: ulid } })}
          testID="chip-add-expense"
        />
        {way ? (
          <ActionPill
            icon={Navigation}
            label={t('loads.detail.openInMaps')}
            onPress={() => void followLink(way)}
            testID="chip-open-maps"
          />
        ) : null}
      </View>
      <LoadSummaryCard load={load} distance={distance} />
      <StopsTimeline load={load} />
      <Later>{trip ? null : <ShipmentCard load={load} />}</Later>
    </>
  );
}

const styles = StyleSheet.create({ pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
