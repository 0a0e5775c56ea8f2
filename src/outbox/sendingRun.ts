import type { Failure } from './classifyError';
import type { ItemKind, QueueItem } from './items';

/** What a driver reports of the stops makes sense in its order only. */
const STEPS: ItemKind[] = ['status', 'stop_checklist', 'load_exception'];

const isStep = ({ kind }: QueueItem) => STEPS.includes(kind);

/** One run through the waiting entries, and what its failures say about the rest. */
export class SendingRun {
  /** They wait for the next run. */
  private readonly failed = new Set<string>();
  /** The step that got no answer. No other may overtake it. */
  private stuck: string | null = null;
  private hasTriedAgain = false;
  /** Nobody can tell whether the connection or the last entry was to blame: the next one shows it. */
  private isInDoubt = false;

  next(waiting: readonly QueueItem[]): QueueItem | undefined {
    const open = waiting.filter((item) => !this.failed.has(item.id) && !(this.stuck && isStep(item)));
    // The one that has failed least tells best.
    return this.isInDoubt ? open.sort((one, other) => one.attempts - other.attempts)[0] : open[0];
  }

  /** The server has answered. So the connection works, and a step that others wait for is tried once more. */
  isAnswered(): void {
    if (this.isInDoubt && this.stuck && !this.hasTriedAgain) {
      this.failed.delete(this.stuck);
      this.stuck = null;
      this.hasTriedAgain = true;
    }
    this.isInDoubt = false;
  }

  /** Whether the run goes on without this entry. */
  goesOnWithout(item: QueueItem, concerns: Failure['concerns']): boolean {
    this.failed.add(item.id);
    if (concerns === 'only this one') return true;
    if (isStep(item)) this.stuck = item.id;
    const isOver = concerns === 'all' || this.isInDoubt;
    this.isInDoubt = true;
    return !isOver;
  }
}
