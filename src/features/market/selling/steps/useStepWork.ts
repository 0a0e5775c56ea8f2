import { useState } from 'react';
import { isUnanswered } from '@/core/api/errors';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import type { WizardForm } from '../wizard/useWizardForm';

/** Runs one change of the photos or the video at a time, and tells the seller when it fails. */
export function useStepWork({ handleApiError }: WizardForm) {
  const { t } = useTexts();
  const [isBusy, setIsBusy] = useState(false);
  const tell = (failure: unknown) => {
    // No promise that trying again sends nothing twice: a photo that is chosen again is another one.
    if (isUnanswered(failure)) showDialog({ title: t('common.unconfirmed'), message: t('common.networkError') });
    else handleApiError(failure);
  };
  const run = useOneAtATime((work: () => Promise<void>) => {
    setIsBusy(true);
    return work()
      .catch(tell)
      .finally(() => setIsBusy(false));
  });
  return { isBusy, run };
}
