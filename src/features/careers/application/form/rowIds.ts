import type { FieldErrors, SchemaGroup, Values } from './schema';
import { rowsOf } from './schema';

// Beside the rows and not in them, so that an id is never sent.
const ids = new WeakMap<Values, number>();
let lastId = 0;

/** What a row is known by while it is edited, whichever place it moves to. */
export function rowId(row: Values): number {
  const known = ids.get(row);
  if (known) return known;
  lastId += 1;
  ids.set(row, lastId);
  return lastId;
}

/** A copy with one value changed that is still the same row. */
export function withValue(row: Values, key: string, value: unknown): Values {
  const changed = { ...row, [key]: value };
  ids.set(changed, rowId(row));
  return changed;
}

/**
 * The server names a row by its place in what was sent. This gives each error the place that its row has on the screen
 * now; that of a removed row goes.
 */
export function followRows(errors: FieldErrors, groups: SchemaGroup[], sent: Values, shown: Values): FieldErrors {
  const moved = Object.entries(errors).flatMap(([key, message]) => {
    const group = groups.find((candidate) => key.startsWith(`${candidate.key}.`));
    const [, place, rest] = /^\.(\d+)(.*)$/.exec(key.slice(group?.key.length)) ?? [];
    const row = group && rowsOf(sent[group.key])[Number(place)];
    if (!row) return [[key, message]];
    const index = rowsOf(shown[group.key]).findIndex((other) => rowId(other) === rowId(row));
    return index < 0 ? [] : [[`${group.key}.${index}${rest}`, message]];
  });
  return Object.fromEntries(moved);
}
