/*
 * Holds the requests for settlements and the yearly tax summary. Each read passes a check that the
 * list its callers depend on is an array, along with a signal so that a query can cancel it.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchBare } from '@/core/api/records';
import { sharePdfFrom } from '@/core/links/sharePdf';
import type { Settlement, SettlementYear, TaxSummary } from './records';

/** Without a year the server chooses one. */
export const fetchSettlements = (year?: number, signal?: AbortSignal) =>
  fetchBare<SettlementYear>(`/api/v1/driver/settlements${query({ year })}`, ({ rows }) => Array.isArray(rows), {
    signal,
  });

/**
 * The check covers `items` alone; `trips` may be missing, and `tripsOf` then builds them from the
 * items.
 */
export const fetchSettlement = (ulid: string, signal?: AbortSignal) =>
  fetchBare<Settlement>(apiPath`/api/v1/driver/settlements/${ulid}`, ({ items }) => Array.isArray(items), { signal });

/**
 * A POST that is explicitly marked as repeatable for `apiFetch`.
 */
export const emailSettlement = (ulid: string) =>
  apiFetch<{ sent_to: string }>(apiPath`/api/v1/driver/settlements/${ulid}/email`, {
    method: 'POST',
    isRepeatable: true,
  });

/**
 * The ULID in the file name keeps the PDFs of different statements apart.
 */
export const shareStatementPdf = async (ulid: string) =>
  sharePdfFrom(apiPath`/api/v1/driver/settlements/${ulid}/pdf`, `statement-${ulid}.pdf`);

export const fetchTaxSummary = (year?: number, signal?: AbortSignal) =>
  fetchBare<TaxSummary>(`/api/v1/driver/1099${query({ year })}`, ({ years }) => Array.isArray(years), { signal });
