import { deleteFile } from '@/platform/files/files';
import { randomUuid } from '@/platform/security/random';
import { type Entry, filesOf, type ItemKind, type QueueItem } from './items';
import { send } from './send';
import { signedIn } from './signedIn';
import { queueStore, queueWindows } from './store';
import { type Owner, SubmissionQueue } from './submissionQueue';

/** An entry about a load, with the number by which the driver knows it. */
type ForLoad<Kind extends ItemKind> = Entry<Kind> & { loadUlid: string; loadNumber?: string | null };

const NO_LOAD = { loadUlid: '', loadNumber: null };

/**
 * One operation for each kind of submission. The entry is on disk when the call returns; none waits for the server.
 */
export class OfflineQueue extends SubmissionQueue {
  private uploadSeq = 0;

  /** Null when the same step is waiting already. */
  enqueueStatus({ loadUlid, loadNumber = null, ...step }: ForLoad<'status'>): QueueItem | null {
    const { action, stopSequence } = step;
    const isSame = (item: QueueItem) =>
      item.kind === 'status' &&
      item.loadUlid === loadUlid &&
      item.action === action &&
      item.stopSequence === stopSequence;
    if (this.getItems().some(isSame)) return null;
    const id = `status|${loadUlid}|${action}|${stopSequence ?? 'final'}`;
    return this.add({ kind: 'status', id, loadUlid, loadNumber, ...step });
  }

  /** With the owner when the document was handed over earlier than now. */
  enqueueDocument({ loadUlid, loadNumber = null, ...document }: ForLoad<'document'> & Partial<Owner>): QueueItem {
    const id = `document|${loadUlid}|${this.stamp()}`;
    return this.add({ kind: 'document', id, loadUlid, loadNumber, ...document });
  }

  enqueueExpense({ loadNumber = null, ...expense }: Entry<'expense'> & { loadNumber?: string | null }): QueueItem {
    const loadUlid = expense.payload.load ?? '';
    return this.add({ kind: 'expense', id: `expense|${this.stamp()}`, loadUlid, loadNumber, ...expense });
  }

  enqueueDvir({ payload, photos = [] }: Pick<Entry<'dvir'>, 'payload'> & Partial<Entry<'dvir'>>): QueueItem {
    return this.add({ kind: 'dvir', id: `dvir|${this.stamp()}`, ...NO_LOAD, payload, photos });
  }

  enqueueAccident(accident: Entry<'accident'>): QueueItem {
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
    const last = this.getItems()
      .filter((item) => item.loadUlid === loadUlid && stopOf(item) === stopSequence)
      .at(-1);
    if (last?.kind === 'stop_checklist' && last.id === id && !this.isOnItsWay(last)) {
      // Another content is another submission: an answer to the first may have been lost on its way here.
      const merged = { ...last, payload: { ...last.payload, ...payload }, idempotencyKey: randomUuid() };
      this.replace(merged);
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

  /** Null when the same attempt is waiting already. It is stored at once, and sent when `before` is over. */
  enqueueTrainingAttempt(attempt: Entry<'training_attempt'>, before?: Promise<void>): QueueItem | null {
    const id = `training|${attempt.payload.client_attempt_id}`;
    if (this.getItems().some((item) => item.id === id)) return null;
    return this.add({ kind: 'training_attempt', id, ...NO_LOAD, ...attempt }, before);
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
  send,
  storage: queueStore,
  windows: queueWindows,
  now: Date.now,
  signedIn,
  onItemDropped: (item) => {
    for (const uri of filesOf(item)) deleteFile(uri).catch(() => {});
  },
});
