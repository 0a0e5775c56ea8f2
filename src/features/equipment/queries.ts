import { queryOptions, type UseQueryResult, useQuery, useQueryClient } from '@tanstack/react-query';
import { keptAnswer } from '@/core/api/keptAnswers';
import { fetchCostSummary, fetchCosts, fetchTrailer, fetchTrailers, fetchTruck, fetchTrucks } from './api';
import { equipmentKeys } from './keys';
import type { Unit, UnitType } from './records';

// The lists lead to the papers of each unit, which an inspector asks for where there is no signal.
const trucksQuery = (archived?: boolean) =>
  queryOptions({
    ...keptAnswer(equipmentKeys.trucks(archived), (signal) => fetchTrucks(archived, signal)),
    staleTime: 30_000,
  });

export const useTrucks = (archived?: boolean) => useQuery(trucksQuery(archived));

/** For code that needs the trucks once, at a moment of its own. */
export function useFetchTrucks() {
  const client = useQueryClient();
  return () => client.fetchQuery(trucksQuery());
}

export const useTrailers = (archived?: boolean) =>
  useQuery({
    ...keptAnswer(equipmentKeys.trailers(archived), (signal) => fetchTrailers(archived, signal)),
    staleTime: 30_000,
  });

/** Reads nothing while the ulid is empty: a screen for both kinds gives it to one of the two. */
const recordQuery = <Kind extends Unit>(
  type: UnitType,
  ulid: string,
  read: (ulid: string, signal: AbortSignal) => Promise<Kind>,
) =>
  queryOptions({
    queryKey: equipmentKeys[type](ulid),
    queryFn: ({ signal }) => read(ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });

export const useTruck = (ulid: string) => useQuery(recordQuery('truck', ulid, fetchTruck));
export const useTrailer = (ulid: string) => useQuery(recordQuery('trailer', ulid, fetchTrailer));

/**
 * For an editor that sends all its fields. The page may show a unit that the phone has kept for days, so what the user
 * didn't touch is taken from the record as it is now. One try only: somebody waits for the save.
 */
export function useLatestUnit(ulid: string) {
  const client = useQueryClient();
  return {
    truck: () => client.fetchQuery({ ...recordQuery('truck', ulid, fetchTruck), retry: false }),
    trailer: () => client.fetchQuery({ ...recordQuery('trailer', ulid, fetchTrailer), retry: false }),
  };
}

// The costs are kept too: a load that is judged without signal would look better than it is without them.
export const useCostSummary = () =>
  useQuery({ ...keptAnswer(equipmentKeys.costs, fetchCostSummary), staleTime: 60_000 });

const costRowsQuery = () => queryOptions({ ...keptAnswer(equipmentKeys.costRows, fetchCosts), staleTime: 30_000 });

/** The costs of the business and of every unit. */
export const useCosts = () => useQuery(costRowsQuery());

/** For a write that must know them as they are now. One try only: somebody waits for the save. */
export function useFetchCosts() {
  const client = useQueryClient();
  return () => client.fetchQuery({ ...costRowsQuery(), retry: false });
}

/** A unit of either kind. */
export function useUnit(unitType: UnitType, ulid: string): UseQueryResult<Unit> {
  const truck = useTruck(unitType === 'truck' ? ulid : '');
  const trailer = useTrailer(unitType === 'trailer' ? ulid : '');
  return unitType === 'truck' ? truck : trailer;
}
