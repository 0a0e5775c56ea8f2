import { useIsMutating, useQuery } from '@tanstack/react-query';
import type { ApiRequestOptions } from '@/core/api/client';
import { fetchBare, holding } from '@/core/api/records';
import { useRecordWrite } from '@/core/api/useRecordWrite';

/** The driver's public profile. */
export type DriverResume = {
  /** Its page can be seen. */
  enabled: boolean;
  /** Carriers find it in the job search. */
  open_to_work?: boolean;
  headline?: string | null;
  home_city?: string | null;
  home_state?: string | null;
  about?: string | null;
  work_types?: string[] | null;
  equipment?: string[] | null;
  home_time?: string[] | null;
  available_from?: string | null;
  show_experience?: boolean;
  show_miles?: boolean;
  show_inspections?: boolean;
  show_endorsements?: boolean;
  /** The page asks search engines not to list it. */
  noindex?: boolean;
  /** On when left out. */
  show_equipment?: boolean;
  usdot_number?: string | null;
  mc_number?: string | null;
  public_url?: string | null;
  /** The driver's page on the marketplace's web site. */
  market_url?: string | null;
  views?: number;
  /** What older servers call `views`. */
  view_count?: number;
};

/** The fields to change, or how they follow from the record as it is when the change's turn comes. */
export type ResumeChange = Partial<DriverResume> | ((stored: Partial<DriverResume>) => Partial<DriverResume>);

export const viewsOf = ({ views, view_count }: DriverResume): number => views ?? view_count ?? 0;

/** What is shared and previewed; empty while there is none. */
export const linkOf = ({ market_url, public_url }: DriverResume): string => market_url || public_url || '';

export const resumeKeys = { settings: ['resume'] as const };

const RESUME = '/api/v1/personal/resume';

/** Every answer is the whole record. Anything else must not pass for a private profile. */
const askResume = (path: string, options: ApiRequestOptions) =>
  fetchBare<DriverResume>(path, holding('enabled'), options);

export const fetchResume = (signal?: AbortSignal) => askResume(RESUME, { signal });

export const updateResume = (json: Partial<DriverResume>, signal?: AbortSignal) =>
  askResume(RESUME, { method: 'PUT', json, signal });

export const regenerateResume = (signal?: AbortSignal) => askResume(`${RESUME}/regenerate`, { method: 'POST', signal });

export const useResume = () =>
  useQuery({ queryKey: resumeKeys.settings, queryFn: ({ signal }) => fetchResume(signal), staleTime: 60_000 });

/** Writes go out one at a time: each answer replaces the whole record, and a late one would undo a newer change. */
const useResumeWrite = <Given>(kind: string, send: (given: Given, stored?: DriverResume) => Promise<DriverResume>) =>
  useRecordWrite(resumeKeys.settings, send, { mutationKey: [...resumeKeys.settings, kind], scope: { id: 'resume' } });

export const useUpdateResume = () =>
  useResumeWrite('update', (change: ResumeChange, stored) =>
    updateResume(typeof change === 'function' ? change(stored ?? {}) : change),
  );

export const useRegenerateResume = () => useResumeWrite<void>('regenerate', () => regenerateResume());

export const useIsUpdatingResume = () => useIsMutating({ mutationKey: [...resumeKeys.settings, 'update'] }) > 0;
