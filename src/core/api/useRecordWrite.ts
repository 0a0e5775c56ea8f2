import { type QueryKey, type UseMutationOptions, useMutation, useQueryClient } from '@tanstack/react-query';

/** A request whose answer is the whole record: it takes the cached one's place. Without one the record is read again. */
export function useRecordWrite<Given, Data>(
  queryKey: QueryKey,
  send: (given: Given, cached: Data | undefined) => Promise<Data>,
  options: Pick<UseMutationOptions, 'mutationKey' | 'scope'> = {},
) {
  const client = useQueryClient();
  return useMutation({
    mutationKey: queryKey,
    ...options,
    mutationFn: async (given: Given) => {
      const record = await send(given, client.getQueryData<Data>(queryKey));
      // A read that began before the write would bring the old record back.
      await client.cancelQueries({ queryKey });
      client.setQueryData(queryKey, record);
    },
    onError: () => void client.invalidateQueries({ queryKey }),
  });
}
