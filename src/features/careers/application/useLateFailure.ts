import { useEffect, useRef } from 'react';
import { ApiError } from '@/core/api/errors';
import { useTexts } from '@/i18n/i18n';
import { showDialog } from '@/platform/ui/dialogs';
import { unplacedFailure } from './errors';

/** Says in a dialog that a write has failed, when the driver has left the form that would have said so. */
export function useLateFailure(): (failure: unknown) => void {
  const { t } = useTexts();
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return (failure) => {
    if (!isGone.current || (failure instanceof ApiError && failure.isUnauthorized)) return;
    showDialog({ title: t('application.title'), message: unplacedFailure(failure, [], t) ?? '' });
  };
}
