import { isRecord, parseJson } from '@/core/api/json';
import { kv } from '@/platform/storage/kv';
import { hasOtherWindows, onChangeElsewhere, takeTurns } from '@/platform/storage/windows';
import type { QueueItem } from './items';

/** Earlier versions kept the whole list under it, as a JSON array. What is left there is sent first. */
const LIST_KEY = 'tarvelo.offline_queue';
/** With the entry's id after it. Each has a row of its own, so that two windows can't overwrite each other's entries. */
const ENTRY_KEY = `${LIST_KEY} ` as const;

const isEntry = (value: unknown): value is QueueItem => isRecord(value) && typeof value.id === 'string';

function oldList(): QueueItem[] {
  const list = parseJson(kv.get(LIST_KEY) ?? '');
  return Array.isArray(list) ? list.filter(isEntry) : [];
}

/** Everybody's entries. Throws when the phone can't tell: that isn't the same as none. */
function load(): QueueItem[] {
  const entries = new Map(oldList().map((item) => [item.id, item]));
  for (const key of kv.keys()) {
    const item = key.startsWith(ENTRY_KEY) && parseJson(kv.get(key) ?? '');
    if (isEntry(item)) entries.set(item.id, item);
  }
  return [...entries.values()];
}

const save = (item: QueueItem): void => kv.set(`${ENTRY_KEY}${item.id}`, JSON.stringify(item));

function remove(id: string): void {
  kv.remove(`${ENTRY_KEY}${id}`);
  const old = oldList();
  const left = old.filter((item) => item.id !== id);
  if (left.length === old.length) return;
  if (left.length > 0) kv.set(LIST_KEY, JSON.stringify(left));
  else kv.remove(LIST_KEY);
}

export const queueStore = { load, save, remove };

export const queueWindows = hasOtherWindows
  ? {
      onChange: (listener: () => void) => onChangeElsewhere(ENTRY_KEY, listener),
      takeTurns: (work: () => Promise<void>) => takeTurns(LIST_KEY, work),
    }
  : null;
