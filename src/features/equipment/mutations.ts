import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useWrite } from '@/core/api/useWrite';
import { recordWriter } from '@/core/form/recordWriter';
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
import type { Cost, CostInput } from './costs/costRecords';
import { equipmentKeys } from './keys';
import type { Unit, UnitInput, UnitType } from './records';

const { allTrucks, allTrailers, costs, costRows } = equipmentKeys;

const UNITS = {
  truck: { create: createTruck, update: updateTruck, touched: allTrucks },
  trailer: { create: createTrailer, update: updateTrailer, touched: allTrailers },
};

/** The name of everything that changes a unit of this kind, for those who wait for it. */
export const unitWrites = (type: UnitType) => UNITS[type].touched;

// Answers go into the cache at once: an editor that is opened again before the next read starts from what was saved.

/** Updates the unit, or creates one where there is no ulid. */
export function useUnitWrite(type: UnitType, ulid = '') {
  const client = useQueryClient();
  const { create, update, touched } = UNITS[type];
  const [writeNew] = useState(() =>
    recordWriter<UnitInput, Unit>(null, { create, update: ({ ulid: made, body }) => update(made, body) }),
  );
  const send = async (body: UnitInput) => {
    const unit = await (ulid ? update(ulid, body) : writeNew(body));
    client.setQueryData(equipmentKeys[type](unit.ulid), unit);
    return unit;
  };
  return useWrite(send, touched);
}

/** No screen shows it yet. */
export const useCreateTruck = () => useUnitWrite('truck');
export const useUpdateTruck = (ulid: string) => useUnitWrite('truck', ulid);
/** Its costs go with it. */
export const useDeleteTruck = () => useWrite(deleteTruck, equipmentKeys.all);
/** Called with true to archive the truck, with false to bring it back. */
export const useArchiveTruck = (ulid: string) =>
  useWrite((archive: boolean) => archiveTruck(ulid, archive), equipmentKeys.all);

/** No screen shows it yet. */
export const useCreateTrailer = () => useUnitWrite('trailer');
/** No screen shows it yet. */
export const useUpdateTrailer = (ulid: string) => useUnitWrite('trailer', ulid);
export const useDeleteTrailer = () => useWrite(deleteTrailer, equipmentKeys.all);
export const useArchiveTrailer = (ulid: string) =>
  useWrite((archive: boolean) => archiveTrailer(ulid, archive), equipmentKeys.all);

function useCostWrite<Given, Answer>(
  send: (given: Given) => Promise<Answer>,
  apply: (rows: Cost[], answer: Answer, given: Given) => Cost[],
) {
  const client = useQueryClient();
  const write = async (given: Given) => {
    const answer = await send(given);
    client.setQueryData<Cost[]>(costRows, (rows) => rows && apply(rows, answer, given));
    return answer;
  };
  return useWrite(write, costRows, costs);
}

const withRow = (rows: Cost[], saved: Cost) =>
  rows.some(({ ulid }) => ulid === saved.ulid)
    ? rows.map((row) => (row.ulid === saved.ulid ? saved : row))
    : [...rows, saved];

export const useCreateCost = () =>
  useCostWrite(({ body, repeatKey }: { body: CostInput; repeatKey: string }) => createCost(body, repeatKey), withRow);
export const useUpdateCost = () =>
  useCostWrite(({ ulid, body }: { ulid: string; body: CostInput }) => updateCost(ulid, body), withRow);
export const useDeleteCost = () =>
  useCostWrite(deleteCost, (rows, _, gone) => rows.filter(({ ulid }) => ulid !== gone));
