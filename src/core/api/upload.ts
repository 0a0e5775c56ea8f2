import { isDemo } from '@/demo/switches';
import { startUpload, type UploadAnswer, UploadError, type UploadRequest } from '@/platform/uploads';
import { API_BASE_URL, authHeaders } from './address';
import { apiFetch } from './client';
import { ApiError, apiErrorFromResponse } from './errors';
import { parseJson } from './json';

type FileUpload = Pick<UploadRequest, 'file' | 'fields'> & {
  /** The same for every attempt, so that a file whose answer was lost isn't stored twice. */
  idempotencyKey?: string | undefined;
};

/** Sends a file straight from its place on the phone. It fails with the errors of `apiFetch`. */
export async function uploadFile(path: string, { file, fields, idempotencyKey }: FileUpload): Promise<void> {
  if (isDemo()) {
    await apiFetch(path, { method: 'POST' });
    return;
  }
  const headers = {
    Accept: 'application/json',
    ...authHeaders(),
    ...(idempotencyKey && { 'Idempotency-Key': idempotencyKey }),
  };
  const { result } = startUpload({ url: API_BASE_URL + path, headers, file, fields });
  const answer = await result.catch((error: unknown) => {
    throw error instanceof UploadError ? new ApiError({ kind: 'network', status: 0, message: error.message }) : error;
  });
  refuseFailure(answer);
}

/** An upload ends with any answer of the server: one outside 200 to 299 becomes the error that it stands for. */
export function refuseFailure({ status, body }: UploadAnswer): void {
  if (status < 200 || status > 299) throw apiErrorFromResponse(status, parseJson(body));
}
