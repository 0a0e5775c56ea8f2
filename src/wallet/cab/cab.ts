import { useQuery } from '@tanstack/react-query';
import { query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { keptAnswer } from '@/core/api/keptAnswers';
import { dayHere } from '@/kit';
import type { UnitRef } from '../records';
import type { Cab } from './records';
import { asOfToday } from './today';

export const cabKeys = {
  all: ['cab'] as const,
  unit: (ulid: string) => ['cab', ulid] as const,
};

const NO_CAB: Cab = { summary: { required_total: 0, required_ok: 0, missing: 0, expired: 0, expiring: 0 }, slots: [] };

/** The papers that a unit must carry, as the server judges them. */
export async function fetchCab(unitType: UnitRef['type'], ulid: string, signal?: AbortSignal): Promise<Cab> {
  const path = `/api/v1/personal/cab${query({ equipable_type: unitType, equipable: ulid })}`;
  const answer = await apiFetch<{ data?: Cab | null } | undefined>(path, { signal });
  // Only an answer with a body can say, by its missing `data`, that the unit needs no papers.
  if (!answer) throw apiErrorFromResponse(500);
  if (!answer.data) return NO_CAB;
  if (!answer.data.summary || !Array.isArray(answer.data.slots)) throw apiErrorFromResponse(500);
  return answer.data;
}

export const useCab = (unitType: UnitRef['type'], ulid: string) =>
  useQuery({
    ...keptAnswer(
      cabKeys.unit(ulid),
      (signal) => fetchCab(unitType, ulid, signal),
      (cab) => asOfToday(cab, dayHere(Date.now())),
    ),
    staleTime: 30_000,
    enabled: ulid !== '',
  });
