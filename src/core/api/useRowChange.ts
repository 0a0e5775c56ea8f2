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
  /** Read again after success and failure alike. */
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
      const change = beforeNextFrame(() => changes.begin([atOnce(given)].flat()));
      try {
        const answer = await (wish ? sendWish(...wish(given), () => send(given)) : send(given));
        changes.accept(change, [answered?.(answer, given) ?? []].flat());
        return answer;
      } catch (error) {
        changes.takeBack(change);
        throw error;
      }
    },
    onError: (error, given) => {
      if (!(error instanceof SupersededError)) onError?.(error, given);
    },
    onSettled: (_answer, _error, given) => {
      void refreshRecords(client, ...(refresh?.(given) ?? []));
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
