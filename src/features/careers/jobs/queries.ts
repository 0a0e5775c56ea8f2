/*
 * Reads the job board through cached queries and sends its writes. Every hook takes its cache key
 * from jobsKeys, so a write can refresh exactly the list it changed. Applying also edits the
 * cached applications itself, before the server's list is read again.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { Page } from '@/core/api/records';
import { useWrite } from '@/core/api/useWrite';
import {
  applyToJob,
  createJobAlert,
  deleteJobAlert,
  fetchApplications,
  fetchJob,
  fetchJobAlerts,
  fetchJobs,
} from './api';
import type { AlertBody, ApplyBody, Job, JobApplication, JobFilters } from './records';
import { saveSharePrefs } from './sharePrefs';

export const jobsKeys = {
  list: ({ state, driverType }: JobFilters) => ['jobs', 'list', state ?? '', driverType ?? ''] as const,
  /** The marketplace writes this key out to refresh a posting after a tap on its heart: change both together. */
  detail: (ulid: string) => ['jobs', 'detail', ulid] as const,
  applications: ['jobs', 'applications'] as const,
  alerts: ['jobs', 'alerts'] as const,
};

const MINUTE = 60_000;

export const useJobs = (filters: JobFilters) =>
  useQuery({
    queryKey: jobsKeys.list(filters),
    queryFn: ({ signal }) => fetchJobs(filters, signal),
    staleTime: MINUTE,
  });

/**
 * An empty ulid keeps the query disabled, so nothing is fetched for it.
 */
export const useJob = (ulid: string) =>
  useQuery({
    queryKey: jobsKeys.detail(ulid),
    queryFn: ({ signal }) => fetchJob(ulid, signal),
    staleTime: MINUTE,
    enabled: ulid !== '',
  });

export const useApplications = () =>
  useQuery({ queryKey: jobsKeys.applications, queryFn: ({ signal }) => fetchApplications(signal), staleTime: 30_000 });

export const useJobAlerts = () =>
  useQuery({ queryKey: jobsKeys.alerts, queryFn: ({ signal }) => fetchJobAlerts(signal), staleTime: MINUTE });

export const useCreateJobAlert = () => useWrite((body: AlertBody) => createJobAlert(body), jobsKeys.alerts);

export const useDeleteJobAlert = () => useWrite((ulid: string) => deleteJobAlert(ulid), jobsKeys.alerts);

export function useApplyToJob() {
  const client = useQueryClient();

  async function apply(job: Job, body: ApplyBody): Promise<void> {
    // A failed send also marks the applications stale, so they are read again from the server.
    // Rethrowing skips everything below and leaves the failure to the caller.
    const answer = await applyToJob(job.ulid, body).catch((failure) => {
      void client.invalidateQueries({ queryKey: jobsKeys.applications });
      throw failure;
    });
    saveSharePrefs(body.shared_document_types);
    // Fields the answer lacks are filled from the job; without a ulid the row gets a local one
    // made from the clock.
    const row: JobApplication = {
      ulid: answer?.ulid ?? `local-${Date.now()}`,
      job_ulid: job.ulid,
      job_title: answer?.job_title ?? job.title,
      company_name: answer?.company_name ?? job.company.name,
      status: answer?.status ?? 'submitted',
      created_at: answer?.created_at ?? new Date().toISOString(),
    };
    // The new row goes first and replaces one with the same ulid. With no page cached yet, both
    // cursors stay null; otherwise the page's own cursors overwrite them.
    client.setQueryData<Page<JobApplication>>(jobsKeys.applications, (page) => ({
      next_cursor: null,
      prev_cursor: null,
      ...page,
      data: [row, ...(page?.data ?? []).filter(({ ulid }) => ulid !== row.ulid)],
    }));
    // The server's list then replaces the provisional row. It is not awaited, so apply resolves
    // without it.
    void client.invalidateQueries({ queryKey: jobsKeys.applications });
  }

  return { apply };
}
