import { useQuery } from '@tanstack/react-query';
import { useWrite } from '@/core/api/useWrite';
import { useRecordWriter } from '@/core/form/useRecordWriter';
import type { UnitType } from '../records';
import { createPti, deletePti, fetchPti } from './api';
import { ptiKeys } from './keys';

export const usePtiInspections = (type: UnitType, ulid: string) =>
  useQuery({
    queryKey: ptiKeys.list(ulid),
    queryFn: ({ signal }) => fetchPti(type, ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });

/** A lost answer may hide a saved inspection: a corrected form replaces it, and one that is left can delete it. */
export const useCreatePti = (unitUlid: string) =>
  useRecordWriter(null, { create: createPti, remove: deletePti }, ptiKeys.list(unitUlid));

/** No screen shows it yet. */
export const useDeletePti = (unitUlid: string) => useWrite((ulid: string) => deletePti(ulid), ptiKeys.list(unitUlid));
