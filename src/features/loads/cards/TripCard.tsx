/*
 * Sums up a trip as one list card that runs from the origin of its first leg to the destination of
 * its last. It needs at least one leg, in travelling order.
 */
import { useTexts } from '@/i18n/i18n';
import { Badge, Route } from '@/kit';
import { statusLabel, statusTone } from '../labels';
import { isCalledOff } from '../selectLoads';
import type { TripOfLoads } from '../trips';
import { LoadListCard } from './LoadListCard';

type TripCardProps = { trip: TripOfLoads; onInfo: () => void; testID: string };

export function TripCard({ trip, onInfo, testID }: TripCardProps) {
  const { t } = useTexts();
  const { active, legs } = trip;
  const last = legs.at(-1);
  const { status } = legs[0];
  // One leg that went ahead is enough to keep the trip from counting as called off: cancelled plus
  // completed still gives a green price once the trip is no longer active.
  const isOff = legs.every(isCalledOff);
  const isPaid = !active && !isOff;
  // May be undefined as well as null, hence the loose check below.
  const week = isPaid ? last?.weekNumber : null;
  const badge = isOff ? (
    <Badge tone={statusTone(status)}>{statusLabel(status, t)}</Badge>
  ) : (
    <Badge tone={active ? 'info' : 'success'}>{t('loads.trip.badge', { count: trip.legsCount })}</Badge>
  );
  return (
    <LoadListCard
      number={t('loads.trip.label', { number: trip.number })}
      numberIcon={Route}
      status={badge}
      origin={legs[0]?.origin ?? null}
      destination={last?.destination ?? null}
      rateCents={trip.rateCents}
      miles={trip.totalMiles}
      deadheadMiles={trip.deadheadMiles}
      rpmCents={trip.rpmCents}
      paid={isPaid}
      week={week == null ? null : t('loads.period.week', { n: week })}
      onPress={onInfo}
      testID={testID}
    />
  );
}
