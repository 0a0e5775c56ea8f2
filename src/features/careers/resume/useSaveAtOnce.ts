import { showFailure } from '@/core/form/failures';
import { type ResumeChange, useUpdateResume } from './resume';

/** For a switch, a chip or a date, which has no form to show a failure in. */
export function useSaveAtOnce(): (change: ResumeChange) => Promise<unknown> {
  const { mutateAsync: update } = useUpdateResume();
  return (change) => update(change).catch(showFailure);
}
