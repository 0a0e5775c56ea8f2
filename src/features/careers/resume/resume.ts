import { useQuery } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';

/** The driver's public profile. */
export type DriverResume = {
  /** Its page can be seen. */
  enabled: boolean;
  /** Carriers find it in the job search. */
  open_to_work?: boolean;
};

export const resumeKeys = { settings: ['resume'] as const };

export const fetchResume = (signal?: AbortSignal) => apiFetch<DriverResume>('/api/v1/personal/resume', { signal });

export const useResume = () =>
  useQuery({ queryKey: resumeKeys.settings, queryFn: ({ signal }) => fetchResume(signal), staleTime: 60_000 });
