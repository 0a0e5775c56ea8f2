import { useOptionalSession } from '@/core/session/useSession';
import { useDriverEquipment } from '@/features/equipment/companyTruck/driverEquipment';

/** The truck that the company has given the driver. Outside a company there is none, and none to wait for. */
export function useAssignedTruck() {
  const isCompany = useOptionalSession()?.mode === 'company';
  // An inspection names this truck: read on Home, it is on the phone before the signal goes.
  const { data, isPending } = useDriverEquipment(isCompany);
  return { assigned: (isCompany && data?.truck) || null, isPending: isCompany && isPending };
}
