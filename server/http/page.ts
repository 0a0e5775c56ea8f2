import { isRecord } from '@/core/api/json';
import { invalid } from './refusal';

const SIZE = 20;

/** One page of a list. The cursor names the record that the page begins with. */
export function page<T extends { ulid: string }>(records: T[], query: unknown) {
  const cursor = isRecord(query) ? query.cursor : undefined;
  const start = cursor ? records.findIndex(({ ulid }) => ulid === cursor) : 0;
  if (start < 0) throw invalid({ cursor: ['The cursor is not valid.'] });
  return {
    data: records.slice(start, start + SIZE),
    next_cursor: records[start + SIZE]?.ulid ?? null,
    prev_cursor: start > 0 ? (records[Math.max(0, start - SIZE)]?.ulid ?? null) : null,
  };
}
