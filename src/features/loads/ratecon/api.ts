/*
 * Holds the server calls for rate confirmation checks: those of the driver's own files and those
 * of a load's document. Single checks pass through `holdsCheck` before they reach a caller, so a
 * malformed answer fails the call instead of being shown as a report.
 */
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { isRecord } from '@/core/api/json';
import { fetchData, fetchList } from '@/core/api/records';
import type { PreparedFile } from '@/media/prepare';
import type { PersonalCheck, RateConCheck, RateConChecksPage } from './records';

const PERSONAL = '/api/v1/personal/ratecon-checks';

/** The server reads the whole paper before it answers. */
const READING_MS = 120_000;

/** Anything without a report is no check. It must neither be shown nor pass for a clean paper. */
function holdsCheck(answer: unknown): boolean {
  const check = isRecord(answer) && isRecord(answer.data) ? answer.data.check : null;
  // An empty list of findings passes, as a paper may have none; `{ level: 'clear' }` alone
  // doesn't.
  return isRecord(check) && Array.isArray(check.findings) && Boolean(check.facts);
}

export const fetchPersonalChecks = (signal?: AbortSignal) => fetchList<RateConChecksPage>(PERSONAL, { signal });

/**
 * Being `async`, it turns an error thrown while the path is built into a rejected promise, which
 * callers already handle.
 */
export const fetchPersonalCheck = async (id: string, signal?: AbortSignal) =>
  fetchData<PersonalCheck>(apiPath`/api/v1/personal/ratecon-checks/${id}`, { signal, isWhole: holdsCheck });

export const uploadPersonalCheck = (file: PreparedFile) =>
  fetchData<PersonalCheck>(PERSONAL, {
    form: [{ name: 'file', file }],
    timeoutMs: READING_MS,
    isWhole: holdsCheck,
  });

export const deletePersonalCheck = async (id: string) =>
  apiFetch(apiPath`/api/v1/personal/ratecon-checks/${id}`, { method: 'DELETE' });

/**
 * Reading and running a check share this path; only the method differs.
 */
const ofLoad = (load: string, document: string) =>
  apiPath`/api/v1/driver/loads/${load}/documents/${document}/ratecon-check`;

/** Null while the document has not been checked. */
export const fetchLoadCheck = async (load: string, document: string, signal?: AbortSignal) =>
  fetchData<RateConCheck | null>(ofLoad(load, document), {
    signal,
    // Null is a whole answer here, but not after a POST, which must bring a check.
    isWhole: (answer) => (isRecord(answer) && answer.data === null) || holdsCheck(answer),
  });

export const runLoadCheck = async (load: string, document: string) =>
  fetchData<RateConCheck>(ofLoad(load, document), { method: 'POST', timeoutMs: READING_MS, isWhole: holdsCheck });
