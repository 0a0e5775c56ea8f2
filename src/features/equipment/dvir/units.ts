import type { UseQueryResult } from '@tanstack/react-query';
import { useSession } from '@/core/session/useSession';
import { type DriverEquipment, useDriverEquipment } from '../companyTruck/driverEquipment';
import { useTrailers, useTrucks } from '../queries';
import type { Trailer, Truck, UnitType } from '../records';

/** What the form shows of a unit, be it the driver's own or one that the carrier has assigned. */
type InspectedUnit = Pick<Truck, 'ulid' | 'unit_number'> & { ownUlid?: string | undefined } & Partial<
    Pick<Truck, 'year' | 'make' | 'model' | 'vin' | 'plate' | 'plate_state' | 'odometer'>
  >;

/** The assigned truck first. An own truck that is leased onto the carrier is that same truck, and knows its VIN. */
function trucksToInspect(own: Truck[], assigned?: DriverEquipment['truck']): InspectedUnit[] {
  const trucks = own.filter(({ is_archived }) => !is_archived);
  if (!assigned) return trucks;
  const same = trucks.find(({ leased_to }) => leased_to?.truck_ulid === assigned.ulid);
  // An estimate is no reading, and must not slip into a report that the driver certifies.
  const odometer = assigned.odometer?.estimated ? null : (assigned.odometer?.miles ?? same?.odometer ?? null);
  const first = { ...assigned, vin: same?.vin ?? null, odometer, ownUlid: same?.ulid };
  return [first, ...trucks.filter((truck) => truck !== same)];
}

const trailersToInspect = (own: Trailer[], assigned?: DriverEquipment['trailer']): InspectedUnit[] => [
  ...(assigned ? [assigned] : []),
  ...own.filter(({ is_archived }) => !is_archived),
];

/** The units of one kind that can be inspected, and the reads of them that failed with nothing to show. */
export type Offer = { units: InspectedUnit[]; failed: UseQueryResult[]; isKnown: boolean };

export function useUnitsToInspect(): Record<UnitType, Offer> {
  const isCompany = useSession().mode === 'company';
  const trucks = useTrucks();
  const trailers = useTrailers();
  const equipment = useDriverEquipment(isCompany);
  const assigned = isCompany ? equipment.data : undefined;
  const outcomeOf = (own: UseQueryResult) => {
    const reads = isCompany ? [own, equipment] : [own];
    return {
      failed: reads.filter(({ isError, data }) => isError && !data),
      isKnown: reads.every(({ data }) => data),
    };
  };
  return {
    truck: { units: trucksToInspect(trucks.data?.data ?? [], assigned?.truck), ...outcomeOf(trucks) },
    trailer: { units: trailersToInspect(trailers.data?.data ?? [], assigned?.trailer), ...outcomeOf(trailers) },
  };
}
