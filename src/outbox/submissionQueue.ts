import { OUTAGE_MS } from '@/core/api/errors';
import { createListeners } from '@/platform/listeners';
import { randomUuid } from '@/platform/security/random';
import { classifyError, type Failure } from './classifyError';
import { Entries, type EntriesParts } from './entries';
import { type NewItem, type QueueItem, wasDoubted } from './items';
import { isKeptRefused } from './kinds';
import type { FileMaker } from './makeFiles';
import { Preparation } from './preparation';
import { SendingRun } from './sendingRun';
import { leftBehind, refusedBefore, stepsOf, whatMayGo } from './steps';

/** What the server said to an item. The item is as it was when its sending began. */
export type QueueOutcome =
  | { type: 'success'; item: QueueItem }
  /** `isTold` when its driver has read an earlier refusal of it. */
  | { type: 'conflict'; item: QueueItem; message: string; isTakenBack?: true; isTold?: true };

/** Takes a refused item back into the form it came from, with its files. False for one that came from elsewhere. */
type TakeBack = (item: QueueItem, message: string) => boolean;

export type SendControl = { signal: AbortSignal; onProgress(fraction: number): void };

type QueueParts = EntriesParts &
  FileMaker & {
    /** Resolves once the server has accepted the item. */
    send(item: QueueItem, control: SendControl): Promise<unknown>;
    now(): number;
  };

/** As it waits after it was on its way. Entries that were stored without a key must not share one. */
function asWaiting(item: QueueItem): QueueItem {
  if (item.state !== 'sending' && item.idempotencyKey) return item;
  const { progress: _, ...waiting } = item;
  const state = item.state === 'sending' ? 'pending' : item.state;
  return { ...waiting, state, idempotencyKey: item.idempotencyKey ?? randomUuid() };
}

/** As it waits when the app, or the window, that was sending it has ended: it may have arrived. */
const asBrokenOff = (item: QueueItem): QueueItem =>
  item.state === 'sending' ? { ...asWaiting(item), attempts: item.attempts + 1 } : asWaiting(item);

/** As it is tried again, also after a refusal. */
function withoutError(item: QueueItem): QueueItem {
  if (item.lastError === undefined) return item;
  const { lastError: _, isTold: _isTold, ...left } = item;
  return { ...left, state: item.state === 'refused' ? 'pending' : item.state };
}

/** Keeps submissions on disk, and sends them one at a time, in the order in which they were entered. */
export class SubmissionQueue {
  protected readonly entries: Entries;
  private readonly preparation: Preparation;
  private online = true;
  /** Somebody has pressed "Retry", and the phone may be wrong about its connection. */
  private isInsisted = false;
  private hydrated = false;
  private isSending = false;
  private run = new SendingRun();
  private secondQuestion: ReturnType<typeof setTimeout> | undefined;
  private inFlight: { id: string; controller: AbortController } | null = null;
  private readonly outcomeListeners = createListeners<[outcome: QueueOutcome]>();
  private readonly restListeners = createListeners();
  private readonly forms: TakeBack[] = [];

  constructor(protected readonly parts: QueueParts) {
    this.entries = new Entries(parts);
    this.preparation = new Preparation(this.entries, parts, {
      onReady: () => void this.flush(),
      onFailed: (item, error) => this.fail(item, classifyError(error)),
      onGivenUp: (items) => this.drop(items),
    });
    parts.windows?.onChange(() => this.takeOver());
    parts.signedIn?.subscribe(() => {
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

  /** For entries that are too much to make twice: what the server refuses goes back into its form. */
  returnRefusedTo(takeBack: TakeBack): void {
    this.forms.push(takeBack);
  }

  /** Takes over what earlier runs of the app have left. The first entry does it too, if nobody has before. */
  hydrate(): void {
    if (this.hydrated) return;
    this.hydrated = true;
    this.entries.read();
    if (!this.parts.windows) this.entries.change(asBrokenOff);
    void this.flush();
  }

  setOnline(online: boolean): void {
    const returned = online && !this.online;
    this.online = online;
    if (returned) this.tryAgain();
  }

  /** Something has changed since the last attempts: a run that is under way begins anew. */
  tryAgain(): void {
    this.run = new SendingRun();
    void this.flush();
  }

  retry(id: string): void {
    if (!this.entries.findOwn(id)) return;
    this.preparation.beginAnew(id);
    this.entries.update(id, withoutError);
    this.insist();
  }

  retryAll(isMeant: (item: QueueItem) => boolean = () => true): void {
    const own = new Set(this.entries.own.filter(isMeant).map(({ id }) => id));
    for (const id of own) this.preparation.beginAnew(id);
    this.entries.change((item) => (own.has(item.id) ? withoutError(item) : item));
    this.insist();
  }

  remove(id: string): void {
    const item = this.entries.findOwn(id);
    if (item) this.drop([item]);
  }

  /** For an account that is no more. */
  removeAll(): void {
    this.drop(this.entries.own);
  }

  /** For a form that wants to hear when the files of its new entries are ready. */
  ready(...items: QueueItem[]): Promise<void> {
    return this.preparation.ready(items);
  }

  /** For a form whose entries are ready. */
  letGo(pictures: readonly { uri: string }[]): void {
    this.preparation.letGo(pictures);
  }

  /** Sends what is waiting, until nothing is left or something fails that may work later. */
  async flush(): Promise<void> {
    if (!this.hydrated) return;
    this.entries.saveAgain();
    // Without a connection, too.
    this.preparation.beginRest();
    if (this.isSending) return;
    this.isSending = true;
    this.run = new SendingRun();
    const { windows } = this.parts;
    await (windows ? windows.takeTurns(() => this.sendWaiting()) : this.sendWaiting());
  }

  protected add(entry: NewItem, before?: Promise<unknown>): QueueItem {
    this.hydrate();
    this.entries.refresh();
    const now = this.parts.now();
    const item: QueueItem = {
      ...this.entries.owner,
      ...entry,
      id: this.freeId(entry.id),
      createdAt: now,
      // Also when the clock has been put back.
      place: Math.max(now, (this.entries.all.at(-1)?.place ?? 0) + 1),
      attempts: 0,
      state: 'pending',
      idempotencyKey: randomUuid(),
    };
    if (before) this.preparation.begin(item, before);
    this.entries.add(item);
    void this.flush();
    return item;
  }

  private async sendWaiting(): Promise<void> {
    try {
      // Whatever was being sent when the app or another window stopped is still to be sent.
      this.entries.change(asBrokenOff);
      let next = this.nextItem();
      while (next && (await this.attempt(next))) next = this.nextItem();
    } finally {
      // At once: an entry that comes right after the last look at the list starts a run of its own.
      this.isSending = false;
      this.isInsisted = false;
      this.restListeners.notify();
    }
  }

  private nextItem(): QueueItem | undefined {
    if (!(this.online || this.isInsisted) || !this.entries.isSignedIn()) return;
    const { own } = this.entries;
    const next = this.run.next(whatMayGo(own).filter(this.preparation.isOver));
    if (next?.kind !== 'status') return next;
    // A gateway may have refused the steps before it, and once this one is through nobody can send them any more.
    return this.run.next(refusedBefore(next, stepsOf(next.loadUlid, own)).filter(wasDoubted)) ?? next;
  }

  /** Sends one item. False ends the run: the rest would fail now, too. */
  private async attempt(next: QueueItem): Promise<boolean> {
    const { run } = this;
    const sending = this.entries.update(next.id, (waiting) => ({
      ...waiting,
      state: 'sending',
      ...(waiting.state === 'refused' && { isTold: true }),
    }));
    // Another window has removed it.
    if (!sending) return true;
    const item: QueueItem = { ...sending, state: 'pending' };
    const controller = new AbortController();
    this.inFlight = { id: item.id, controller };
    const { signal } = controller;
    const onProgress = (fraction: number) => this.entries.showProgress(item.id, fraction);
    const send = () =>
      this.parts.send(item, { signal, onProgress }).then(
        () => null,
        (error: unknown) => classifyError(error, item.doubtedAt && this.parts.now() - item.doubtedAt),
      );
    let failure = await send();
    // Asked twice, since the first refusal may be a gateway's: after the load's next step this one can't be sent.
    if (failure?.isKept && item.kind === 'status' && !signal.aborted) failure = await send();
    if (signal.aborted) return true;
    this.inFlight = null;
    if (!failure || failure.permanent) this.run.noteAnswer();
    if (failure) {
      this.fail(item, failure);
      // Something has changed meanwhile, and a new run has begun: that one tries this entry again.
      return this.run !== run || run.goesOnWithout(item, failure.concerns);
    }
    this.accepted(item);
    return true;
  }

  /** The server has it: until the records are read again it is laid over them. */
  protected accepted(item: QueueItem): void {
    this.drop([item, ...leftBehind(item, this.entries.own)]);
    this.outcomeListeners.notify({ type: 'success', item });
  }

  private fail(item: QueueItem, failure: Failure): void {
    const { permanent, isKept = isKeptRefused(item), message } = failure;
    // Somebody else may have signed in meanwhile: a refusal is for the one who entered it.
    if (permanent && this.entries.isSignedIn() && this.entries.findOwn(item.id)) this.refuse(item, message, isKept);
    else {
      const now = this.parts.now();
      if (failure.isDoubted) this.askOnceMore();
      this.entries.update(item.id, (sent) => ({
        ...asWaiting(sent),
        // Refusals without a word count as one attempt. After any other the server may have it (see `refusedBefore`).
        attempts: sent.attempts + (failure.isDoubted && wasDoubted(sent) ? 0 : 1),
        lastError: message,
        // A clock that was put back begins the time anew.
        ...(failure.isDoubted && { doubtedAt: Math.min(sent.doubtedAt ?? now, now) }),
      }));
    }
  }

  /** A minute later it shows whether a refusal without a word stands. Until then a load's next step waits behind it. */
  private askOnceMore(): void {
    this.secondQuestion ??= setTimeout(() => {
      this.secondQuestion = undefined;
      this.tryAgain();
    }, OUTAGE_MS);
  }

  private refuse(item: QueueItem, message: string, isKept: boolean): void {
    const isTold = this.entries.find(item.id)?.isTold;
    // The form first: wherever the app stops, one of the two has the entry.
    const isTakenBack = this.forms.some((takeBack) => takeBack(item, message));
    if (isTakenBack) this.entries.change((other) => (other.id === item.id ? null : other));
    else if (!isKept) this.drop([item]);
    else {
      this.entries.update(item.id, (sent) => ({ ...asWaiting(sent), state: 'refused', lastError: message }));
      this.correct(item.id);
    }
    // A step that stays refused changes nothing. One that is dropped was most likely entered by the office.
    if (isTold && isKept) return;
    const told = { ...(isTakenBack && { isTakenBack }), ...(isTold && { isTold }) };
    this.outcomeListeners.notify({ type: 'conflict', item, message, ...told });
  }

  /** Takes out of a refused entry what later ones say anew: tried again, it would bring the old values back. */
  protected correct(_id: string): void {}

  private insist(): void {
    this.isInsisted = true;
    this.tryAgain();
  }

  /** What another window has changed. */
  private takeOver(): void {
    if (!this.hydrated) return;
    this.entries.read();
    if (this.inFlight && !this.entries.find(this.inFlight.id)) this.breakOff();
  }

  private drop(gone: readonly QueueItem[]): void {
    if (this.inFlight && gone.some(({ id }) => id === this.inFlight?.id)) this.breakOff();
    this.entries.drop(gone);
  }

  private breakOff(): void {
    this.inFlight?.controller.abort();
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
