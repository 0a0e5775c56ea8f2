import { type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { isUnanswered } from './errors';
import { refreshRecords } from './refreshRecords';

/**
 * A request that changes records on the server. Afterwards everything cached under the `touched` keys is read again, with
 * what the server computes from it, unless the server has refused; a failure goes to the caller. The first key also names
 * the write for those who wait for it, as `useRecordToEdit` does.
 */
export function useWrite<Given, Answer>(send: (given: Given) => Promise<Answer>, ...touched: QueryKey[]) {
  const client = useQueryClient();
  const [name] = touched;
  const refresh = () => void refreshRecords(client, ...touched);
  return useMutation({
    ...(name && { mutationKey: name }),
    mutationFn: (given: Given) => send(given),
    onSuccess: refresh,
    onError: (failure) => {
      // Perhaps only the answer is lost. What came of the write then has to show, or it would be entered again.
      if (isUnanswered(failure)) refresh();
    },
  });
}
