import { kv } from '@/platform/storage/kv';
import { hasOtherWindows, onChangeElsewhere, takeTurns } from '@/platform/storage/windows';
import type { QueueItem } from './items';

const KEY = 'tarvelo.offline_queue';

/** An item never changes, so its text is worked out once, however often the list around it is written. */
const texts = new WeakMap<QueueItem, string>();

function textOf(item: QueueItem): string {
  const text = texts.get(item) ?? JSON.stringify(item);
  texts.set(item, text);
  return text;
}

/** A store that can't be read twice in a row counts as empty, like a text that is no list. */
function load(): QueueItem[] | null {
  for (const read of [readList, readList]) {
    try {
      return read();
    } catch {}
  }
  return null;
}

function readList(): QueueItem[] | null {
  const items = JSON.parse(kv.get(KEY) || 'null');
  return Array.isArray(items) ? items.filter((item) => typeof item === 'object' && item !== null) : null;
}

const save = (items: readonly QueueItem[]): void => kv.set(KEY, `[${items.map(textOf).join(',')}]`);

/** The queue's list on the phone: a JSON array in the order of arrival. */
export const queueStore = { load, save };

export const queueWindows = hasOtherWindows
  ? {
      onChange: (listener: () => void) => onChangeElsewhere(KEY, listener),
      takeTurns: (work: () => Promise<void>) => takeTurns(KEY, work),
    }
  : null;
