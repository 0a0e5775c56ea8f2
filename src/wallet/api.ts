import { API_BASE_URL, apiPath, authHeaders, isApiAddress, protectedSource } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { fetchIfChanged } from '@/core/api/fetchIfChanged';
import { isRecord } from '@/core/api/json';
import { fetchBare } from '@/core/api/records';
import { uploadFile } from '@/core/api/upload';
import type { WalletDocument } from './records';

export const requestHeaders = (): Record<string, string> => ({ Accept: 'application/json', ...authHeaders() });

export type WalletList = { etag: string | null; items: WalletDocument[] };

/** The wallet's list, or null when it is the one that the ETag stands for. */
export async function fetchWalletList(etag: string | null, signal: AbortSignal): Promise<WalletList | null> {
  const answer = await fetchIfChanged('/api/v1/personal/wallet', etag, signal);
  if (!answer) return null;
  const items = isRecord(answer.body) ? answer.body.data : null;
  // Without a list it is no answer of our server, and an empty wallet would cost the driver every copy.
  if (!Array.isArray(items)) throw apiErrorFromResponse(500);
  return { etag: answer.etag, items };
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
    // Asking again is harmless, since nobody has received the lost link.
    again: 'read',
  });
  return { share_url: answer.share_url, expires_in_minutes: answer.expires_in_minutes ?? 15 };
}

export const revokeShare = (ulid: string, signal?: AbortSignal) =>
  apiFetch(apiPath`/api/v1/personal/documents/${ulid}/share`, { method: 'DELETE', signal });

/** Deletes one page. */
export const deleteDocument = (ulid: string, signal?: AbortSignal) =>
  apiFetch(apiPath`/api/v1/personal/documents/${ulid}`, { method: 'DELETE', signal });
