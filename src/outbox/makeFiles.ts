import type { PreparedFile } from '@/media/prepare';
import { randomUuid } from '@/platform/security/random';
import { isUnprepared, type QueueItem, type UnpreparedItem, withFile } from './items';
import type { OwnedEntries } from './ownedEntries';

/** Makes an entry's files. Each is in it as soon as it is ready: a sign-out spares the files that an entry names. */
export async function makeFiles(
  entries: OwnedEntries,
  id: string,
  prepare: (item: UnpreparedItem) => Promise<PreparedFile>,
): Promise<void> {
  let item = entries.find(id);
  while (item && isUnprepared(item)) {
    const [{ uri }] = item.unprepared;
    // Another window may be quicker, and its form then deletes the picture.
    const isNext = (entry: QueueItem): entry is UnpreparedItem =>
      isUnprepared(entry) && entry.unprepared[0].uri === uri;
    try {
      const file = await prepare(item);
      // With another content it is another submission.
      item = entries.update(id, (entry) =>
        isNext(entry) ? { ...withFile(entry, file), idempotencyKey: randomUuid() } : entry,
      );
    } catch (failure) {
      entries.refresh();
      item = entries.find(id);
      if (item && isNext(item)) throw failure;
    }
  }
}
