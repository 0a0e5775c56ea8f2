import { isDemo } from '@/demo/switches';
import { startUpload, type UploadAnswer, UploadError, type UploadRequest } from '@/platform/network/uploads';
import { API_BASE_URL, authHeaders } from './address';
import { apiFetch } from './client';
import { apiErrorFromResponse, asWrite, networkError } from './errors';
import { contentOf } from './json';
import { underRepeatKey } from './repeatKeys';
import { whileSignedIn } from './signIn';

type FileUpload = Pick<UploadRequest, 'file' | 'fields' | 'onProgress' | 'signal'> & {
  /** The same for every attempt, so that a file whose answer was lost isn't stored twice. */
  idempotencyKey?: string | undefined;
  /** The company that the file is for: none when null, the active one when left out. */
  companyId?: string | null | undefined;
};

/** Sends a file straight from its place on the phone. It answers and fails as `apiFetch` does, but a 401 ends no session. */
export function uploadFile<T = unknown>(path: string, upload: FileUpload): Promise<T> {
  const send = async (idempotencyKey: string) => {
    try {
      return (await transferFile(path, { ...upload, idempotencyKey })) as T;
    } catch (error) {
      const neverLeft = error instanceof UploadError && ['missing-file', 'not-begun'].includes(error.kind);
      throw error instanceof UploadError && !neverLeft ? networkError() : error;
    }
  };
  const { idempotencyKey, companyId, file, fields } = upload;
  const content = JSON.stringify([authHeaders(companyId), file, fields]);
  return whileSignedIn(asWrite(idempotencyKey ? send(idempotencyKey) : underRepeatKey(path, content, send)));
}

/** The same, but what goes wrong on the way stays an `UploadError`, and the answer comes also after a sign-out. */
export async function transferFile(
  path: string,
  { idempotencyKey, companyId, ...request }: FileUpload,
): Promise<unknown> {
  if (isDemo()) return apiFetch(path, { method: 'POST' });
  const headers = {
    Accept: 'application/json',
    ...authHeaders(companyId),
    ...(idempotencyKey && { 'Idempotency-Key': idempotencyKey }),
  };
  return readAnswer(await startUpload({ ...request, url: API_BASE_URL + path, headers }));
}

/** An upload ends with any answer: one of our server's outside 200 to 299 becomes the error that it stands for. */
function readAnswer({ status, body: text, headers }: UploadAnswer): unknown {
  if (status === 204) return undefined;
  const contentLength = Object.entries(headers).find(([name]) => name.toLowerCase() === 'content-length')?.[1];
  const content = contentOf({ status, text, contentLength }, true);
  if (!content) throw new UploadError('network');
  if (status < 200 || status > 299) throw apiErrorFromResponse(status, content.body);
  return content.body;
}
