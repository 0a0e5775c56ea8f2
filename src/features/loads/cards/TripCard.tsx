import { useTexts } from '@/i18n/i18n';
import { Badge, Route } from '@/kit';
import type { TripOfLoads } from '../trips';
import { LoadListCard } from './LoadListCard';

type TripCardProps = { trip: TripOfLoads; onInfo: () => void; testID: string };

export function TripCard({ trip, onInfo, testID }: TripCardProps) {
  const { t } = useTexts();
  const { active, legs } = trip;
  const last = legs.at(-1);
  const week = active ? null : last?.weekNumber;
  return (
    <LoadListCard
      number={t('loads.trip.label', { number: trip.number })}
      numberIcon={Route}
      status={<Badge tone={active ? 'info' : 'success'}>{t('loads.trip.badge', { count: trip.legsCount })}</Badge>}
      origin={legs[0]?.origin ?? null}
      destination={last?.destination ?? null}
      rateCents={trip.rateCents}
      miles={trip.totalMiles}
      deadheadMiles={trip.deadheadMiles}
      rpmCents={trip.rpmCents}
      paid={!active}
      week={week == null ? null : t('loads.period.week', { n: week })}
      onPress={onInfo}
      testID={testID}
    />
  );
}
