import type { QueryKey } from '@tanstack/react-query';

/** What happens to one row in every cached answer whose key begins with one of `keys`. */
export type RowEdit = {
  keys: readonly QueryKey[];
  /** Null when there is nothing to do in this answer. `undo` is given the answer as it is by then. */
  apply(answer: unknown): { answer: unknown; undo(answer: unknown): unknown } | null;
};

/** For a change that shows only once it is answered. */
export const unchanged = (keys: QueryKey[]): RowEdit => ({ keys, apply: () => null });

type Fields = Record<string, unknown>;
type Path = (string | number)[];

/**
 * Sets some fields of a row. `patch` is also given answers that may hold the change already, so it says what the row is
 * to be ("voted"), never "the opposite of now".
 */
export const patchRow = <Row>(keys: QueryKey[], ulid: string, patch: (row: Row) => Partial<Row>): RowEdit => ({
  keys,
  apply(answer) {
    const row = findRows(answer, ulid)[0]?.row;
    if (!row) return null;
    const fields: Fields = patch(row as Row);
    const before = Object.fromEntries(Object.keys(fields).map((name) => [name, row[name]]));
    return { answer: withFields(answer, ulid, fields), undo: (later) => withFields(later, ulid, before) };
  },
});

/** Takes a row out of its lists. `member` is for rows that wrap the record with the ulid: `{ listing, available }`. */
export const removeRow = (keys: QueryKey[], ulid: string, member?: string): RowEdit => ({
  keys,
  apply(answer) {
    const found = findRows(answer, ulid, member);
    if (found.length === 0) return null;
    const undo = (later: unknown) => (findRows(later, ulid, member).length > 0 ? later : found.reduce(insert, later));
    return { answer: found.reduceRight(remove, answer), undo };
  },
});

/** Puts a row at the head of the lists that lack it. */
export const prependRow = (keys: QueryKey[], ulid: string, row: Fields, member?: string): RowEdit => ({
  keys,
  apply(answer) {
    const path = headOf(answer);
    if (!path || findRows(answer, ulid, member).length > 0) return null;
    const undo = (later: unknown) => findRows(later, ulid, member).reduceRight(remove, later);
    return { answer: insert(answer, { path, row }), undo };
  },
});

type Found = { path: Path; row: Fields };

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** Looks into lists and envelopes, but not into a record that a row only refers to, such as its author. */
function findRows(value: unknown, ulid: string, member?: string, path: Path = []): Found[] {
  if (Array.isArray(value)) return value.flatMap((entry, index) => findRows(entry, ulid, member, [...path, index]));
  if (!isRecord(value)) return [];
  const record = member ? value[member] : value;
  if (isRecord(record) && record.ulid === ulid) return [{ path, row: value }];
  return Object.entries(value).flatMap(([name, inner]) =>
    name === 'data' || Array.isArray(inner) ? findRows(inner, ulid, member, [...path, name]) : [],
  );
}

/** The first place of a plain list, of a page, or of the first of many pages. */
function headOf(answer: unknown): Path | null {
  if (Array.isArray(answer)) return [0];
  if (!isRecord(answer)) return null;
  if (Array.isArray(answer.data)) return ['data', 0];
  const inPage = Array.isArray(answer.pages) && headOf(answer.pages[0]);
  return inPage ? ['pages', 0, ...inPage] : null;
}

/** A copy with one place changed; all that lies beside the path stays the same object. */
function changeAt(value: unknown, [step, ...rest]: Path, change: (value: unknown) => unknown): unknown {
  if (step === undefined) return change(value);
  if (Array.isArray(value))
    return value.map((entry, index) => (index === step ? changeAt(entry, rest, change) : entry));
  return isRecord(value) ? { ...value, [step]: changeAt(value[step], rest, change) } : value;
}

const withFields = (answer: unknown, ulid: string, fields: Fields) =>
  findRows(answer, ulid).reduce((all, { path, row }) => changeAt(all, path, () => ({ ...row, ...fields })), answer);

const splice = (answer: unknown, path: Path, removed: number, added: Fields[]) =>
  changeAt(answer, path.slice(0, -1), (list) => {
    const index = Number(path.at(-1));
    return Array.isArray(list) ? [...list.slice(0, index), ...added, ...list.slice(index + removed)] : list;
  });

const remove = (answer: unknown, { path }: Found) => splice(answer, path, 1, []);
const insert = (answer: unknown, { path, row }: Found) => splice(answer, path, 0, [row]);
