import { createListeners } from '@/platform/listeners';
import { belongsTo } from './itemStates';
import type { QueueItem } from './items';
import { type EntryStore, StoredEntries } from './storedEntries';

/** The account that works with the phone, and the company that it works for. */
export type Owner = { account: string; company: string | null };

/** Who that is right now: null while nobody is signed in, or while it isn't certain yet. */
export type SignedIn = { get(): Owner | null; subscribe(listener: () => void): () => void };

type Items = readonly QueueItem[];

export type ListParts = {
  storage: EntryStore;
  /** Those that have the same stored entries before them. */
  windows?: { onChange(listener: () => void): void; takeTurns(work: () => Promise<void>): Promise<void> } | null;
  /** Runs once an item has left the phone for good. */
  onItemDropped?(item: QueueItem): void;
  /** Without it every item counts as the present user's. */
  signedIn?: SignedIn;
};

/** The entries on the phone with their owners, and who hears of their changes. */
export class OwnedEntries {
  /** Those that the present user may see and send: the same list until the next change. */
  own: Items = [];
  private readonly stored: StoredEntries;
  /** Their files go once the phone no longer keeps the entries. */
  private leaving: Items = [];
  private lastOwner: Owner | null = null;
  private readonly listeners = createListeners();

  constructor(private readonly parts: ListParts) {
    this.stored = new StoredEntries(parts.storage, Boolean(parts.windows));
  }

  subscribe = this.listeners.subscribe;

  /** Everybody's. */
  get all(): Items {
    return this.stored.items;
  }

  /** False until the phone has told which entries there are. */
  get isRead(): boolean {
    return this.stored.isRead;
  }

  /** False while something would be lost with the app. */
  isSaved = (): boolean => this.stored.isSaved();

  find = (id: string): QueueItem | undefined => this.stored.find(id);

  findOwn = (id: string): QueueItem | undefined => this.own.find((item) => item.id === id);

  /** A sign-out shows here before the list of own items hears of it. */
  isSignedIn = (): boolean => this.parts.signedIn?.get() !== null;

  /** What is entered in the moment in which a sign-in ends is still that driver's. */
  owner(): Owner | null {
    this.lastOwner = this.parts.signedIn?.get() ?? this.lastOwner;
    return this.lastOwner;
  }

  /** At the start, and when another window has changed something. */
  read(): void {
    this.stored.read();
    this.show();
  }

  /** Before something is decided by what there is: another window may have changed it just now. */
  refresh(): void {
    const { items } = this.stored;
    this.stored.refresh();
    if (this.stored.items !== items) this.show();
  }

  /** The present user's, with what another window has changed just now. */
  latest(): Items {
    this.refresh();
    return this.own;
  }

  /** Once there may be room again. */
  saveAgain(): void {
    this.stored.saveAgain();
    this.releaseFiles();
    this.show();
  }

  change(change: (items: Items) => Items): void {
    this.stored.change(change);
    this.releaseFiles();
    this.show();
  }

  /** Changes an entry if it is still there, and gives it as it is then. */
  update(id: string, change: (item: QueueItem) => QueueItem): QueueItem | undefined {
    this.change((items) => items.map((item) => (item.id === id ? change(item) : item)));
    return this.find(id);
  }

  /** With their files. */
  drop(gone: Items): void {
    this.leaving = [...this.leaving, ...gone];
    // Another window may have added something to one, and that is still to be sent.
    const isSame = (one: QueueItem) => (other: QueueItem) =>
      one.id === other.id && one.idempotencyKey === other.idempotencyKey;
    this.change((items) => items.filter((item) => !gone.some(isSame(item))));
  }

  /** Reports come many times a second: only whole per cent are shown, and none of them is stored. */
  showProgress(id: string, progress: number): void {
    const item = this.findOwn(id);
    if (!item || percent(item.progress) === percent(progress)) return;
    this.stored.items = this.stored.items.map((other) => (other.id === id ? { ...other, progress } : other));
    this.show();
  }

  show(): void {
    const { signedIn } = this.parts;
    const owner = signedIn?.get();
    this.own = signedIn ? this.all.filter((item) => owner && belongsTo(item, owner)) : this.all;
    this.listeners.notify();
  }

  /** The entry first: one whose files are gone could never be sent if the app stopped in between. */
  private releaseFiles(): void {
    const gone = this.leaving.filter(this.stored.isGone);
    this.leaving = this.leaving.filter((item) => !gone.includes(item));
    for (const item of gone) this.parts.onItemDropped?.(item);
  }
}

const percent = (fraction: number | undefined) => (fraction === undefined ? null : Math.round(fraction * 100));
