import { type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { refreshRecords } from './refreshRecords';

/**
 * A request that changes records on the server. Once it has succeeded, everything cached under the `touched` keys is
 * read again, with what the server computes from it; a failure leaves the cache as it is and goes to the caller. The
 * first key also names the write for those who wait for it, as `useRecordToEdit` does.
 */
export function useWrite<Given, Answer>(send: (given: Given) => Promise<Answer>, ...touched: QueryKey[]) {
  const client = useQueryClient();
  const [name] = touched;
  return useMutation({
    ...(name && { mutationKey: name }),
    mutationFn: (given: Given) => send(given),
    onSuccess: () => {
      void refreshRecords(client, ...touched);
    },
  });
}
