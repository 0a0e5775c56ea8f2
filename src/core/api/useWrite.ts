import { type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { refreshRecords } from './refreshRecords';

/**
 * A request that changes records on the server. Afterwards everything cached under the `touched` keys is read again, with
 * what the server computes from it, whatever came of the request: only its answer may be lost, and a refusal often means
 * that the phone's picture is old. A failure goes to the caller. The first key also names the write for those who wait for
 * it, as `useRecordToEdit` does.
 */
export function useWrite<Given, Answer>(send: (given: Given) => Promise<Answer>, ...touched: QueryKey[]) {
  const client = useQueryClient();
  const [name] = touched;
  return useMutation({
    ...(name && { mutationKey: name }),
    mutationFn: (given: Given) => send(given),
    onSettled: () => void refreshRecords(client, ...touched),
  });
}
