import { createListeners } from '@/platform/listeners';
import type { QueueItem } from './items';
import type { Owner, SignedIn } from './signedIn';

export type EntryStore = {
  /** Everybody's entries. Throws when the phone can't tell which there are. */
  load(): QueueItem[];
  /** Synchronous, so that what was entered is on disk before the screen says so. Fails on a full phone. */
  save(item: QueueItem): void;
  remove(id: string): void;
};

type Items = readonly QueueItem[];

export type EntriesParts = {
  storage: EntryStore;
  /** The browser's windows, which share the stored entries. A phone has none. */
  windows?: { onChange(listener: () => void): void; takeTurns(work: () => Promise<void>): Promise<void> } | null;
  /** Runs once an item has left the phone for good. */
  onItemDropped?(item: QueueItem): void;
  /** Without it every item counts as the present user's. */
  signedIn?: SignedIn;
};

/**
 * The entries on the phone in their order, and who hears of their changes. A change writes only the entries that it is
 * about: another window may have changed the others since, and a store that couldn't be read may hold more than is known.
 */
export class Entries {
  /** Everybody's. Every change makes a new list, so that a reader can tell by comparing. */
  all: Items = [];
  /** Those that the present user may see and send. */
  own: Items = [];
  /** Who enters something now. What comes in just as somebody signs out is still theirs. */
  owner: Owner | null = null;
  /** False until the phone has told which entries there are. */
  isRead = false;
  /** What the phone had no room for, by id: the entry as it is by now, or null for one that has gone. */
  private readonly unsaved = new Map<string, QueueItem | null>();
  /** Their files go once the phone no longer keeps the entries. */
  private leaving: Items = [];
  private readonly listeners = createListeners();

  constructor(private readonly parts: EntriesParts) {}

  subscribe = this.listeners.subscribe;

  /** False while something would be lost with the app. */
  isSaved = (): boolean => this.unsaved.size === 0;

  /** A sign-out shows here before the list of own items hears of it. */
  isSignedIn = (): boolean => this.parts.signedIn?.get() !== null;

  find = (id: string): QueueItem | undefined => this.all.find((item) => item.id === id);

  findOwn = (id: string): QueueItem | undefined => this.own.find((item) => item.id === id);

  /** At the start, and when another window has changed something. What can't be read is asked for again later. */
  read(): void {
    const entries = new Map<string, QueueItem>();
    try {
      for (const item of this.parts.storage.load()) entries.set(item.id, item);
    } catch {
      return;
    }
    for (const [id, item] of this.unsaved) {
      if (item) entries.set(id, item);
      else entries.delete(id);
    }
    this.all = [...entries.values()].sort((one, other) => (one.place ?? 0) - (other.place ?? 0));
    this.isRead = true;
    this.show();
  }

  /** Before something is decided by what there is: another window may have changed it just now. */
  refresh(): void {
    if (this.parts.windows || !this.isRead) this.read();
  }

  add(item: QueueItem): void {
    this.all = [...this.all, item];
    this.write(item.id, item);
    this.show();
  }

  /** Puts what `change` gives in the place of each entry, and takes out those for which it gives null. */
  change(change: (item: QueueItem) => QueueItem | null): void {
    this.refresh();
    let isSame = true;
    this.all = this.all.flatMap((item) => {
      const changed = change(item);
      if (changed === item) return item;
      isSame = false;
      this.write(item.id, changed);
      return changed ?? [];
    });
    if (!isSame) this.show();
  }

  /** Changes an entry if it is still there, and gives it as it is then. */
  update(id: string, change: (item: QueueItem) => QueueItem): QueueItem | undefined {
    this.change((item) => (item.id === id ? change(item) : item));
    return this.find(id);
  }

  /** Takes entries out, and then their files. */
  drop(gone: Items): void {
    // Another window may have added something to one, and that is still to be sent.
    const isSame = (one: QueueItem, other: QueueItem) =>
      one.id === other.id && one.idempotencyKey === other.idempotencyKey;
    this.change((item) => (gone.some((other) => isSame(item, other)) ? null : item));
    this.leaving = [...this.leaving, ...gone];
    this.releaseFiles();
  }

  /** Once there may be room again. */
  saveAgain(): void {
    if (this.isSaved()) return;
    for (const [id, item] of [...this.unsaved]) this.write(id, item);
    this.releaseFiles();
    this.show();
  }

  /** Reports come many times a second: only whole per cent are shown, and none of them is stored. */
  showProgress(id: string, fraction: number): void {
    const item = this.findOwn(id);
    const progress = Math.min(Math.max(fraction, 0), 1);
    if (!item || percent(item.progress) === percent(progress)) return;
    this.all = this.all.map((other) => (other.id === id ? { ...other, progress } : other));
    this.show();
  }

  show(): void {
    const { signedIn } = this.parts;
    const owner = signedIn?.get() ?? null;
    this.owner = owner ?? this.owner;
    // Items from before there were owners are anybody's.
    const isOwn = ({ account }: QueueItem) => owner && (account === undefined || account === owner.account);
    this.own = signedIn ? this.all.filter(isOwn) : this.all;
    this.listeners.notify();
  }

  private write(id: string, item: QueueItem | null): void {
    try {
      if (item) this.parts.storage.save(item);
      else this.parts.storage.remove(id);
      this.unsaved.delete(id);
    } catch {
      this.unsaved.set(id, item);
    }
  }

  /** The entry first: one whose files are gone could never be sent if the app stopped in between. */
  private releaseFiles(): void {
    const isGone = ({ id }: QueueItem) => !this.unsaved.has(id) && !this.find(id);
    const gone = this.leaving.filter(isGone);
    this.leaving = this.leaving.filter((item) => !gone.includes(item));
    for (const item of gone) this.parts.onItemDropped?.(item);
  }
}

const percent = (fraction: number | undefined) => (fraction === undefined ? null : Math.round(fraction * 100));
