import { API_BASE_URL, apiPath, authHeaders, isApiAddress, protectedSource } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { ApiError, apiErrorFromResponse, networkError } from '@/core/api/errors';
import { isOurAnswer, isRecord, parseJson } from '@/core/api/json';
import { fetchBare } from '@/core/api/records';
import { startTimeLimit } from '@/core/api/timeLimit';
import { uploadFile } from '@/core/api/upload';
import type { WalletDocument } from './records';

const LIST_TIMEOUT_MS = 60_000;

export const requestHeaders = (): Record<string, string> => ({ Accept: 'application/json', ...authHeaders() });

export type WalletList = { etag: string | null; items: WalletDocument[] };

/**
 * The wallet's list, or null when it is the one that the ETag stands for. It goes past `apiFetch`, which knows no such
 * answer; and a refused token must not sign out a driver who is only about to show a paper.
 */
export async function fetchWalletList(etag: string | null, signal: AbortSignal): Promise<WalletList | null> {
  const limit = startTimeLimit(LIST_TIMEOUT_MS, signal);
  try {
    const headers = { ...requestHeaders(), ...(etag && { 'If-None-Match': etag }) };
    const answer = await limit.watch(
      fetch(`${API_BASE_URL}/api/v1/personal/wallet`, { headers, signal: limit.signal }),
    );
    if (answer.status === 304) return null;
    const text = await limit.watch(answer.text());
    const body = parseJson(text);
    if (!isOurAnswer(text, body, answer.headers.get('Content-Length'))) throw networkError();
    const items = isRecord(body) ? body.data : null;
    // Without a list it is no answer of our server, and an empty wallet would cost the driver every copy.
    if (!answer.ok || !Array.isArray(items)) throw apiErrorFromResponse(answer.ok ? 500 : answer.status);
    return { etag: answer.headers.get('ETag'), items };
  } catch (failure) {
    if (failure instanceof ApiError) throw failure;
    throw networkError();
  } finally {
    limit.stop();
  }
}

/** Where a document's file comes from; null when it has none, or one that is not the API's own. */
export function remoteFile({ download_path: path }: WalletDocument) {
  if (!path || !/^\/(?!\/)/.test(path) || !isApiAddress(API_BASE_URL + path)) return null;
  return protectedSource(path);
}

export type DocumentUpload = {
  type: string;
  fileUri: string;
  fileName: string;
  mimeType: string;
  issuedAt?: string | undefined;
  expiresAt?: string | undefined;
  notes?: string | undefined;
  details?: Record<string, unknown> | undefined;
  /** The unit that the paper belongs to; both or neither. */
  equipableType?: string | undefined;
  equipableUlid?: string | undefined;
  /** The same for every attempt at one page, so that a page whose answer was lost isn't stored twice. */
  idempotencyKey?: string | undefined;
};

/** Sends one page, and gives its id, which is empty where the answer doesn't name it. */
export async function uploadDocument(page: DocumentUpload): Promise<{ ulid: string }> {
  const { idempotencyKey, fileUri, fileName, mimeType } = page;
  const file = { field: 'file', uri: fileUri, name: fileName, mimeType };
  const upload = { file, fields: fieldsOf(page), idempotencyKey };
  const answer = await uploadFile<{ data?: WalletDocument } | undefined>('/api/v1/personal/documents', upload);
  return { ulid: answer?.data?.ulid ?? '' };
}

function fieldsOf({ equipableType, equipableUlid, details, ...page }: DocumentUpload): [string, string][] {
  const isOfUnit = equipableType && equipableUlid;
  const fields: [string, string | undefined][] = [
    ['type', page.type],
    ['expires_at', page.expiresAt],
    ['issued_at', page.issuedAt],
    ['notes', page.notes],
    ['details', details && JSON.stringify(details)],
    ['equipable_type', isOfUnit ? equipableType : undefined],
    ['equipable', isOfUnit ? equipableUlid : undefined],
  ];
  return fields.filter((field): field is [string, string] => Boolean(field[1]));
}

type ShareLink = { share_url: string; expires_in_minutes: number };

export async function shareDocument(ulid: string, signal?: AbortSignal): Promise<ShareLink> {
  const path = apiPath`/api/v1/personal/documents/${ulid}/share`;
  // Sharing a message without a link would look like a success.
  const answer = await fetchBare<ShareLink>(path, (link) => link.share_url, {
    method: 'POST',
    signal,
    // Nobody has a link that didn't come.
    again: 'read',
  });
  return { share_url: answer.share_url, expires_in_minutes: answer.expires_in_minutes ?? 15 };
}

export const revokeShare = (ulid: string, signal?: AbortSignal) =>
  apiFetch(apiPath`/api/v1/personal/documents/${ulid}/share`, { method: 'DELETE', signal });

/** Deletes one page. */
export const deleteDocument = (ulid: string, signal?: AbortSignal) =>
  apiFetch(apiPath`/api/v1/personal/documents/${ulid}`, { method: 'DELETE', signal });
