import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * The record that an edit form starts from: fresh from the server, so that no old value is sent back over a newer one,
 * and then the same for as long as the form is open. Nothing until there is one.
 */
export function useRecordToEdit<Data>({ data, isSuccess, isStale }: UseQueryResult<Data>): Data | undefined {
  const [record, setRecord] = useState<Data>();
  if (record === undefined && isSuccess && !isStale) setRecord(data);
  return record;
}
