import { type QueryValue, query } from './address';
import { type ApiRequestOptions, apiFetch } from './client';
import { apiErrorFromResponse } from './errors';
import { isRecord } from './json';
import { FILES_TIMEOUT_MS } from './timeLimit';

/** One page of a list, as the server sends it. */
export type Page<Row> = { data: Row[]; next_cursor: string | null; prev_cursor: string | null };

/** For `useInfiniteQuery`: page after page. A cursor that comes again would never end. */
export const byCursor = {
  initialPageParam: null as string | null,
  getNextPageParam: (
    { next_cursor }: { next_cursor?: string | null },
    _pages: unknown,
    _cursor: unknown,
    cursors: (string | null)[],
  ) => (next_cursor && !cursors.includes(next_cursor) ? next_cursor : null),
};

type IsWhole<Answer> = (answer: Partial<Answer>) => unknown;

const isRecordThat =
  <Answer>(isWhole: IsWhole<Answer>) =>
  (answer: unknown): boolean =>
    isRecord(answer) && Boolean(isWhole(answer as Partial<Answer>));

/** What a read gave: no record, or one that `isWhole` doesn't take for whole, is a failure and must not be drawn. */
export function wholeRecord<Answer>(answer: unknown, isWhole: IsWhole<Answer> = () => true): Answer {
  if (!isRecordThat(isWhole)(answer)) throw apiErrorFromResponse(500);
  return answer as Answer;
}

/** Takes a record for whole when it has one of these members. */
export const holding =
  <Answer>(...members: (keyof Answer)[]): IsWhole<Answer> =>
  (answer) =>
    members.some((member) => member in answer);

/**
 * The `data` of the answer. An answer without it is a failure: it must look neither like an empty list nor like a saved
 * record.
 */
export async function fetchData<Data>(path: string, options?: ApiRequestOptions): Promise<Data> {
  const isWhole = (answer: unknown) => isRecord(answer) && answer.data !== undefined;
  return (await apiFetch<{ data: Data }>(path, { isWhole, ...options })).data;
}

/** The `data` of an answer that holds one record, or null where the server may have none. */
export async function fetchRecordOrNone<Data>(path: string, options?: ApiRequestOptions): Promise<Data | null> {
  const data = (await apiFetch<{ data?: unknown } | undefined>(path, options))?.data ?? null;
  // A write is through, whatever its answer holds.
  const isWrite = options?.json !== undefined || options?.form !== undefined;
  return data === null || (isWrite && !isRecord(data)) ? null : wholeRecord<Data>(data);
}

/** The same for a record that has to be there. */
export const fetchOne = <Data>(path: string, options?: ApiRequestOptions): Promise<Data> =>
  fetchData(path, { isWhole: (answer) => isRecord(answer) && isRecord(answer.data), ...options });

/**
 * Creates a record and gives it as the server has stored it. Another try with the same key after a lost answer gives the
 * record that the first one made, and makes no second one.
 */
export const createRecord = <Made>(path: string, json: unknown, repeatKey: string): Promise<Made> =>
  fetchOne<Made>(path, { json, repeatKey });

type Named = { ulid?: string };

/**
 * The same for JSON or a form with files, where nothing but the ulid is of use. The record is stored also when the answer
 * doesn't name it.
 */
export async function createEntry(
  path: string,
  body: Pick<ApiRequestOptions, 'json' | 'form'>,
  repeatKey: string,
): Promise<{ ulid: string }> {
  const answer = await apiFetch<(Named & { data?: Named | null }) | undefined>(path, {
    ...body,
    ...(body.form && { endsSession: false, timeoutMs: FILES_TIMEOUT_MS }),
    repeatKey,
  });
  return { ulid: (answer?.data ?? answer)?.ulid ?? '' };
}

/** A record that comes without `data` around it. */
export const fetchBare = <Answer>(
  path: string,
  isWhole: IsWhole<Answer>,
  options?: ApiRequestOptions,
): Promise<Answer> => apiFetch(path, { isWhole: isRecordThat(isWhole), ...options });

/** A list, with whatever the server says beside its rows. An empty one may come as null. */
export async function fetchList<Answer extends { data: unknown[] }>(
  path: string,
  options?: ApiRequestOptions,
): Promise<Answer> {
  const answer = await apiFetch<Answer | undefined>(path, options);
  if (answer?.data === null) return { ...answer, data: [] };
  if (!Array.isArray(answer?.data)) throw apiErrorFromResponse(500);
  return answer;
}

/** For a list that may come without `data` when it is empty. */
export async function fetchListOrNone<Answer extends { data: unknown[] }>(
  path: string,
  options?: ApiRequestOptions,
): Promise<Partial<Answer> & { data: Answer['data'] }> {
  const answer = await apiFetch<Partial<Answer> | undefined>(path, options);
  const data = answer?.data ?? [];
  if (!Array.isArray(data)) throw apiErrorFromResponse(500);
  return Object.assign({}, answer, { data });
}

/** The rows of a list beside which nothing else matters. */
export const fetchRows = async <Row>(path: string, options?: ApiRequestOptions): Promise<Row[]> =>
  (await fetchList<{ data: Row[] }>(path, options)).data;

/**
 * Each row once, in its first place: a list that grows while it is paged hands some over twice, and so does a server that
 * ignores the cursor.
 */
export function distinct<Row>(rows: Row[], ulidOf: (row: Row) => string | undefined): Row[] {
  const seen = new Set<string>();
  return rows.filter((row) => {
    const ulid = ulidOf(row);
    return !ulid || (!seen.has(ulid) && seen.add(ulid));
  });
}

/** A whole list as one page, however many pages the server makes of it. */
export async function fetchAllPages<Row extends { ulid?: string }>(
  path: string,
  filters: Record<string, QueryValue> = {},
  signal?: AbortSignal,
): Promise<Page<Row>> {
  const rows: Row[] = [];
  const read = new Set<string | null>();
  let cursor: string | null = null;
  // The last page names no cursor, like the first; a cursor that comes again would never end.
  do {
    read.add(cursor);
    const page: Page<Row> = await fetchList(path + query({ ...filters, cursor }), { signal });
    rows.push(...page.data);
    cursor = page.next_cursor || null;
  } while (!read.has(cursor));
  return { data: distinct(rows, (row: Row | null) => row?.ulid), next_cursor: null, prev_cursor: null };
}
