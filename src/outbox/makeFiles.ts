import type { PreparedFile } from '@/media/prepare';
import type { Entries } from './entries';
import { isUnprepared, type QueueItem, type UnpreparedItem } from './items';
import { filesOf, withFile } from './kinds';

export type FileMaker = {
  /** Makes the next file of an item ready for its upload. */
  prepare(item: UnpreparedItem): Promise<PreparedFile>;
  /** Deletes one that no entry needs. */
  discard?(file: PreparedFile): void;
};

/** Makes an entry's files. Each is in it as soon as it is ready: a sign-out spares the files that an entry names. */
export async function makeFiles(entries: Entries, id: string, { prepare, discard }: FileMaker): Promise<void> {
  let item = entries.find(id);
  while (item && isUnprepared(item)) {
    const [{ uri }] = item.unprepared;
    // Another window may be quicker, and its form then deletes the picture.
    const isNext = (entry: QueueItem): entry is UnpreparedItem =>
      isUnprepared(entry) && entry.unprepared[0].uri === uri;
    try {
      const file = await prepare(item);
      item = entries.update(id, (entry) => (isNext(entry) ? withFile(entry, file) : entry));
      if (!item || !filesOf(item).includes(file.uri)) discard?.(file);
    } catch (failure) {
      entries.refresh();
      item = entries.find(id);
      if (item && isNext(item)) throw failure;
    }
  }
}
