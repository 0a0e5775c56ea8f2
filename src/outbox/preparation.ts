import { getTokenSync } from '@/core/api/credentials';
import { isSignedInWith, whenOver } from '@/core/api/signIn';
import type { PreparedFile } from '@/media/prepare';
import { withTimeLimit } from '@/platform/timeLimit';
import type { Entries } from './entries';
import { isUnprepared, type QueueItem, type UnpreparedItem } from './items';
import { filesNeededBy } from './kinds';
import { type FileMaker, makeNextFile } from './makeFiles';

type PreparationEvents = {
  /** An entry may go. */
  onReady(): void;
  onFailed(item: QueueItem, error: unknown): void;
  /** The form of these entries still holds everything, and tells the failure itself. */
  onGivenUp(items: readonly QueueItem[]): void;
};

/** How long the next file waits for this one: some are never finished. */
const FILE_MS = 60_000;
/** The same when a file of this entry has failed before, or has taken longer than a minute. */
const SLOW_FILE_MS = 5_000;
/** How long a form waits for its files. */
const FORM_MS = 20_000;

/** Makes the files of entries, and knows which still wait for theirs or for something else. */
export class Preparation {
  /** What has to be over before an entry is sent, by the entry's id. The run passes over those. */
  private readonly holds = new Map<string, Promise<unknown>>();
  private making: Promise<void> = Promise.resolve();
  /** What makes a file anew, by its entry's id. It is there once the last attempt has taken a minute. */
  private readonly slow = new Map<string, () => void>();

  constructor(
    private readonly entries: Entries,
    private readonly maker: FileMaker,
    private readonly events: PreparationEvents,
  ) {}

  isOver = (item: QueueItem): boolean => !isUnprepared(item) && !this.holds.has(item.id);

  /** An entry is sent once its files are made and what else it waits for is over, at the latest with the sign-in. */
  begin(item: QueueItem, before: Promise<unknown> = Promise.resolve()): void {
    this.hold(item.id, Promise.all([isUnprepared(item) && this.makeFiles(item.id), whenOver(before)]));
  }

  /** Makes the files that nobody is making: the system may delete the pictures that an ended app has left. */
  beginRest(): void {
    // Those that were not finished before come last.
    for (const item of [...this.entries.all].sort((one, other) => one.attempts - other.attempts)) {
      if (isUnprepared(item) && item.state !== 'refused' && !this.holds.has(item.id)) this.begin(item);
    }
  }

  /** For "Retry": some files are never finished. */
  beginAnew(id: string): void {
    this.slow.get(id)?.();
  }

  /**
   * For a form that wants to hear when the files of its new entries are ready. If one can't be made, all these entries
   * are taken out again: the form still holds everything, and tells the failure. After a sign-out there is no form, and
   * each entry goes for itself. So it does when its files take longer than a form waits: its pictures then stay until
   * the files are ready.
   */
  ready(items: readonly QueueItem[]): Promise<void> {
    const token = getTokenSync();
    const own = items.map((item) => ({ item, hold: this.holds.get(item.id) ?? Promise.resolve() }));
    const files = Promise.all(own.map(({ hold }) => hold)).then(
      () => ({ failure: null }),
      (error: unknown) => ({ failure: { error } }),
    );
    const all = withTimeLimit(files, FORM_MS).then((outcome) => {
      if (outcome && !outcome.failure) return;
      if (outcome?.failure && isSignedInWith(token)) {
        this.events.onGivenUp(items.flatMap(({ id }) => this.entries.findOwn(id) ?? []));
        throw outcome.failure.error;
      }
      const letGo = (item: QueueItem) => this.letGo(item.unprepared ?? []);
      for (const { item, hold } of own) {
        this.hold(item.id, hold);
        if (!outcome) void hold.then(() => letGo(item)).catch(() => {});
      }
      return outcome ? new Promise<void>(() => {}) : undefined;
    });
    for (const { item } of own) this.hold(item.id, all);
    return all;
  }

  /** For a form whose entries are ready: deletes its pictures, but for those that an entry still needs. */
  letGo(pictures: readonly { uri: string }[]): void {
    const needed = new Set(this.entries.all.flatMap(filesNeededBy));
    for (const picture of pictures) if (!needed.has(picture.uri)) this.maker.discard?.(picture);
  }

  private async makeFiles(id: string): Promise<void> {
    const maker = { ...this.maker, prepare: (item: UnpreparedItem) => this.prepare(item) };
    do await this.inTurn(id, () => makeNextFile(this.entries, id, maker));
    while (this.entries.all.some((item) => item.id === id && isUnprepared(item)));
  }

  /** One after another: several camera pictures at once are more than a small phone's memory holds. */
  private inTurn(id: string, make: () => Promise<void>): Promise<void> {
    const file = this.making.then(make);
    this.making = this.making.then(() => this.waitFor(file, id));
    return file;
  }

  /** Whichever attempt is ready first counts. A failure leaves the others another minute, since some are never finished. */
  private prepare(item: UnpreparedItem): Promise<PreparedFile> {
    const outcome = new Promise<PreparedFile>((resolve, reject) => {
      let isOver = false;
      /** The attempts that still run, or wait for their turn. */
      let running = 1;
      const attempt = async () => {
        if (isOver) return;
        let hasSuccessor = false;
        const making = this.maker.prepare(item);
        const beginAnew = () => {
          this.slow.delete(item.id);
          hasSuccessor = true;
          running += 1;
          void this.inTurn(item.id, attempt);
        };
        void withTimeLimit(making, FILE_MS).then(() => isOver || this.slow.set(item.id, beginAnew));
        try {
          const file = await making;
          if (isOver) this.letGo([file]);
          isOver = true;
          resolve(file);
        } catch (error) {
          running -= 1;
          if (running > 0) await withTimeLimit(outcome, FILE_MS);
          if (isOver || hasSuccessor) return;
          isOver = true;
          reject(error);
        }
      };
      void attempt();
    });
    return outcome;
  }

  /** What isn't finished in its time goes on beside the others, and holds up only itself. */
  private async waitFor(file: Promise<void>, id: string): Promise<void> {
    const isSlow = (this.entries.find(id)?.attempts ?? 0) > 0;
    const isOver = file.then(
      () => true,
      () => true,
    );
    if (await withTimeLimit(isOver, isSlow ? SLOW_FILE_MS : FILE_MS)) return;
    this.entries.update(id, (item) => ({ ...item, attempts: item.attempts + 1 }));
  }

  private hold(id: string, until: Promise<unknown>): void {
    this.holds.set(id, until);
    const end = (failure?: { error: unknown }) => {
      // By now its form may wait for more.
      if (this.holds.get(id) !== until) return;
      this.holds.delete(id);
      const item = this.entries.find(id);
      if (failure && item) this.events.onFailed(item, failure.error);
      else this.events.onReady();
    };
    until.then(
      () => end(),
      (error: unknown) => end({ error }),
    );
  }
}
