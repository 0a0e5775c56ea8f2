import { type ApiRequestOptions, apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { FILES_TIMEOUT_MS } from '@/core/api/timeLimit';
import { beginUpload } from '@/core/api/upload';
import type { FormPart } from '@/platform/network/forms';
import type { UploadRequest } from '@/platform/network/uploads';
import type { Fields } from './fields';
import type { SendControl } from './flight';
import type { QueueItem } from './items';
import { signedIn } from './signedIn';

/** Resolves with the server's answer. */
export const sendJson = (item: QueueItem, path: string, json: unknown, method = 'POST') =>
  request(item, path, { method, json });

export async function sendForm(item: QueueItem, path: string, parts: FormPart[]): Promise<void> {
  const hasFiles = parts.some((part) => 'file' in part);
  await request(item, path, { form: parts, ...(hasFiles && { timeoutMs: FILES_TIMEOUT_MS }) });
}

async function request(item: QueueItem, path: string, options: ApiRequestOptions): Promise<unknown> {
  checkSender(item);
  const headers = { 'Idempotency-Key': item.idempotencyKey };
  return apiFetch(path, { ...options, headers, companyId: item.company, outlivesSignIn: true });
}

export type FileUpload = {
  path: string;
  file: UploadRequest['file'];
  fields: Fields;
  /** Whether the submission belongs to the company rather than to the driver. */
  forCompany: boolean;
};

/** Sends a file straight from its place on the phone, with its progress, for as long as it moves. */
export async function sendFile(item: QueueItem, given: FileUpload, control: SendControl): Promise<void> {
  const { path, file, fields, forCompany } = given;
  checkSender(item);
  control.onProgress(0);
  const { result, cancel } = beginUpload(path, {
    file,
    fields,
    idempotencyKey: item.idempotencyKey,
    companyId: forCompany ? item.company : null,
    onProgress: control.onProgress,
  });
  control.setCanceler(cancel);
  await result;
}

/** Preparing a request takes time, and somebody else may have signed in meanwhile. */
function checkSender({ account }: QueueItem): void {
  if (account !== undefined && signedIn.get()?.account !== account) throw apiErrorFromResponse(401);
}
