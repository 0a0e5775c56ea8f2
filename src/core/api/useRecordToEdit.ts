import { type QueryKey, type UseQueryResult, useIsMutating } from '@tanstack/react-query';
import { useState } from 'react';

/** Why the newest record isn't there, where no older one will do. With an older one, a first failure isn't told yet. */
export const whyNotNewest = ({
  data,
  error,
  failureReason,
  failureCount,
  isFetching,
}: Pick<UseQueryResult, 'data' | 'error' | 'failureReason' | 'failureCount' | 'isFetching'>): Error | null => {
  if (data === undefined) return error;
  return isFetching && failureCount < 2 ? null : failureReason;
};

/**
 * The record that an edit form starts from: fresh from the server, so that no old value is sent back over a newer one,
 * and then the same for as long as the form is open. Nothing until there is one, nor while an earlier save is under
 * way; `writes` is the first key that the record's writes touch.
 */
export function useRecordToEdit<Data>(
  { data, isSuccess, isStale }: UseQueryResult<Data>,
  writes: QueryKey,
): Data | undefined {
  const [record, setRecord] = useState<Data>();
  const isWriting = useIsMutating({ mutationKey: writes }) > 0;
  if (record === undefined && isSuccess && !isStale && !isWriting) setRecord(data);
  return record;
}
