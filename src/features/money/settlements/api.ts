import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { sharePdfFrom } from '@/core/links/sharePdf';
import { fetchWithList } from '../shared/fetchWithList';
import type { Settlement, SettlementYear, TaxSummary } from './records';

/** Without a year the server chooses one. */
export const fetchSettlements = (year?: number, signal?: AbortSignal) =>
  fetchWithList<SettlementYear>(`/api/v1/driver/settlements${query({ year })}`, 'rows', signal);

export const fetchSettlement = (ulid: string, signal?: AbortSignal) =>
  fetchWithList<Settlement>(apiPath`/api/v1/driver/settlements/${ulid}`, 'items', signal);

export const emailSettlement = (ulid: string) =>
  apiFetch<{ sent_to: string }>(apiPath`/api/v1/driver/settlements/${ulid}/email`, { method: 'POST' });

export const shareStatementPdf = async (ulid: string) =>
  sharePdfFrom(apiPath`/api/v1/driver/settlements/${ulid}/pdf`, `statement-${ulid}.pdf`);

export const fetchTaxSummary = (year?: number, signal?: AbortSignal) =>
  fetchWithList<TaxSummary>(`/api/v1/driver/1099${query({ year })}`, 'years', signal);
