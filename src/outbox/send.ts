import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { FILES_TIMEOUT_MS } from '@/core/api/timeLimit';
import { beginUpload } from '@/core/api/upload';
import type { SendControl } from './flight';
import type { QueueItem } from './items';
import { isCompanys, requestOf } from './kinds';
import { signedIn } from './signedIn';

/** Makes an item's request. Resolves with the server's answer once it has accepted the item. */
export async function send(item: QueueItem, control: SendControl): Promise<unknown> {
  const { path, ...request } = await requestOf(item);
  const { account, company: companyId, idempotencyKey } = item;
  // Preparing the request takes time, and somebody else may have signed in meanwhile.
  if (account !== undefined && signedIn.get()?.account !== account) throw apiErrorFromResponse(401);
  if ('file' in request) {
    control.onProgress(0);
    const { result, cancel } = beginUpload(path, {
      ...request,
      idempotencyKey,
      companyId: isCompanys(item) ? companyId : null,
      onProgress: control.onProgress,
      needsContent: true,
    });
    control.setCanceler(cancel);
    return result;
  }
  const controller = new AbortController();
  control.setCanceler(() => controller.abort());
  return apiFetch(path, {
    ...request,
    signal: controller.signal,
    repeatKey: idempotencyKey,
    companyId,
    ...('form' in request && request.form.some((part) => 'file' in part) && { timeoutMs: FILES_TIMEOUT_MS }),
    needsContent: true,
    outlivesSignIn: true,
  });
}
