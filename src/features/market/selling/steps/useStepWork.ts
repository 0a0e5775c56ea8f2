import { useState } from 'react';
import { isUnanswered } from '@/core/api/errors';
import { showUnconfirmed } from '@/core/form/failures';
import { useOneAtATime } from '@/kit';
import type { WizardForm } from '../wizard/useWizardForm';

/** Runs one change of the photos or the video at a time, and tells the seller when it fails. */
export function useStepWork({ handleApiError }: WizardForm) {
  const [isBusy, setIsBusy] = useState(false);
  // A photo that is chosen again is another one.
  const tell = (failure: unknown) => (isUnanswered(failure) ? showUnconfirmed() : handleApiError(failure));
  const run = useOneAtATime((work: () => Promise<void>) => {
    setIsBusy(true);
    return work()
      .catch(tell)
      .finally(() => setIsBusy(false));
  });
  return { isBusy, run };
}
