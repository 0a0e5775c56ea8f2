import { useState } from 'react';
import { useOneAtATime } from '@/kit';
import type { WizardForm } from '../wizard/useWizardForm';

/** Runs one change of the photos or the video at a time, and tells the seller when it fails. */
export function useStepWork({ handleApiError }: WizardForm) {
  const [isBusy, setIsBusy] = useState(false);
  const run = useOneAtATime((work: () => Promise<void>) => {
    setIsBusy(true);
    return work()
      .catch(handleApiError)
      .finally(() => setIsBusy(false));
  });
  return { isBusy, run };
}
