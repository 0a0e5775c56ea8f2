import type { QueryKey } from '@tanstack/react-query';
import { useState } from 'react';
import { useWrite } from '@/core/api/useWrite';
import { type RecordRequests, recordWriter } from './recordWriter';

/**
 * The write of a form that stands for one record, a new one or the one with this ulid: `recordWriter` for as long as the
 * form is there, and then what `useWrite` does. `remove` deletes what has come of it. Not for a form that stays for the
 * next record: that one would replace the first.
 */
export function useRecordWriter<Body, Answer extends { ulid: string }>(
  existingUlid: string | null,
  requests: RecordRequests<Body, Answer>,
  ...touched: QueryKey[]
) {
  const [write] = useState(() => recordWriter(existingUlid, requests));
  const { mutateAsync: remove } = useWrite(() => write.discard(), ...touched);
  return { ...useWrite((body: Required<Body>) => write(body), ...touched), remove: () => remove(null) };
}
