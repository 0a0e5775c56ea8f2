import { useTrucks } from '@/features/equipment/queries';
import { CompanyTruckCard } from './CompanyTruckCard';
import { OwnTruckCard } from './OwnTruckCard';
import { useAssignedTruck } from './useAssignedTruck';

/** The truck that the user drives: the company's, unless that is an own one leased on; without either, the first own. */
export function MyTruckCard({ ownUnits }: { ownUnits: boolean }) {
  const { assigned, isPending } = useAssignedTruck();
  const trucks = useTrucks().data?.data;
  if (isPending) return null;
  if (!assigned) return ownUnits ? <OwnTruckCard /> : null;
  const leased = trucks?.find(({ is_archived, leased_to }) => !is_archived && leased_to?.truck_ulid === assigned.ulid);
  return leased ? <OwnTruckCard preferUlid={leased.ulid} /> : <CompanyTruckCard truck={assigned} />;
}
