import { useEffect, useRef } from 'react';
import { type TextKey, useTexts } from '@/i18n/i18n';
import { explainInDialog, type FormErrors } from './failures';

type Options = {
  title?: TextKey;
  /** False while a form that stays mounted is out of sight. */
  isShown?: boolean;
};

/**
 * The `explain` of a form that can be closed while it is sending. A refusal that comes afterwards shows in the dialog,
 * since nobody would see it under its field.
 */
export function useExplainInDialog<Name extends string>(fields: Name[], { title, isShown = true }: Options = {}) {
  const { t } = useTexts();
  const isInSight = useRef(false);
  useEffect(() => {
    isInSight.current = isShown;
    return () => {
      isInSight.current = false;
    };
  }, [isShown]);
  return (failure: unknown): FormErrors<Name> => explainInDialog(failure, isInSight.current ? fields : [], t, title);
}
