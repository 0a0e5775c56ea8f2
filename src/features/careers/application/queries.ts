import { useIsMutating, useQuery, useQueryClient } from '@tanstack/react-query';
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
  dossier: ['application', 'dossier'] as const,
  /** Refreshes the list and every single onboarding. */
  onboardings: ['application', 'onboardings'] as const,
  onboarding: (ulid: string) => ['application', 'onboardings', ulid] as const,
};

/** In memory only: what a dossier holds doesn't belong on the phone's disk. */
export const useDossier = () =>
  useQuery({ queryKey: applicationKeys.dossier, queryFn: ({ signal }) => fetchDossier(signal) });

const dossierSave = (section: string) => [...applicationKeys.dossier, section] as const;

/** Saves go out one at a time: each answer is the whole dossier, and a late one would hide a newer section. */
export const useSaveDossier = (section: string) =>
  useRecordWrite(applicationKeys.dossier, saveDossier, { mutationKey: dossierSave(section), scope: { id: 'dossier' } });

/** Also a save that began in an earlier opening of the same section. */
export const useIsSavingDossier = (section: string) => useIsMutating({ mutationKey: dossierSave(section) }) > 0;

export const useOnboardings = () =>
  useQuery({ queryKey: applicationKeys.onboardings, queryFn: ({ signal }) => fetchOnboardings(signal) });

export const useOnboarding = (ulid: string) =>
  useQuery({
    queryKey: applicationKeys.onboarding(ulid),
    queryFn: ({ signal }) => fetchOnboarding(ulid, signal),
    enabled: ulid !== '',
  });

const sectionSave = (ulid: string, section: string) => [...applicationKeys.onboarding(ulid), section] as const;

export function useSaveOnboardingSection(ulid: string, section: string) {
  const client = useQueryClient();
  const save = async ({ values, draft }: { values: Values; draft: boolean }) => {
    await saveOnboardingSection(ulid, section, values, draft);
    // Opened again before the refetch is in, the form would show the old answers, and save them over these.
    client.setQueryData<CarrierOnboarding>(
      applicationKeys.onboarding(ulid),
      (old) => old && { ...old, sections: old.sections.map((one) => (one.key === section ? { ...one, values } : one)) },
    );
  };
  return useWrite(save, sectionSave(ulid, section), applicationKeys.onboardings);
}

/** Also a save that began in an earlier opening of the same form. */
export const useIsSavingSection = (ulid: string, section: string) =>
  useIsMutating({ mutationKey: sectionSave(ulid, section) }) > 0;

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
