import {
  matchQuery,
  type Query,
  type QueryCache,
  type QueryCacheNotifyEvent,
  type QueryClient,
} from '@tanstack/react-query';
import { onSignInEnd } from './credentials';
import type { RowEdit } from './rowEdits';

type Change = {
  edits: RowEdit[];
  undos: { query: Query; undo(answer: unknown): unknown }[];
  /** Null until the server has accepted it; then the reads that were under way, whose answers may still lack it. */
  lateReads: Query[] | null;
};

const concerns = ({ keys }: RowEdit, query: Query) => keys.some((queryKey) => matchQuery({ queryKey }, query));
const isReading = (query: Query) => query.state.fetchStatus !== 'idle';

/** The optimistic changes of one cache, in their order, for as long as a failure or a late answer can concern them. */
class RowChanges {
  private readonly changes: Change[] = [];
  private readonly cancelled = new Set<Query>();
  private isWriting = false;

  constructor(private readonly client: QueryClient) {
    client.getQueryCache().subscribe((event) => this.follow(event));
    // Their requests end with the sign-in, and the next account's answers stay as they are.
    onSignInEnd(() => this.changes.splice(0));
  }

  begin(edits: RowEdit[]): Change {
    const change: Change = { edits, undos: [], lateReads: null };
    this.changes.push(change);
    this.apply(change);
    return change;
  }

  /** `answered` is what the server's answer says about the row. */
  accept(change: Change, answered: RowEdit[]): void {
    if (answered.length > 0) this.redoFrom(change, [...change.edits, ...answered]);
    this.end(change);
  }

  takeBack(change: Change): void {
    this.redoFrom(change, []);
    this.end(change);
  }

  /** Later changes may have built on this one: they are undone first, and made again afterwards. */
  private redoFrom(change: Change, edits: RowEdit[]): void {
    const since = this.changes.slice(this.changes.indexOf(change));
    for (const { query, undo } of since.flatMap(({ undos }) => undos.splice(0)).reverse()) {
      this.write(query, undo(query.state.data));
    }
    change.edits = edits;
    for (const later of since) this.apply(later);
  }

  private end(change: Change): void {
    change.lateReads = this.queries().filter(
      (query) => isReading(query) && change.edits.some((edit) => concerns(edit, query)),
    );
    this.retire();
    const cancelled = new Set(this.cancelled);
    this.cancelled.clear();
    void this.client.invalidateQueries({ predicate: (query) => cancelled.has(query) });
  }

  private apply({ edits, undos }: Change, queries = this.queries()): void {
    for (const edit of edits) {
      for (const query of queries.filter((candidate) => concerns(edit, candidate))) {
        const done = edit.apply(query.state.data);
        if (!done) continue;
        this.write(query, done.answer);
        undos.push({ query, undo: done.undo });
      }
    }
  }

  /** Only a read of an answer that holds the row is cancelled, so never a first load. */
  private write(query: Query, data: unknown): void {
    if (data === undefined) return;
    this.isWriting = true;
    if (isReading(query)) {
      void query.cancel({ revert: true });
      this.cancelled.add(query);
    }
    // Unlike `setQueryData`, this doesn't make an old answer count as fresh.
    query.setState({ data });
    this.isWriting = false;
  }

  /** An answer that lands meanwhile gets the changes before any screen has drawn it. */
  private follow(event: QueryCacheNotifyEvent): void {
    if (this.changes.length === 0 || this.isWriting || event.type !== 'updated') return;
    const { query, action } = event;
    if (action.type === 'success' && !action.manual) {
      for (const change of this.changes) {
        // A further page leaves the pages before it as they were changed.
        if (!query.state.fetchMeta?.fetchMore) change.undos = change.undos.filter((done) => done.query !== query);
        this.apply(change, [query]);
      }
    }
    this.retire();
  }

  private retire(): void {
    const cached = this.queries();
    for (const change of this.changes) {
      change.lateReads &&= change.lateReads.filter((query) => isReading(query) && cached.includes(query));
    }
    while (this.changes[0]?.lateReads?.length === 0) this.changes.shift();
  }

  private queries = (): Query[] => this.client.getQueryCache().getAll();
}

const ofCache = new WeakMap<QueryCache, RowChanges>();

export function rowChangesOf(client: QueryClient): RowChanges {
  const cache = client.getQueryCache();
  const changes = ofCache.get(cache) ?? new RowChanges(client);
  ofCache.set(cache, changes);
  return changes;
}
