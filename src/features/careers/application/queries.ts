import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRecordWrite } from '@/core/api/useRecordWrite';
import { useWrite } from '@/core/api/useWrite';
import type { PreparedFile } from '@/media/prepare';
import {
  fetchDossier,
  fetchOnboarding,
  fetchOnboardings,
  joinCarrier,
  refreshOnboarding,
  saveDossier,
  saveOnboardingSection,
  submitApplication,
  uploadOnboardingFiles,
} from './api';
import type { Values } from './form/schema';
import type { ApplicationBody, CarrierOnboarding } from './records';

export const applicationKeys = {
  dossier: ['application', 'dossier'],
  /** Refreshes the list and every single onboarding. */
  onboardings: ['application', 'onboardings'],
  onboarding: (ulid: string) => ['application', 'onboardings', ulid],
};

/** In memory only: what a dossier holds doesn't belong on the phone's disk. */
export const useDossier = () =>
  useQuery({ queryKey: applicationKeys.dossier, queryFn: ({ signal }) => fetchDossier(signal) });

export const useSaveDossier = () => useRecordWrite(applicationKeys.dossier, saveDossier);

export const useOnboardings = () =>
  useQuery({ queryKey: applicationKeys.onboardings, queryFn: ({ signal }) => fetchOnboardings(signal) });

export const useOnboarding = (ulid: string) =>
  useQuery({
    queryKey: applicationKeys.onboarding(ulid),
    queryFn: ({ signal }) => fetchOnboarding(ulid, signal),
    enabled: ulid !== '',
  });

export function useSaveOnboardingSection(ulid: string) {
  const client = useQueryClient();
  return useWrite(async ({ section, values, draft }: { section: string; values: Values; draft: boolean }) => {
    await saveOnboardingSection(ulid, section, values, draft);
    // Opened again before the refetch is in, the form would show the old answers, and save them over these.
    client.setQueryData<CarrierOnboarding>(
      applicationKeys.onboarding(ulid),
      (old) => old && { ...old, sections: old.sections.map((one) => (one.key === section ? { ...one, values } : one)) },
    );
  }, applicationKeys.onboardings);
}

export const useSubmitApplication = (ulid: string) =>
  useWrite((body: ApplicationBody) => submitApplication(ulid, body), applicationKeys.onboardings);

export const useUploadOnboardingFiles = (ulid: string) =>
  useWrite(
    ({ step, files, fields }: { step: string; files: PreparedFile[]; fields: Record<string, string> }) =>
      uploadOnboardingFiles(ulid, step, files, fields),
    applicationKeys.onboardings,
  );

export const useRefreshOnboarding = (ulid: string) =>
  useWrite<void, unknown>(() => refreshOnboarding(ulid), applicationKeys.onboardings);

export const useJoinCarrier = () =>
  useWrite(({ link, type }: { link: string; type: string }) => joinCarrier(link, type), applicationKeys.onboardings);
