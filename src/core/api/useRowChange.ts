import { defaultScheduler, notifyManager, type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { refreshRecords } from './refreshRecords';
import { rowChangesOf } from './rowChanges';
import type { RowEdit } from './rowEdits';
import { SupersededError, sendWish } from './wishes';

type RowChange<Given, Answer> = {
  send(given: Given): Promise<Answer>;
  /** Made with `patchRow`, `removeRow` or `prependRow`. */
  atOnce(given: Given): RowEdit | RowEdit[];
  /** For an answer that tells how the row stands now. */
  answered?(answer: Answer, given: Given): RowEdit | RowEdit[];
  /** Read again after success and failure alike; after a failure the changed answers are too. */
  refresh?(given: Given): QueryKey[];
  /**
   * For a state that can be tapped to and fro, such as a heart: the item, and the state that it is to have. The last tap
   * counts, however slow the line is.
   */
  wish?(given: Given): [item: string, state: unknown];
  /** Hears of every failure; an `onError` given to `mutate` only hears of the last call's. */
  onError?(error: Error, given: Given): void;
};

/**
 * A write that shows before the server has answered: a vote, a heart, a filing, a decision. The row changes wherever it
 * is cached under the keys (a record, a list, a page, endless pages), and no read that overlaps the request changes it
 * back. A failure puts back that row only, in its place. Reads that had to be cancelled are made again at the end.
 *
 *     const decide = useRowChange({
 *       send: sendDecision,
 *       atOnce: ({ ulid }) => removeRow([officeKeys.approvals], ulid),
 *       refresh: () => [officeKeys.dashboard],
 *     });
 */
export function useRowChange<Given, Answer>(options: RowChange<Given, Answer>) {
  const { send, wish, atOnce, answered, refresh, onError } = options;
  const client = useQueryClient();
  return useMutation({
    mutationFn: async (given: Given) => {
      const changes = rowChangesOf(client);
      const edits = [atOnce(given)].flat();
      const change = beforeNextFrame(() => changes.begin(edits));
      const old = [...(refresh?.(given) ?? [])];
      try {
        const answer = await (wish ? sendWish(...wish(given), () => send(given)) : send(given));
        changes.accept(change, [answered?.(answer, given) ?? []].flat());
        return answer;
      } catch (error) {
        changes.takeBack(change);
        // Only the answer may be lost.
        if (!(error instanceof SupersededError)) old.push(...edits.flatMap(({ keys }) => keys));
        throw error;
      } finally {
        void refreshRecords(client, ...old);
      }
    },
    onError: (error, given) => {
      if (!(error instanceof SupersededError)) onError?.(error, given);
    },
  });
}

/** The cache tells its readers by a timer, which after a tap runs only once the next frame is drawn. */
function beforeNextFrame<Result>(change: () => Result): Result {
  notifyManager.setScheduler((tell) => queueMicrotask(tell));
  try {
    return change();
  } finally {
    notifyManager.setScheduler(defaultScheduler);
  }
}
