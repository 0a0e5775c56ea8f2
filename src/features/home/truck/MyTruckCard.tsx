import { useDrivenTruck } from '@/features/equipment/companyTruck/drivenTruck';
import { CompanyTruckCard } from './CompanyTruckCard';
import { OwnTruckCard } from './OwnTruckCard';

/** The truck that the user drives. One of their own shows with `ownUnits`, or when it is leased on and assigned. */
export function MyTruckCard({ ownUnits }: { ownUnits: boolean }) {
  const { assigned, own, isPending } = useDrivenTruck();
  if (isPending) return null;
  if (own && (assigned || ownUnits)) return <OwnTruckCard truck={own} />;
  return assigned ? <CompanyTruckCard truck={assigned} /> : null;
}
