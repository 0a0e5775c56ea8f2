import { useWrite } from '@/core/api/useWrite';
import {
  archiveTrailer,
  archiveTruck,
  createCost,
  createTrailer,
  createTruck,
  deleteCost,
  deleteTrailer,
  deleteTruck,
  updateCost,
  updateTrailer,
  updateTruck,
} from './api';
import type { CostInput } from './costRecords';
import { equipmentKeys } from './keys';
import type { UnitInput } from './records';

const { allTrucks, allTrailers, costs, costRows } = equipmentKeys;

export const useCreateTruck = () => useWrite(createTruck, allTrucks);
export const useUpdateTruck = (ulid: string) => useWrite((body: UnitInput) => updateTruck(ulid, body), allTrucks);
export const useDeleteTruck = () => useWrite(deleteTruck, allTrucks);
/** Called with true to archive the truck, with false to bring it back. */
export const useArchiveTruck = (ulid: string) => useWrite((archive: boolean) => archiveTruck(ulid, archive), allTrucks);

export const useCreateTrailer = () => useWrite(createTrailer, allTrailers);
export const useUpdateTrailer = (ulid: string) => useWrite((body: UnitInput) => updateTrailer(ulid, body), allTrailers);
export const useDeleteTrailer = () => useWrite(deleteTrailer, allTrailers);
export const useArchiveTrailer = (ulid: string) =>
  useWrite((archive: boolean) => archiveTrailer(ulid, archive), allTrailers);

export const useCreateCost = () => useWrite(createCost, costRows, costs);
export const useUpdateCost = () =>
  useWrite(({ ulid, body }: { ulid: string; body: CostInput }) => updateCost(ulid, body), costRows, costs);
export const useDeleteCost = () => useWrite(deleteCost, costRows, costs);
