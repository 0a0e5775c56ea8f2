/*
 * Turns what the job screens ask for into requests and gives back typed answers. Postings pass
 * through normalizeJob on the way in, whether they come as a page or one by one, so the screens
 * read one shape of Job; applications and alerts are handed on as fetchList gives them. The
 * functions keep no state and catch no failure, so a refusal reaches the caller.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchList, fetchListOrNone, type Page, wholeRecord } from '@/core/api/records';
import { normalizeJob } from './normalize';
import type { AlertBody, ApplyBody, Job, JobAlert, JobApplication, JobFilters, Posting } from './records';

const ALERTS = '/api/v1/personal/job-alerts';

const jobPath = (ulid: string) => apiPath`/api/v1/personal/jobs/${ulid}`;

export async function fetchJobs({ state, driverType }: JobFilters, signal?: AbortSignal) {
  // An empty state becomes null here, so '' and null make the same address.
  const path = `/api/v1/personal/jobs${query({ state: state || null, driver_type: driverType })}`;
  const page = await fetchListOrNone<Page<Posting>>(path, { signal });
  return { ...page, data: page.data.map(normalizeJob) };
}

export async function fetchJob(ulid: string, signal?: AbortSignal): Promise<Job> {
  // The posting may lie under data or be the answer itself: { data: { ulid: 'J1' } } and { ulid:
  // 'J1' } lead to the same record.
  const answer = await apiFetch<{ data?: unknown } | undefined>(jobPath(ulid), { signal });
  return normalizeJob(wholeRecord(answer?.data || answer));
}

export const applyToJob = async (ulid: string, json: ApplyBody, signal?: AbortSignal) =>
  apiFetch<Partial<JobApplication> | undefined>(`${jobPath(ulid)}/apply`, { json, signal });

export async function revealJobPhone(ulid: string): Promise<string | null> {
  const answer = await apiFetch<{ phone?: string | null } | undefined>(`${jobPath(ulid)}/phone`, {
    json: {},
    again: 'read',
  });
  // An empty answer and a missing number both end as null, which useJobContact reads as no phone
  // to offer.
  return answer?.phone ?? null;
}

export async function messageJobCompany(ulid: string, message: string): Promise<void> {
  await apiFetch(`${jobPath(ulid)}/message`, { json: { message } });
}

export const fetchApplications = (signal?: AbortSignal) =>
  fetchList<Page<JobApplication>>('/api/v1/personal/applications', { signal });

export const fetchJobAlerts = (signal?: AbortSignal) => fetchList<{ data: JobAlert[] }>(ALERTS, { signal });

export async function createJobAlert(json: AlertBody, signal?: AbortSignal): Promise<void> {
  await apiFetch(ALERTS, { json, signal });
}

export async function deleteJobAlert(ulid: string, signal?: AbortSignal): Promise<void> {
  await apiFetch(ALERTS + apiPath`/${ulid}`, { method: 'DELETE', signal });
}
