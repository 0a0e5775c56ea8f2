import { isDemo } from '@/demo/switches';
import { startUpload, type UploadAnswer, UploadError, type UploadRequest } from '@/platform/network/uploads';
import { API_BASE_URL, authHeaders } from './address';
import { apiFetch } from './client';
import { type Again, apiErrorFromResponse, networkError } from './errors';
import { isMute, isOurAnswer, parseJson } from './json';
import { tellingAgain, underRepeatKey } from './repeatKeys';
import { whileSignedIn } from './signIn';

type FileUpload = Pick<UploadRequest, 'file' | 'fields' | 'onProgress' | 'signal'> & {
  /** The same for every attempt, so that a file whose answer was lost isn't stored twice. */
  idempotencyKey?: string | undefined;
  /** The company that the file is for: none when null, the active one when left out. */
  companyId?: string | null | undefined;
  /** As for `apiFetch`. */
  needsContent?: boolean | undefined;
  /** "new" where the file has to be chosen again. */
  again?: Again;
};

/** Sends a file straight from its place on the phone. It answers and fails as `apiFetch` does, but a 401 ends no session. */
export function uploadFile<T = unknown>(path: string, { again = 'same', ...upload }: FileUpload): Promise<T> {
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
  const request = () => (idempotencyKey ? send(idempotencyKey) : underRepeatKey(path, content, send));
  return whileSignedIn(tellingAgain(again, request));
}

/** The same, but what goes wrong on the way stays an `UploadError`, and the answer comes also after a sign-out. */
export async function transferFile(
  path: string,
  { idempotencyKey, companyId, needsContent, ...request }: Omit<FileUpload, 'again'>,
): Promise<unknown> {
  if (isDemo()) return apiFetch(path, { method: 'POST' });
  const headers = {
    Accept: 'application/json',
    ...authHeaders(companyId),
    ...(idempotencyKey && { 'Idempotency-Key': idempotencyKey }),
  };
  return readAnswer(await startUpload({ ...request, url: API_BASE_URL + path, headers }), needsContent);
}

/** An upload ends with any answer: one of our server's outside 200 to 299 becomes the error that it stands for. */
function readAnswer({ status, body, headers }: UploadAnswer, needsContent = false): unknown {
  const answer = parseJson(body);
  const length = Object.entries(headers).find(([name]) => name.toLowerCase() === 'content-length')?.[1];
  if (status !== 204 && !isOurAnswer(body, answer, length)) throw new UploadError('network');
  if (needsContent && isMute(status, answer)) throw new UploadError('network');
  if (status < 200 || status > 299) throw apiErrorFromResponse(status, answer);
  return answer;
}
