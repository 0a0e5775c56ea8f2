/*
 * Carries the dossier and the carrier onboardings to and from the server. What comes back for a
 * single record is checked for a member that it must have, and its missing lists and maps are then
 * filled in, so that screens can go through them without asking. Nothing is kept here between
 * calls.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { fileParts, textParts } from '@/core/api/formParts';
import { isRecord } from '@/core/api/json';
import { fetchBare, fetchListOrNone, holding } from '@/core/api/records';
import { FILES_TIMEOUT_MS } from '@/core/api/timeLimit';
import type { PreparedFile } from '@/media/prepare';
import type { Values } from './form/schema';
import type { ApplicationBody, CarrierOnboarding, Dossier, JoinPreview } from './records';

const DOSSIER = '/api/v1/personal/dossier';
const ONBOARDINGS = '/api/v1/personal/onboardings';

const onboardingPath = (ulid: string) => ONBOARDINGS + apiPath`/${ulid}`;

type Sent<Whole> = Partial<Whole> | undefined;
type SentDossier = { [Member in keyof Dossier]?: Partial<Dossier[Member]> } | undefined;

/** Taken for an empty dossier, any other answer would let a save wipe the real one. */
function wholeDossier(answer: SentDossier): Dossier {
  // `{}` throws as if the server had failed, while `{ completeness: {} }` passes and becomes an
  // empty dossier at 0 percent.
  if (!answer?.completeness) throw apiErrorFromResponse(500);
  const { data, options, completeness } = answer;
  return {
    data: isRecord(data) ? data : {},
    options: {
      license_classes: options?.license_classes ?? [],
      experience: options?.experience ?? {},
      states: options?.states ?? {},
    },
    completeness: { percent: completeness.percent ?? 0, sections: completeness.sections ?? {} },
  };
}

export const fetchDossier = async (signal?: AbortSignal) =>
  wholeDossier(await apiFetch<SentDossier>(DOSSIER, { signal }));

/** `json` holds the fields of one section; the others stay as they are. */
export const saveDossier = async (json: Values) =>
  wholeDossier(await fetchBare<Partial<Dossier>>(DOSSIER, holding('completeness'), { method: 'PUT', json }));

export const fetchOnboardings = (signal?: AbortSignal) =>
  fetchListOrNone<{ data: CarrierOnboarding[] }>(ONBOARDINGS, { signal });

export async function fetchOnboarding(ulid: string, signal?: AbortSignal): Promise<CarrierOnboarding> {
  // Without the defaults below, an answer that leaves out `steps` or a section's `fields` would
  // break the first loop over them.
  const answer = await fetchBare<CarrierOnboarding>(onboardingPath(ulid), holding('total'), { signal });
  return {
    ...answer,
    steps: answer.steps ?? [],
    sections: (answer.sections ?? []).map((section) => ({ ...section, fields: section.fields ?? [] })),
    uploads: answer.uploads ?? {},
    carrier_steps: answer.carrier_steps ?? [],
  };
}

/**
 * `draft` stands after the values, so a field of the same name can't replace it.
 */
export const saveOnboardingSection = async (ulid: string, key: string, values: Values, draft: boolean) =>
  apiFetch(onboardingPath(ulid) + apiPath`/sections/${key}`, { method: 'PUT', json: { ...values, draft } });

/**
 * No method is named, yet this goes out as a POST, which the tests rely on.
 */
export const submitApplication = async (ulid: string, json: ApplicationBody) =>
  apiFetch(`${onboardingPath(ulid)}/application`, { json });

export async function uploadOnboardingFiles(
  ulid: string,
  step: string,
  files: PreparedFile[],
  fields: Record<string, string>,
): Promise<void> {
  // The files share one name, and a complaint about the first comes back under `files.0`.
  const form = [...textParts(fields), ...fileParts('files[]', files)];
  const path = onboardingPath(ulid) + apiPath`/files/${step}`;
  await apiFetch(path, { form, endsSession: false, timeoutMs: FILES_TIMEOUT_MS });
}

export const fetchSignLink = async (ulid: string) =>
  apiFetch<Sent<{ url: string }>>(`${onboardingPath(ulid)}/sign`, { method: 'POST', again: 'read' });

export const refreshOnboarding = async (ulid: string) =>
  apiFetch(`${onboardingPath(ulid)}/refresh`, { method: 'POST' });

export async function previewJoin(link: string): Promise<JoinPreview> {
  const answer = await fetchBare<JoinPreview>(`${ONBOARDINGS}/join${query({ link })}`, ({ company }) => company);
  // Without `types` the carrier still shows, but there is nothing to choose.
  return { company: answer.company, types: answer.types ?? [] };
}

export async function joinCarrier(link: string, type: string): Promise<{ ulid: string }> {
  const answer = await fetchBare<CarrierOnboarding>(`${ONBOARDINGS}/join`, ({ ulid }) => ulid, {
    json: { link, type },
  });
  // Only the ulid is passed on, since the lists in this answer have not had the defaults of
  // `fetchOnboarding`.
  return { ulid: answer.ulid };
}
