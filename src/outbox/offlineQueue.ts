import { keepingToken } from '@/core/session/leavers';
import type { CaptureContext } from '@/media/picked';
import { discardFiles } from '@/media/usePreparedFiles';
import { randomUuid } from '@/platform/security/random';
import type { Entry, ItemKind, QueueItem } from './items';
import { filesOf } from './kinds';
import type { StopChecklistPatch } from './payloads';
import { prepareFile } from './prepareFile';
import { send } from './send';
import { signedIn } from './signedIn';
import { enteredByOffice, isBefore, refusedBefore, refusedOf, type StopTimes, stepsOf } from './steps';
import { queueStore, queueWindows } from './store';
import { SubmissionQueue } from './submissionQueue';

/** An entry about a load, with the number by which the driver knows it. */
type ForLoad<Kind extends ItemKind> = Entry<Kind> & { loadUlid: string; loadNumber?: string | null };

/** An entry for the company that its form was opened for: by now the driver may work for another, or for none. */
type ForCompany<Kind extends ItemKind> = Entry<Kind> & { company?: string };

const NO_LOAD = { loadUlid: '', loadNumber: null };

/**
 * One operation for each kind of submission. The entry is on disk when the call returns; none waits for the server.
 */
export class OfflineQueue extends SubmissionQueue {
  /** Two windows count from different numbers, or they could give the same id in the same millisecond. */
  private uploadSeq = this.parts.windows ? Math.floor(Math.random() * 1e9) : 0;

  /** Null when the same step is waiting already. */
  enqueueStatus({ loadUlid, loadNumber = null, ...step }: ForLoad<'status'>): QueueItem | null {
    const { action, stopSequence } = step;
    const steps = stepsOf(loadUlid, this.latest());
    const same = steps.find((item) => item.action === action && item.stopSequence === stopSequence);
    if (same && same.state !== 'refused') {
      // The driver has reported it once more: from now on it shows as done, and a refusal is told again.
      if (same.isTold) this.retry(same.id);
      return null;
    }
    for (const refused of refusedBefore(step, steps)) this.retry(refused.id);
    if (same && steps.some((item) => isBefore(step, item))) {
      // It keeps its place before the steps that come after it.
      this.retry(same.id);
      return same;
    }
    if (same) this.remove(same.id);
    const id = `status|${loadUlid}|${action}|${stopSequence ?? 'final'}`;
    const item = this.add({ kind: 'status', id, loadUlid, loadNumber, ...step });
    // A run skips what has failed in it, and what waits behind that. A new one gives this step its turn.
    if (steps.length > 0) this.tryAgain();
    return item;
  }

  /** Whether a read of the load may take a refused step out. For a delivery none does: its time stands at no stop. */
  hasRefusedSteps = (loadUlid: string): boolean =>
    refusedOf(stepsOf(loadUlid, this.getItems())).some(({ action }) => action !== 'delivered');

  /**
   * Drops the refused steps that the office has entered by hand, as the server's own record of the load shows. Sent
   * again with the load's next step, they would move the time that stands there.
   */
  dropEntered(loadUlid: string, stops: readonly (StopTimes | null | undefined)[]): void {
    const entered = enteredByOffice(stepsOf(loadUlid, this.getItems()), stops);
    // As accepted ones they are laid over the load's other answers, which don't hold them yet.
    for (const item of entered) this.accepted({ ...item, state: 'pending' });
    // What waited behind them may go.
    if (entered.length > 0) this.tryAgain();
  }

  /** It also waits for `capture`: where a picture was taken may be known only after it is ready. */
  enqueueDocument(
    { loadUlid, loadNumber = null, ...document }: ForLoad<'document'>,
    capture?: Promise<CaptureContext>,
  ): QueueItem {
    const id = `document|${loadUlid}|${this.stamp()}`;
    const noted = capture?.then((known) => this.entries.update(item.id, (sent) => ({ ...sent, ...known })));
    const item = this.add({ kind: 'document', id, loadUlid, loadNumber, ...document }, noted);
    return item;
  }

  enqueueExpense({ loadNumber = null, ...expense }: ForCompany<'expense'> & { loadNumber?: string | null }): QueueItem {
    const loadUlid = expense.payload.load ?? '';
    return this.add({ kind: 'expense', id: `expense|${this.stamp()}`, loadUlid, loadNumber, ...expense });
  }

  enqueueDvir({ photos = [], ...report }: Pick<Entry<'dvir'>, 'payload'> & Partial<Entry<'dvir'>>): QueueItem {
    return this.add({ kind: 'dvir', id: `dvir|${this.stamp()}`, ...NO_LOAD, ...report, photos });
  }

  enqueueAccident(accident: ForCompany<'accident'> & { payload: { load?: string } }): QueueItem {
    const loadUlid = accident.payload.load ?? '';
    return this.add({ kind: 'accident', id: `accident|${this.stamp()}`, loadUlid, loadNumber: null, ...accident });
  }

  enqueuePersonalLoad(load: Entry<'personal_load'>): QueueItem {
    return this.add({ kind: 'personal_load', id: `personal_load|${this.stamp()}`, ...NO_LOAD, ...load });
  }

  enqueuePersonalExpense(expense: Entry<'personal_expense'>): QueueItem {
    const loadUlid = expense.payload.personal_load ?? '';
    const id = `personal_expense|${this.stamp()}`;
    return this.add({ kind: 'personal_expense', id, loadUlid, loadNumber: null, ...expense });
  }

  enqueuePersonalStatement(statement: Entry<'personal_statement'>): QueueItem {
    const id = `personal_statement|${this.stamp()}`;
    return this.add({ kind: 'personal_statement', id, ...NO_LOAD, ...statement });
  }

  /** Joins the change into one that is still waiting, as long as nothing entered in between could notice. */
  enqueueStopChecklist({ loadUlid, loadNumber = null, stopSequence, payload }: ForLoad<'stop_checklist'>): QueueItem {
    const id = `stop_checklist|${loadUlid}|${stopSequence}`;
    const ofStop = this.latest().filter((item) => item.loadUlid === loadUlid && stopOf(item) === stopSequence);
    for (const item of ofStop.filter(({ state }) => state === 'refused')) this.takeOut(item, payload);
    const last = ofStop.filter(({ state }) => state !== 'refused').at(-1);
    if (last?.kind === 'stop_checklist' && last.id === id && last.state !== 'sending') {
      // Another content is another submission: an answer to the first may have been lost on its way here.
      const merged = { ...last, payload: { ...last.payload, ...payload }, idempotencyKey: randomUuid() };
      this.entries.update(id, () => merged);
      return merged;
    }
    return this.add({ kind: 'stop_checklist', id, loadUlid, loadNumber, stopSequence, payload });
  }

  enqueueLoadException({ loadUlid, loadNumber = null, payload }: ForLoad<'load_exception'>): QueueItem {
    const id = `load_exception|${loadUlid}|${this.stamp()}`;
    return this.add({ kind: 'load_exception', id, loadUlid, loadNumber, payload });
  }

  enqueueFuelLog(fuelLog: Entry<'fuel_log'>): QueueItem {
    const loadUlid = fuelLog.payload.personal_load ?? '';
    return this.add({ kind: 'fuel_log', id: `fuel_log|${this.stamp()}`, loadUlid, loadNumber: null, ...fuelLog });
  }

  /** Null when the same attempt is waiting already. Its form may send it meanwhile: then it waits until `hold` is over. */
  enqueueTrainingAttempt(attempt: Entry<'training_attempt'>, hold?: Promise<unknown>): QueueItem | null {
    const id = `training|${attempt.payload.client_attempt_id}`;
    if (this.latest().some((item) => item.id === id)) return null;
    return this.add({ kind: 'training_attempt', id, ...NO_LOAD, ...attempt }, hold);
  }

  /** Of what is entered, only a stop's changes replace each other. */
  protected override correct(id: string): void {
    const own = this.latest();
    const place = own.findIndex((item) => item.id === id);
    const refused = own[place];
    if (refused?.kind !== 'stop_checklist') return;
    const isSame = (item: QueueItem): item is QueueItem<'stop_checklist'> =>
      item.kind === refused.kind && item.loadUlid === refused.loadUlid && item.stopSequence === refused.stopSequence;
    const later = own.slice(place + 1).filter(isSame);
    if (later.length > 0) this.takeOut(refused, Object.assign({}, ...later.map(({ payload }) => payload)));
  }

  private takeOut(refused: QueueItem, payload: StopChecklistPatch): void {
    if (refused.kind !== 'stop_checklist') return;
    const all = Object.entries(refused.payload);
    const left = all.filter(([name]) => !(name in payload));
    if (left.length === 0) this.remove(refused.id);
    else if (left.length < all.length) {
      // Another content is another submission, as above.
      const rest = { ...refused, payload: Object.fromEntries(left), idempotencyKey: randomUuid() };
      this.entries.update(refused.id, () => rest);
    }
  }

  /** With what another window has changed just now. */
  private latest(): readonly QueueItem[] {
    this.entries.refresh();
    return this.entries.own;
  }

  private stamp(): string {
    this.uploadSeq += 1;
    return `${this.parts.now()}-${this.uploadSeq - 1}`;
  }
}

function stopOf(item: QueueItem): number | null | undefined {
  if (item.kind === 'load_exception') return item.payload.stop_sequence;
  return 'stopSequence' in item ? item.stopSequence : undefined;
}

/** The app's one queue. The provider tells it about the connection, and `signedIn` whose items to send. */
export const offlineQueue = new OfflineQueue({
  send: (item, control) => keepingToken(send(item, control)),
  storage: queueStore,
  windows: queueWindows,
  now: () => Date.now(),
  prepare: prepareFile,
  discard: (file) => void discardFiles([file]),
  signedIn,
  onItemDropped: (item) => void discardFiles(filesOf(item).map((uri) => ({ uri }))),
});
