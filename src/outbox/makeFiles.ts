import { getTokenSync } from '@/core/api/credentials';
import { isSignedInWith } from '@/core/api/signIn';
import type { PreparedFile } from '@/media/prepare';
import type { Entries } from './entries';
import { isUnprepared, type QueueItem, type UnpreparedItem } from './items';
import { filesOf, withFile } from './kinds';

export type FileMaker = {
  /** Makes the next file of an item ready for its upload. */
  prepare(item: UnpreparedItem): Promise<PreparedFile>;
  /** Deletes one that no entry needs. */
  discard?(file: { uri: string }): void;
};

/** Makes the next of an entry's files, and names it there at once: a sign-out spares the files that entries name. */
export async function makeNextFile(entries: Entries, id: string, { prepare, discard }: FileMaker): Promise<void> {
  const item = entries.find(id);
  if (!item || !isUnprepared(item)) return;
  const [{ uri }] = item.unprepared;
  // Another window may be quicker, and its form then deletes the picture.
  const isNext = (entry: QueueItem): entry is UnpreparedItem => isUnprepared(entry) && entry.unprepared[0].uri === uri;
  const token = getTokenSync();
  try {
    const file = await prepare(item);
    const changed = entries.update(id, (entry) => (isNext(entry) ? withFile(entry, file) : entry));
    if (!changed || !filesOf(changed).includes(file.uri)) discard?.(file);
  } catch (failure) {
    entries.refresh();
    const left = entries.find(id);
    // A sign-in also deletes half-written files. The picture is still there, and the file is made again.
    if (left && isNext(left) && isSignedInWith(token)) throw failure;
  }
}
