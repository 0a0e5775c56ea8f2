/*
 * Gathers the sections that depend on how far a stop has got: the detention card, notes on the
 * facility, the checklist and a button to the leg. Detention is shown whenever the stop carries
 * it, even after the stop is done, while the others need the stop to be current. `StopRow` leaves
 * this component out for upcoming stops, so none of it appears there.
 */
import { useRouter } from '@/core/screen/useRouter';
import { FacilityNotes } from '@/features/community/facilities/tips/FacilityNotes';
import { useTexts } from '@/i18n/i18n';
import { Button, joined, Later } from '@/kit';
import type { Load } from '../records';
import { DetentionCard } from './DetentionCard';
import { StopChecklist } from './StopChecklist';
import type { TimelineStop } from './timelineStops';

/** What a stop asks of the driver from the arrival on. */
export function StopWork({ load, row }: { load: Load; row: TimelineStop }) {
  const { t } = useTexts();
  const router = useRouter();
  // The checklist needs both the arrival and at least one target, since without a target an answer
  // would have no load to go to.
  const { stop, state, arrived, sequence, address, loadNumbers, leg, targets } = row;
  const { detention, facility_ulid, location_name } = stop;
  const isCurrent = state === 'current';
  // When the row lists no load numbers, the load's own takes their place, so the detention card
  // gets at least one entry, which may be an empty string.
  return (
    <>
      {detention ? (
        <DetentionCard
          detention={detention}
          loadNumbers={loadNumbers.length > 0 ? loadNumbers : [load.load_number ?? '']}
          place={joined([location_name, address], ', ')}
          scheduledAt={stop.scheduled_at ?? null}
          arrivedAt={stop.arrived_at ?? null}
          departedAt={stop.departed_at ?? null}
          refreshUlid={load.ulid}
          testID={`detention-${sequence}`}
        />
      ) : null}
      {isCurrent && facility_ulid ? (
        <FacilityNotes facilityUlid={facility_ulid} compact testID={`stop-notes-${sequence}`} />
      ) : null}
      {isCurrent && arrived && targets.length > 0 ? (
        <Later>
          <StopChecklist load={load} row={row} />
        </Later>
      ) : null}
      {isCurrent && leg ? (
        <Button
          variant="secondary"
          label={t('loads.trip.legOpen', { number: leg.loadNumber ?? '' })}
          onPress={() => router.push({ pathname: '/loads/leg/[ulid]', params: { ulid: leg.ulid } })}
          testID={`stop-leg-${sequence}`}
        />
      ) : null}
    </>
  );
}
