/*
 * Carries statements and their pages to the server, by two routes. For automatic reading,
 * extractStatement prepares the pages, uploads them and returns a draft with the server's
 * reference to them; saveScannedStatement later sends the corrected result straight to the server.
 * A typed-in statement goes through submit into the offline queue instead. Both routes build the
 * totals with totalsFields, so they name and trim them alike.
 */
import { useQuery } from '@tanstack/react-query';
import { apiFetch } from '@/core/api/client';
import { fileParts } from '@/core/api/formParts';
import { fetchBare, holding, wholeRecord } from '@/core/api/records';
import { FILES_TIMEOUT_MS } from '@/core/api/timeLimit';
import { freshToday } from '@/core/screen/useNow';
import type { PickedImage } from '@/media/picked';
import { type PreparedFile, prepareImageForUpload } from '@/media/prepare';
import { discardFiles } from '@/media/usePreparedFiles';
import { unprepared } from '@/outbox/items';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { PersonalStatementPayload } from '@/outbox/payloads';
import { STATEMENTS_PATH } from '../own/api';
import { personalKeys } from '../own/keys';
import type { AiQuota, StatementLine, StatementReading, StatementTotals } from './records';

export type PersonalStatementInput = StatementTotals & { pages: PickedImage[] };

/** A statement that the server has read, from an e-mail or from pages that it has already. */
export type ScannedStatementPayload = PersonalStatementPayload &
  ({ inbox: string } | { upload: unknown }) & { lines: StatementLine[]; create_loads: true };

export const fetchAiQuota = (signal?: AbortSignal) =>
  fetchBare<AiQuota>('/api/v1/personal/ai/quota', holding('available'), { signal });

export const useAiQuota = () =>
  useQuery({
    queryKey: personalKeys.aiQuota,
    // Passing the signal on lets the query cancel a request that is no longer needed.
    queryFn: ({ signal }) => fetchAiQuota(signal),
    staleTime: freshToday(60_000),
  });

/** All of them in their order, or none. */
async function preparePages(pages: PickedImage[]): Promise<PreparedFile[]> {
  const files: PreparedFile[] = [];
  try {
    // One after the other, which keeps the order of the pages. A page is added only once it is
    // ready, so the one that fails is not in files.
    for (const page of pages) files.push(await prepareImageForUpload(page));
    return files;
  } catch (failure) {
    // The caller gets no list when this throws, so the copies made so far have to be discarded
    // here.
    await discardFiles(files);
    throw failure;
  }
}

export async function extractStatement(pages: PickedImage[]): Promise<StatementReading> {
  // Outside the try, because preparePages cleans up after its own failure.
  const files = await preparePages(pages);
  try {
    const form = fileParts('files[]', files);
    const answer = await apiFetch(`${STATEMENTS_PATH}/extract`, { form, timeoutMs: FILES_TIMEOUT_MS });
    return wholeRecord<StatementReading>(answer, holding('draft'));
  } finally {
    // Runs after success, a failed upload and an answer without a draft alike, so no prepared copy
    // outlives the request.
    await discardFiles(files);
  }
}

/**
 * A null amount becomes undefined, which JSON leaves out, while 0 stays 0 and is sent.
 */
export const totalsFields = ({
  grossCents,
  deductionsCents,
  ...totals
}: StatementTotals): Required<PersonalStatementPayload> => ({
  period_start: totals.periodStart,
  period_end: totals.periodEnd,
  employer_name: totals.employerName.trim(),
  net_cents: totals.netCents,
  gross_cents: grossCents ?? undefined,
  deductions_cents: deductionsCents ?? undefined,
});

/**
 * The caller must pass the same repeatKey when it repeats a try, and a new one for other content.
 */
export const saveScannedStatement = (json: ScannedStatementPayload, repeatKey: string) =>
  apiFetch(STATEMENTS_PATH, { json, timeoutMs: FILES_TIMEOUT_MS, repeatKey });

/** The typed-in statement is in the outbox at once. Resolves when its pages are ready, and rejects when one can't be used. */
function submit({ pages, ...totals }: PersonalStatementInput): Promise<void> {
  const payload = totalsFields(totals);
  const label = `${payload.employer_name} · ${payload.period_end}`;
  return offlineQueue.ready(offlineQueue.enqueuePersonalStatement({ payload, files: [], label, ...unprepared(pages) }));
}

export const useSubmitPersonalStatement = () => ({ submit });
