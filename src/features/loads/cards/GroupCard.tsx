import { useRouter } from '@/core/screen/useRouter';
import type { TripGroup } from '../trips';
import { LoadCard } from './LoadCard';
import { TripCard } from './TripCard';

/** The id of the load or of the trip. */
export const groupKey = (group: TripGroup) => (group.kind === 'trip' ? group.trip.ulid : group.load.ulid);

type GroupCardProps = { group: TripGroup; showPayment?: boolean };

/** A load or a whole trip; a press opens the load, or the first leg. */
export function GroupCard({ group, showPayment }: GroupCardProps) {
  const router = useRouter();
  const open = (ulid: string) => router.push({ pathname: '/loads/[ulid]', params: { ulid } });
  if (group.kind === 'load') {
    const { load } = group;
    return (
      <LoadCard load={load} showPayment={showPayment} onInfo={() => open(load.ulid)} testID={`load-${load.ulid}`} />
    );
  }
  const { trip } = group;
  return <TripCard trip={trip} onInfo={() => open(trip.legs[0].ulid)} testID={`trip-${trip.ulid}`} />;
}
