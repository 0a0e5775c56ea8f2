import type { Failure } from './classifyError';
import type { QueueItem } from './items';
import { isStopReport } from './kinds';

/** One run through the waiting entries: which have failed in it, and what that says about the connection. */
export class SendingRun {
  /** They wait for the next run. */
  private failed: QueueItem[] = [];
  /** Nobody can tell whether the connection or the last entry was to blame: the next one shows it. */
  private isInDoubt = false;
  private hasTriedAgain = false;

  /** Of those that may go, the next one to send. */
  next(open: readonly QueueItem[]): QueueItem | undefined {
    const left = open.filter(({ id }) => !this.failed.some((item) => item.id === id));
    // Detention is paid from the reported arrival, and a photo may take minutes.
    const report = left.find(isStopReport);
    if (report) return report;
    // To test the connection, the entry that has failed least goes first.
    return this.isInDoubt ? left.sort((one, other) => one.attempts - other.attempts)[0] : left[0];
  }

  /** An answer came: failed stop reports get one more try in this run. Photos don't: a slow one holds up the rest. */
  noteAnswer(): void {
    if (this.isInDoubt && !this.hasTriedAgain) {
      const others = this.failed.filter((item) => !isStopReport(item));
      this.hasTriedAgain = others.length < this.failed.length;
      this.failed = others;
    }
    this.isInDoubt = false;
  }

  /** Whether the run goes on without this entry. */
  goesOnWithout(item: QueueItem, concerns: Failure['concerns']): boolean {
    this.failed.push(item);
    if (concerns === 'only this one') return true;
    // Stop reports that fail say nothing of the photos, which would otherwise never get their turn.
    const isOver = concerns === 'all' || (this.isInDoubt && !isStopReport(item));
    this.isInDoubt = true;
    return !isOver;
  }
}
