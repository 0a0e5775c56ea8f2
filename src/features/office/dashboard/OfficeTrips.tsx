/*
 * Shows the loads on the road, one card each, from the same dashboard read that the Home tab uses.
 * `Trips` chooses between not read yet, a list and an empty state; `TripCard` draws the driver,
 * the progress and, where there is one, the next stop.
 */
import { View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { textOr, useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Card,
  colors,
  dotted,
  EmptyState,
  formatDateTimeWithTz,
  joined,
  layout,
  MapPin,
  ProgressBar,
} from '@/kit';
import { LoadingCard, OfficePage } from '../OfficePage';
import { useOfficeDashboard } from '../queries';
import type { FleetNextStop, FleetTrip } from '../records';
import { percentDone } from './rules';

/** Every load that is dispatched or on the road: the Loads tab of the office view. */
export function OfficeTrips() {
  const { t } = useTexts();
  return (
    <OfficePage title={t('office.trips')}>
      <Trips />
    </OfficePage>
  );
}

/**
 * Set apart from `OfficeTrips` so that the page and its title stand whatever the read has come to.
 */
function Trips() {
  const { t } = useTexts();
  const read = useOfficeDashboard();
  const { data } = read;
  // Must come before the check of the trips: without data nothing is known yet, and the empty
  // state would claim that no load is on the road.
  if (!data) {
    return (
      <Unread read={read}>
        <LoadingCard />
      </Unread>
    );
  }
  if (data.trips?.length)
    return data.trips.map((trip) => (
      <FallsAlone key={trip.ulid}>
        <TripCard trip={trip} />
      </FallsAlone>
    ));
  // Reached with an empty list and also when the answer has no `trips` at all.
  return (
    <Card>
      <EmptyState title={t('office.noTrips')} message={t('office.noTripsHint')} />
    </Card>
  );
}

/**
 * The title is the trip number, or the load number where that is null. With 1 of 3 stops done
 * `percentDone` gives 33, and the bar takes a share from 0 to 1, hence 0.33. A status without a
 * text is shown as the server sent it.
 */
function TripCard({ trip }: { trip: FleetTrip }) {
  const { t } = useTexts();
  const { load_number, status } = trip;
  const progress = t('office.stopsProgress', { done: trip.stops_done, total: trip.stops_total });
  return (
    <Card style={layout.stackSm} testID={`office-trip-${load_number}`}>
      <View style={layout.rowSm}>
        <AppText variant="cardTitle" numberOfLines={1} style={layout.fill}>
          {trip.trip_number ?? load_number}
        </AppText>
        <Badge tone={status === 'in_transit' ? 'info' : 'neutral'}>
          {textOr(`office.loadStatus.${status}`, status, t)}
        </Badge>
      </View>
      <AppText variant="caption">{dotted(trip.driver ?? t('office.noDriver'), progress)}</AppText>
      <ProgressBar share={percentDone(trip) / 100} color={colors.success} />
      {trip.next_stop ? <NextStop stop={trip.next_stop} /> : null}
    </Card>
  );
}

/**
 * A stop with a null or empty name is called by its city and state. The caption tells a time if
 * there is one, and otherwise the type of the stop.
 */
function NextStop({ stop: { name, city, state, type, arrived_at, scheduled_at } }: { stop: FleetNextStop }) {
  const { t, language } = useTexts();
  // The arrival wins over the schedule. The caption below tests `arrived_at` again to pick its
  // wording, so a truck that has arrived reads as being there since that time and not as due.
  const moment = arrived_at ?? scheduled_at;
  return (
    <View style={layout.rowSm}>
      <MapPin size={16} color={colors.accentPurple} />
      <View style={layout.fill}>
        <AppText variant="bodyStrong" numberOfLines={1}>
          {name || joined([city, state], ', ')}
        </AppText>
        <AppText variant="caption">
          {moment
            ? t(arrived_at ? 'office.atStopSince' : 'office.dueAt', { time: formatDateTimeWithTz(moment, language) })
            : textOr(`office.stopType.${type}`, type, t)}
        </AppText>
      </View>
    </View>
  );
}
