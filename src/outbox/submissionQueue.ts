import { createListeners } from '@/platform/listeners';
import { randomUuid } from '@/platform/security/random';
import { classifyError } from './classifyError';
import type { NewItem, QueueItem } from './items';

/** The account that works with the phone, and the company that it works for. */
export type Owner = { account: string; company: string | null };

/** Who that is right now: null while nobody is signed in, or while it isn't certain yet. */
export type SignedIn = { get(): Owner | null; subscribe(listener: () => void): () => void };

export type SendControl = {
  onProgress(fraction: number): void;
  /** For a transfer that can be broken off. */
  setCanceler(cancel: () => void): void;
};

/** How an item left after it was sent, back into its form or for good. The item is as it was when its sending began. */
export type QueueOutcome =
  | { type: 'success'; item: QueueItem }
  /** `isAwaited`: whoever entered it has heard of the refusal and shows it. */
  | { type: 'conflict'; item: QueueItem; message: string; isTakenBack?: true; isAwaited?: true };

/** What has become of an entry that somebody waits for. */
export type EntryOutcome =
  { status: 'sent'; answer: unknown } | { status: 'refused'; message: string } | { status: 'waiting' };

/** Takes a refused item back into the form it came from, with its files. False for one that came from elsewhere. */
type TakeBack = (item: QueueItem, message: string) => boolean;

type QueueParts = {
  /** Resolves once the server has accepted the item, with whatever it answered. */
  send(item: QueueItem, control: SendControl): Promise<unknown>;
  /** Synchronous, so that what was entered is on disk before the screen says so. Saving fails on a full phone. */
  storage: { load(): QueueItem[] | null; save(items: readonly QueueItem[]): void };
  /** Those that have the same stored list before them. */
  windows?: { onChange(listener: () => void): void; takeTurns(work: () => Promise<void>): Promise<void> } | null;
  now(): number;
  /** Runs once an item has left the stored list for good. */
  onItemDropped?(item: QueueItem): void;
  /** Without it every item counts as the present user's. */
  signedIn?: SignedIn;
};

/** Two requests that time out. An entry behind a dozen photos takes longer, and nobody should wait for those. */
const PATIENCE_MS = 40_000;

type Flight = { id: string; cancel(): void };

/** Keeps submissions on disk and sends them one at a time, in the order in which they were entered. */
export class SubmissionQueue {
  /** Everybody's items. Every change makes a new list, so that a reader can tell by comparing. */
  private items: readonly QueueItem[] = [];
  /** Those of them that the present user may see and send. */
  private own: readonly QueueItem[] = [];
  private online = true;
  private hydrated = false;
  private flushing = false;
  /** Something that calls for another attempt happened while one was under way. */
  private calledAgain = false;
  /** Failed in this run for a reason of their own, so that what is behind them needn't wait. */
  private readonly passedOver = new Set<string>();
  /** What has to be over before an entry is sent, by the entry's id. */
  private readonly before = new Map<string, Promise<void>>();
  /** Those who wait for an entry's outcome, by its id. There are none while nothing is being sent. */
  private readonly awaited = new Map<string, (outcome: EntryOutcome) => void>();
  /** False on a full phone, when the list lives on in memory only. */
  private stored = true;
  /** Their files go once the stored list no longer names them. */
  private leaving: readonly QueueItem[] = [];
  private inFlight: Flight | null = null;
  private lastOwner: Owner | null = null;
  private readonly listeners = createListeners();
  private readonly outcomeListeners = createListeners<[outcome: QueueOutcome]>();
  private readonly forms: TakeBack[] = [];

  constructor(protected readonly parts: QueueParts) {
    parts.windows?.onChange(() => this.takeOver());
    parts.signedIn?.subscribe(() => {
      this.owner();
      this.setItems(this.items);
      this.callForFlush();
    });
  }

  subscribe = this.listeners.subscribe;

  /** The present user's items in their order: the same list until the next change. */
  getItems = (): readonly QueueItem[] => this.own;

  /** Also the items of accounts that are not signed in now. */
  getEveryonesItems(): readonly QueueItem[] {
    this.hydrate();
    return this.items;
  }

  isOnline = (): boolean => this.online;

  /** False while entries would be lost with the app, because the phone has no room for them. */
  isStored = (): boolean => this.stored;

  addOutcomeListener = this.outcomeListeners.subscribe;

  /** For entries that are too much to make twice. */
  addForm(takeBack: TakeBack): void {
    this.forms.push(takeBack);
  }

  /** Takes over what earlier runs of the app have left. The first entry does it too, if nobody has before. */
  hydrate(): void {
    if (this.hydrated) return;
    this.hydrated = true;
    const stored = this.parts.storage.load() ?? [];
    this.setItems(stored.map(asWaiting));
    void this.flush();
  }

  setOnline(online: boolean): void {
    const returned = online && !this.online;
    this.online = online;
    if (returned) this.callForFlush();
  }

  retry(id: string): void {
    const item = this.find(id);
    if (!item) return;
    this.replace({ ...withoutError(item), state: 'pending' });
    this.callForFlush();
  }

  retryAll(): void {
    const own = new Set(this.own);
    this.commit(this.items.map((item) => (own.has(item) ? withoutError(item) : item)));
    this.callForFlush();
  }

  remove(id: string): void {
    const item = this.find(id);
    if (item) this.drop([item]);
  }

  /**
   * For a form that shows the server's answer. Ask right after entering the item, which is stored and sent as always:
   * "waiting" says that it stays in the list for now.
   */
  outcomeOf({ id }: QueueItem): Promise<EntryOutcome> {
    return new Promise((resolve) => {
      const patience = setTimeout(() => this.settle(id, { status: 'waiting' }), PATIENCE_MS);
      this.awaited.set(id, (outcome) => {
        clearTimeout(patience);
        resolve(outcome);
      });
      if (!this.flushing) this.settle(id, { status: 'waiting' });
    });
  }

  /** For an account that is no more. */
  removeAll(): void {
    this.drop(this.own);
  }

  /** Sends what is waiting, until nothing is left or something fails that may work later. */
  async flush(): Promise<void> {
    if (!this.stored) this.commit(this.items);
    if (this.flushing || !this.online || !this.hydrated) return;
    this.flushing = true;
    this.passedOver.clear();
    const { windows } = this.parts;
    await (windows ? windows.takeTurns(() => this.takeTurn()) : this.sendWaiting());
  }

  /** Whatever another window was sending when it stopped is still to be sent. */
  private takeTurn(): Promise<void> {
    this.takeOver();
    this.setItems(this.items.map(asWaiting));
    return this.sendWaiting();
  }

  private async sendWaiting(): Promise<void> {
    try {
      let goOn = true;
      while (goOn && this.online) {
        const next = this.nextItem();
        goOn = next !== undefined && (await this.attempt(next));
      }
    } finally {
      // At once: an entry that comes right after the last look at the list starts a run of its own.
      this.flushing = false;
      for (const id of [...this.awaited.keys()]) this.settle(id, { status: 'waiting' });
    }
  }

  /** Another window has changed the list: what is on disk counts. */
  private takeOver(): void {
    if (!this.hydrated || !this.stored) return;
    const items = this.parts.storage.load();
    if (!items) return;
    if (!items.some(({ id }) => id === this.inFlight?.id)) this.breakOff();
    this.setItems(items);
  }

  protected add(entry: NewItem, before?: Promise<void>): QueueItem {
    this.hydrate();
    const item: QueueItem = {
      ...this.owner(),
      ...entry,
      id: this.freeId(entry.id),
      createdAt: this.parts.now(),
      attempts: 0,
      state: 'pending',
      idempotencyKey: randomUuid(),
    };
    if (before) this.before.set(item.id, before);
    this.commit([...this.items, item]);
    void this.flush();
    return item;
  }

  protected replace(changed: QueueItem): void {
    this.commit(this.items.map((item) => (item.id === changed.id ? changed : item)));
  }

  protected isOnItsWay = (item: QueueItem): boolean => item.state === 'sending' || this.inFlight?.id === item.id;

  private find = (id: string) => this.own.find((item) => item.id === id);

  /** Photos may be ready only after their driver has signed out: they are still that driver's. */
  private owner(): Owner | null {
    this.lastOwner = this.parts.signedIn?.get() ?? this.lastOwner;
    return this.lastOwner;
  }

  private nextItem(): QueueItem | undefined {
    const { signedIn } = this.parts;
    const owner = signedIn?.get();
    if (signedIn && !owner) return undefined;
    return this.items.find(
      (item) => item.state === 'pending' && belongsTo(item, owner) && !this.passedOver.has(item.id),
    );
  }

  /** Sends one item. False ends the run: what failed now may work later, and nothing may overtake it. */
  private async attempt(next: QueueItem): Promise<boolean> {
    const before = this.before.get(next.id);
    if (before) {
      await before;
      this.before.delete(next.id);
      // It may have been removed meanwhile, or its driver may have signed out: the list is looked at again.
      return true;
    }
    const { progress: _, ...item } = next;
    let cancelled = false;
    let breakOff = () => {};
    const flight: Flight = {
      id: item.id,
      cancel: () => {
        cancelled = true;
        breakOff();
      },
    };
    this.inFlight = flight;
    this.calledAgain = false;
    this.replace({ ...item, state: 'sending' });
    const { answer, failure } = await this.send(item, {
      onProgress: (fraction) => {
        if (!cancelled) this.showProgress(item.id, Math.min(Math.max(fraction, 0), 1));
      },
      setCanceler: (cancel) => {
        breakOff = cancel;
        if (cancelled) cancel();
      },
    });
    if (this.inFlight === flight) this.inFlight = null;
    if (cancelled) return true;
    // Somebody else may have signed in meanwhile: a refusal is for the one who entered it.
    if (failure && !(failure.permanent && this.find(item.id))) {
      this.replace({ ...item, attempts: item.attempts + 1, lastError: failure.message });
      if (failure.isItsOwn) this.passedOver.add(item.id);
      return failure.isItsOwn || this.calledAgain;
    }
    if (failure) this.refuse(item, failure.message);
    else {
      this.drop([item]);
      this.settle(item.id, { status: 'sent', answer });
      this.tell({ type: 'success', item });
    }
    return true;
  }

  private refuse(item: QueueItem, message: string): void {
    // The form first: wherever the app stops, one of the two has the entry.
    const isTakenBack = this.forms.some((takeBack) => takeBack(item, message));
    if (isTakenBack) this.commit(this.items.filter(({ id }) => id !== item.id));
    else this.drop([item]);
    const isAwaited = this.settle(item.id, { status: 'refused', message });
    this.tell({
      type: 'conflict',
      item,
      message,
      ...(isTakenBack && { isTakenBack }),
      ...(isAwaited && { isAwaited }),
    });
  }

  private async send(item: QueueItem, control: SendControl) {
    try {
      return { answer: await this.parts.send(item, control) };
    } catch (error) {
      return { failure: classifyError(error, item) };
    }
  }

  /** False when nobody waits for the entry's outcome. */
  private settle(id: string, outcome: EntryOutcome): boolean {
    const hear = this.awaited.get(id);
    this.awaited.delete(id);
    hear?.(outcome);
    return hear !== undefined;
  }

  private tell(outcome: QueueOutcome): void {
    this.outcomeListeners.notify(outcome);
  }

  /** Reports come many times a second: only whole per cent are shown, and none of them is stored. */
  private showProgress(id: string, progress: number): void {
    const item = this.find(id);
    if (!item || percent(item.progress) === percent(progress)) return;
    this.setItems(this.items.map((other) => (other === item ? { ...item, progress } : other)));
  }

  /** Starts a run; if an attempt is under way and fails, it is repeated once. */
  private callForFlush(): void {
    this.calledAgain = true;
    void this.flush();
  }

  private drop(gone: readonly QueueItem[]): void {
    const ids = new Set(gone.map(({ id }) => id));
    if (this.inFlight && ids.has(this.inFlight.id)) this.breakOff();
    this.leaving = [...this.leaving, ...gone];
    this.commit(this.items.filter(({ id }) => !ids.has(id)));
  }

  private breakOff(): void {
    this.inFlight?.cancel();
    this.inFlight = null;
  }

  private commit(items: readonly QueueItem[]): void {
    try {
      this.parts.storage.save(items);
      this.stored = true;
    } catch {
      this.stored = false;
    }
    this.setItems(items);
    // The list first: an item whose files are gone could never be sent if the app stopped in between.
    if (!this.stored) return;
    const gone = this.leaving;
    this.leaving = [];
    for (const item of gone) this.parts.onItemDropped?.(item);
  }

  private setItems(items: readonly QueueItem[]): void {
    this.items = items;
    const { signedIn } = this.parts;
    const owner = signedIn?.get();
    this.own = signedIn ? items.filter((item) => owner && belongsTo(item, owner)) : items;
    this.listeners.notify();
  }

  private freeId(wanted: string): string {
    const isTaken = (id: string) => this.items.some((item) => item.id === id);
    if (!isTaken(wanted)) return wanted;
    const later = `${wanted}|${this.parts.now()}`;
    let id = later;
    for (let more = 1; isTaken(id); more += 1) id = `${later}-${more}`;
    return id;
  }
}

/** Where a stored item goes on from. Entries that were stored without a key must not share one. */
const asWaiting = ({ progress: _, ...item }: QueueItem): QueueItem => ({
  ...item,
  state: 'pending',
  idempotencyKey: item.idempotencyKey ?? randomUuid(),
});

const percent = (fraction: number | undefined) => (fraction === undefined ? null : Math.round(fraction * 100));

const withoutError = ({ lastError: _, ...item }: QueueItem): QueueItem => item;

/** Items from before there were owners are anybody's. */
const belongsTo = (item: QueueItem, owner: Owner | null | undefined) =>
  !owner || item.account === undefined || item.account === owner.account;
