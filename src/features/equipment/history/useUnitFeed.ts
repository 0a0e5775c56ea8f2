/*
 * Reads the four kinds of unit records and the wallet, and builds the feed from whatever has
 * arrived. A read without data counts as an empty list, so the feed fills up as answers come in.
 */
import { useWalletItems } from '@/wallet/queries';
import { useHandovers } from '../handovers/handovers';
import { useMaintenanceRecords } from '../maintenance/queries';
import { useMileageHistory } from '../odometer/queries';
import { usePtiInspections } from '../pti/queries';
import type { UnitType } from '../records';
import { buildFeed } from './feed';

/** The server keeps no history: it is put together from the unit's records. The wallet's papers join when they come. */
export function useUnitFeed(unitType: UnitType, ulid: string) {
  const maintenance = useMaintenanceRecords(unitType, ulid);
  const inspections = usePtiInspections(unitType, ulid);
  const readings = useMileageHistory(unitType, ulid);
  const handovers = useHandovers(unitType, ulid);
  const papers = useWalletItems();
  // The wallet is left out here so that a slow one doesn't keep the feed pending; it is added to
  // the reads only once it has failed.
  const reads = [maintenance, inspections, readings, handovers];
  const events = buildFeed(ulid, {
    maintenance: maintenance.data ?? [],
    inspections: inspections.data ?? [],
    readings: readings.data ?? [],
    handovers: handovers.data ?? [],
    papers: papers.data ?? [],
  });
  return {
    events,
    isPending: reads.some(({ isPending }) => isPending),
    reads: papers.isError ? [...reads, papers] : reads,
  };
}
