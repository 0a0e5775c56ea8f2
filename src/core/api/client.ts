import { demoRespond } from '@/demo/respond';
import { isDemo } from '@/demo/switches';
import { buildForm, type FormPart } from '@/platform/network/forms';
import { uncached } from '@/platform/network/uncached';
import { API_BASE_URL } from './address';
import { getActiveCompanyId, getToken, getTokenSync } from './credentials';
import { ApiError, apiErrorFromResponse, asWrite, isWithdrawn, networkError } from './errors';
import { contentOf } from './json';
import { forgetLostWrite, underRepeatKey } from './repeatKeys';
import { isSignedInWith, whileSignedIn } from './signIn';
import { cancellation, startTimeLimit } from './timeLimit';

export type ApiRequestOptions = {
  /** When absent, POST with a body and GET without one. */
  method?: string | undefined;
  json?: unknown;
  /** The parts of a form, with files as they lie on the phone. */
  form?: FormPart[] | undefined;
  headers?: Record<string, string> | undefined;
  /** For a write that is repeated after a lost answer: the same for every attempt, so that it counts once. */
  repeatKey?: string | undefined;
  /** For a `POST` without a body that can be taken for a repeat, since nobody undoes it in between. */
  isRepeatable?: boolean | undefined;
  /** For a `POST` that only asks: sent again, it changes nothing more. */
  again?: 'read' | undefined;
  /** An answer that this doesn't take for whole counts as lost. */
  isWhole?: ((answer: unknown) => boolean) | undefined;
  /** False sends neither the token nor the company. */
  auth?: boolean | undefined;
  /** The company that the request is for: none when null, the active one when left out. */
  companyId?: string | null | undefined;
  signal?: AbortSignal | undefined;
  timeoutMs?: number | undefined;
  /** False when a refused token fails the request but doesn't sign the user out, which would close a form. */
  endsSession?: boolean | undefined;
  /** True for the outbox, which has to hear of the answer also when its user has signed out since. */
  outlivesSignIn?: boolean | undefined;
};

type Answer = { ok: boolean; status: number; retryAfter: string | null; body: unknown };

const DEFAULT_TIMEOUT_MS = 20_000;
const DEMO_DELAY_MS = 120;
const REPEAT_KEY = 'Idempotency-Key';

let unauthorizedHandler: (() => void) | null = null;

/** The one place that hears of a token which the server no longer takes. */
export function setUnauthorizedHandler(handler: (() => void) | null): void {
  unauthorizedHandler = handler;
}

/**
 * The one REST call: resolves with the parsed answer, or with nothing when that is empty. Whoever has signed out
 * meanwhile hears no more of it, so that nothing of theirs goes on under the next account.
 */
export function apiFetch<T = unknown>(path: string, options: ApiRequestOptions = {}): Promise<T> {
  const answer = ask<T>(path, options);
  return options.auth === false || options.outlivesSignIn ? answer : whileSignedIn(answer);
}

async function ask<T>(path: string, options: ApiRequestOptions): Promise<T> {
  const method = options.method ?? (options.json !== undefined || options.form ? 'POST' : 'GET');
  if (isDemo()) {
    await new Promise((resolve) => setTimeout(resolve, DEMO_DELAY_MS));
    return whole(demoRespond(path, method, options.json), options);
  }
  if (API_BASE_URL === '') throw networkError();
  // Anything else would run on from the host's name and could name another host.
  if (!path.startsWith('/')) throw new TypeError(`An API path begins with "/": ${path}`);

  const token = options.auth === false ? null : getToken();
  const headers = buildHeaders(options, token);
  if (method === 'GET' && headers.has('Authorization')) {
    for (const [name, value] of Object.entries(uncached)) headers.set(name, value);
  }
  const text = options.json === undefined ? undefined : JSON.stringify(options.json);
  const body = text ?? (options.form && (await buildForm(options.form)));
  // Files take time to read, and somebody else may have signed in meanwhile.
  if (options.auth !== false && !isSignedInWith(token)) throw apiErrorFromResponse(401);

  const send = async () => {
    const answer = await exchange(path, { method, headers, ...(body !== undefined && { body }) }, options);
    if (answer.ok) return whole<T>(answer.body, options);
    const error = apiErrorFromResponse(answer.status, answer.body, answer.retryAfter);
    // For a record that the server won't give, the app's own text shows. A `POST` that only reads keeps a 403's words.
    const isSaid = method === 'GET' ? !isWithdrawn(error) : options.again !== 'read' || error.kind !== 'not_found';
    if (!isSaid) error.words = undefined;
    // A refused sign-in carries no token, and a late answer may concern one that has been replaced since.
    if (error.isUnauthorized && token && token === getTokenSync() && options.endsSession !== false) {
      unauthorizedHandler?.();
    }
    throw error;
  };
  if (method !== 'GET' && method !== 'POST') forgetLostWrite(path);
  const isRead = method === 'GET' || options.auth === false || options.again === 'read';
  const told = (sent: Promise<T>) => (isRead ? sent : asWrite(sent));
  if (method !== 'POST' || !token || options.repeatKey) return told(send());
  const said = text ?? JSON.stringify(options.form) ?? '{}';
  const canRepeat = options.isRepeatable || said !== '{}';
  const content = canRepeat ? [token, headers.get('X-Company-Id'), said].join(' ') : null;
  return told(
    underRepeatKey(path, content, (key) => {
      headers.set(REPEAT_KEY, key);
      return send();
    }),
  );
}

function whole<T>(answer: unknown, { isWhole }: ApiRequestOptions): T {
  if (isWhole && !isWhole(answer)) throw apiErrorFromResponse(500);
  return answer as T;
}

function buildHeaders(options: ApiRequestOptions, token: string | null): Headers {
  const headers = new Headers({ Accept: 'application/json' });
  for (const [name, value] of Object.entries(options.headers ?? {})) headers.set(name, value);
  if (options.repeatKey) headers.set(REPEAT_KEY, options.repeatKey);
  if (options.json !== undefined) headers.set('Content-Type', 'application/json');
  if (options.auth === false) return headers;
  if (token) headers.set('Authorization', `Bearer ${token}`);
  const companyId = options.companyId === undefined ? getActiveCompanyId() : options.companyId;
  if (companyId && !headers.has('X-Company-Id')) headers.set('X-Company-Id', companyId);
  return headers;
}

async function exchange(path: string, request: RequestInit, options: ApiRequestOptions): Promise<Answer> {
  const { signal: caller, timeoutMs = DEFAULT_TIMEOUT_MS } = options;
  if (caller?.aborted) throw cancellation(caller);
  const limit = startTimeLimit(timeoutMs, caller);
  try {
    const response = await limit.watch(fetch(API_BASE_URL + path, { ...request, signal: limit.signal }));
    const answer = { ok: response.ok, status: response.status, retryAfter: response.headers.get('Retry-After') };
    if (answer.status === 204) return { ...answer, body: undefined };
    const text = await limit.watch(response.text());
    const isWrite = request.method !== 'GET' && options.again !== 'read';
    const contentLength = response.headers.get('Content-Length');
    const content = contentOf({ status: answer.status, text, contentLength }, isWrite);
    if (!content) throw networkError();
    return { ...answer, ...content };
  } catch {
    if (limit.timedOut()) throw new ApiError({ kind: 'timeout', status: 0 });
    if (caller?.aborted) throw cancellation(caller);
    throw networkError();
  } finally {
    limit.stop();
  }
}
