/*
 * Makes the requests behind own equipment: reading, creating, replacing and deleting trucks,
 * trailers and the costs kept with them. One factory builds the same set of requests for both
 * kinds of unit, and the two destructured exports only rename its members. Creating takes a repeat
 * key from the caller, which should stay the same while one create is being retried, so that a
 * lost answer doesn't lead to a second record.
 */
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { createRecord, fetchAllPages, fetchBare, fetchData } from '@/core/api/records';
import type { Cost, CostInput, CostSummary } from './costs/costRecords';
import type { Trailer, Truck, Unit, UnitInput } from './records';

/** Trucks and trailers are kept the same way, each kind under a path of its own. */
function unitRequests<Kind extends Unit>(kind: 'trucks' | 'trailers') {
  const list = apiPath`/api/v1/personal/${kind}`;
  const path = (ulid: string) => apiPath`/api/v1/personal/${kind}/${ulid}`;
  return {
    // Without arguments `archived` goes along as null and not as 0; only true turns it into 1.
    fetchList: (archived = false, signal?: AbortSignal) =>
      fetchAllPages<Kind>(list, { archived: archived ? 1 : null }, signal),
    fetchOne: async (ulid: string, signal?: AbortSignal) => fetchData<Kind>(path(ulid), { signal }),
    create: (body: UnitInput, repeatKey: string) => createRecord<Kind>(list, body, repeatKey),
    update: async (ulid: string, body: UnitInput) => fetchData<Kind>(path(ulid), { method: 'PUT', json: body }),
    remove: async (ulid: string) => apiFetch(path(ulid), { method: 'DELETE' }),
    // One flag picks the last part of the path: true posts to `archive`, false to `unarchive`.
    archive: async (ulid: string, archive: boolean) =>
      apiFetch(`${path(ulid)}/${archive ? 'archive' : 'unarchive'}`, { method: 'POST' }),
  };
}

export const {
  fetchList: fetchTrucks,
  fetchOne: fetchTruck,
  create: createTruck,
  update: updateTruck,
  remove: deleteTruck,
  archive: archiveTruck,
} = unitRequests<Truck>('trucks');

export const {
  fetchList: fetchTrailers,
  fetchOne: fetchTrailer,
  create: createTrailer,
  update: updateTrailer,
  remove: deleteTrailer,
  archive: archiveTrailer,
} = unitRequests<Trailer>('trailers');

/**
 * Hands on the bare rows, whereas the lists of units return the whole result with its `data`
 * inside.
 */
export async function fetchCosts(signal?: AbortSignal): Promise<Cost[]> {
  return (await fetchAllPages<Cost>('/api/v1/personal/costs', {}, signal)).data;
}

/**
 * An answer counts as a summary when its `units` is an array; an empty array passes too.
 */
export const fetchCostSummary = (signal?: AbortSignal) =>
  fetchBare<CostSummary>('/api/v1/personal/costs/summary', ({ units }) => Array.isArray(units), { signal });

export const createCost = (body: CostInput, repeatKey: string) =>
  createRecord<Cost>('/api/v1/personal/costs', body, repeatKey);

export const updateCost = async (ulid: string, body: CostInput) =>
  fetchData<Cost>(apiPath`/api/v1/personal/costs/${ulid}`, { method: 'PUT', json: body });

export const deleteCost = async (ulid: string) =>
  apiFetch(apiPath`/api/v1/personal/costs/${ulid}`, { method: 'DELETE' });
