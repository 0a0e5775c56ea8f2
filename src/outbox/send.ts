import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { FILES_TIMEOUT_MS } from '@/core/api/timeLimit';
import { transferFile } from '@/core/api/upload';
import type { QueueItem } from './items';
import { isCompanys, requestOf } from './kinds';
import { signedIn } from './signedIn';
import type { SendControl } from './submissionQueue';

/** Makes an item's request. Resolves with the server's answer once it has accepted the item. */
export async function send(item: QueueItem, { signal, onProgress }: SendControl): Promise<unknown> {
  const { path, ...request } = await requestOf(item);
  const { account, company: companyId, idempotencyKey } = item;
  // Preparing the request takes time, and somebody else may have signed in meanwhile.
  if (account !== undefined && signedIn.get()?.account !== account) throw apiErrorFromResponse(401);
  if ('file' in request) {
    onProgress(0);
    return transferFile(path, {
      ...request,
      idempotencyKey,
      companyId: isCompanys(item) ? companyId : null,
      signal,
      onProgress,
    });
  }
  return apiFetch(path, {
    ...request,
    signal,
    repeatKey: idempotencyKey,
    companyId,
    ...('form' in request && request.form.some((part) => 'file' in part) && { timeoutMs: FILES_TIMEOUT_MS }),
    outlivesSignIn: true,
  });
}
