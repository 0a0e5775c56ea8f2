import { useOptionalSession } from '@/core/session/useSession';
import { useTrucks } from '../queries';
import { useDriverEquipment } from './driverEquipment';

/**
 * The truck that the user drives: the one that the company has assigned, which is `own` too when it is leased on;
 * without one, the first own truck in service.
 */
export function useDrivenTruck() {
  const isCompany = useOptionalSession()?.mode === 'company';
  // Needed where there is no signal, at a breakdown or for an inspection: read on Home, it is on the phone by then.
  const { data, isPending, isFetching, error, dataUpdatedAt } = useDriverEquipment(isCompany);
  const trucks = useTrucks().data?.data.filter(({ is_archived }) => !is_archived) ?? [];
  const assigned = (isCompany && data?.truck) || null;
  const own = assigned ? trucks.find(({ leased_to }) => leased_to?.truck_ulid === assigned.ulid) : trucks[0];
  // For those who go and look for it. Only the newest answer will do, and not the phone's copy, whose time is 0: a truck
  // may have been assigned since.
  const isNoneAssigned = data?.truck === null && dataUpdatedAt > 0 && !isFetching && !error;
  const onlyOwn = isNoneAssigned && trucks.length === 1 ? own : undefined;
  return { assigned, own, onlyOwn, isPending: isCompany && isPending };
}
