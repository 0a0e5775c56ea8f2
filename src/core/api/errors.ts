import { isRecord } from './json';

export type ApiErrorKind =
  | 'network'
  | 'timeout'
  | 'unauthorized'
  | 'forbidden'
  | 'not_found'
  | 'validation'
  | 'rate_limited'
  | 'server'
  | 'client';

type ApiErrorFields = {
  /** HTTP status; 0 when no answer came. */
  status: number;
  kind: ApiErrorKind;
  words?: string | undefined;
  fieldErrors?: Record<string, string[]> | undefined;
  retryAfterSeconds?: number | undefined;
  code?: string | undefined;
};

const retriable: ApiErrorKind[] = ['network', 'timeout', 'server', 'rate_limited'];

/** What every failed request ends in, and every local failure that must look like one. */
export class ApiError extends Error {
  override readonly name = 'ApiError';
  readonly status: number;
  readonly kind: ApiErrorKind;
  readonly fieldErrors: Record<string, string[]>;
  readonly retryAfterSeconds: number | undefined;
  /** The server's own code for the failure, such as "two_factor_required". */
  readonly code: string | undefined;
  /** What the server itself said, for people: in English. */
  words: string | undefined;
  /** Set by `asWrite`; what never left the phone was no write. */
  isWrite = false;

  constructor({ status, kind, words, fieldErrors = {}, retryAfterSeconds, code }: ApiErrorFields) {
    super(words ?? `${kind} (${status})`);
    this.status = status;
    this.kind = kind;
    this.words = words;
    this.fieldErrors = fieldErrors;
    this.retryAfterSeconds = retryAfterSeconds;
    this.code = code;
  }

  fieldError(field: string): string | undefined {
    return this.fieldErrors[field]?.[0];
  }

  get isUnauthorized(): boolean {
    return this.kind === 'unauthorized';
  }

  get isRetriable(): boolean {
    return retriable.includes(this.kind);
  }
}

/** No answer came, or none of our server. */
export const networkError = (): ApiError => new ApiError({ kind: 'network', status: 0 });

/** The server gave up waiting for the rest of a request. */
const REQUEST_TIMEOUT = 408;

/** Whether the server has understood the request and said no: sent again as it is, it would be refused again. */
export const hasRefused = (failure: unknown): failure is ApiError =>
  failure instanceof ApiError && !failure.isRetriable && !failure.isUnauthorized && failure.status !== REQUEST_TIMEOUT;

/** Whether the server has taken a record back, or the right to it. The phone's copy then shows only without signal. */
export const isWithdrawn = (failure: unknown): failure is ApiError =>
  failure instanceof ApiError && ['forbidden', 'not_found'].includes(failure.kind);

/**
 * A gateway that refuses everything after a bad release is mended sooner than this. What was refused is tried again
 * after this time, and a refusal that comes then counts: the phone's copy of a record goes, and the outbox believes it
 * even without a word. The wait must not be shorter than the time after which a refusal counts: one number is both.
 */
export const OUTAGE_MS = 60_000;

/** Whether a refusal comes without a word: a gateway gives those too, for a moment. */
export const isMuteRefusal = (failure: unknown): failure is ApiError => isWithdrawn(failure) && !failure.words;

/** Whether a request got no answer of its own: the server may have carried it out all the same. */
export const isUnanswered = (failure: unknown): failure is ApiError =>
  failure instanceof ApiError && ['network', 'timeout', 'server'].includes(failure.kind);

/** Marks what a write fails with: after a lost answer the server may have carried it out. */
export const asWrite = <Answer>(sent: Promise<Answer>): Promise<Answer> =>
  sent.catch((failure: unknown) => {
    if (failure instanceof ApiError) failure.isWrite = true;
    throw failure;
  });

/** Whether nobody knows what has become of a write. */
export const isUnconfirmed = (failure: unknown): failure is ApiError => isUnanswered(failure) && failure.isWrite;

const kinds: Record<number, ApiErrorKind> = {
  401: 'unauthorized',
  403: 'forbidden',
  404: 'not_found',
  422: 'validation',
  429: 'rate_limited',
};

const isText = (value: unknown): value is string => typeof value === 'string';

function readFieldErrors(errors: unknown): Record<string, string[]> {
  const fields: [string, string[]][] = [];
  for (const [field, value] of Object.entries(isRecord(errors) ? errors : {})) {
    if (Array.isArray(value)) fields.push([field, value.filter(isText)]);
    else if (isText(value)) fields.push([field, [value]]);
  }
  return Object.fromEntries(fields);
}

/** The error that an answer outside 200 to 299 stands for. */
export function apiErrorFromResponse(status: number, body?: unknown, retryAfter?: string | null): ApiError {
  const kind = kinds[status] ?? (status >= 500 ? 'server' : 'client');
  const { message, errors, code } = isRecord(body) ? body : {};
  const seconds = Number.parseInt(retryAfter ?? '', 10);
  return new ApiError({
    status,
    kind,
    words: isText(message) && message !== '' ? message : undefined,
    fieldErrors: kind === 'validation' ? readFieldErrors(errors) : {},
    retryAfterSeconds: Number.isNaN(seconds) ? undefined : seconds,
    code: isText(code) ? code : undefined,
  });
}
