/*
 * Reads and writes depreciation profiles over the API and keeps the cached list of a unit in step.
 * The plain functions make the requests; the hooks wrap them in a query and two mutations. Both
 * mutations put their result into the cache themselves, then leave the other affected keys to
 * useWrite.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { createRecord, fetchData, fetchRows } from '@/core/api/records';
import { useWrite } from '@/core/api/useWrite';
import { equipmentKeys } from '../keys';
import type { UnitType } from '../records';
import type { DepreciationInput, DepreciationProfile } from './profile';

const PATH = '/api/v1/personal/depreciation';
const profilePath = (ulid: string) => apiPath`/api/v1/personal/depreciation/${ulid}`;

export const fetchDepreciation = (type: UnitType, unitUlid: string, signal?: AbortSignal) =>
  fetchRows<DepreciationProfile>(PATH + query({ equipable_type: type, equipable: unitUlid }), { signal });

export const createDepreciation = (body: DepreciationInput, repeatKey: string) =>
  createRecord<DepreciationProfile>(PATH, body, repeatKey);

/**
 * A PUT carries the full set of fields, which is why profileBody fills in every one, with null for
 * those not in use.
 */
export const updateDepreciation = async (ulid: string, body: DepreciationInput) =>
  fetchData<DepreciationProfile>(profilePath(ulid), { method: 'PUT', json: body });

export const deleteDepreciation = async (ulid: string) => apiFetch(profilePath(ulid), { method: 'DELETE' });

/**
 * The key holds the unit's ulid without its type, so reads and writes for one unit meet in the
 * same cache entry.
 */
export const depreciationKeys = { unit: (ulid: string) => ['depreciation', 'unit', ulid] as const };

export const useDepreciation = (type: UnitType, unitUlid: string) =>
  useQuery({
    queryKey: depreciationKeys.unit(unitUlid),
    // Passing the signal on lets a cancelled query abort its request.
    queryFn: ({ signal }) => fetchDepreciation(type, unitUlid, signal),
    staleTime: 30_000,
    enabled: unitUlid !== '',
  });

/** The server turns a profile into cost rows. */
const touchedBy = (unitUlid: string) => [depreciationKeys.unit(unitUlid), equipmentKeys.costRows, equipmentKeys.costs];

/**
 * Exactly one of the two forms is expected: a ulid means an update, a repeatKey a creation.
 */
type Save = { body: DepreciationInput } & ({ ulid: string } | { repeatKey: string });

/** Updates the profile with the ulid, or creates one. The answer shows at once, so that no second one is offered. */
export function useSaveDepreciation(unitUlid: string) {
  const client = useQueryClient();
  const save = async ({ body, ...profile }: Save) => {
    const saved = await ('ulid' in profile
      ? updateDepreciation(profile.ulid, body)
      : createDepreciation(body, profile.repeatKey));
    // The cache holds a list, as the read returns one, so the saved profile is wrapped. It
    // replaces whatever was listed before.
    client.setQueryData(depreciationKeys.unit(unitUlid), [saved]);
    return saved;
  };
  return useWrite(save, ...touchedBy(unitUlid));
}

export function useDeleteDepreciation(unitUlid: string) {
  const client = useQueryClient();
  const remove = async (gone: string) => {
    await deleteDepreciation(gone);
    // If the list was never loaded, the updater returns undefined and the cache is left as it is.
    client.setQueryData<DepreciationProfile[]>(depreciationKeys.unit(unitUlid), (profiles) =>
      profiles?.filter(({ ulid }) => ulid !== gone),
    );
  };
  return useWrite(remove, ...touchedBy(unitUlid));
}
