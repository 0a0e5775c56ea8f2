import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { fetchData } from '@/core/api/records';
import type { PreparedFile } from '@/media/prepare';
import { buildForm } from '@/platform/forms';
import { randomUuid } from '@/platform/random';
import type { PersonalCheck, RateConCheck, RateConChecksPage } from './records';

const PERSONAL = '/api/v1/personal/ratecon-checks';

/**
 * The server reads the whole paper before it answers. Where a connection breaks meanwhile, the network may send the
 * request again by itself: the key keeps that from becoming a second check.
 */
const reading = () => ({ timeoutMs: 120_000, headers: { 'Idempotency-Key': randomUuid() } });

export async function fetchPersonalChecks(signal?: AbortSignal): Promise<RateConChecksPage> {
  const page = await apiFetch<Partial<RateConChecksPage> | undefined>(PERSONAL, { signal });
  if (!Array.isArray(page?.data)) throw apiErrorFromResponse(500);
  return { ...page, data: page.data };
}

export const fetchPersonalCheck = async (id: string, signal?: AbortSignal) =>
  fetchData<PersonalCheck>(apiPath`/api/v1/personal/ratecon-checks/${id}`, { signal });

export async function uploadPersonalCheck(file: PreparedFile): Promise<PersonalCheck> {
  const form = await buildForm([{ name: 'file', file }]);
  return fetchData<PersonalCheck>(PERSONAL, { form, ...reading() });
}

export const deletePersonalCheck = async (id: string) =>
  apiFetch(apiPath`/api/v1/personal/ratecon-checks/${id}`, { method: 'DELETE' });

const ofLoad = (load: string, document: string) =>
  apiPath`/api/v1/driver/loads/${load}/documents/${document}/ratecon-check`;

/** Null while the document has not been checked. */
export const fetchLoadCheck = async (load: string, document: string, signal?: AbortSignal) =>
  fetchData<RateConCheck | null>(ofLoad(load, document), { signal });

export const runLoadCheck = async (load: string, document: string) =>
  fetchData<RateConCheck>(ofLoad(load, document), { method: 'POST', ...reading() });
