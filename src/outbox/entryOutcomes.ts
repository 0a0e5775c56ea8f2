/** What has become of an entry that somebody waits for. */
export type EntryOutcome =
  { status: 'sent'; answer: unknown } | { status: 'refused'; message: string } | { status: 'waiting' };

/** Two requests that time out. An entry behind a dozen photos takes longer, and nobody should wait for those. */
const PATIENCE_MS = 40_000;

/** Those who wait for the outcomes of entries. There are none while nothing is being sent. */
export class EntryOutcomes {
  private readonly awaited = new Map<string, (outcome: EntryOutcome) => void>();

  of(id: string): Promise<EntryOutcome> {
    return new Promise((resolve) => {
      const patience = setTimeout(() => this.settle(id, { status: 'waiting' }), PATIENCE_MS);
      this.awaited.set(id, (outcome) => {
        clearTimeout(patience);
        resolve(outcome);
      });
    });
  }

  /** False when nobody waits for the entry's outcome. */
  settle(id: string, outcome: EntryOutcome): boolean {
    const hear = this.awaited.get(id);
    this.awaited.delete(id);
    hear?.(outcome);
    return hear !== undefined;
  }

  /** Whatever is left stays in the list for now. */
  leaveWaiting(): void {
    for (const id of [...this.awaited.keys()]) this.settle(id, { status: 'waiting' });
  }
}
