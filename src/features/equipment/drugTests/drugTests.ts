import { useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { keptCompanyAnswer } from '@/core/api/keptAnswers';
import { useWrite } from '@/core/api/useWrite';
import { useSession } from '@/core/session/useSession';

export type DrugTestSite = { name: string | null; address: string | null; phone: string | null };

/** A test that the company has ordered. Its result never reaches the app. */
export type DrugTest = {
  ulid: string;
  type: 'pre_employment' | 'random' | 'post_accident' | 'reasonable_suspicion' | 'return_to_duty' | 'follow_up';
  substance: 'drug' | 'alcohol';
  status: 'pending' | 'collected' | 'completed' | 'cancelled' | 'not_performed';
  ordered_at: string;
  /** The driver must go at once. */
  immediate: boolean;
  acknowledged_at: string | null;
  site: DrugTestSite;
};

/** The two texts are the company's, for all of its tests. */
export type DrugTestsPage = { tests: DrugTest[]; instructions: string | null; siteHours: string | null };

export const drugTestKeys = { all: ['drug-tests'] as const };

type Answer = { data?: DrugTest[]; instructions?: string | null; site_hours?: string | null };

export async function fetchDrugTests(signal?: AbortSignal): Promise<DrugTestsPage> {
  const answer = await apiFetch<Answer | undefined>('/api/v1/driver/drug-tests', { signal });
  // An answer that makes no sense must not read as "no test ordered".
  if (!answer || !Array.isArray(answer.data ?? [])) throw apiErrorFromResponse(500);
  return { tests: answer.data ?? [], instructions: answer.instructions ?? null, siteHours: answer.site_hours ?? null };
}

export const acknowledgeDrugTest = async (ulid: string) =>
  apiFetch(apiPath`/api/v1/driver/drug-tests/${ulid}/acknowledge`, { method: 'POST' });

/** Kept on the phone, for the way to a clinic without signal. Reads nothing outside company mode. */
export function useDrugTests() {
  const enabled = useSession().mode === 'company';
  return useQuery({ ...keptCompanyAnswer(drugTestKeys.all, fetchDrugTests), staleTime: 60_000, enabled });
}

/** The test that is to be done next, or null. */
export function usePendingDrugTest(): DrugTest | null {
  const isCompany = useSession().mode === 'company';
  const { data } = useDrugTests();
  return (isCompany && data?.tests.find(({ status }) => status === 'pending')) || null;
}

export const useAcknowledgeDrugTest = () => useWrite(acknowledgeDrugTest, drugTestKeys.all);
