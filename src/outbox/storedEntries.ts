import type { QueueItem } from './items';

export type EntryStore = {
  /** Everybody's entries in their order. Throws when the phone can't tell which there are. */
  load(): QueueItem[];
  /** Synchronous, so that what was entered is on disk before the screen says so. Fails on a full phone. */
  save(item: QueueItem): void;
  remove(id: string): void;
};

type Items = readonly QueueItem[];

/**
 * The entries that are on the phone. A change writes only the entries that it is about: another window may have changed
 * the others since, and a store that couldn't be read may hold more than is known.
 */
export class StoredEntries {
  /** Every change makes a new list, so that a reader can tell by comparing. */
  items: Items = [];
  /** False until the phone has told which entries there are. */
  isRead = false;
  /** What the phone had no room for, by id: the entry as it is by now, or null for one that has gone. */
  private readonly unsaved = new Map<string, QueueItem | null>();

  /** `isShared`: other windows may change the entries at any time. */
  constructor(
    private readonly store: EntryStore,
    private readonly isShared: boolean,
  ) {}

  /** False while something would be lost with the app. */
  isSaved = (): boolean => this.unsaved.size === 0;

  isGone = ({ id }: QueueItem): boolean => !this.unsaved.has(id) && !this.find(id);

  find = (id: string): QueueItem | undefined => this.items.find((item) => item.id === id);

  /** What can't be read now is asked for again at the next occasion. */
  read(): void {
    try {
      this.items = this.withUnsaved(this.store.load());
      this.isRead = true;
    } catch {}
  }

  /** Before something is decided by what there is. */
  refresh(): void {
    if (this.isShared || !this.isRead) this.read();
  }

  change(change: (items: Items) => Items): void {
    this.refresh();
    const gone = new Map(this.items.map((item) => [item.id, item]));
    this.items = change(this.items);
    for (const item of this.items) {
      if (gone.get(item.id) !== item) this.write(item.id, item);
      gone.delete(item.id);
    }
    for (const id of gone.keys()) this.write(id, null);
  }

  /** Once there may be room again. */
  saveAgain(): void {
    for (const [id, item] of [...this.unsaved]) this.write(id, item);
  }

  private write(id: string, item: QueueItem | null): void {
    try {
      if (item) this.store.save(item);
      else this.store.remove(id);
      this.unsaved.delete(id);
    } catch {
      this.unsaved.set(id, item);
    }
  }

  private withUnsaved(stored: QueueItem[]): Items {
    const known = new Set(stored.map(({ id }) => id));
    const unsaved = [...this.unsaved.values()].flatMap((item) => (item && !known.has(item.id) ? [item] : []));
    const current = stored.flatMap((item) => {
      const later = this.unsaved.get(item.id);
      return later === undefined ? [item] : (later ?? []);
    });
    return [...current, ...unsaved];
  }
}
