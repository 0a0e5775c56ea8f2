import { useDrivenTruck } from '@/features/equipment/companyTruck/drivenTruck';
import { CompanyTruckCard } from './CompanyTruckCard';
import { OwnTruckCard } from './OwnTruckCard';

/** The truck that the user drives. */
export function MyTruckCard({ ownUnits }: { ownUnits: boolean }) {
  const { assigned, own, isPending } = useDrivenTruck();
  if (isPending) return null;
  if (own && (assigned || ownUnits)) return <OwnTruckCard truck={own} />;
  return assigned ? <CompanyTruckCard truck={assigned} /> : null;
}
