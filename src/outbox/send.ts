import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { FILES_TIMEOUT_MS } from '@/core/api/timeLimit';
import { transferFile } from '@/core/api/upload';
import type { QueueItem } from './items';
import { isCompanys, requestOf } from './kinds';
import { signedIn } from './signedIn';
import { enteredByOffice, type StopTimes } from './steps';
import type { SendControl } from './submissionQueue';

/** Makes an item's request. Resolves with the server's answer once it has accepted the item. */
export async function send(item: QueueItem, { signal, onProgress }: SendControl): Promise<unknown> {
  const { path, ...request } = await requestOf(item);
  const { account, company: companyId, idempotencyKey } = item;
  // What the office has entered meanwhile counts as accepted.
  if (item.kind === 'status' && item.isTold && (await isEntered(item, signal))) return;
  // All that takes time, and somebody else may have signed in meanwhile.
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

/**
 * For a refused step that the app sends again by itself: if the office has entered it, it would move the time there.
 * Where the load can't be read, the step goes out.
 */
async function isEntered(item: QueueItem<'status'>, signal: AbortSignal): Promise<boolean> {
  const load = await apiFetch<{ stops?: StopTimes[] | null } | undefined>(
    apiPath`/api/v1/driver/loads/${item.loadUlid}`,
    { signal, companyId: item.company, outlivesSignIn: true },
  ).catch(() => undefined);
  const stops = Array.isArray(load?.stops) ? load.stops : [];
  return enteredByOffice([{ ...item, state: 'refused' }], stops).length > 0;
}
