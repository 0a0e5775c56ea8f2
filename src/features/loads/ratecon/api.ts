import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { fetchData, fetchList } from '@/core/api/records';
import type { PreparedFile } from '@/media/prepare';
import type { PersonalCheck, RateConCheck, RateConCheckReport, RateConChecksPage } from './records';

const PERSONAL = '/api/v1/personal/ratecon-checks';

/** The server reads the whole paper before it answers. */
const READING_MS = 120_000;

/** Anything without a report is no check. It must neither be shown nor pass for a clean paper. */
function asCheck<Check extends RateConCheck>(answer: Check | null): Check {
  const report: Partial<RateConCheckReport> | undefined = answer?.check;
  if (!answer || !Array.isArray(report?.findings) || !report.facts) throw apiErrorFromResponse(500);
  return answer;
}

export const fetchPersonalChecks = (signal?: AbortSignal) => fetchList<RateConChecksPage>(PERSONAL, { signal });

export const fetchPersonalCheck = async (id: string, signal?: AbortSignal) =>
  asCheck(await fetchData<PersonalCheck>(apiPath`/api/v1/personal/ratecon-checks/${id}`, { signal }));

export async function uploadPersonalCheck(file: PreparedFile): Promise<PersonalCheck> {
  const form = [{ name: 'file', file }];
  return asCheck(await fetchData<PersonalCheck>(PERSONAL, { form, timeoutMs: READING_MS }));
}

export const deletePersonalCheck = async (id: string) =>
  apiFetch(apiPath`/api/v1/personal/ratecon-checks/${id}`, { method: 'DELETE' });

const ofLoad = (load: string, document: string) =>
  apiPath`/api/v1/driver/loads/${load}/documents/${document}/ratecon-check`;

/** Null while the document has not been checked. */
export async function fetchLoadCheck(load: string, document: string, signal?: AbortSignal) {
  const check = await fetchData<RateConCheck | null>(ofLoad(load, document), { signal });
  return check && asCheck(check);
}

export const runLoadCheck = async (load: string, document: string) =>
  asCheck(await fetchData<RateConCheck>(ofLoad(load, document), { method: 'POST', timeoutMs: READING_MS }));
