import { useEffect, useEffectEvent, useRef } from 'react';
import { askToConfirm } from '@/core/form/askToConfirm';
import { useTexts } from '@/i18n/i18n';
import { useBeforeLeaving } from './useBeforeLeaving';

type Leave = () => void;

/** For files that are sent while their form is open. */
export type Saving = {
  isSaving: boolean;
  /** Ends the saving, and takes back what has arrived: whoever discards the files then keeps nothing of them. */
  takeBack: () => void;
  /** True while only what follows the files is on its way, which can't be taken back: nobody is asked then. */
  isTooLate?: boolean;
};

/**
 * Asks before the user leaves files behind that were not uploaded. Who leaves while they are being prepared leaves as
 * soon as they are queued: should that fail, they would be lost. Gives what to call before a screen closes by itself.
 */
export function useLeaving(fileCount: number, isPreparing: boolean, saving?: Saving): () => void {
  const { t } = useTexts();
  const waiting = useRef<Leave | null>(null);
  /** How many files have been let go: their screen may close. */
  const freed = useRef<number | null>(null);
  /** Once sending has begun, nobody can say how many are uploaded, and the question names no number. */
  const wasSent = useRef(false);
  const isSaving = saving?.isSaving === true && !saving.isTooLate;

  const ask = async (leave: Leave, signal: AbortSignal) => {
    const notUploaded = wasSent.current ? '' : t('upload.discardBody', { count: fileCount });
    const texts = { title: t('upload.discardTitle'), message: isSaving ? t('upload.discardSaving') : notUploaded };
    const answers = { action: t('upload.discard'), refusal: t('upload.keepEditing') };
    if (!(await askToConfirm({ ...texts, ...answers, signal })) || signal.aborted) return;
    if (isSaving) saving?.takeBack();
    leave();
  };

  const closeQuestion = useBeforeLeaving(fileCount > 0 || isPreparing, (leave, signal) => {
    if (freed.current !== null || saving?.isTooLate) leave();
    else if (isPreparing) waiting.current = leave;
    else void ask(leave, signal);
  });

  const goOn = useEffectEvent(() => {
    if (fileCount === 0) waiting.current?.();
    waiting.current = null;
  });
  useEffect(() => {
    if (!isPreparing) goOn();
  }, [isPreparing]);

  // The question goes when the saving is over: a failure has to be read first.
  const endSaving = useEffectEvent(closeQuestion);
  useEffect(() => {
    if (isSaving) wasSent.current = true;
    else endSaving();
  }, [isSaving]);

  // A form that stays open begins anew.
  useEffect(() => {
    if (freed.current !== fileCount) freed.current = null;
  }, [fileCount]);

  return () => {
    freed.current = fileCount;
    closeQuestion();
  };
}
