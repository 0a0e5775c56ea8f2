import type { PreparedFile } from '@/media/prepare';
import { createListeners } from '@/platform/listeners';
import { randomUuid } from '@/platform/security/random';
import { classifyError } from './classifyError';
import { type EntryOutcome, EntryOutcomes } from './entryOutcomes';
import { Flight, type SendControl } from './flight';
import { asWaiting, belongsTo, withoutError } from './itemStates';
import { isUnprepared, type NewItem, type QueueItem, type UnpreparedItem } from './items';
import { makeFiles } from './makeFiles';
import { type ListParts, OwnedEntries } from './ownedEntries';
import { SendingRun } from './sendingRun';

/** What the server said to an item. The item is as it was when its sending began. */
export type QueueOutcome =
  | { type: 'success'; item: QueueItem }
  /** `isAwaited`: whoever entered it has heard of the refusal and shows it. */
  | { type: 'conflict'; item: QueueItem; message: string; isTakenBack?: true; isAwaited?: true };

/** Takes a refused item back into the form it came from, with its files. False for one that came from elsewhere. */
type TakeBack = (item: QueueItem, message: string) => boolean;

type QueueParts = ListParts & {
  /** Resolves once the server has accepted the item, with whatever it answered. */
  send(item: QueueItem, control: SendControl): Promise<unknown>;
  now(): number;
  /** Makes the next file of an item ready for its upload. */
  prepare(item: UnpreparedItem): Promise<PreparedFile>;
};

/** Keeps submissions on disk and sends them one at a time, in the order in which they were entered. */
export class SubmissionQueue {
  protected readonly entries: OwnedEntries;
  private online = true;
  /** Somebody has pressed "Retry", and the phone may be wrong about its connection. */
  private isInsisted = false;
  private hydrated = false;
  private flushing = false;
  /** Something that calls for another attempt happened while one was under way. */
  private calledAgain = false;
  private run = new SendingRun();
  /** What has to be over before an entry is sent, by the entry's id. */
  protected readonly before = new Map<string, Promise<void>>();
  /** The ids of entries whose forms still hold them, until their files are ready. */
  private readonly held = new Set<string>();
  private readonly outcomes = new EntryOutcomes();
  private inFlight: Flight | null = null;
  private signOuts = 0;
  private readonly outcomeListeners = createListeners<[outcome: QueueOutcome]>();
  private readonly restListeners = createListeners();
  private readonly forms: TakeBack[] = [];

  constructor(protected readonly parts: QueueParts) {
    this.entries = new OwnedEntries(parts);
    parts.windows?.onChange(() => this.takeOver());
    parts.signedIn?.subscribe(() => {
      if (!this.entries.isSignedIn()) this.signOuts += 1;
      this.entries.owner();
      this.entries.show();
      this.tryAgain();
    });
  }

  subscribe = (listener: () => void): (() => void) => this.entries.subscribe(listener);

  /** The present user's items in their order: the same list until the next change. */
  getItems = (): readonly QueueItem[] => this.entries.own;

  /** Also the items of accounts that are not signed in now. Throws when the phone can't tell which there are. */
  getEveryonesItems(): readonly QueueItem[] {
    this.hydrate();
    this.entries.refresh();
    if (!this.entries.isRead) throw new Error('The outbox could not be read.');
    return this.entries.all;
  }

  isOnline = (): boolean => this.online;

  /** False while entries would be lost with the app, because the phone has no room for them. */
  isStored = (): boolean => this.entries.isSaved();

  addOutcomeListener = this.outcomeListeners.subscribe;

  /** Calls when a run of sending has ended, whatever came of it. */
  onRest = this.restListeners.subscribe;

  /** For entries that are too much to make twice. */
  addForm(takeBack: TakeBack): void {
    this.forms.push(takeBack);
  }

  /** Takes over what earlier runs of the app have left. The first entry does it too, if nobody has before. */
  hydrate(): void {
    if (this.hydrated) return;
    this.hydrated = true;
    this.takeOver();
    if (!this.parts.windows) this.resume();
    void this.flush();
  }

  setOnline(online: boolean): void {
    const returned = online && !this.online;
    this.online = online;
    if (returned) this.tryAgain();
  }

  /**
   * Something has changed since the last attempts. A run that is under way tries again what has failed before, and also
   * the present attempt, should that fail.
   */
  tryAgain(): void {
    this.calledAgain = true;
    this.run = new SendingRun();
    void this.flush();
  }

  retry(id: string): void {
    if (!this.entries.findOwn(id)) return;
    this.entries.update(id, (item) => ({ ...withoutError(item), state: 'pending' }));
    this.insist();
  }

  retryAll(): void {
    const own = new Set(this.entries.own.map(({ id }) => id));
    this.entries.change((items) => items.map((item) => (own.has(item.id) ? withoutError(item) : item)));
    this.insist();
  }

  remove(id: string): void {
    const item = this.entries.findOwn(id);
    if (item) this.drop([item]);
  }

  /**
   * For a form that shows the server's answer. Ask right after entering the item, which is stored and sent as always:
   * "waiting" says that it stays in the list for now.
   */
  outcomeOf({ id }: QueueItem): Promise<EntryOutcome> {
    const outcome = this.outcomes.of(id);
    if (!this.flushing) this.outcomes.leaveWaiting();
    return outcome;
  }

  /**
   * Makes the files of new entries ready, which takes seconds; then they are sent. They are on disk from the start:
   * neither a sign-out nor the end of the app loses them. Rejects when one can't be made ready, and all have gone again,
   * because their form still holds them. After a sign-out no form does: then they stay, and nobody hears of it.
   */
  async prepare(...items: QueueItem[]): Promise<void> {
    const ids = items.map(({ id }) => id);
    const { signOuts } = this;
    try {
      // One after another: several camera pictures at once are more than a small phone's memory holds.
      for (const id of ids) await makeFiles(this.entries, id, this.parts.prepare);
      for (const id of ids) await this.before.get(id);
    } catch (failure) {
      if (!this.entries.isSignedIn() || this.signOuts !== signOuts) return new Promise(() => {});
      this.drop(this.entries.own.filter(({ id }) => ids.includes(id)));
      throw failure;
    } finally {
      for (const id of ids) this.held.delete(id);
      void this.flush();
    }
  }

  /** For an account that is no more. */
  removeAll(): void {
    this.drop(this.entries.own);
  }

  /**
   * Sends what is waiting, until nothing is left or something fails that may work later. Without a connection it makes
   * the pictures ready that an ended app has left, since the system may delete them where they lie.
   */
  async flush(): Promise<void> {
    if (!this.hydrated) return;
    if (!this.entries.isSaved()) this.entries.saveAgain();
    if (this.flushing) return;
    this.flushing = true;
    this.run = new SendingRun();
    const { windows } = this.parts;
    await (windows ? windows.takeTurns(() => this.sendWaiting()) : this.sendWaiting());
  }

  private async sendWaiting(): Promise<void> {
    try {
      this.entries.refresh();
      this.resume();
      let goOn = true;
      while (goOn) {
        const next = this.nextItem();
        goOn = next !== undefined && (await this.attempt(next));
      }
    } finally {
      // At once: an entry that comes right after the last look at the list starts a run of its own.
      this.flushing = false;
      this.isInsisted = false;
      this.outcomes.leaveWaiting();
      this.restListeners.notify();
    }
  }

  /** Whatever was being sent when the app or another window stopped is still to be sent. */
  private resume(): void {
    if (this.entries.all.some((item) => asWaiting(item) !== item)) this.entries.change((items) => items.map(asWaiting));
  }

  /** At the start, and when another window has changed something. */
  private takeOver(): void {
    if (!this.hydrated) return;
    this.entries.read();
    if (this.inFlight && !this.entries.find(this.inFlight.id)) this.breakOff();
  }

  protected add(entry: NewItem, before?: Promise<void>): QueueItem {
    this.hydrate();
    this.entries.refresh();
    const { all } = this.entries;
    const now = this.parts.now();
    const item: QueueItem = {
      ...this.entries.owner(),
      ...entry,
      id: this.freeId(entry.id),
      createdAt: now,
      // Also when the clock has been put back.
      place: Math.max(now, (all.at(-1)?.place ?? 0) + 1),
      attempts: 0,
      state: 'pending',
      idempotencyKey: randomUuid(),
    };
    if (before) this.before.set(item.id, before);
    if (isUnprepared(item)) this.held.add(item.id);
    this.entries.change((others) => [...others, item]);
    void this.flush();
    return item;
  }

  protected isOnItsWay = (item: QueueItem): boolean => item.state === 'sending' || this.inFlight?.id === item.id;

  private nextItem(): QueueItem | undefined {
    const owner = this.parts.signedIn?.get();
    const maySend = (this.online || this.isInsisted) && this.entries.isSignedIn();
    const isDue = (item: QueueItem) => isUnprepared(item) || (maySend && belongsTo(item, owner));
    return this.run.next(
      this.entries.all.filter((item) => item.state === 'pending' && !this.held.has(item.id) && isDue(item)),
    );
  }

  /** Sends one item. False ends the run: what failed now may work later, and so would the rest. */
  private async attempt(next: QueueItem): Promise<boolean> {
    const before = this.before.get(next.id);
    if (before) {
      await before;
      this.before.delete(next.id);
      // It may have been removed meanwhile, or its driver may have signed out: the list is looked at again.
      return true;
    }
    this.calledAgain = false;
    if (isUnprepared(next)) return this.finishFiles(next);
    const sending = this.entries.update(next.id, (waiting) => ({ ...waiting, state: 'sending' }));
    // Another window has removed it.
    if (!sending) return true;
    const item: QueueItem = { ...sending, state: 'pending' };
    const flight = new Flight(item.id, (progress) => this.entries.showProgress(item.id, progress));
    this.inFlight = flight;
    const { answer, failure } = await this.parts.send(item, flight.control).then(
      (answer) => ({ answer, failure: null }),
      (error: unknown) => ({ answer: null, failure: { error } }),
    );
    if (this.inFlight === flight) this.inFlight = null;
    if (flight.isCancelled) return true;
    if (failure) return this.fail(item, failure.error);
    this.run.isAnswered();
    this.drop([item]);
    this.outcomes.settle(item.id, { status: 'sent', answer });
    this.outcomeListeners.notify({ type: 'success', item });
    return true;
  }

  /** Whether the run goes on after this failure. */
  private fail(item: QueueItem, error: unknown): boolean {
    const { permanent, concerns, message } = classifyError(error, item);
    // Somebody else may have signed in meanwhile: a refusal is for the one who entered it.
    if (permanent && this.entries.isSignedIn() && this.entries.findOwn(item.id)) {
      this.run.isAnswered();
      this.refuse(item, message);
      return true;
    }
    this.entries.update(item.id, (sent) => ({ ...asWaiting(sent), attempts: sent.attempts + 1, lastError: message }));
    if (this.calledAgain && concerns !== 'only this one') return true;
    return this.run.goesOnWithout(item, concerns);
  }

  /** A refused step goes, because its load has moved on. Everything else can't be had again. */
  private refuse(item: QueueItem, message: string): void {
    // The form first: wherever the app stops, one of the two has the entry.
    const isTakenBack = this.forms.some((takeBack) => takeBack(item, message));
    if (isTakenBack) this.entries.change((items) => items.filter(({ id }) => id !== item.id));
    else if (item.kind === 'status') this.drop([item]);
    else this.entries.update(item.id, (sent) => ({ ...asWaiting(sent), state: 'refused', lastError: message }));
    const isAwaited = this.outcomes.settle(item.id, { status: 'refused', message });
    this.outcomeListeners.notify({
      type: 'conflict',
      item,
      message,
      ...(isTakenBack && { isTakenBack }),
      ...(isAwaited && { isAwaited }),
    });
  }

  /** The app was ended while they were being made. */
  private async finishFiles(item: QueueItem): Promise<boolean> {
    try {
      await makeFiles(this.entries, item.id, this.parts.prepare);
      return true;
    } catch (error) {
      return this.fail(item, error);
    }
  }

  private insist(): void {
    this.isInsisted = true;
    this.tryAgain();
  }

  private drop(gone: readonly QueueItem[]): void {
    if (this.inFlight && gone.some(({ id }) => id === this.inFlight?.id)) this.breakOff();
    this.entries.drop(gone);
  }

  private breakOff(): void {
    this.inFlight?.cancel();
    this.inFlight = null;
  }

  private freeId(wanted: string): string {
    const isTaken = (id: string) => this.entries.find(id) !== undefined;
    if (!isTaken(wanted)) return wanted;
    const later = `${wanted}|${this.parts.now()}`;
    let id = later;
    for (let more = 1; isTaken(id); more += 1) id = `${later}-${more}`;
    return id;
  }
}
